/*
 * Sets up a drone and ties it to the hero it follows. InitDrone serves the player's own drone and
 * InitAIDrone that of a stranger's hero; both first run InitDrone_ for looks, speed and magnet,
 * then FollowAndServe for the hero and the skill. In a room both steps are sent as messages, with
 * a row id and a view id in place of the objects, and each receiver looks these up for itself.
 */
namespace Orvantis.Game;

// Drones follow a hero and serve him.
public partial class Character
{
    const int FirstMagnet = 24;

    /// <summary>The player's own; a new row changes the one he has.</summary>
    public void InitDrone(EquipmentCsvData? row)
    {
        if (row is null || LevelManager.Instance?.curPlayer is not { } hero)
            return;

        if (!User.IsMulti)
        {
            InitDrone_(row.uniqueId, false);
            FollowAndServe(hero, null);
            return;
        }
        SendToAll(nameof(InitDrone_), row.uniqueId, false);
        if (hero.View is { } view)
            SendToAll(nameof(SetTargetObjectForMultiplayDrone_), view.ViewID, SkillOfDrone());
    }

    /// <summary>"null" for none; he may mount one later.</summary>
    static string SkillOfDrone()
    {
        // No drone equipped, no record of it or an empty skill id all end in the word, so the room
        // message carries a real string in each case.
        var record = User.instance.userInfo;
        return record.equippedDroneIdx >= 0
            && record.drones.TryGetValue(record.equippedDroneIdx.ToString(), out var drone)
            && !string.IsNullOrEmpty(drone.skillId)
            ? drone.skillId
            : "null";
    }

    /// <summary>The drone of a stranger's hero.</summary>
    public void InitAIDrone(EquipmentCsvData row, Character targetPlayer)
    {
        if (User.IsMulti)
        {
            SendToAll(nameof(InitDrone_), row.uniqueId, true);
            if (targetPlayer.View is { } view)
                SendToAll(nameof(SetTargetObjectForAIDrone_), view.ViewID);
            return;
        }
        InitDrone_(row.uniqueId, true);
        FollowAndServe(targetPlayer, null);
    }

    [RoomMessage]
    public void InitDrone_(string uniqueId, bool isAi)
    {
        this.isAi = isAi;
        // An id missing from the table leaves the drone as it was, apart from isAi.
        if (!EquipmentCsvData.dict.TryGetValue(uniqueId, out var row))
            return;

        JoinLevel("Drone");
        ShowDroneModel(row);
        if (_characterMovement is { } movement)
        {
            // Grade 10 walks at 8, grade 20 at 12.
            movement.WalkSpeed = 4 + 0.4f * row.idx;
            movement.ResetSpeed();
        }
        if (Get<IDroneMind>() is { } mind)
            mind.LootRadius = 8 + 0.4f * Math.Max(28, row.idx);
        SetMagnet(row.idx);
        // This runs again when the player changes his drone, so the check keeps it listed once.
        if (!allDrones.Contains(this))
            allDrones.Add(this);
    }

    /// <summary>Of the looks below the model one is shown, by grade.</summary>
    void ShowDroneModel(EquipmentCsvData row)
    {
        if (CharacterModel is not { } model)
            return;

        // Without an icon for the row the picture it had stays.
        if (model.Get<SpriteView>() is { } picture)
            picture.Sprite = CharacterIconSystem.GetEquipmentIcon(row.icon) ?? picture.Sprite;
        if (model.Find("Variants") is not { } variants)
            return;

        // Each number is the first grade of the next look: grade 23 shows index 2, grade 24 index
        // 3.
        var shown = row.idx switch { < 12 => 0, < 20 => 1, < 24 => 2, < 28 => 3, _ => 4 };
        for (var i = 0; i < variants.Children.Count; i++)
            variants.Children[i].Active = i == shown;
    }

    /// <summary>High drones of the player himself pull loot to them.</summary>
    void SetMagnet(int grade)
    {
        if (SceneObject.Find("MagneticLootEnabler")?.Get<Collider>() is not { } magnet)
            return;

        // The drone must already be the level's curDrone when this runs, or the magnet stays off.
        // A change to a lower grade switches it off again.
        magnet.Enabled = grade >= FirstMagnet && ReferenceEquals(LevelManager.Instance?.curDrone, this);
        // Grows from 5 by 4 at grade 24 to 15 by 12 at grade 28; subtracting 22 keeps both sides
        // above zero from the first grade with a magnet.
        if (magnet.Enabled)
            magnet.Shape = Shape.Capsule(2.5f * (grade - 22), 2 * (grade - 22));
    }

    [RoomMessage]
    public void SetTargetObjectForMultiplayDrone_(int viewId, string droneSkillId)
    {
        // A view that is gone or belongs to another member gives null, and the drone keeps whom it
        // followed before.
        if (OwnHero(viewId) is { } hero)
            FollowAndServe(hero, droneSkillId);
    }

    [RoomMessage]
    public void SetTargetObjectForAIDrone_(int viewId)
    {
        if (OwnHero(viewId) is { } hero)
            FollowAndServe(hero, null);
    }

    /// <summary>What a drone casts costs its hero energy: nobody sends him one but his own player.</summary>
    Character? OwnHero(int viewId) => RoomView.Find(viewId) is { } view && view.Owner == View?.Owner ? view.Get<Character>() : null;

    void FollowAndServe(Character hero, string? skillId)
    {
        if (Get<IDroneMind>() is { } mind)
            mind.Followed = hero;
        handleDroneSkill?.InitDrone(hero, skillId);
    }
}

/// <summary>Where a drone goes.</summary>
public interface IDroneMind
{
    Character? Followed { get; set; }
    float LootRadius { get; set; }
}
