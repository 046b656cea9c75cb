/*
 * Decides where the hero fights: onward with auto-next, or back at the best gold stage after a
 * stall. Play calls GoOn on each pass, and it steers by three times in Clock seconds,
 * lastProgress, goldUntil and lastTry, which SitDown must set first. BestRest picks the stage for
 * both GoOn and Rest.
 */
using Orvantis.Engine;

namespace Orvantis.Game.Tests.Battle;

// Where he fights: ahead as long as that goes well, else where the gold is.
sealed partial class FullPlayer
{
    const double Patience = 360, BetweenTries = 45, GoldFor = 240, KillsAway = 150, LeastRatio = 0.13333;

    double lastProgress, goldUntil, lastTry;
    int lastCleared;

    double slowest;

    public static double Power => Level.curPlayer?.attributeContainer?.GetPower() ?? 0;

    static ButtonAutoNext WayOn => BattleHud.instance!.buttonAutoNext!;

    /// <summary>Seconds of play since the last question.</summary>
    public double SlowestStage()
    {
        // A stall still running counts too. Only slowest is reset, so that stall is counted again
        // in full at the next question, until a chapter is cleared.
        var seconds = Math.Max(slowest, Clock.Now - lastProgress);
        slowest = 0;
        return seconds;
    }

    void GoOn()
    {
        if (Record.clearedChapterNum != lastCleared)
        {
            slowest = Math.Max(slowest, Clock.Now - lastProgress);
            (lastCleared, lastProgress) = (Record.clearedChapterNum, Clock.Now);
        }
        if (Clock.Now < goldUntil || Level.banTeleport)
            return;

        var button = WayOn;
        // Patience counts from the later of the two: with goldUntil at 1000 and no progress since,
        // the next retreat comes after 1360.
        if (Clock.Now - Math.Max(lastProgress, goldUntil) > Patience)
        {
            if (button.IsAutoNextOn())
                button.ToggleAutoNext();
            Level.TeleportByUI(BestRest().Stage);
            goldUntil = Clock.Now + GoldFor;
        }
        else if (!button.IsAutoNextOn() && Clock.Now - lastTry > BetweenTries)
        {
            lastTry = Clock.Now;
            button.ToggleAutoNext();
        }
    }

    /// <summary>Where an hour of absence brings most gold.</summary>
    public static (ChapterCsvData Stage, double GoldAnHour) BestRest()
    {
        var best = (Stage: ChapterCsvData.dictList[1][0], Gold: 0.0);
        for (var stage = ChapterCsvData.chapterNumDict.GetValueOrDefault(Record.clearedChapterNum); stage is { chapter: > 0 }; stage = stage.prevData)
        {
            var ratio = Math.Min(1, Power / stage.recommendPower);
            // Half the recommended power gives 10 + 0.36667 / 0.86667 * 190, about 90 kills; full
            // power gives 200.
            var kills = ratio < LeastRatio ? 10 : 10 + (ratio - LeastRatio) / (1 - LeastRatio) * 190;
            var gold = kills * 60 * 0.75 * User.GetMonsterRewardGold(stage.mobLevel, KillsAway);
            if (gold > best.Gold)
                best = (stage, gold);
            // The walk goes backwards from the last cleared stage and ends at the first one that
            // he matches in power.
            if (ratio >= 1)
                break;
        }
        return best;
    }

    /// <summary>Leaves the hero there for the time until the next visit.</summary>
    public void Rest()
    {
        var stage = BestRest().Stage;
        if (WayOn.IsAutoNextOn())
            WayOn.ToggleAutoNext();
        if (Level.currentChapterData != stage)
            Level.TeleportByUI(stage);
        Wait(() => Level is { teleporting: false, banTeleport: false } && Level.currentChapterData == stage, Travel);
    }
}
