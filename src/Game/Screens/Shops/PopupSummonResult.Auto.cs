/*
 * Repeats the last summon, by a tap through Again or in a loop through AutoClick. Both first check
 * CanPay and then pay with summonPanel.ReqSummon for the current summonIdx. The switch starts and
 * stops the loop in OnToggleAuto; stopByAutoOption, set when an awaited rank is shown, makes the
 * loop switch itself off on its next round.
 */
namespace Orvantis.Game;

// Summoning again: by a tap, or by itself until something stops it.
public sealed partial class PopupSummonResult
{
    const float BeforeFirst = 0.1f, BetweenSummons = 0.3f;

    /// <summary>A result has reached the rank that was waited for.</summary>
    public bool stopByAutoOption;

    Routine? _autoClickRoutine;

    /// <summary>
    /// Turns false as soon as the awaited rank is found, though the switch is still on. From then
    /// on Haste is 1 again and OpenGate no longer skips its gate on this account.
    /// </summary>
    bool IsRepeating => textAutoOption.SceneObject.InPlay && toggleAuto.On && !stopByAutoOption;
    /// <summary>
    /// One summon box is enough; the price is checked only when there is none.
    /// </summary>
    bool CanPay => summonPanel.GetSummonBox(summonIdx) > 0 || summonPanel.CheckPrice(summonIdx);

    public override void OnEnable()
    {
        base.OnEnable();
        toggleAuto.Changed.Add(OnToggleAuto);
    }

    public override void OnDisable()
    {
        _autoClickRoutine?.Stop();
        // Removed before the switch is turned off, so OnToggleAuto does not answer; its work of
        // stopping the routine and freeing the buttons is done here instead.
        toggleAuto.Changed.Remove(OnToggleAuto);
        toggleAuto.On = false;
        gate.Close();
        StopAllEffects(); // whatever closed it
        SetButtonsInteractable(true);
        base.OnDisable();
    }

    public void OnClickSummon1() => Again();
    public void OnClickSummon11() => Again();
    public void OnClickSummon34() => Again();

    /// <summary>While results still appear, a tap only hurries them.</summary>
    void Again()
    {
        if (showedAni)
        {
            CompleteAni();
            return;
        }
        if (Clock.RealNow < paysFrom)
            return;

        StopAllEffects();
        // One button speaks for all three, as SetButtonsInteractable sets them together.
        if (summonPanel.buttonSummon1.Interactable && CanPay)
            summonPanel.ReqSummon(summonIdx);
    }

    public void OnClickAutoOptionPrev() => Choose((int)autoOption - 1);
    public void OnClickAutoOptionNext() => Choose((int)autoOption + 1);

    void Choose(int option)
    {
        // Wraps round at both ends: with a maxOptionIdx of 2, one step on from 2 gives 3 and so 0,
        // one step back from 0 gives -1 and so 2.
        autoOption = (AutoOption)(option < 0 ? maxOptionIdx : option > maxOptionIdx ? 0 : option);
        RefreshAutoOption();
        AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
    }

    public void RefreshAutoOption()
    {
        textAutoOption.Text = stops[(int)autoOption].LC();
        textAutoOption.Color = autoOption == AutoOption.none ? Color.White : Palette.Ranks[(int)autoOption + (int)Rank.rare];
    }

    public void OnToggleAuto(bool on)
    {
        SetButtonsInteractable(!on);
        // A find that ended the last run must not end the new one on its first round.
        stopByAutoOption = false;
        _autoClickRoutine?.Stop();
        _autoClickRoutine = on ? Run(AutoClick(BeforeFirst, BetweenSummons)) : null;
    }

    IEnumerator<Wait> AutoClick(float startWaitSec, float loopTermSec)
    {
        yield return Wait.RealSeconds(startWaitSec);
        while (toggleAuto.On)
        {
            if (stopByAutoOption || !CanPay)
            {
                toggleAuto.On = false;
                yield break;
            }

            StopAllEffects();
            summonPanel.ReqSummon(summonIdx);
            // Real seconds, so game speed does not matter. Without an awaited rank it is 0.5 + 0.3
            // + 0.3 = 1.1; Haste shortens only the first two, which gives 0.9 for legend and 0.7
            // for mythic.
            yield return Wait.RealSeconds(GetShowDuration1() + GetShowDuration2() + loopTermSec);
            while (!summonPanel.buttonSummon1.Interactable)
                yield return Wait.Frame;
        }
    }

    public override void SetButtonsInteractable(bool value)
    {
        base.SetButtonsInteractable(value);
        foreach (var button in Pulls)
        {
            button.Interactable = value;
            button.SetChildrenTextInteractableColor(value);
        }
    }

    /// <summary>While it summons by itself that only pauses; the window closes once the switch is off.</summary>
    public override void OnClickClose()
    {
        if (showedAni)
            CompleteAni();
        else if (!toggleAuto.On)
        {
            StopAllEffects();
            base.OnClickClose();
            AudioClips.PlayForUI(AudioClips.Instance?.closeSound);
        }
        if (toggleAuto.On)
            _autoClickRoutine?.Stop();
    }
}
