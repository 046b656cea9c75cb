/*
 * Builds a quiet battle scene around one hero, so that a test decides what happens and when. The
 * constructor waits for the tables, fills the scene and the user's record, and then places the
 * hero, who is initialised from that record. Tests add monsters, hold skill buttons and let time
 * pass through Host.
 */
namespace Orvantis.Game.Tests;

/// <summary>A hero on open ground, and whom the test puts beside him. Nobody moves by himself.</summary>
sealed class Arena : IDisposable
{
    readonly SceneObject ground = new("Ground");

    public Host Host { get; } = new(new() { Seed = 5 });
    public Character Hero { get; }
    public LevelManager Level { get; } = new();
    public InputManager Input { get; } = new();

    public Arena(params string[] skills)
    {
        Host.RunUntil(() => tables.IsCompleted, atMost: 20);
        Scene.Current.Add(ground);
        Level.levelItemsParent = ground;
        Level.currentChapterData = new() { chapter = 1, mobLevel = 3 };
        foreach (var part in (Component[])[new Camera { IsMain = true }, new User(), Input])
            ground.Add(part);

        // Only its rules are needed, not its course of a battle.
        Level.Enabled = false;
        ground.Add(Level);

        var record = User.instance.userInfo;
        record.FillGaps();
        record.myCharacters = [new(CharacterCsvData.dict["WarriorR"], 1)];
        // Pads the page to six slots: one skill is followed by five nulls, and more than six would
        // throw.
        List<string?> page = [.. skills, .. new string?[6 - skills.Length]];
        // All three pages are the same list, so a change to one shows in each.
        record.myEquippedSkills = [page, page, page];
        record.equippedSatellite = record.equippedDroneIdx = -1;
        User.instance.equippedSkillSlotIdx = 0;
        Hero = Place("Human", default);
        Level.Players.Add(Hero);
        Hero.InitPlayerAttr();
        Hero.SetAuto(0);
        Hero.health!.SetMaxHealth(1000);
        Host.Run(0.1f);
    }

    /// <summary>
    /// Initializers run before the constructor's body and in textual order, so Host exists when
    /// loading starts.
    /// </summary>
    readonly Task tables = TableBatches.LoadAll();

    public Character Monster(string name = "Slime", float x = 1, float y = 0, double life = 1000)
    {
        var monster = Place(name, new(x, y, 0));
        monster.InitMonsterAttr(-1);
        // Without its brain the monster stays where the test put it.
        monster.CharacterBrain!.Enabled = false;
        monster.health!.SetMaxHealth(life);
        return monster;
    }

    static Character Place(string template, Vector3 place) =>
        ZvPunPool.InstantiateObject("Characters/" + template, place, Quaternion.Identity, roomObject: false)!.Need<Character>();

    /// <summary>Holds a skill's button.</summary>
    public void Cast(int slot, float seconds)
    {
        // Slots count from 1, the buttons from 0.
        Input.SkillButtons[slot - 1].TriggerButtonDown();
        Host.Run(seconds);
        Input.SkillButtons[slot - 1].TriggerButtonUp();
    }

    public void Dispose() => Host.EndClean();
}
