namespace Orvantis.Game;

public sealed partial record MapLook
{
    static MapLook[] LoadingCity()
    {
        var land = new MapLook("pixels:74ACE2 82B7E9 679ED4 4E82BE DCFFFA", [], "C4E4FF", [CubeTree, Screen], [CubeTree with { Size = 0.7f }], [Arcade, Screen, Cone], ["decal-grid", "decal-grid"]);
        return [land, land, land, land, land, land];
    }
}
