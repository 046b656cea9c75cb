namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>Other colours than before; lines run over the ground as it starts.</summary>
    static MapLook[] RebootedCity()
    {
        var land = new MapLook("pixels:74ACE2 82B7E9 679ED4 4E82BE DCFFFA", [], "C4E4FF", [CubeTree, Screen], [CubeTree with { Size = 0.7f }], [Arcade, Screen, Cone], ["decal-grid", "decal-grid"])
        {
            Sun = "8C70C8",
            Tint = "7A5AC0",
            Lamps = 0.55f,
        };
        return [land, land, land, land, land, land with { Ring = "8A8AC0 E8E8FF" }];
    }
}
