/*
 * Sets up a host, the test tables and a User whose record is filled by hand instead of by a login,
 * so that rules can be tested directly on it.
 */
namespace Orvantis.Game.Tests;

/// <summary>A signed-in player without a server: what he saves stays marked.</summary>
sealed class PlayerScene : IDisposable
{
    readonly Host host = new(new HostOptions { Seed = 1 });

    public PlayerScene()
    {
        TestTables.Fill();
        Scene.Current.Add(new SceneObject("Player") { Components = { new HttpNetworkManager(), new GameSaveDataManager(), new User() } });
        User.userInfo.FillGaps();
        User.userInfo.myEquippedSkills = [NewPage(), NewPage(), NewPage()];
        User.equippedSkillSlotIdx = 0;
    }

    public User User => User.instance;
    public UserInfo Record => User.userInfo;
    public GameSaveDataManager Saves => GameSaveDataManager.instance;

    public void Play(float seconds) => host.Run(seconds);

    /// <summary>
    /// Gives each page a list of its own; with a shared one, a skill put on one page would appear
    /// on the others.
    /// </summary>
    static List<string?> NewPage() => [.. new string?[6]];

    public void Dispose() => host.Dispose();
}
