/*
 * Draws one skill slot with its icon, rank frame, EP cost and cool-down, and plays the press
 * effects. SetSkill fills or empties the slot; after that RefreshInfo, run in each frame, reads
 * the remaining time from the hero's weapon of the same index. shownSeconds holds the number on
 * display, and 0 means that the cool-down is hidden, so label and gauge are switched only when
 * that number changes.
 */
namespace Orvantis.Game;

/// <summary>The button of one skill slot.</summary>
public partial class SkillButton : Component
{
    const int RightButton = -2;
    const float FlashTime = 0.1f, SparkleTime = 0.3f;

    public Image icon;
    public Image imageFrame;
    public Sprite? spriteFrameNormal;
    public Button button;

    /// <summary>Falls while the skill cools down.</summary>
    public Image gaugeRemainCoolTime;

    /// <summary>Without it the button never shows a cool-down.</summary>
    public Label? textRemainCoolTime;
    public Label textEp;
    public SkillCsvData? csvData;

    /// <summary>0 to 6; 6 is the satellite.</summary>
    public int skillEquippedIdx;

    /// <summary>Belongs to another player's profile, and never cools down.</summary>
    public bool forOtherUserInfo;

    /// <summary>The hero's skill in this slot.</summary>
    public Weapon? weapon;
    public bool isButtonPressed;

    Tween? _buttonDownEffectTween, _buttonUpEffectTween;
    int shownSeconds;

    public override void OnPointerDown(PointerEvent? pointer) => isButtonPressed = true;
    public override void OnPointerUp(PointerEvent? pointer) => isButtonPressed = false;
    /// <summary>
    /// Ends a press that is still held when the button goes away, as its pointer-up may not arrive.
    /// </summary>
    public override void OnDisable() => isButtonPressed = false;

    /// <summary>A right click leads to the skill's row in its list.</summary>
    public override void OnPointerClick(PointerEvent? pointer)
    {
        if (pointer?.Id == RightButton && csvData is not null)
            GotoUtil.Instance?.Goto_SkillPanelItem(csvData);
    }

    public override void OnFrame() => RefreshInfo();

    /// <summary>No id empties the slot.</summary>
    public void SetSkill(string? uniqueId, int idx)
    {
        skillEquippedIdx = idx;
        // An id without a row also gives null, and the slot is then drawn as empty.
        csvData = string.IsNullOrEmpty(uniqueId) ? null : SkillCsvData.dict.GetValueOrDefault(uniqueId);
        // With shownSeconds back at 0, RefreshInfo writes the number afresh if a cool-down is
        // running.
        HideCoolTime();
        icon.Sprite = CharacterIconSystem.GetSkillIcon(csvData?.uniqueIdStr);
        icon.SceneObject.Active = icon.Sprite != null;
        spriteFrameNormal = csvData is null ? EmptyFrame : CharacterIconSystem.GetRankSkillUseFrame((int)csvData.rank, idx);
        imageFrame.Sprite = spriteFrameNormal;
        // The pattern is false for an empty slot too, so csvData is not null where the text is
        // set.
        textEp.SceneObject.Active = csvData is { ep: > 0 };
        if (textEp.SceneObject.Active)
            textEp.Text = $"{csvData!.ep}%";
    }

    public void RefreshInfo()
    {
        // Also ends here for an empty slot, and makes sure that coolTime, the divisor of the gauge
        // below, is above 0.
        if (textRemainCoolTime == null || forOtherUserInfo || csvData is not { coolTime: > 0 })
            return;

        // There may be no hero yet, so the lookup is repeated in each frame until it finds a
        // weapon, which is then kept. The slot's index has to exist in Skills.
        if (weapon == null && LevelManager.Instance?.curPlayer is { } hero)
            weapon = hero._characterHandleWeapon?.Skills[skillEquippedIdx];
        if (weapon == null || weapon.Cooldown.IsReady)
        {
            // Hides the cool-down once when it ends, not again in each idle frame.
            if (shownSeconds != 0)
                HideCoolTime();
            return;
        }

        var left = weapon.Cooldown.TimeLeft;
        // With 3 of 12 seconds left the gauge stands at 0.25.
        gaugeRemainCoolTime.Fill = (float)(left / csvData.coolTime);
        if (shownSeconds == (int)left + 1)
            return;

        // Shows the second that is under way: 2.3 left reads as 3 and 0.4 as 1. A running
        // cool-down thus never gives 0, which is kept for the hidden state.
        shownSeconds = (int)left + 1;
        textRemainCoolTime.Text = shownSeconds.ToStringLC("N0");
        textRemainCoolTime.SceneObject.Active = gaugeRemainCoolTime.SceneObject.Active = true;
    }

    /// <summary>Whoever presses: the player or the hero himself.</summary>
    public void ShowButtonDownEffect()
    {
        if (csvData is null)
            return;

        // The earlier flash is ended first, so quick presses do not leave two tweens at work on
        // the same frame image.
        _buttonDownEffectTween.SafeKill(true);
        _buttonDownEffectTween = imageFrame.DOFlashColor(1, Color.White, FlashTime)?.Link(imageFrame.SceneObject);
    }

    public void ShowButtonUpEffect()
    {
        if (csvData is null)
            return;

        _buttonUpEffectTween.SafeKill(true);
        // Ignores the time scale, so it keeps its pace while the game is slowed.
        _buttonUpEffectTween = imageFrame.SceneObject.DOSparkle(SparkleTime, 1, SquashOption.None, Color.White, 1, Ease.InBack,
            ignoreTimeScale: true, maxScale: 1, noPowerSaving: true);
    }

    static Sprite? EmptyFrame => Assets.Get<Sprite>("UI/skill-empty");

    /// <summary>
    /// The gauge is hidden only together with the label; without a label it is left as it is, and
    /// RefreshInfo does not touch it either.
    /// </summary>
    void HideCoolTime()
    {
        shownSeconds = 0;
        if (textRemainCoolTime != null)
            textRemainCoolTime.SceneObject.Active = gaugeRemainCoolTime.SceneObject.Active = false;
    }
}
