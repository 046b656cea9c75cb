using Orvantis.Engine;
using Orvantis.Game;
using Orvantis.Game.Tests.Battle;

namespace Orvantis.Bench.Week;

/// <summary>How things stand when a visit ends.</summary>
/// <param name="Stages">Cleared so far.</param>
/// <param name="Longest">Minutes of play that the slowest new stage took.</param>
/// <param name="Asks">What the main line asks for.</param>
/// <param name="Modes">Level that was reached, victories and defeats so far, seconds of the longest fight and of all.</param>
sealed record Visit(string When, string Stage, int Stages, double Power, double OfAdvised, double GoldAnHour, int Attack, string Gear, int Liberation, int Jumps,
    double Longest, string Asks, Dictionary<string, Flow> Coins, Dictionary<string, Fights> Modes)
{
    public static Visit Now(string when, FullPlayer player, Purse purse)
    {
        var (user, record) = (User.instance, User.instance.userInfo);
        var next = user.GetTargetChapterDataWithoutPower()!;
        var gear = EquipmentCsvData.typeListDict[EquipmentCsvData.Type.equipmentSub1].FindLastIndex(row => user.GetEquipmentInfo(row) is not null);
        return new(when, $"{record.clearedChapterNum / 10000}-{record.clearedChapterNum / 100 % 100}", ChapterCsvData.dict.Values.Count(stage => stage.chapter is > 0 and < 100 && stage.chapterNum <= record.clearedChapterNum),
            FullPlayer.Power, FullPlayer.Power / next.recommendPower, FullPlayer.BestRest().GoldAnHour, record.GetUpgrade("attack"), gear < 0 ? "-" : GameConst.SubRankStrs[gear],
            record.GetUpgrade("liberation"), record.GetUpgrade("quantumJump"), player.SlowestStage() / 60,
            QuestCsvData.typeListDict[QuestCsvData.Type.main].ElementAtOrDefault(user.GetMainQuestCurrentIdx())?.uniqueIdStr ?? "", new(purse.Flows), new(player.Fights));
    }
}

sealed record Flow(double Earned, double Spent)
{
    public double Left => Earned - Spent;
}
