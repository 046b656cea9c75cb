namespace Orvantis.Game;

static class VersusLook
{
    /// <summary>A place, and who holds it.</summary>
    public static SceneObject Place(out Image medal, out Label rank, out Image face) =>
        Row(new UiRect { Size = new(124, 48) }, RankingLook.Medal(out medal, out rank), Face(out face));

    /// <summary>The hero that a player shows of himself.</summary>
    public static SceneObject Face(out Image face) => new("Face")
    {
        UiRect = new() { Size = new(48) },
        Children = [Plate("UI/cell-common"), Picture(out face, "", 42).In(new() { Size = new(42) })],
    };
}
