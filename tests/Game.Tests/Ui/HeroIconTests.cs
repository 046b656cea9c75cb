/*
 * Tests what a hero's cell shows and which heroes stand under an item of equipment. The tests make
 * up heroes in the static table or in a User, put the part under the canvas, and read back texts,
 * colours and active flags. The canvas joins the scene in the constructor, once the host exists.
 */
using Orvantis.VisualFx;

namespace Orvantis.Game.Tests;

public sealed class HeroIconTests : IDisposable
{
    readonly Host host = new();
    readonly SceneObject canvas = new("Canvas") { Components = [new Canvas()] };

    public HeroIconTests() => Scene.Current.Add(canvas);

    public void Dispose() => host.EndClean();

    [Fact]
    public void A_cell_shows_what_a_hero_has_and_goes_dim()
    {
        // SetData is given only the id, so the hero's row has to be in the table beforehand.
        CharacterCsvData.dict["Nova"] = new() { uniqueId = "Nova", template = "Human" };
        var cell = new CharacterIconUI { grades = new("Grades") { Children = [new("Mark") { Components = [new Image()] }] } };
        canvas.Children.Add(Row(new UiRect(), Picture(out cell.icon), Text(out cell.textLevel!), Text(out cell.textPastMemory!), cell.grades));

        cell.SetData("Nova", 3, 2, 0, 5, 1, 0.5f);
        Assert.Equal("<size=70%>Lv </size><b>3</b>", cell.textLevel!.Text);
        Assert.EndsWith("+1</voffset></color></size>", cell.textPastMemory!.Text);
        Assert.False(cell.grades.Active);
        // Level 0 hides the level text instead of showing a 0.
        cell.SetData("Nova", 0, 2, 2, 5, 1, 0.5f);
        Assert.False(cell.textLevel.SceneObject.Active);

        cell.SetColorActive(false, true);
        Assert.Equal((1, 1, 0.7f), (cell.icon.GetGrayAmount(), cell.gradeImages.Single().GetGrayAmount(), cell.icon.Color.R));
        // Going active must undo both, the gray and the darker colour, or a cell used again would
        // stay dim.
        cell.SetColorActive(true, true);
        Assert.Equal((0, Color.White), (cell.icon.GetGrayAmount(), cell.icon.Color));
    }

    [Fact]
    public void Only_the_players_own_heroes_stand_under_an_item()
    {
        var user = new User();
        Scene.Current.Add(new("User") { Components = [user] });
        CharacterCsvData[] heroes = [.. "ABCD".Select(letter => new CharacterCsvData { uniqueId = letter.ToString(), template = "Human" })];
        // A and D have a place from 0 up, B has -1, and C is not in myAttrs at all. So two of the
        // four heroes are shown.
        foreach (var (id, place) in new[] { ("A", 0), ("B", -1), ("D", 1) })
            user.myAttrs[id] = new() { myCharacterIdx = place };
        var row = EquipableComponent.Build();
        canvas.Children.Add(row);

        row.Need<EquipableComponent>().SetEquipmentData(new() { equipableCharacters = [.. heroes] });
        Assert.Equal([true, true], row.Children.Select(hero => hero.Active));

        row.Need<EquipableComponent>().SetEquipmentData(new() { equipableCharacters = [heroes[1]] });
        // The two icons of the first call are hidden and not removed, so the row still has two
        // children.
        Assert.Equal([false, false], row.Children.Select(hero => hero.Active));
    }
}
