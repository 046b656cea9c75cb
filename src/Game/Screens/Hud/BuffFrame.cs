/*
 * Draws a strip of timed buffs and toggles the popup that sells them. Each Buff remembers what was
 * last drawn for it, so RefreshInfo, run about once a second and on player events, writes only
 * where the state or the whole second has changed. Switch handles the step between running and
 * stopped, and also has the first hero's stats recalculated.
 */
namespace Orvantis.Game;

/// <summary>The four buffs that advertisements buy, and how long each still lasts.</summary>
public sealed class BuffFrame : Component
{
    static readonly Color stopped = new(0.7f, 0.7f, 0.7f);

    /// <summary>One buff of the strip.</summary>
    public sealed class Buff
    {
        public string key;
        public Label textTime;
        public Image image;

        /// <summary>Shown while it runs, and while it does not.</summary>
        public SceneObject timeEffect, adSign;
        public CanvasGroup look;
        public bool isOn = true;
        public int shownSeconds = -1;
    }

    public Buff[] buffs = [];
    public Button[] buttons = [];
    public BaseFrame? popupBuffs;
    public float remainUpdateTime = 1;

    static User Player => User.instance;

    public override void OnCreate()
    {
        foreach (var button in buttons)
            button.Clicked.Add(OnClickButton);
        Player.eventStartGame += OnStartGame;
        Player.eventChangeMyDateTimes += OnChangeMyDateTimes;
        if (Player.started)
            OnStartGame();
    }

    public override void OnFrame()
    {
        if ((remainUpdateTime -= Clock.Delta) > 0)
            return;

        // The overshoot is carried on: at -0.2 the wait restarts at 0.8, which keeps the mean at
        // one second. After a long hitch, say -3, the floor of 0.01 drops the backlog instead of
        // refreshing on each frame until it is caught up.
        remainUpdateTime = Math.Max(remainUpdateTime + 1, 0.01f);
        if (Player is { started: true })
            RefreshInfo();
    }

    public void OnClickButton()
    {
        if (popupBuffs == null)
            return;

        if (popupBuffs.SceneObject.Active)
            popupBuffs.SetOff();
        else
            popupBuffs.SetOn();
    }

    /// <param name="first">Nothing is taken as drawn already.</param>
    public void RefreshInfo(bool first = false)
    {
        var isEndless = Player.HasAdRemoveItem();
        foreach (var buff in buffs)
        {
            // Not by whole seconds: the stats that this recalculates ask for the exact time as well.
            var left = Player.GetRemainSeconds(buff.key, 0);
            Switch(buff, isEndless || left > 0);
            // Buff.isOn starts as true, so Switch does nothing for a buff that already runs at the
            // start; its effect is set here instead.
            if (first)
                buff.timeEffect.Active = buff.isOn;
            if (!buff.isOn || (int)left == buff.shownSeconds)
                continue;

            buff.shownSeconds = (int)left;
            buff.textTime.Text = isEndless ? "∞" : TimeHelper.GetTimeLocalStringSimple((int)left);
        }
    }

    void OnStartGame() => RefreshInfo(first: true);
    void OnChangeMyDateTimes(string key) => RefreshInfo();

    static void Switch(Buff buff, bool on)
    {
        if (buff.isOn == on)
            return;

        buff.isOn = on;
        // Differs from the 0 or more of a running buff, so the text is written again at the next
        // start, even at the same second.
        buff.shownSeconds = -1;
        buff.textTime.SceneObject.Active = buff.timeEffect.Active = on;
        buff.adSign.Active = !on;
        buff.look.Alpha = on ? 1 : 0.78f;
        buff.image.SetGrayAmount(on ? 0 : 1);
        buff.image.Color = on ? Color.White : stopped;
        // The reward buff skips the recalculation; the list pattern also passes over an empty list
        // and a null first entry.
        if (buff.key != "reward" && Player.attrList is [{ } hero, ..])
            hero.RecalcStatWithUpgradeEvent();
    }
}
