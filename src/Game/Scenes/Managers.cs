/*
 * Builds one tree of unseen objects that carry the game's managers, with the components grouped by
 * object: the user shares one with the save data, and the socket, Photon, chat and Firebase
 * components share Connections.
 */
namespace Orvantis.Game;

/// <summary>What rules the game without being seen.</summary>
static class Managers
{
    public static SceneObject Build() => new("Managers")
    {
        Children =
        [
            new("User") { Components = [new User(), new GameSaveDataManager()] },
            new("GameManager") { Components = [new GameManager()] },
            new("LevelManager") { Components = [new LevelManager()] },
            new("InputManager") { Components = [new InputManager()] },
            new("VfxUtil") { Components = [new VfxUtil()] },
            new("Connections") { Components = [new SocketIOManager(), new PhotonNetworkManager(), new ChatDatabase(), new FirebaseManager()] },
        ],
    };
}
