namespace Orvantis.Gallery;

/// <summary>The list of exhibits at the left, and the one that is on show.</summary>
public sealed class Hall : Component
{
    public SceneObject list, stage;
    public Exhibit? first;

    SceneObject? shown;

    public static void Open(string? first = null)
    {
        Scene.Define("Gallery", () => BuildCamera(), () => BuildCanvas(Exhibit.All.FirstOrDefault(exhibit => exhibit.Name == first)));
        Scene.Load("Gallery");
    }

    public override void OnCreate()
    {
        foreach (var exhibit in Exhibit.All)
        {
            var button = Widgets.Button(out var open, exhibit.Name, width: 180, height: 44);
            open.Clicked.Add(() => Show(exhibit));
            list.Children.Add(button.Named(exhibit.Name));
        }
        if (first is not null)
            Show(first);
    }

    public void Show(Exhibit exhibit)
    {
        shown.Alive()?.Destroy();
        shown = exhibit.Build();
        if (shown.UiRect is null)
            Scene.Current.Add(shown);
        else
            stage.Children.Add(shown);
    }

    static SceneObject BuildCamera() => new("Camera")
    {
        LocalPosition = new(0, 0, -10),
        Components = [new Camera { IsMain = true, Background = Color.Hex("1E2350") }],
    };

    static SceneObject BuildCanvas(Exhibit? first)
    {
        var hall = new Hall { first = first };
        var names = ListOf(out hall.list, gap: 4).In(UiRect.OnBoard(0, 0, 216, 720)).Named("Exhibits");
        names.Active = first is null;
        return new("Canvas")
        {
            Components = [new Canvas(), hall],
            Children = [new SceneObject("Stage") { UiRect = UiRect.Fill() }.As(out hall.stage), names],
        };
    }
}
