namespace Orvantis.Game;

public static partial class Widgets
{
    /// <summary>Over its whole parent, with the rules on it.</summary>
    public static SceneObject Board(string name, Component rules, params SceneObject[] parts) =>
        new(name) { UiRect = UiRect.Fill(), Components = [rules], Children = [.. parts] };

    /// <summary>Parts that keep their own places in it.</summary>
    public static SceneObject Area(UiRect place, params SceneObject[] parts) =>
        new("Area") { UiRect = place, Children = [.. parts] };

    /// <summary>Parts that keep their own places on a dark well.</summary>
    public static SceneObject Well(UiRect place, params SceneObject[] parts) =>
        new("Area") { UiRect = place, Components = [new Image { Sprite = Pic("UI/panel") }], Children = [.. parts] };

    public static SceneObject Row(UiRect place, params SceneObject[] parts) =>
        new("Row") { UiRect = place, Components = [new Stack { Spacing = 12, Align = Align.Left }], Children = [.. parts] };

    /// <summary>As wide and high as its parts.</summary>
    public static SceneObject Row(params SceneObject[] parts) =>
        Row(new UiRect { FitWidth = true, FitHeight = true }, parts);

    public static SceneObject Column(UiRect place, params SceneObject[] parts) =>
        new("Column") { UiRect = place, Components = [new Stack { Spacing = 8, Down = true, Stretch = true }], Children = [.. parts] };

    /// <summary>As high as its parts.</summary>
    public static SceneObject Column(float width, params SceneObject[] parts) =>
        Column(new UiRect { Size = new(width, 40), FitHeight = true }, parts);

    public static SceneObject Cells(UiRect place, float size, params SceneObject[] cells) =>
        new("Grid") { UiRect = place, Components = [new Grid { CellSize = new(size), Spacing = new(12) }], Children = [.. cells] };

    public static SceneObject Space(float width = 12, float height = 12) => new("Space") { UiRect = new() { Size = new(width, height) } };
}
