/*
 * Lays out list rows, list wells, small marks, item cells and skill slots at fixed places on the
 * widget board. Rows, Lists and Cells are lazy iterators that yield their headings first and their
 * samples after them, and Build spreads them into the children of the sheet. Several samples are
 * filled through their out parts after they were yielded, so a sequence must be enumerated to its
 * end before the board is complete.
 */
namespace Orvantis.Gallery;

public sealed partial class WidgetSheet
{
    static IEnumerable<SceneObject> Rows()
    {
        foreach (var part in Heading("Row", "normal, hover, chosen, closed", 16, 252))
            yield return part;

        yield return Headset("파동 헤드셋").OnBoard(17, 276, 248, 64);
        var hovered = Headset("파동 헤드셋").OnBoard(273, 276, 248, 64);
        // The pose goes to the control of the frame below the row, so the row stays in a local and
        // is yielded itself.
        hovered.Find("ImageFrame")!.Posed(ControlState.Hovered);
        yield return hovered;
        yield return Headset("파동 헤드셋").Seen(row => row.SetChosen(true)).OnBoard(17, 346, 248, 64);
        yield return Headset("공명 헤드셋").Seen(row => row.SetClosed(true)).OnBoard(273, 346, 248, 64);
    }

    /// <summary>
    /// The cell is filled through its out part before the row takes it in. The Later has no call,
    /// so it does nothing when it starts.
    /// </summary>
    static SceneObject Headset(string name)
    {
        var cell = Cell(out var item, 46);
        item.imageFrame.Sprite = Assets.Get<Sprite>("UI/cell-rare");
        item.imageIcon.Sprite = Assets.Get<Sprite>("Icons/item-headset-rare");
        item.imageIcon.SceneObject.Active = true;
        return Widgets.Row("Row", new Later(), 64, cell, [Text(name, 16, Palette.Ranks[2], ink: true), Text("EP 회복 +1240%", 13, Palette.Good)]);
    }

    static IEnumerable<SceneObject> Lists()
    {
        foreach (var part in Heading("ListOf", "long, empty, loading", 540, 252)
            .Concat(Heading("LockCover", "", 932, 252)).Concat(Heading("TimeLabel", "", 1108, 252)).Concat(Heading("Badge", "", 1216, 252)))
            yield return part;

        // Five plates of 33 with gaps of 6 need 5 * 33 + 4 * 6 = 189, more than the 133 of the
        // well, which makes this the long list. They are added when the element after the well is
        // asked for.
        yield return Well(UiRect.OnBoard(541, 276, 118, 133), ListOf(out var rows, gap: 6).Filling(Edges.All(8)));
        for (var i = 0; i < 5; i++)
            rows.Children.Add(Plate("UI/row").In(new() { Size = new(80, 33) }));
        yield return Well(UiRect.OnBoard(669, 276, 118, 133), ListOf(out _, emptyText: "우편이 없습니다").Filling(Edges.All(8)));
        yield return Well(UiRect.OnBoard(797, 276, 118, 133), Loading().In(new() { Size = new(48) }));
        yield return LockCover(out var cover).OnBoard(933, 276, 158, 133);
        cover.SceneObject.Active = true;
        cover.textChapter.Text = "챕터2-10";
        yield return TimeLabel(out var hours).OnBoard(1110, 278);
        yield return TimeLabel(out var seconds).OnBoard(1110, 310);
        (hours.Text, seconds.Text, seconds.Color) = ("3시간10분", "0:08", Palette.Bad);
        yield return Badge().OnBoard(1217, 279);
        yield return Badge(BadgeKind.Info, "5").OnBoard(1216, 310);
        yield return Badge(BadgeKind.Count, "12").OnBoard(1214, 338, 28, 22);
        yield return Text("Ring", 14, Palette.Value).OnBoard(1108, 342, 60, 20);
        yield return Ring(out var most, 44).OnBoard(1110, 362);
        // Both fills are set behind the last yield, so they are reached when the caller asks once
        // more past the last element, as a foreach or a spread does.
        yield return Ring(out var least, 44, GaugeColor.Life).OnBoard(1164, 362);
        (most.Fill, least.Fill) = (0.72f, 0.28f);
    }

    static IEnumerable<SceneObject> Cells()
    {
        foreach (var part in Heading("Cell", "six ranks; chosen, closed, taken, new, timed", 16, 416)
            .Concat(Heading("SkillSlot", "ready, cooling, none, satellite", 900, 416)))
            yield return part;

        // ranks, icons and counts are read by one index and must keep the same length, here 11.
        // signs covers the first six, one for each different rank.
        string[] ranks = ["common", "uncommon", "rare", "epic", "legend", "mythic", "rare", "epic", "common", "common", "legend"];
        string[] icons =
        [
            "item-phone-common", "item-glove-common", "item-headset-rare", "item-phone-rare", "item-glove-mythic", "item-headset-mythic",
            "item-phone-rare", "item-glove-rare", "gem", "treasure-box", "item-phone-mythic",
        ];
        string[] signs = ["D", "B", "SS", "R", "U", "LL"];
        string[] counts = ["2", "5", "8", "11", "14", "17", "3", "", "50", "120", "1"];
        for (var i = 0; i < ranks.Length; i++)
        {
            // A step of 78 leaves 10 between cells of 68; the last one starts at 798 and ends at
            // 866, short of the skill slots at 900.
            yield return Cell(out var item, 68, choosable: true).OnBoard(18 + 78 * i, 440);
            item.imageFrame.Sprite = Assets.Get<Sprite>($"UI/cell-{ranks[i]}");
            item.imageIcon.Sprite = Assets.Get<Sprite>($"Icons/{icons[i]}");
            item.imageIcon.SceneObject.Active = true;
            Show(item.textCount, counts[i]);
            if (i < signs.Length)
                Show(item.textSubRank, signs[i], Palette.Ranks[i]);
            // From index 6 on, one cell shows one state: 6 chosen, 7 closed, 8 taken, 9 new, 10
            // timed. The first four are assigned in each pass, so the other cells have them
            // switched off.
            item.imageSelected!.Active = i == 6;
            item.imageLock!.SceneObject.Active = i == 7;
            item.imgGroup.Find("ImageCheck")!.Active = i == 8;
            item.imageNotice!.SceneObject.Active = i == 9;
            item.imageIcon.Color = i is 7 or 8 ? new(1, 1, 1, 0.4f) : Color.White;
            if (i == 10)
                Show(item.textRewardTime!, "60분");
        }

        yield return Skill("skill-fireball", "1", "10%").OnBoard(900, 438);
        yield return Skill("skill-blizzard", "", "30%", cooling: "8").OnBoard(988, 438);
        yield return SkillSlot(out _, size: 76).OnBoard(1076, 438);
        yield return Skill("skill-time-stop", "", "").OnBoard(1164, 438);
    }

    /// <summary>
    /// An empty price or cooling hides its label. The cooling gauge follows the same test as its
    /// number, so "8" shows both and the default shows neither.
    /// </summary>
    static SceneObject Skill(string icon, string key, string price, string cooling = "")
    {
        var slot = SkillSlot(out var skill, key, 76);
        skill.icon.Sprite = Assets.Get<Sprite>($"Icons/{icon}");
        skill.icon.SceneObject.Active = true;
        skill.imageFrame.Sprite = Assets.Get<Sprite>("UI/skill-frame");
        Show(skill.textEp, price);
        Show(skill.textRemainCoolTime!, cooling);
        skill.gaugeRemainCoolTime.SceneObject.Active = cooling.Length > 0;
        return slot;
    }

    /// <summary>
    /// Empty text switches the whole label object off, as for counts[7] in Cells; text must not be
    /// null, since its length is read. Without a color the label keeps the one it has.
    /// </summary>
    static void Show(Label label, string text, Color? color = null)
    {
        label.SceneObject.Active = text.Length > 0;
        label.Text = text;
        label.Color = color ?? label.Color;
    }
}
