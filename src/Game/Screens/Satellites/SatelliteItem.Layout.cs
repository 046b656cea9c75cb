/*
 * Builds the row of one satellite and hands back both the scene object and its SatelliteItem, with
 * the references that the other part of the class reads already filled in.
 */
namespace Orvantis.Game;

public sealed partial class SatelliteItem
{
    const float RowHeight = 140, PictureSize = 92;

    public static SceneObject Build(out SatelliteItem item)
    {
        item = new();
        var picture = Picture(out item.icon, "", PictureSize).Under(Picture("UI/lock", 40).In(new() { Size = new(40) }).As(out item.objectLock));
        var equip = Button(out item.buttonEquip, out item.textEquip, "장착", width: 132);
        // Hidden at first; RefreshEquipOn shows it on the satellite in use.
        equip.Children.Add(Picture("UI/check", 22).At(14, 4, Align.Left).Named("EquipOn").As(out item.equipOn).Hidden());
        var row = Row("SatelliteItem", item, RowHeight, picture,
        [
            Text(out item.textName, 17),
            Row(new UiRect { Size = new(100, 20) },
                Text(out item.textStat1, 14, Palette.Second).Growing(1.6f),
                Text(out item.textStat2, 14, Palette.Second, Align.Right).Growing()),
            Row(new UiRect { Size = new(100, 62) }, Picture(out item.iconSkill, "", 52), Column(new UiRect { Size = new(100, 60), Grow = 1 },
                Row(new UiRect { Size = new(100, 22) },
                    Text(out item.textSkillName, 15).Growing(),
                    Text(out item.textCoolTime, 13, Palette.Second),
                    Text(out item.textEp, 13, Palette.Second)),
                Text(out item.textSkillDesc, 13, Palette.Second).Sized(100, 36)).Spaced(2)).Spaced(8),
        ], equip);
        // The panel button sits on the frame that Row makes, so it can be fetched only after the
        // row is built. OnCreate attaches a handler to it and needs it set by then.
        item.buttonPanel = row.Need<RowLook>().frame.Need<Button>();
        return row;
    }
}
