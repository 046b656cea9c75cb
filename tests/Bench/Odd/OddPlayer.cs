/*
 * Acts as a player who does unexpected things in quick succession. Play draws one to six entries
 * from Ideas, notes each in Deeds, carries it out and waits a random moment, then has OddLook
 * judge the state of the game. The private methods are the deeds that need more than one call.
 * Fell and Any accept that nobody is there, because a deed may come when the map is empty or the
 * hero is gone.
 */
using System.Numerics;
using Orvantis.Engine;
using Orvantis.Game;
using Orvantis.Game.Tests.Battle;

namespace Orvantis.Bench.Odd;

/// <summary>Does odd things at odd moments: two at once, in the middle of a journey, while the line breaks or an answer is late.</summary>
sealed class OddPlayer(Playthrough game)
{
    const int Stages = 10;

    /// <summary>
    /// It has no fixed seed, so a round can't be repeated; Deeds is the trace that remains.
    /// </summary>
    readonly Random dice = new();
    readonly OddLook look = new(game);

    static LevelManager Level => LevelManager.Instance;
    static GotoUtil Ways => GotoUtil.Instance!;

    /// <summary>Since the last look, for who has to find out what led to a fault.</summary>
    public List<string> Deeds { get; } = [];

    (string, Action)[] Ideas =>
    [
        ("stage", GoToStage), ("stage", GoToStage), ("village", Ways.Goto_Village), ("back", Ways.Goto_PreviousChapter), ("portal", StepIntoPortal),
        ("battle", EnterBattle), ("battle", EnterBattle), ("battle", EnterBattle), ("satellite", Scene.First<SatellitePanel>()!.OnClickChallenge),
        ("advance", Scene.First<ButtonAutoNext>()!.ToggleAutoNext), ("auto", Scene.First<ButtonAuto>()!.ToggleAuto),
        ("alone or together", Level.OnClickModeIndicator), ("alone or together", Level.OnClickModeIndicator),
        ("yes", static () => PopupConfirm.instance!.buttonConfirm!.Clicked.Raise()), ("no", static () => PopupConfirm.instance!.SetOff(false)),
        ("window", () => Ways.OpenOrSetAsLastSibling(Any(Scene.All<BaseFrame>())!)), ("nap", static () => User.instance.GetOffLineReward(false)),
        ("fall", static () => Fell(Level.curPlayer)), ("kill", () => Fell(Any(Monsters))), ("kill all", static () => Monsters.ForEach(Fell)),
        ("growth", Grow), ("gear", ChangeGear), ("page", ChangePage), ("growth and last shots as he lies", FallAndGrow),
        ("minimise", () => game.Host.SetPaused(true)), ("restore", () => game.Host.SetPaused(false)),
        ("the line breaks", static () => RoomService.line?.Dispose()), ("an answer is late", static () => OddLook.LetTimePass(false)),
        ("it comes", static () => OddLook.LetTimePass(true)),
        ("dash", () => game.Host.Press(Key.Space, 0.1f)), ("power", () => game.Host.Press(Key.D1 + dice.Next(7), 0.1f)),
    ];

    /// <summary>
    /// A new list at each call, without things that have no Character, so felling monsters can't
    /// disturb the list being walked.
    /// </summary>
    static List<Character> Monsters => [.. Level.Monsters().Select(static thing => thing.Get<Character>()).OfType<Character>()];

    /// <summary>
    /// Null when the list is empty; a caller that can't do with null has to know that there is
    /// something.
    /// </summary>
    T? Any<T>(List<T> things) where T : class => things.Count > 0 ? things[dice.Next(things.Count)] : null;

    /// <summary>Some deeds, then a look; answers what is wrong.</summary>
    public string? Play()
    {
        Deeds.Clear();
        for (var count = dice.Next(1, 7); count > 0; count--)
        {
            // Ideas is built anew at each reading, so its buttons and panels are those of the
            // present scene. An idea listed more than once is drawn more often: battle has three
            // chances to one for portal.
            var (name, act) = Ideas[dice.Next(Ideas.Length)];
            // Noted before the deed, so the place is where he stood when he began it.
            Deeds.Add($"{Clock.RealNow:0.00} s: {name} ({OddLook.Place})");
            act();
            // Four equal chances: no wait, 0.02 s, up to 0.6 s or up to 3 s. The short ones let
            // the next deed fall into the middle of the last.
            look.Wait(dice.Next(4) switch { 0 => 0, 1 => 0.02f, 2 => dice.NextSingle() * 0.6f, _ => dice.NextSingle() * 3 });
        }
        return look.Fault();
    }

    void GoToStage()
    {
        // The dice are thrown inside the callback, so the stage is chosen when the callback runs:
        // a key from 1 to 3, and one of the first ten entries.
        if (!Level.banTeleport)
            ButtonVillage.AskToLeaveBattle(() => Level.TeleportByUI(ChapterCsvData.dictList[dice.Next(1, 4)][dice.Next(Stages)]));
    }

    void EnterBattle()
    {
        var type = (BattlePanel.Type)dice.Next(8);
        // Satellite is left out here because it has an idea of its own, and a closed door makes
        // the deed do nothing.
        if (type != BattlePanel.Type.Satellite && BattleDoor.IsOpen())
            BattleDoor.Enter(type, dice.Next(1, 4), (PopupBattleStart.Type)dice.Next(2));
    }

    void StepIntoPortal()
    {
        // One of three portals; without a hero, or with that portal missing or inactive, nothing
        // happens.
        if (Level.curPlayer is not { } hero || Level.currentBackground!.Find($"Checkpoints/PointOfEntry{dice.Next(1, 4)}") is not { Active: true } portal)
            return;

        // He is put 1.5 to the left of it, and the right key then walks him in, so that he enters
        // as a player would.
        hero.Position = portal.Position - new Vector3(1.5f, 0, 0);
        game.Host.Press(Key.Right, 0.3f);
    }

    static void Grow() => User.instance.AddUpgrade("life", 1);

    static void FallAndGrow()
    {
        // The order is the point: the upgrade and the deaths of the monsters must come while he is
        // already down.
        Fell(Level.curPlayer);
        Grow();
        Monsters.ForEach(Fell);
    }

    void ChangeGear()
    {
        // The upper end of Next is excluded, so nanoMachine is not drawn.
        var gear = EquipmentCsvData.typeListDict[(EquipmentCsvData.Type)dice.Next((int)EquipmentCsvData.Type.nanoMachine)];
        var piece = gear[dice.Next(gear.Count)];
        // Picked up first, since the dice may fall on a piece that he doesn't own yet.
        User.instance.PickEquipment(piece, 1);
        User.instance.EquipEquipment(piece);
    }

    /// <summary>The first slot stays: somebody has to fight.</summary>
    void ChangePage()
    {
        var power = Any(SkillCsvData.list.FindAll(static row => row.type is SkillCsvData.Type.survive or SkillCsvData.Type.aoe or SkillCsvData.Type.buff))!;
        User.instance.PickSkill(power, 1, null);
        // Slots 1 to 5, as the upper end is excluded.
        User.instance.EquipSkill(power, dice.Next(1, 6));
    }

    /// <summary>
    /// Damage far beyond any usual life, with armour ignored, and the hero named as its source if
    /// there is one. Null is passed over.
    /// </summary>
    static void Fell(Character? who) => who?._health!.Damage(1e300, Level.curPlayer?.SceneObject, 0, 0, default, new() { ignoreArmor = true });
}
