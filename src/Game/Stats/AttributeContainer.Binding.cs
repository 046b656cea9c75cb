/*
 * Ties a stats container to its table row and to the player it belongs to, either through a user
 * record or through the battle record of another player's hero. SetCsvData and SetupForAI rebuild
 * the stats at once, while SetUserInfo, CopyUserInfo and SetBattleUserInfo only store what they
 * get, so a rebuild has to follow them. The signed-in player's container also listens to User
 * events until StopFollowingPlayer removes the handlers.
 */
namespace Orvantis.Game;

// Whose stats these are.
public partial class AttributeContainer
{
    public const string HeroRow = "WarriorR";

    public UserInfo? curUserInfo;
    public BattleUserInfo? curBattleUserInfo;

    bool IsSignedInPlayer => curUserInfo is not null && User.instance is { } user && user.userInfo == curUserInfo;

    public void SetCsvData(CharacterCsvData csvData, bool applyMonster)
    {
        this.csvData = characterInfo.csvData = csvData;
        isMonster = applyMonster || csvData.isMonster;
        // Monsters fight without an element unless their rank is legend; heroes take the one in
        // their row.
        currentElement = isMonster && csvData.rank != Rank.legend ? Element.none : csvData.element;
        UpdateAttributes();
    }

    /// <summary>Once in a container's life.</summary>
    public void SetUserInfo(UserInfo userInfo)
    {
        // Binding twice would add the handlers below twice, and each change would then be handled
        // twice.
        if (curUserInfo is not null)
            return;

        curUserInfo = userInfo;
        if (IsSignedInPlayer)
        {
            User.instance.EventChangeMySkill += OnChangeSkill;
            User.instance.eventChangeSatellite += OnChangeSatellite;
        }
        // Levels are copied into this container's own table; later changes reach it through
        // OnChangeSkill, which only the signed-in player's container is subscribed to.
        foreach (var (id, skill) in userInfo.mySkills)
            skillLevels[id] = skill.level;
        equippedSatellite = userInfo.equippedSatellite;
    }

    /// <summary>For a clone of that character.</summary>
    public void CopyUserInfo(AttributeContainer attr)
    {
        // Takes the references alone: the clone subscribes to no events and gets no skill levels
        // here.
        curUserInfo = attr.curUserInfo;
        if (curUserInfo is null)
            curBattleUserInfo = attr.curBattleUserInfo;
    }

    public void SetBattleUserInfo(BattleUserInfo battleUserInfo) => curBattleUserInfo = battleUserInfo;

    /// <summary>Another player's hero, fought by the game.</summary>
    public void SetupForAI(BattleUserInfo battleUserInfo)
    {
        StopFollowingPlayer();
        // Must be set before SetCsvData, whose UpdateAttributes picks the calculation for another
        // player's hero by this field. characterInfo must be in place by then too, as SetCsvData
        // writes the row into it.
        curBattleUserInfo = battleUserInfo;
        myCharacterIdx = teamIdx = 0;
        var row = CharacterCsvData.dict[HeroRow];
        characterInfo = new(row, 1);
        SetCsvData(row, applyMonster: false);
    }

    public void OnChangeSkill(string uniqueId)
    {
        // Remembered so that the others are told only when the level really differs; a skill gone
        // from the record loses its entry.
        var before = GetSkillLevel(uniqueId);
        if (User.instance.userInfo.mySkills.TryGetValue(uniqueId, out var skill))
            skillLevels[uniqueId] = skill.level;
        else
            skillLevels.Remove(uniqueId);
        if (GetSkillLevel(uniqueId) != before)
            character.Alive()?.TellSkills();
    }

    public void OnChangeSatellite(int satelliteIdx) => equippedSatellite = satelliteIdx;

    /// <summary>To be called after every change of something that gives stats.</summary>
    public virtual void RecalcStatWithUpgradeEvent()
    {
        UpdateAttributes();
        eventChangeUpgrade?.Invoke();
    }

    void StopFollowingPlayer()
    {
        if (User.instance is not { } user)
            return;

        user.EventChangeMySkill -= OnChangeSkill;
        user.eventChangeSatellite -= OnChangeSatellite;
    }

    void Unbind()
    {
        // Asked before the records are cleared: afterwards the answer would be no, and the
        // handlers would stay on User.
        if (IsSignedInPlayer)
            StopFollowingPlayer();
        (curUserInfo, curBattleUserInfo) = (null, null);
    }

    // Heroes were once reborn, and broke through their levels. Who still asks hears that none of it has happened.
    public int GetPastMemory() => 0;
    public int GetBasePastMemory() => 0;
    public int GetRandomBuffPastMemory() => 0;
    public int GetBuffLevel() => 0;
    public int GetNextBreakthroughMaxLevel(int modLevel) => 0;
    public void RecalcEnchantAndReinRandomBuff() { }
    public void TraceStat() { }
    public void TraceSubStat() { }
}
