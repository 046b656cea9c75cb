/*
 * Builds item cells and skill slots as scene trees, each around a component that is handed out
 * with its images, labels and button already wired. The visible parts sit in a group laid out in
 * 96 units and scaled, while the root around it has the size asked for, so layout sees the real
 * size. Both makers draw on Layer for pictures and Tag for short texts. Parts without content
 * start hidden, and whoever fills the component has to show them.
 */
namespace Orvantis.Game;

public static partial class Widgets
{
    // Cells are laid out in these units and scaled to the size asked for.
    const float CellUnits = 96, SlotUnits = 96;

    /// <summary>
    /// The square that shows a reward, an item or an amount; fill it through its <see cref="Item"/>.
    /// A click explains it, unless it can be chosen.
    /// </summary>
    public static SceneObject Cell(out Item item, float size = 64, bool choosable = false)
    {
        // The component must exist before the tree, because Layer and Tag write straight into its
        // fields through their out arguments.
        item = new() { button = new() };
        // At size 64 the scale is 64 / 96, about 0.67, so the 72 unit icon appears 48 wide. Below
        // 64 the count gets the larger font, 23 instead of 21, which makes up for part of the
        // smaller scale.
        var group = new SceneObject("Group")
        {
            UiRect = new() { Size = new(CellUnits) },
            LocalScale = new(size / CellUnits, size / CellUnits, 1),
            Children =
            [
                Layer("ImageFrame", out item.imageFrame, "UI/cell-common", UiRect.Fill(Edges.All(-8))),
                Layer("ImageIcon", out item.imageIcon, "", new() { Size = new(72) }).Hidden(),
                Layer("ImageLock", out item.imageLock!, "UI/lock", new() { Size = new(44) }).Hidden(),
                Layer("ImageCheck", out _, "UI/check", new() { Size = new(52) }).Hidden(),
                Shrinking(Tag("TextSubRank", out item.textSubRank, UiRect.At(-2, -8, 24, 25), Align.Left, 20), CellUnits * 0.5f).Hidden(),
                Tag("TextRewardTime", out item.textRewardTime!, UiRect.At(-2, -8, 24, 26), Align.Left, 21, Palette.Value).Hidden(),
                Shrinking(Tag("TextCount", out item.textCount, UiRect.At(10, 8, 20, 26, Align.BottomRight), Align.Right, size >= 64 ? 21 : 23),
                    size >= 64 ? CellUnits * 0.84f : CellUnits - 6).Hidden(),
            ],
        };
        item.imgGroup = group;
        var made = new SceneObject("Item")
        {
            UiRect = new() { Size = new(size) },
            Components = [new CanvasGroup(), new Image { Color = Color.Clear }, item.button, item],
            Children = [group],
        };
        // Without choosable this method leaves imageSelected unset. The frame hangs on the root,
        // outside the scaled group, so its margin of 6 is the same at any size.
        if (choosable)
            made.Children.Add(item.imageSelected = Chosen().In(UiRect.Fill(Edges.All(-6))).Hidden());
        var notice = Badge().Named("ImageNotice").Hidden();
        made.Children.Add(notice);
        // The layers take no pointer, so the clear Image on the root is there to catch it; the
        // button's target is the frame, which can be seen.
        item.button.TargetGraphic = item.imageFrame;
        item.imageNotice = notice.Need<Image>();
        return made;
    }

    /// <summary>A skill on its ring, with its key, its price in EP and its cool-down.</summary>
    public static SceneObject SkillSlot(out SkillButton skill, string key = "", float size = 72)
    {
        skill = new() { button = new() };
        var group = new SceneObject("Group")
        {
            UiRect = new() { Size = new(SlotUnits) },
            LocalScale = new(size / SlotUnits, size / SlotUnits, 1),
            Children =
            [
                Layer("ImageIcon", out skill.icon, "", new() { Size = new(80) }).Hidden(),
                Layer("GaugeCoolTime", out skill.gaugeRemainCoolTime, "UI/disc", new() { Size = new(SlotUnits) }).Hidden(),
                Layer("ImageFrame", out skill.imageFrame, "UI/skill-empty", UiRect.Fill()),
                Text(out skill.textRemainCoolTime!, 40, align: Align.Center, ink: true).Named("TextCoolTime").In(UiRect.Fill()).Hidden(),
                Tag("TextEp", out skill.textEp, UiRect.At(0, -6, 40, 24, Align.Bottom), Align.Center, 19, Palette.Psi).Hidden(),
            ],
        };
        // Layer sets only the sprite and the pointer flag, so the rest follows here, on the same
        // Image that the tree already holds.
        skill.gaugeRemainCoolTime.Color = Palette.Bed;
        skill.gaugeRemainCoolTime.FillFrom = FillFrom.Clock;
        skill.button.TargetGraphic = skill.imageFrame;
        var made = new SceneObject("SkillButton")
        {
            UiRect = new() { Size = new(size) },
            Components = [new Image { Color = Color.Clear }, skill.button, skill],
            Children = [group],
        };
        // An empty key gets no sign. It too goes on the root, so it stays 17 by 17 however small
        // the slot is.
        if (key.Length > 0)
            made.Children.Add(KeySign(key));
        return made;
    }

    /// <summary>Large amounts and long grades leave most of the picture free; only small cells give their whole width.</summary>
    static SceneObject Shrinking(SceneObject tag, float width)
    {
        // The width counts in cell units, before scaling: 80.64 for a count in a cell of 64, which
        // is about 54 on the screen.
        tag.UiRect!.MaxSize = new(width, 26);
        return tag;
    }

    static SceneObject KeySign(string key) => new("Key")
    {
        UiRect = UiRect.At(-2, 2, 17, 17),
        Components = [new Image { Sprite = Pic("UI/plate"), Color = Color.Hex("E6EAFF"), TakesPointer = false },
            NewLabel(key, 12, Palette.Ink, Align.Center, ink: false)],
    };

    static SceneObject Layer(string name, out Image image, string picture, UiRect place)
    {
        image = new() { Sprite = Pic(picture), TakesPointer = false };
        return new(name) { UiRect = place, Components = [image] };
    }

    /// <summary>A short text on a dark bed that hugs it.</summary>
    static SceneObject Tag(string name, out Label label, UiRect place, Align align, float size, Color? color = null)
    {
        label = NewLabel("", size, color, align, ink: false);
        // This changes the caller's own rect, so don't pass one that another object uses.
        place.FitWidth = true;
        return new(name)
        {
            UiRect = place,
            Components = [new Image { Sprite = Pic("UI/plate"), Color = Palette.Ink, Beyond = Edges.Of(7, 1), TakesPointer = false }, label],
        };
    }
}
