namespace Orvantis.Game;

/// <summary>Who may enter a battle, and his way in.</summary>
static class BattleDoor
{
    const float AskAgain = 0.1f;
    const string GiftOfDay = "hot_gift";

    /// <summary>Says so when there is no key.</summary>
    public static bool CheckTicket(BattlePanel.Type type, int count = 1)
    {
        if (count > 0 && BattleMode.Find(type) is { } mode && mode.Tickets >= count)
            return true;

        var text = (type is BattlePanel.Type.Guild or BattlePanel.Type.GuildDefense ? "길드 입장권이 부족합니다." : "입장권이 부족합니다.").LC();
        AlertUI.instance?.ShowAlert(IsKeyInShop(type) ? $"{text}\n{"상점의 [핫앤뉴] 탭에 오늘의 무료 열쇠가 있습니다.".LC()}" : text);
        return false;
    }

    /// <summary>The day's keys are free, but the player has to fetch them.</summary>
    static bool IsKeyInShop(BattlePanel.Type type) => BattleMode.Find(type) is { } mode
        && ShopCsvData.dict.GetValueOrDefault(GiftOfDay) is { } gift && User.instance.GetPeriodProduct(GiftOfDay) < gift.dayLimit
        && gift.rewards.Exists(reward => reward.type == mode.TicketType);

    public static bool IsOpen() => LevelManager.Instance is { banTeleport: false } && !IsInBattle();

    /// <summary>Nobody enters a battle out of another one.</summary>
    static bool IsInBattle()
    {
        if (LevelManager.Instance.currentChapterData is not { chapter: >= Modes.First })
            return false;

        AlertUI.instance?.ShowAlert("지금은 입장할 수 없습니다.".LC());
        return true;
    }

    /// <summary>The server's answer took its time: the hero may be fighting elsewhere by now, or on his way, which he ends first.</summary>
    public static void Enter(BattlePanel.Type type, int battleNum, PopupBattleStart.Type startType)
    {
        if (IsInBattle())
            return;
        if (LevelManager.Instance.banTeleport)
        {
            zv.delayCallIgnoreTimeScale(AskAgain, () => Enter(type, battleNum, startType));
            return;
        }

        GotoUtil.Instance?.CloseAllframes();
        GotoUtil.Instance?.menu.SetOnImmediate(false); // it would lie over the fight
        LevelManager.Instance.TeleportByUI(ChapterCsvData.dict[type.ToString()], battleNum, battleStartType: startType);
    }
}
