/*
 * Looks up pictures, monster looks and sound clips for the rows and names the game uses, and
 * collects what can't be found. The constructor loads the tables first, because the rows to look
 * up come from them. Look runs one kind of lookup over a sequence and notes the rows that yield
 * null, while a listener on the log adds whatever is written meanwhile. Both end up in the same
 * list, which must be empty.
 */
namespace Orvantis.Game.Tests;

public class PictureTests : IDisposable
{
    /// <summary>Played by name from all over the game.</summary>
    static readonly string[] sounds =
    [
        .. new[]
        {
            "gameStart", "summon", "upgrade", "liberationStart", "liberationCompletet", "quantumJumpSuccess", "quantumJumpFail", "monsterSetBonusGet",
            "abilityModify", "equip", "unequip", "needMoreEp", "mainQuestComplete", "teleport", "tabButton", "alert", "close", "toggle", "abilityChange",
            "costumeSelect", "costumeChange", "costumeReset", "costumeBuy", "defenseLifeDown", "stageClear", "tooltip", "negativeInfo", "skillSetChange",
            "battleSweep", "roulette", "hotTimeBuffStart", "hotTimeBuffEnd", "diceStart", "diceCollisionGround", "diceResult", "dicePosMove",
            "dicePosMoveGoal", "diceResultPopup", "defenseMonsterDead",
        }.Select(name => name + "Sound"),
        "popupUI", "countDownNormal", "countDownComplete", "summonsound_1", "summonsound_2", "summonsound_3", "summonsound_4",
        "musicTitle", "musicVillage", "musicChapter1", "musicChapter2", "musicChapter3", "musicArcade", "musicVr", "musicDungeon", "musicDefense", "musicBoss",
    ];

    /// <summary>
    /// The field initializer runs before the constructor's body, which needs the host to drive the
    /// loading.
    /// </summary>
    readonly Host host = new(new HostOptions { Seed = 1 });

    public PictureTests()
    {
        var loading = TableBatches.LoadAll();
        host.RunUntil(() => loading.IsCompleted, 10);
        loading.GetAwaiter().GetResult();
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// An unknown name is an ordinary answer of null here, without an error in the log.
    /// </summary>
    [Fact]
    public void A_name_without_a_picture_gives_none()
    {
        Assert.Null(CharacterIconSystem.GetSkillIcon("nobody"));
        Assert.Empty(host.Errors);
    }

    [Fact]
    public void Every_row_has_its_picture_and_every_named_sound_its_clip()
    {
        var missing = new List<string>();
        // Catches lookups that return something but complain in the log, which the null check in
        // Look would let pass.
        Log.Written += (_, line) => missing.Add(line);

        Look(EquipmentCsvData.dict.Values, row => CharacterIconSystem.GetEquipmentIcon(row.icon));
        Look(SkillCsvData.dict.Values, row => CharacterIconSystem.GetSkillIcon(row.uniqueIdStr));
        Look(CharacterUpgradeCsvData.dict.Values, row => CharacterIconSystem.GetUIIcon(row.uniqueId));
        Look(CostumeCsvData.dict.Values, row => CharacterIconSystem.GetCostumeIcon(row.uniqueId));
        // Monsters are looked up twice, once for the icon by uniqueId and once for the look by
        // template.
        Look(CharacterCsvData.dict.Values.Where(row => row.isMonster), row => CharacterIconSystem.GetMonster(row.uniqueId));
        Look(CharacterCsvData.dict.Values.Where(row => row.isMonster), row => MonsterLook.Of(row.template));
        // These names go through NameIn for chapter 10 first, so what is looked up is the name it
        // makes, not the bare one.
        Look(MonsterLook.Names, name => CharacterIconSystem.GetMonster(MonsterLook.NameIn(chapter: 10, name)));
        Look(sounds, name => Assets.Get<SoundClip>("Sounds/" + name));

        // Rows may share a picture, so the same line is reported once.
        Assert.Empty(missing.Distinct());

        void Look<T>(IEnumerable<T> rows, Func<T, object?> find)
        {
            foreach (var row in rows)
            {
                // A string names itself; other rows are named by their public field uniqueId, read
                // by reflection since T has no common base here. Without such a field the report
                // shows the type alone.
                if (find(row) is null)
                    missing.Add($"{typeof(T).Name} {(row as string) ?? typeof(T).GetField("uniqueId")?.GetValue(row)}");
            }
        }
    }
}
