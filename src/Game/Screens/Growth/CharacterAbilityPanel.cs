/*
 * Holds the state and the controls of a panel that serves abilities or sigils, depending on type.
 * OnCreate ties the buttons and the user's events to handlers, which change the record and then
 * refresh. The lines, locks and chosen slot live in the user's record and are looked up on each
 * use, so the panel has no copy to keep in step. SetButtonInteractables closes the controls during
 * a request, and DrawSlots reads that state back from buttonModify.
 */
namespace Orvantis.Game;

/// <summary>Slots of rolled lines, abilities or sigils; the one that is chosen adds its lines to the hero's stats.</summary>
public sealed partial class CharacterAbilityPanel : DrawnLate
{
    public enum Type { Ability, Pattern }

    public const int Slots = 8, Lines = 6;

    /// <summary>A slot with so many lines opens the next.</summary>
    const int LinesForNext = 4;

    /// <summary>Sigils are pointed out from here on.</summary>
    const int PatternsFrom = 54100;

    /// <summary>
    /// Must be set before OnCreate, which chooses its events by it; the properties below pick their
    /// half of the record by it.
    /// </summary>
    public Type type;
    public readonly CharacterAbilityButton[] characterAbilityButtons = new CharacterAbilityButton[Slots];
    public readonly Label[] textStats = new Label[Lines], textMaxStats = new Label[Lines];
    public readonly Image[] iconLines = new Image[Lines];
    public readonly Button[] lockButtons = new Button[Lines];
    public Image iconMain;
    public Label textApplyed, textRank, textRankUpRate, textPrice;
    public Button buttonModify;
    public SceneObject iconNoticeButton;
    public NoticeChild noticeChild;

    // Gems pay for sigils only.
    public Label? textRankUpRateDia, textPriceDia;
    public Button? buttonModifyDia;

    /// <summary>The lines of a slot; or, until it is opened, how that is done.</summary>
    public SceneObject lines, openInfo;

    /// <summary>What turns and flashes with a roll.</summary>
    public SceneObject[] decoImgs;
    public SceneObject decoImgMain, fxTry;

    Sprite? spriteLocked, spriteUnlocked;

    static UserInfo Record => User.instance.userInfo;
    bool IsAbility => type == Type.Ability;
    /// <summary>
    /// Has to name the same field that Selected reads, because OnClickAbility writes through this
    /// name and then expects Selected to have changed.
    /// </summary>
    string SlotField => IsAbility ? "equippedAbilityIdx" : "equippedPatternIdx";
    double Coins => IsAbility ? Record.abilityCoin : Record.patternCoin;
    int FirstPrice => (IsAbility ? GameConst.AbilityPrices : GameConst.PatternPrices)[0];

    /// <summary>The slot in use is also the one shown.</summary>
    int Selected => IsAbility ? Record.equippedAbilityIdx : Record.equippedPatternIdx;

    public override void OnCreate()
    {
        (spriteLocked, spriteUnlocked) = (Assets.Get<Sprite>("UI/lock"), Assets.Get<Sprite>("UI/lock-open"));
        buttonModify.Clicked.Add(OnClickModify);
        buttonModifyDia?.Clicked.Add(OnClickModifyDia);
        for (var i = 0; i < Slots; i++)
        {
            // The handler needs its own copy: the loop variable is shared by the closures and
            // would be 8 in each of them by the time of a click, past the end of the slots.
            var slot = i;
            characterAbilityButtons[i].button.Clicked.Add(() => OnClickAbility(slot));
        }
        for (var i = 0; i < Lines; i++)
        {
            var line = i;
            lockButtons[i].Clicked.Add(() => OnClickLock(line));
        }

        var user = User.instance;
        user.EventUpdateUserInfoDouble += OnChangeMaterial;
        user.EventUpdateUserInfoInt += OnChangeGems;
        user.eventStartGame += RefreshInfo;
        user.eventClearedChapter += RefreshNotice;
        if (IsAbility)
            user.eventChangeAbilityFromCS += RefreshInfo;
        else
            user.eventChangePatternFromCS += RefreshInfo;
        RefreshInfo();
    }

    public override void OnEnable() => RefreshInfo();

    public override void RefreshInfo()
    {
        // The notice is refreshed separately from the drawing, since it also feeds the badge
        // outside the panel.
        base.RefreshInfo();
        RefreshNotice();
    }

    public void OnClickAbility(int idx)
    {
        if (idx != Selected)
        {
            // The slot is changed before the stats are worked out again, so that they count the
            // lines of the new slot. A press on the slot already in use only plays the sound.
            User.instance.SetUserInfoInt(SlotField, idx);
            User.instance.attrList[0].RecalcStatWithUpgradeEvent();
            RefreshInfo();
            AlertUI.instance?.ShowAlert(LocalizeString.Format("이제 {0}번 슬롯의 효과만 적용됩니다.".LC(), idx + 1), noSound: true);
        }
        AudioClips.PlayForUI(AudioClips.Instance?.abilityChangeSound);
    }

    public void OnClickLock(int idx)
    {
        var flags = Locks[Selected];
        // Flips the flag inside the record itself. The refresh is needed for the price as well as
        // the picture, because GetPrice counts the locks. SetRecord then passes on the flags of
        // all slots, not just this one.
        flags[idx] = flags[idx] == 1 ? 0 : 1;
        RefreshInfo();
        AudioClips.PlayForUI(AudioClips.Instance?.toggleSound);
        GameSaveDataManager.instance.SetRecord(IsAbility ? "abilityLockedInfos" : "patternLockedInfos", Locks);
        GameSaveDataManager.instance.SaveToServerNow(false);
    }

    /// <summary>A slot that can be opened is pointed out, and the button that opens it.</summary>
    public void RefreshNotice()
    {
        // The pattern fails on null as well as on a user who has not started, so an early call
        // leaves the marks as they are.
        if (User.instance is not { started: true })
            return;

        var canPay = Coins >= FirstPrice;
        var canOpen = false;
        // The assignment inside sets the slot's own mark, and |= gathers the results. It does not
        // stop at the first true, so the marks of the later slots are set too.
        for (var i = 0; i < Slots; i++)
            canOpen |= characterAbilityButtons[i].iconNotice!.Active = canPay && IsOpen(i) && LinesOf(i) is null;
        canOpen &= IsAbility || Record.clearedChapterNum >= PatternsFrom;
        noticeChild.SetNotice(canOpen);
        // A roll acts on the chosen slot, so the button is marked only if that very slot is still
        // unopened.
        iconNoticeButton.Active = canOpen && LinesOf(Selected) is null;
    }

    public void SetButtonInteractables(bool value)
    {
        buttonModify.Interactable = value;
        if (buttonModifyDia != null)
            buttonModifyDia.Interactable = value;
        // Switching back on still respects IsOpen, so a closed slot stays off after the answer.
        // The locks are switched off too, because the locked lines of a roll were fixed at the
        // press.
        for (var i = 0; i < Slots; i++)
            characterAbilityButtons[i].button.Interactable = value && IsOpen(i);
        foreach (var button in lockButtons)
            button.Interactable = value;
    }

    /// <summary>
    /// Slot 3 opens once slot 2 has four lines. If the slot before is unopened, the comparison with
    /// null is false.
    /// </summary>
    bool IsOpen(int slot) => slot == 0 || LinesOf(slot - 1)?.Count >= LinesForNext;

    void OnChangeMaterial(string key, double value)
    {
        if (key == (IsAbility ? "abilityCoin" : "patternCoin"))
            RefreshInfo();
    }

    void OnChangeGems(string key, int value)
    {
        // The word or belongs to the pattern, so both keys count for sigils only. Gems change what
        // can be paid but not the notice, which looks at Coins, so the base refresh is enough.
        if (!IsAbility && key is "dia" or "cashDia")
            base.RefreshInfo();
    }
}
