using System.Globalization;

namespace Orvantis.Game;

/// <summary>The server's clock; the device's own until a league period is known.</summary>
public sealed class TextDateTime : Component
{
    public Label? textDateTime;
    public float remainUpdateTime = 1;

    public override void OnCreate()
    {
        textDateTime = Need<Label>();
        Write(new(Clock.Device.DateTime, TimeSpan.FromHours(9)));
    }

    public override void OnFrame()
    {
        if (User.instance is not { pvpNum: not 0 } || (remainUpdateTime -= Clock.RealDelta) > 0)
            return;

        remainUpdateTime = 1;
        Write(User.instance.modServerTime);
    }

    public override void OnDestroy() => textDateTime = null;

    void Write(DateTimeOffset time) => textDateTime!.Text = time.ToString(CultureInfo.CurrentCulture);
}

/// <summary>Repeats what another label says.</summary>
public class TextMeshSync : Component
{
    /// <summary>The parent's label, unless set.</summary>
    public Label? targetText;
    public Label text;
    public string str = "";

    public override void OnCreate()
    {
        text = Need<Label>();
        targetText ??= SceneObject.Parent?.Get<Label>();
        Copy();
    }

    public override void OnLateFrame() => Copy();

    protected void Copy()
    {
        if (targetText != null && targetText.Text != str)
            text.Text = str = targetText.Text;
    }
}

/// <summary>Copies the text of another label once, for labels in the world.</summary>
public sealed class TextMeshSync2 : TextMeshSync
{
    public override void OnLateFrame() { }
}
