namespace Orvantis.Game;

// Subscribe with += and be done: a destroyed component hears nothing more, whether it unsubscribed or not.
public sealed partial class User
{
    public event Action? eventStartGame;
    public event Action? eventStartGameFailed;
    public event Action? eventRemovedAccountAtLogin;
    public event Action? eventLoadSuccess;
    public event Action? eventChangeRemoteConfig;

    /// <summary>The start's offline reward is paid, or none was due.</summary>
    public event Action? eventCheckStartOffLineReward;

    /// <summary>The server has counted the new day.</summary>
    public event Action? eventAttendance;
    public event Action? eventChangeServerEvent;
    public event Action? eventChangePassSeason;

    /// <summary>Never raised; kept for its subscribers.</summary>
    public event Action? eventChangeQuestLevel { add { } remove { } }

    /// <summary>Once a real second.</summary>
    public event Action? eventOneSecondTime;

    /// <summary>On or off, and the buffs.</summary>
    public event Action<bool, HashSet<string>?>? eventChangeHotTimeBuff;
    public event Action? eventHotTimes;
    public event Action<int>? EventChangeChapterDayNum;

    /// <summary>The name of a deadline that was set or removed.</summary>
    public event Action<string>? eventChangeMyDateTimes;
    public event Action? eventPreCompleteLiberation;
    public event Action? eventFailCompleteLiberation;
    public event Action? eventCompleteLiberation;

    /// <summary>Product and how often it was bought; no product after a reset of all.</summary>
    public event Action<string?, int>? EventPurchaseProduct;
    public event Action<string>? EventChangeNickName;
    public event Action<string?>? eventChangeCalledTitleKey;

    /// <summary>Null without a guild.</summary>
    public event Action<GuildInfo?>? eventChangeGuildInfo;

    /// <summary>Buff and its votes.</summary>
    public event Action<int, int>? eventChangeGuildBuff;
    public event Action<GuildMemberInfo>? eventChangeGuildMemberInfo;
    public event Action<List<GuildMemberInfo>?>? eventChangeGuildMemberInfos;

    public event Action? eventChangeEquippedCostume;
    public event Action<int>? eventChangeSatellite;
    public event Action<int>? eventEquipSatellite;

    /// <summary>Upgrade and its new level.</summary>
    public event Action<string, int>? eventChangeUpgrade;

    // The server has replaced a list.
    public event Action<string>? eventChangeBattleInfosFromCS;
    public event Action? eventChangeAbilityFromCS;
    public event Action? eventChangePatternFromCS;
    public event Action? eventChangePackageSkill;

    /// <summary>Set, and row of the set.</summary>
    public event Action<string, string>? EventChangeMySetBonuses;
    public event Action<AttributeContainer>? eventChangeAttr;

    public event Action<int>? EventChangeSkillSlot;
    public event Action<string>? EventChangeMySkill;

    // Slot of the page in use, and the skill.
    public event Action<int, string>? EventEquipSkill;
    public event Action<int>? EventUnEquipSkill;
    public event Action<int, string>? EventRemoveEquipSkill;
    public event Action<string>? eventEquipDroneSkill;
    public event Action<string>? eventRemoveDroneSkill;

    public event Action? eventChangeChatBlockUser;
    public event Action? eventChangeMails;
    public event Action? eventChangePopNotices;
    public event Action<List<QELNotice>>? eventNotice;
    public event Action? eventServerEvents;
    public event Action? eventClearedChapter;
}
