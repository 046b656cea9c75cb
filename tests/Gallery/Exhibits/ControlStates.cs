namespace Orvantis.Gallery;

/// <summary>Controls in their four states: normal, hovered, pressed, off.</summary>
public abstract class StateSheet(params Func<SceneObject>[] controls) : Exhibit
{
    public override SceneObject Build()
    {
        var sheet = new SceneObject("States") { UiRect = UiRect.Fill() };
        for (var row = 0; row < controls.Length; row++)
            for (var state = ControlState.Normal; state <= ControlState.Disabled; state++)
            {
                var part = controls[row]().OnBoard(260 + 250 * (int)state, 20 + 68 * row);
                sheet.Children.Add(part.Named($"{row}{state}").Posed(state));
            }
        return sheet;
    }

    public override void Try(Host host)
    {
        foreach (var control in Control.All.ToArray())
            if (control.Interactable && control.SceneObject.Name.EndsWith("Normal"))
                host.Click(control.SceneObject);
    }
}

public sealed class ControlStates() : StateSheet(
    () => Widgets.Button(out _, "받기", ButtonKind.Aim),
    () => Widgets.Button(out _, "바로가기"),
    () => Widgets.Button(out _, "광고 보기", ButtonKind.Ad),
    () => Widgets.Toggle(out _, on: true),
    () => Widgets.Slider(out _),
    () => Widgets.TextField(out _, "길드 이름"),
    () => Dropdown(out _, out _),
    () => MenuTile(out _, "UI/menu-growth", "성장"),
    () => ToolButton(out _, "UI/tool-chat"),
    () => Cell(out _));

public sealed class ControlStatesMore() : StateSheet(
    () => PriceButton(out _, out _, "강화"),
    () => PriceLine(out _, out _, "강화"),
    () =>
    {
        var made = ModeButton(out _, out var sign, out var caption);
        (sign.Sprite, caption.Text) = (Assets.Get<Sprite>("Icons/gem"), "자동");
        return made;
    },
    () => CloseButton(out _),
    () => SkillSlot(out _, "1"),
    () => Choices(out RadioMenu _, "x10"),
    () => TabBar(out _, new Tab("장비")));
