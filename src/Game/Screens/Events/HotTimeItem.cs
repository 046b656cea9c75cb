namespace Orvantis.Game;

/// <summary>One event of the hot times: its days, its hours, and what they give.</summary>
public sealed partial class HotTimeItem : Component
{
    public Label textDate, textTime, textTime2;
    public Item[] items = [], items2 = [];

    /// <summary>What drops twice as often on Monday, Wednesday and Friday, on Tuesday, Thursday and Saturday, and on Sunday.</summary>
    public Label[] textBuff = new Label[3];

    /// <summary>What drops twice as often today, where each day has its own.</summary>
    public Label textBuffs, textBuffs2;

    /// <summary>Marks today's column of the week.</summary>
    public SceneObject[] objectTodayBuff = new SceneObject[3];
    public HotTimeInfo? hotTimeInfo;

    SceneObject rewardRow, rewardRow2, week;

    public void SetHotTimeInfo(HotTimeInfo? hotTimeInfo)
    {
        this.hotTimeInfo = hotTimeInfo;
        SceneObject.Active = hotTimeInfo is not null;
        if (hotTimeInfo is null)
            return;

        SetHotTimeBuffInfo(hotTimeInfo);
        var today = (int)User.instance.modServerTime.DayOfWeek;
        var isBuff = hotTimeInfo.type == HotTimeInfo.Type.buff;
        var byDay = isBuff && hotTimeInfo.buffs is { Length: > 0 };

        week.Active = isBuff && !byDay;
        foreach (var (column, set) in new[] { hotTimeInfo.buff135, hotTimeInfo.buff246, hotTimeInfo.buff0 }.Index())
        {
            textBuff[column].Text = GetBuffStr(set);
            objectTodayBuff[column].Active = column == (today == 0 ? 2 : today % 2 == 0 ? 1 : 0);
        }

        var second = byDay ? hotTimeInfo.buffs2?.ElementAtOrDefault(today) : null;
        Show(textBuffs, byDay ? GetBuffStr(hotTimeInfo.buffs!.ElementAtOrDefault(today)) : null);
        Show(textBuffs2, second is null ? null : GetBuffStr(second));

        Fill(rewardRow, items, isBuff ? null : hotTimeInfo.rewards);
        Fill(rewardRow2, items2, isBuff ? null : hotTimeInfo.rewards2);
        foreach (var hours in new[] { textTime, textTime2 })
            hours.SceneObject.Parent!.UiRect!.Grow = week.Active ? 0 : 1; // without the week there is room between them
        Show(textTime2, second is not null || rewardRow2.Active ? Window(hotTimeInfo.fromTime2, hotTimeInfo.toTime2) : null);
    }

    /// <summary>Its days and its first hours.</summary>
    public void SetHotTimeBuffInfo(HotTimeInfo hotTimeInfo)
    {
        this.hotTimeInfo = hotTimeInfo;
        textDate.Text = $"{EventDates.Text(hotTimeInfo.fromDate, hotTimeInfo.toDate.AddDays(1))} (KST)"; // all players share the server's hours
        textTime.Text = Window(hotTimeInfo.fromTime, hotTimeInfo.toTime);
    }

    static void Show(Label label, string? text) => (label.SceneObject.Active, label.Text) = (text is not null, text ?? "");

    static void Fill(SceneObject row, Item[] cells, HotTimeReward[]? rewards)
    {
        row.Active = rewards is { Length: > 0 };
        foreach (var (i, cell) in cells.Index())
            cell.SetReward(rewards?.ElementAtOrDefault(i), "");
    }

    /// <summary>Without the seconds.</summary>
    static string Window(string? from, string? to) => $"{Short(from)} ~ {Short(to)}";
    static string? Short(string? time) => time is { Length: > 3 } ? time[..^3] : time;

    /// <summary>What drops twice as often.</summary>
    public static string GetBuffStr(HashSet<string>? set)
    {
        var names = (set ?? []).Select(GetLocalBattleNameStr).ToArray();
        return names.Length switch
        {
            1 => string.Format("{0} 드랍율 2배".LC(), names[0]),
            2 => string.Format("{0}, {1} 드랍율 2배".LC(), names[0], names[1]),
            _ => "없음".LC(),
        };
    }

    public static string GetLocalBattleNameStr(string? uniqueId) => (uniqueId switch
    {
        "Gold" => "골드",
        "Material" => "재료",
        "Equipment" => "장비",
        _ => LevelManager.GetKoStr(uniqueId) ?? "없음",
    }).LC();
}
