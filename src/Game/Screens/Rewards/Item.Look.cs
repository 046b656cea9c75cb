/*
 * Animates the cell, colours it, and answers clicks and tooltips from the data the setters have
 * stored. The colour of the grade and of the flash are read from that data, so a cell must be
 * filled before ShowAppearAni runs. Its four tweens live in fields, where Again restarts them and
 * ResetTween brings them to their end. TooltipText is the one source of the explanation, for the
 * click as well as for IExplained.
 */
namespace Orvantis.Game;

// How it appears, and what a click on it tells.
public partial class Item : IExplained
{
    const float FlashTime = 0.3f, ShakeTime = 0.15f, ShakeStrength = 1.5f, TooltipTime = 2;

    /// <summary>Made once, started again each time.</summary>
    Tween? appearAni1, appearAni2, appearAni3, appearAni4;

    public void SetNormalColor(bool forceCloneMat = false)
    {
        SetGray(0, forceCloneMat);
        textCount.Color = Color.White;
        // SetDisabledColor paints over the colour of the grade, so it is worked out again from the
        // row.
        textSubRank.Color = equipmentCsvData is { } row && HasGrade(row) ? GradeColor(row) : Color.White;
    }

    public void SetDisabledColor(bool forceCloneMat = false)
    {
        SetGray(1, forceCloneMat);
        textCount.Color = textSubRank.Color = Palette.Faded;
    }

    public void ShowAppearAni(float delay, bool fade)
    {
        // Running tweens are brought to their end first, so that the new run does not start from a
        // half-faded or half-shaken cell.
        ResetTween();
        SetNormalColor();
        if (fade && _canvasGroup is { } group)
        {
            group.Alpha = 0;
            appearAni1 = Again(appearAni1, () => group.DOFade(1, 0.2f).Real().Keep().Link(SceneObject));
        }
        var flash = type == Type.Equipment && equipmentCsvData?.rank == Rank.common ? ZvColor.DarkGray : Color.White;
        appearAni2 = Again(appearAni2, () => Flash(imageFrame));
        appearAni3 = Again(appearAni3, () => Flash(imageIcon));
        // The shake waits 0.15 s longer than the flash: with a delay of 0.1 s it starts after 0.25
        // s.
        appearAni4 = Again(appearAni4, () => Tween.Shake(() => new(Group.AnchoredPosition, 0), place => Group.AnchoredPosition = new(place.X, place.Y),
            new(ShakeStrength, ShakeStrength, 0), ShakeTime).Ease(Ease.OutBack).After(delay + ShakeTime).Loop(2).Real().Keep().Link(SceneObject));

        Tween? Flash(Image image) => image.SceneObject.DOSparkle(FlashTime, 1, SquashOption.None, flash, 1, Ease.InBack, delay,
            ignoreTimeScale: true, maxScale: 1)?.Keep();
    }

    public void ResetTween()
    {
        // Completing, unlike killing, leaves the end values in place, such as full alpha after a
        // fade.
        foreach (var tween in new[] { appearAni1, appearAni2, appearAni3, appearAni4 })
            if (tween is { IsPlaying: true })
                tween.Complete();
    }

    public void ResetAni()
    {
        ResetTween();
        // A fade that is not playing is passed over by ResetTween, so the alpha is set here in any
        // case. OnDisable comes through here, and a cell hidden halfway is whole when it returns.
        SetAlphaCanvasGroup(1);
    }

    public void ShowAppear()
    {
        SetNormalColor();
        SetAlphaCanvasGroup(1);
    }

    /// <summary>Says that it can be taken.</summary>
    public void SetShine(bool on)
    {
        if (on)
            imageFrame.DOShineStart();
        else
            imageFrame.DOShineStop();
    }

    public void SetAlphaCanvasGroup(float alpha)
    {
        // The group is looked up in OnCreate; before that, or on a cell without one, this does
        // nothing.
        if (_canvasGroup is not null)
            _canvasGroup.Alpha = alpha;
    }

    public void OnClickItem()
    {
        // Only cells that cannot be chosen explain themselves. If the question about the rates
        // comes up, the click ends there and eventSelectItem is not raised.
        if (imageSelected == null)
        {
            if (AsksForRates())
                return;
            Explain();
        }
        eventSelectItem.Raise(this);
    }

    public void Explain()
    {
        if (TooltipText() is { Length: > 0 } text)
            TooltipUI.instance?.Show(text, imageIcon.SceneObject, TooltipTime);
    }

    UiRect Group => (imgGroup ?? SceneObject).UiRect!;

    /// <summary>Boxes whose contents are drawn must name their chances in Korea.</summary>
    bool AsksForRates()
    {
        // All three must hold: a listed box, Korean as the language, and a page to open. Index 53
        // is in the list, 49 is not, and a missing LocalizeManager counts as not Korean.
        if (equipmentCsvData is not { type: EquipmentCsvData.Type.treasureBox, idx: 46 or 47 or 48 or (>= 50 and <= 54) } box
            || LocalizeManager.instance?.IsKorean() != true || !HttpNetworkManager.HasPage(QELConst.rateInfoUrl))
            return false;

        PopupConfirm.instance?.SetTitleAndDesc(box.name, "확인을 누르면 확률 정보를 확인하실 수 있습니다".LC(), false, () => HttpNetworkManager.OpenURL(QELConst.rateInfoUrl));
        return true;
    }

    /// <summary>Of things; currencies are known by sight.</summary>
    (Sprite? Frame, Sprite? Icon) IExplained.Portrait =>
        (equipmentCsvData ?? skillCsvData ?? (object?)costumeCsvData) is null ? default : (imageFrame.Sprite, imageIcon.Sprite);

    /// <summary>
    /// Follows the same rule as the click: cells that can be chosen give no explanation.
    /// </summary>
    public string? Explanation => imageSelected == null ? TooltipText() : null;

    /// <summary>
    /// The first match wins, so the order matters: a stored reward comes before an equipment row. A
    /// reward without a shop text falls back to the name of its type, and a row without a card to
    /// its tooltip, with the first stat filled in.
    /// </summary>
    string? TooltipText() => this switch
    {
        { costumeCsvData: not null } => tooltipStr,
        { qelReward.type: QELReward.Type.skill } => tooltipStr,
        { qelReward: { } reward } => reward.GetShopRewardText() is { Length: > 0 } text ? text : QELReward.GetShopRewardName(reward.type),
        { equipmentCsvData: { } row } when EquipmentWorth.Card(row) is { } card => card,
        { equipmentCsvData: { } row } when !string.IsNullOrEmpty(tooltipStr) => LocalizeString.Format(tooltipStr, row.stat1Value),
        _ => tooltipStr,
    };

    void SetGray(float amount, bool forceCloneMat)
    {
        imageIcon.SetGrayAmount(amount, forceCloneMat);
        imageFrame.SetGrayAmount(amount, forceCloneMat);
    }

    static Tween? Again(Tween? tween, Func<Tween?> make)
    {
        // A tween that is missing or no longer active is made anew. Otherwise make is not called,
        // and the kept tween runs again with the values it was built with.
        if (tween is not { IsActive: true })
            return make();

        tween.Restart();
        return tween;
    }
}
