/*
 * Builds a window with two tabs, today's summons and yesterday's, each with a panel from
 * SummonHistoryPanel. The tab menu and the area below it are fed from the same array, so the order
 * of choices and panels has to be changed only there.
 */
namespace Orvantis.Game;

/// <summary>What today's and yesterday's summons have brought.</summary>
public sealed class PopupSummonHistory : BaseFrame
{
    const float Width = 812, Height = 480;

    public static SceneObject Build(out PopupSummonHistory popup)
    {
        popup = new();
        var days = new[]
        {
            new Tab("오늘", SummonHistoryPanel.Build(SummonHistoryPanel.Type.today)),
            new Tab("어제", SummonHistoryPanel.Build(SummonHistoryPanel.Type.yesterday)),
        };
        return Popup("PopupSummonHistory", popup, "소환내역", 860,
            Column(Width, Choices(out TabMenu _, days), Area(new() { Size = new(Width, Height) }, [.. days.Select(static day => day.Panel!)])));
    }
}
