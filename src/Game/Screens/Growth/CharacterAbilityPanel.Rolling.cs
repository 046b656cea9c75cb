/*
 * Prices a roll, carries it out and stores the result. A press goes through _OnClickModify to the
 * server gate, which is handed Roll along with a check that names what stands in the way. Roll
 * pays, decides whether a line is added, lets Pick fill the places that are not locked, and writes
 * them with Store before anything is redrawn. Abilities and sigils take the same path but are
 * stored in different shapes, which LinesOf and Store translate to and from LockedInfo.
 */
using System.Globalization;
using Mission = Orvantis.Game.QuestCsvData.Mission;

namespace Orvantis.Game;

/// <summary>One line of a slot.</summary>
public sealed record LockedInfo(string uniqueId, double value);

// A roll replaces the lines that are not locked, and may add one.
public sealed partial class CharacterAbilityPanel
{
    public enum PriceType { Coin, Dia }

    /// <summary>
    /// Used by Bounds on the first line only. A maximum of 100 becomes 150. Where the maximum is
    /// below 1 the minimum moves down instead: with calcType add, 0.8 becomes 0.8 * 1.5 - 0.5 =
    /// 0.7, so a cut of 0.2 grows to 0.3; otherwise 0.9 becomes 0.9 / 1.5 = 0.6.
    /// </summary>
    const float Widening = 1.5f;

    /// <summary>
    /// Indexed by slot, then by line; 1 means locked. These are the record's own arrays, so a
    /// change made through them is a change of the record.
    /// </summary>
    int[][] Locks => IsAbility ? Record.abilityLockedInfos : Record.patternLockedInfos;

    public void OnClickModify() => _OnClickModify(PriceType.Coin);
    public void OnClickModifyDia() => _OnClickModify(PriceType.Dia);

    public int GetAbilityPrice() => GetPrice();
    public int GetPatternPrice() => GetPrice();

    /// <summary>0 once every line of a full slot is locked.</summary>
    public int GetPrice()
    {
        if (LinesOf(Selected) is not { } lines)
            return FirstPrice;

        // Both tables are read by position: four lines of which two are locked cost Prices[3]
        // times the modifier at [2]. An opened slot must therefore hold at least one line.
        var locked = LockedLines(lines).Count(static line => line is not null);
        return IsAbility
            ? GameConst.AbilityPrices[lines.Count - 1] * GameConst.AbilityLockedPriceMod[locked]
            : GameConst.PatternPrices[lines.Count - 1] * GameConst.PatternLockedPriceMod[locked];
    }

    /// <summary>The first line reaches further than the others.</summary>
    static (double Min, double Max) Bounds(CharacterUpgradeCsvData row, int line) =>
        line > 0 ? (row.minValue, row.maxValue)
        : row.maxValue >= 1 ? (row.minValue, row.maxValue * Widening)
        : (row.calcType == CalcType.add ? row.minValue * Widening - 0.5 : row.minValue / Widening, row.maxValue);

    /// <summary>Null while the slot has not been opened.</summary>
    List<LockedInfo>? LinesOf(int slot) => IsAbility
        ? Record.myAbilities.ElementAtOrDefault(slot)?.Select(static line => new LockedInfo(line.Key, line.Value)).ToList()
        : Record.myPatterns.ElementAtOrDefault(slot)
            ?.Select(static line => new LockedInfo(line[0], double.Parse(line[1], CultureInfo.InvariantCulture))).ToList();

    /// <summary>
    /// Keeps the places: an unlocked line becomes null rather than being left out, so that Pick can
    /// put each locked line back where it was.
    /// </summary>
    LockedInfo?[] LockedLines(List<LockedInfo> lines) => [.. lines.Select((line, i) => Locks[Selected][i] == 1 ? line : null)];

    public void _OnClickModify(PriceType priceType)
    {
        var withGems = priceType == PriceType.Dia;
        // Slot, price and locked lines are fixed at the press and handed to Roll, so the price
        // that is checked is the price that is paid. The balances, however, are read when the
        // check runs.
        var (slot, price, lines) = (Selected, GetPrice(), LinesOf(Selected));
        LockedInfo?[] locked = lines is null ? [] : LockedLines(lines);
        ServerGate.Pass(SetButtonInteractables, IsAbility ? "어빌리티 재설정 실패." : "문양 재설정 실패.",
            () => Roll(slot, price, withGems, lines is null ? 0 : lines.Count - 1, locked),
            () => price == 0 ? (IsAbility ? "최소 1개 이상의 어빌리티 능력은 잠금을 풀어야 합니다." : "최소 1개 이상의 문양은 잠금을 풀어야 합니다.")
                : withGems ? (Record.allDia < price ? "보석이 부족합니다." : null)
                : Coins < price ? (IsAbility ? "어빌리티 티켓이 부족합니다." : "문양석이 부족합니다.")
                : null);
    }

    void Roll(int slot, int price, bool withGems, int rank, LockedInfo?[] locked)
    {
        // Has to be asked before Store, after which the slot is no longer null.
        var isNew = LinesOf(slot) is null;
        if (withGems)
            PayWithGems(slot, price);
        var newRank = rank + (RisesInRank(rank, withGems) ? 1 : 0);
        // Comes after PayWithGems, which has just added 1 to the count; the other way round, a
        // slot that rose would start again from 1 instead of 0.
        if (!IsAbility && newRank > rank)
            SetGemRolls(slot, 0);

        Store(slot, Pick(newRank + 1, locked));
        User.instance.attrList[0].RecalcStatWithUpgradeEvent();
        Draw();
        RefreshNotice();
        if (!withGems)
            User.instance.Spend(IsAbility ? nameof(UserInfo.abilityCoin) : nameof(UserInfo.patternCoin), price);
        if (IsAbility)
            CountForQuests(isNew, rank);
        ShowModifyEffectAni();
        // The last line is the new one: its place lies beyond the locked lines, so Pick has drawn
        // it fresh.
        if (newRank > rank || isNew)
            Triumph.Show(decoImgMain, iconMain.Sprite, RankHelper.GetLocalString(newRank), TextOf(LinesOf(slot)![^1]), RankHelper.GetColor((Rank)newRank));
        // Coins is read after Spend, so the note holds what is left beside the price taken.
        if (!withGems)
            User.Note("성장", IsAbility ? "어빌리티" : "문양", "재설정", (slot + 1).ToString(), IsAbility ? "어빌리티 티켓" : "문양석", Coins, -price,
                count: newRank + 1, result: LogText(LinesOf(slot)!, locked));
        GameSaveDataManager.instance.SaveToServerNow(false);
    }

    static void PayWithGems(int slot, int price)
    {
        SetGemRolls(slot, Record.patternDiaCounts[slot] + 1);
        Record.SubtractDia(price, "성장", "문양", null, slot.ToString());
    }

    /// <summary>Rolls paid with gems since the slot last rose.</summary>
    static void SetGemRolls(int slot, int count)
    {
        Record.patternDiaCounts[slot] = count;
        GameSaveDataManager.instance.SetRecord("patternDiaCounts", Record.patternDiaCounts);
    }

    static bool RisesInRank(int rank, bool withGems) =>
        rank < Lines - 1 && Chance.Unit < (withGems ? GameConst.PatternDiaRankUpRates : GameConst.AbilityRankUpRates)[rank];

    /// <summary>A slot never holds the same ability twice; sigils may come again.</summary>
    List<LockedInfo> Pick(int count, LockedInfo?[] locked)
    {
        // Locked abilities are taken out first, since a repeated id would make ToDictionary in
        // Store throw. ToList also makes a copy, so the shuffle leaves the shared table in its
        // order.
        var rows = CharacterUpgradeCsvData.typeListDict[IsAbility ? CharacterUpgradeCsvData.Type.ability : CharacterUpgradeCsvData.Type.pattern]
            .Where(row => !IsAbility || !locked.Any(line => line?.uniqueId == row.uniqueId)).ToList();
        rows.Shuffle();
        // Each free place i takes rows[i] of the shuffled list, so no ability comes twice. With
        // three lines and the middle one locked, rows[0] and rows[2] are used. The list must reach
        // as far as the last free place.
        return [.. Enumerable.Range(0, count).Select(i => locked.ElementAtOrDefault(i) ?? Pick(IsAbility ? rows[i] : rows[Chance.Range(0, rows.Count)], i))];
    }

    static LockedInfo Pick(CharacterUpgradeCsvData row, int line)
    {
        var (min, max) = Bounds(row, line);
        // The whole-number draw leaves out its upper end, hence the + 1. A widened maximum of 7.5
        // is cut to 7, and 7 can still come up.
        return new(row.uniqueId, row.valueType == ValueType.Multiply1Fix ? Chance.Range((float)min, (float)max) : Chance.Range((int)min, (int)max + 1));
    }

    void Store(int slot, List<LockedInfo> lines)
    {
        if (IsAbility)
        {
            Put(Record.myAbilities, lines.ToDictionary(static line => line.uniqueId, static line => line.value));
            GameSaveDataManager.instance.SetRecord("myAbilities", Record.myAbilities);
        }
        else
        {
            // Going through float keeps the text short, 1.2 instead of 1.2000000476837158. The
            // invariant culture must match the parsing in LinesOf, or a decimal comma would spoil
            // the value.
            Put(Record.myPatterns, lines.ConvertAll(static line =>
                new List<string> { line.uniqueId, ((float)line.value).ToString(CultureInfo.InvariantCulture) }));
            GameSaveDataManager.instance.SetRecord("myPatterns", Record.myPatterns);
        }

        void Put<T>(List<T> slots, T filled)
        {
            // Adding at the end gives the right index only if slot equals Count. The rule in
            // IsOpen sees to that, as a slot opens only after the one before it has lines.
            if (slot < slots.Count)
                slots[slot] = filled;
            else
                slots.Add(filled);
        }
    }

    static void CountForQuests(bool isNew, int rank)
    {
        if (isNew)
            User.instance.AddQuestCount(Mission.ability, 1, null);
        // Reports each rank from 0 up to the given one, so rank 2 makes three calls.
        for (var reached = 0; reached <= rank; reached++)
            User.instance.AddQuestCount(Mission.abilityRank, reached, 1);
    }

    static string LogText(List<LockedInfo> lines, LockedInfo?[] locked)
    {
        var text = $"[{string.Join(", ", lines.Where(Known).Select(Told))}]";
        if (!locked.Any(static line => line is not null))
            return text;

        // Shows the locks by place, with a dash for a free one: a lock on the first of three lines
        // reads [text, -, -]. Ids missing from the table are sorted out by Known, because Told
        // would throw on them.
        var kept = locked.Select(static line => line is not null && Known(line) ? Told(line) : "-");
        return $"{text}, 잠금:[{string.Join(", ", kept)}]";

        static bool Known(LockedInfo line) => CharacterUpgradeCsvData.dict.ContainsKey(line.uniqueId);
        static string Told(LockedInfo line) => TextOf(CharacterUpgradeCsvData.dict[line.uniqueId], line.value);
    }
}
