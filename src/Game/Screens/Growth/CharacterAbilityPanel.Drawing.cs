/*
 * Turns the record of the chosen slot into what the panel shows, and plays the effects of a roll.
 * Draw reads the lines afresh through LinesOf, fills the rows, and leaves the slot buttons, the
 * grade and the prices to its helpers. It keeps no state of its own, so whatever changes the
 * record has to ask for a new drawing. ShowModifyEffectAni runs after Draw, because it animates
 * the texts that Draw has just written.
 */
namespace Orvantis.Game;

// What is seen of the chosen slot.
public sealed partial class CharacterAbilityPanel
{
    protected override void Draw()
    {
        var drawn = LinesOf(Selected);
        DrawSlots();
        for (var i = 0; i < Lines; i++)
            lockButtons[i].Need<Image>().Sprite = Locks[Selected][i] == 1 ? spriteLocked : spriteUnlocked;

        // Counts the rows filled so far. A line whose id is not in the table is passed over and
        // takes no row, so the places stay without gaps.
        var shown = 0;
        foreach (var line in drawn ?? [])
            if (CharacterUpgradeCsvData.dict.TryGetValue(line.uniqueId, out var row))
                DrawLine(shown++, row, line.value);
        for (var i = 0; i < Lines; i++)
        {
            textStats[i].SceneObject.Active = textMaxStats[i].SceneObject.Active = i < shown;
            iconLines[i].SceneObject.Active = lockButtons[i].SceneObject.Active = i < shown;
            lines.Children[i].Need<Image>().Color = new(1, 1, 1, i < shown ? 1 : 0.4f);
        }

        (lines.Active, openInfo.Active) = (drawn is not null, drawn is null);
        iconMain.SceneObject.Active = shown > 0;
        // Follows the loop above, because the big icon is copied from the first row.
        iconMain.Sprite = iconLines[0].Sprite;
        DrawRank(drawn?.Count ?? 0);
        RefreshPrice();
        textApplyed.Text = LocalizeString.Format("<color=#00d8ff>{0}번 슬롯</color>의 효과 적용중".LC(), Selected + 1);
    }

    void DrawSlots()
    {
        for (var i = 0; i < Slots; i++)
        {
            var slot = characterAbilityButtons[i];
            slot.SetLock(!IsOpen(i));
            // The &= can only switch a slot off, so a redraw during a request does not bring back
            // the buttons that SetButtonInteractables has turned off.
            slot.button.Interactable &= buttonModify.Interactable; // a roll is under way
            slot.imageButton.Sprite = i == Selected ? slot.spriteSelected : slot.spriteUnselected;
            slot.textNum.Color = i == Selected ? Palette.OnYellow : Palette.Second;
        }
    }

    void DrawLine(int place, CharacterUpgradeCsvData row, double value)
    {
        iconLines[place].Sprite = CharacterIconSystem.GetUIIcon(IsAbility ? row.uniqueId : $"ui_icon_pattern_{row.patternNum}");
        textStats[place].Text = TextOf(row, value);

        // A factor below 1 is better the smaller it is, so its limit shown is min; a factor from 1
        // up shows max. Values of the other types are whole numbers and show max.
        var (min, max) = Bounds(row, place);
        textMaxStats[place].Text = row.valueType != ValueType.Multiply1Fix
            ? LocalizeString.Format((row.desc.Contains('%') ? "최대 {0}%" : "최대 {0}").LC(), max.ToStringLC("N0"))
            : value < 1 ? LocalizeString.Format("최소 x{0}".LC(), min.ToStringLC("N2")) : LocalizeString.Format("최대 x{0}".LC(), max.ToStringLC("N2"));
    }

    static string TextOf(LockedInfo line) => TextOf(CharacterUpgradeCsvData.dict[line.uniqueId], line.value);

    /// <summary>Next to the best that the line can be.</summary>
    static bool IsRare(LockedInfo line, int place)
    {
        // Measured from the worse end of the range. With bounds 10 and 110 a value from 100 up is
        // rare; with 0.5 and 0.9 it is one of about 0.54 or less. Without max > min, a row with
        // equal bounds would pass on every roll, as 0 >= 0.
        const double rare = 0.9;
        var (min, max) = Bounds(CharacterUpgradeCsvData.dict[line.uniqueId], place);
        return max > min && (line.value < 1 ? max - line.value : line.value - min) >= rare * (max - min);
    }

    static string TextOf(CharacterUpgradeCsvData row, double value) =>
        LocalizeString.Format(row.desc, value.ToStringLC(row.valueType == ValueType.Multiply1Fix ? "N2" : "N0"));

    void DrawRank(int lines)
    {
        // The rank is one less than the number of lines. An unopened slot would give -1, so it is
        // held at 0 for the colour, while the text shows a dash.
        var rank = Math.Max(0, lines - 1);
        textRank.Text = lines == 0 ? "-" : RankHelper.GetLocalString(rank);
        textRank.Color = RankHelper.GetColor((Rank)rank);
        textRankUpRate.Text = RankUpText(lines, GameConst.AbilityRankUpRates);
        if (textRankUpRateDia != null)
            textRankUpRateDia.Text = RankUpText(lines, GameConst.PatternDiaRankUpRates);
    }

    /// <summary>
    /// The rate for the next rise stands at lines - 1, the same index that RisesInRank uses: three
    /// lines read rates[2], and a rate of 0.125 is shown as 12.50.
    /// </summary>
    string RankUpText(int lines, float[] rates) => lines switch
    {
        0 => (IsAbility ? "<color=#00d8ff>100%</color> 확률로 어빌리티 획득" : "<color=#00d8ff>100%</color> 확률로 문양 획득").LC(),
        Lines => "최고 등급 달성".LC(),
        _ => LocalizeString.Format("<color=#00d8ff>{0}%</color> 확률로 등급 상승".LC(), (rates[lines - 1] * 100).ToStringLC("N2")),
    };

    public void RefreshPrice()
    {
        var price = GetPrice();
        // A price of 0 means there is nothing to roll, so it is shown as a dash and as not
        // payable, however much the player holds.
        var text = price == 0 ? "-" : price.ToStringLC("N0");
        buttonModify.Need<PriceLook>().Show(text, price > 0 && price <= Coins);
        buttonModifyDia?.Need<PriceLook>().Show(text, price > 0 && price <= Record.allDia, leads: false);
    }

    void ShowModifyEffectAni()
    {
        const float time = 0.3f, step = 0.1f;
        characterAbilityButtons[Selected].SceneObject.DOSparkleColorAddDescendantsAndSelf(
            time, 1.1f, SquashOption.None, Color.White, 0.9f, Ease.InBack, ignoreTimeScale: true, maxScale: 1.1f);
        foreach (var (i, ring) in decoImgs.Index())
            Tween.Run(0, 360, time, angle => ring.LocalAngles = new(0, 0, angle)).Ease(Ease.InOutCubic).Real().After(i * step).Link(ring);
        // Two rings give a delay of 0.1 seconds, so the middle flashes as the last ring starts to
        // turn.
        this.ZvDelayCallIgnoreTimescale((decoImgs.Length - 1) * step, () =>
            decoImgMain.DOSparkleColorAdd(time, 1.1f, SquashOption.None, Color.White, 0.9f, Ease.InBack, ignoreTimeScale: true, maxScale: 1.1f));
        foreach (var (i, line) in (LinesOf(Selected) ?? []).Index())
        {
            Appear(textStats[i], time, i * step);
            // A locked line was not rolled, so it does not sparkle however good it is. The others
            // wait until their own text has finished appearing.
            if (Locks[Selected][i] != 1 && IsRare(line, i))
                this.ZvDelayCallIgnoreTimescale(time + i * step, () =>
                    lines.Children[i].DOSparkle(0.8f, 1.04f, color: Palette.Value, targetFlashAmount: 0.8f, ignoreTimeScale: true, maxScale: 1.04f));
        }
        CharacterUpgradePanel.Restart(fxTry);
        AudioClips.PlayForUI(AudioClips.Instance?.abilityModifySound);
    }

    static void Appear(Label line, float time, float delay)
    {
        var (text, group) = (line.Text, line.Need<CanvasGroup>());
        // The text is read before it is emptied, so Draw must have written it in full. Ending the
        // earlier tween keeps a quick second roll from typing the old text over the new.
        Tween.KillOf(line);
        (line.Text, group.Alpha) = ("", 0);
        group.DOFade(1, time).Ease(Ease.OutCubic).Real().After(delay).Link(line.SceneObject);
        line.DORichText(text, time).Real().After(delay).Target(line).Link(line.SceneObject);
    }
}
