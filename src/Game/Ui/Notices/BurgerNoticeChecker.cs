namespace Orvantis.Game;

/// <summary>The badge of a menu button: lit while an entry behind it is.</summary>
public sealed class BurgerNoticeChecker : Component
{
    const float Period = 0.1f;

    public List<SceneObject> iconNotices = [];
    public SceneObject iconNotice;
    public float remainCheckTime = Period;

    public override void OnLateFrame()
    {
        if ((remainCheckTime -= Clock.Delta) > 0)
            return;

        remainCheckTime += Period;
        Check();
    }

    public void Check()
    {
        var lit = false;
        foreach (var icon in iconNotices)
            lit |= icon.Active;
        iconNotice.Active = lit;
    }
}
