/*
 * Adds the wearing of a title to the quest row it derives from. SetQuest and the base row's
 * deferred _RefreshText fill the texts, and the equip button opens once the level is no longer 0.
 * A click only hands the new key to Player; the button's word and look follow when QuestPanel
 * hears of the changed key and calls RefreshEquip on its rows.
 */
namespace Orvantis.Game;

/// <summary>The row of a title: once earned, it can stand before the player's name.</summary>
public sealed class CalledQuestItem : QuestItem
{
    const string Owned = "00ff00", NotOwned = "555555";

    public Label textCalledTitle, textStatDesc, textEquip;
    public Button buttonEquip;

    /// <summary>As last written; another language brings another one.</summary>
    public string title = "";

    string Tone => currentLevel != 0 ? Owned : NotOwned;
    bool IsWorn => csvData is not null && Player.userInfo.calledTitleKey == csvData.uniqueId;

    public override void OnCreate()
    {
        base.OnCreate();
        buttonEquip.Clicked.Add(OnClickEquip);
        buttonEquip.Interactable = false;
    }

    public override void SetQuest(QuestCsvData? csvData)
    {
        base.SetQuest(csvData);
        RefreshEquip();
    }

    public void RefreshEquip()
    {
        textEquip.Text = (IsWorn ? "해제" : "장착").LC();
        buttonEquip.Need<ButtonLook>().Kind = IsWorn ? ButtonKind.Other : ButtonKind.Aim;
    }

    public void OnClickEquip()
    {
        // && binds before ||, so level 0 stops only the putting on; a title already worn can still
        // be taken off.
        if (csvData is null || !IsWorn && currentLevel == 0)
            return;

        Player.SetCalledTitleKey(IsWorn ? null : csvData.uniqueId);
        AudioClips.PlayForUI(AudioClips.Instance?.equipSound);
    }

    protected override void _RefreshText()
    {
        base._RefreshText();
        if (csvData is null)
            return;

        title = csvData.title;
        textCalledTitle.Text = $"<color=#{Tone}>{title}</color>";
        var effect = currentLevel != 0 ? "보유 효과 : <color=#00ff00>{0}</color>" : "보유 효과 : <color=#555555>{0}</color>";
        // The inner Format puts stat1Value into the stat's own text, and the outer one sets that
        // result inside the colour tags.
        textStatDesc.Text = LocalizeString.Format(effect.LC(), LocalizeString.Format(csvData.statDesc1.LC(), csvData.stat1Value));
        buttonEquip.Interactable = currentLevel != 0;
    }
}
