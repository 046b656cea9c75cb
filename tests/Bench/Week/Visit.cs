/*
 * Records a player's state at the end of a visit as plain values. Now gathers them from the static
 * user data, the game's tables, the FullPlayer and the Purse. WeekMeasure sends the record between
 * processes as JSON, so each property must survive being serialized and read back.
 */
using Orvantis.Engine;
using Orvantis.Game;
using Orvantis.Game.Tests.Battle;

namespace Orvantis.Bench.Week;

/// <summary>How things stand when a visit ends.</summary>
sealed record Visit
{
    public required string When { get; init; }
    public required int Chapter { get; init; }
    public required int Stage { get; init; }

    /// <summary>Cleared since the very first.</summary>
    public required int Stages { get; init; }
    public required double Power { get; init; }

    /// <summary>Power as a share of what the next stage advises.</summary>
    public required double OfAdvised { get; init; }
    public required double GoldAnHour { get; init; }
    public required int Attack { get; init; }
    public required string Gear { get; init; }
    public required int Liberation { get; init; }
    public required int Jumps { get; init; }

    /// <summary>Minutes of play that the slowest stage of this visit took.</summary>
    public required double Slowest { get; init; }

    /// <summary>What the main line asks for.</summary>
    public required string Asks { get; init; }
    public required Dictionary<string, Flow> Coins { get; init; }
    public required Dictionary<string, Fights> Modes { get; init; }
    public required Dictionary<string, FirstFight> FirstFights { get; init; }

    /// <summary>
    /// Reads the signed-in user from statics, so it must be called while the state to be recorded
    /// is still current.
    /// </summary>
    public static Visit Now(string when, FullPlayer player, Purse purse)
    {
        var (user, record) = (User.instance, User.instance.userInfo);
        var stage = ChapterCsvData.chapterNumDict[record.clearedChapterNum];
        // The last row in table order that the user has equipment info for; with none, Gear
        // becomes "-".
        var phone = EquipmentCsvData.typeListDict[EquipmentCsvData.Type.equipmentSub1].FindLast(row => user.GetEquipmentInfo(row) is not null);
        // The three dictionaries are copied, because the purse and the player go on counting after
        // this visit. Flow is immutable, so copying the dictionary is enough to freeze Coins.
        // SlowestStage is divided by 60 to give minutes.
        return new()
        {
            When = when,
            Chapter = stage.chapter,
            Stage = stage.num,
            Stages = ChapterCsvData.dict.Values.Count(other => other.chapter > 0 && other.chapterNum <= stage.chapterNum),
            Power = FullPlayer.Power,
            OfAdvised = FullPlayer.Power / user.GetTargetChapterDataWithoutPower()!.recommendPower,
            GoldAnHour = FullPlayer.BestRest().GoldAnHour,
            Attack = record.GetUpgrade("attack"),
            Gear = phone is null ? "-" : GameConst.SubRankStrs[phone.idx],
            Liberation = record.GetUpgrade("liberation"),
            Jumps = record.GetUpgrade("quantumJump"),
            Slowest = player.SlowestStage() / 60,
            Asks = QuestCsvData.typeListDict[QuestCsvData.Type.main][user.GetMainQuestCurrentIdx()].uniqueIdStr,
            Coins = new(purse.Flows),
            Modes = new(player.Fights),
            FirstFights = new(player.FirstFights),
        };
    }
}
