namespace Orvantis.Game;

/// <summary>Short words that give a widget its place.</summary>
public static class Placing
{
    /// <summary>As drawn on the 1280 x 720 board.</summary>
    public static SceneObject OnBoard(this SceneObject part, float x, float y, float width, float height, Align corner = Align.TopLeft) =>
        part.In(UiRect.OnBoard(x, y, width, height, corner));

    /// <summary>At a place of the 1280 x 720 board, in the size that it has.</summary>
    public static SceneObject OnBoard(this SceneObject part, float x, float y, Align corner = Align.TopLeft) =>
        part.OnBoard(x, y, part.UiRect!.Size.X, part.UiRect.Size.Y, corner);

    /// <summary>Lists and wells as drawn on the 1280 x 720 board: their foot goes down with a higher window.</summary>
    public static SceneObject OnBoardDown(this SceneObject part, float x, float y, float width, float height)
    {
        part.OnBoard(x, y, width, height);
        var rect = part.UiRect!;
        var (min, max) = (rect.OffsetMin + new Vector2(0, 720), rect.OffsetMax);
        rect.AnchorMin = new(rect.AnchorMin.X, 0);
        (rect.OffsetMin, rect.OffsetMax) = (min, max);
        return part;
    }

    /// <summary>x and y lead inwards from that corner of its parent; it keeps its size.</summary>
    public static SceneObject At(this SceneObject part, float x, float y, Align corner = Align.TopLeft) =>
        part.In(UiRect.At(x, y, part.UiRect!.Size.X, part.UiRect.Size.Y, corner));

    public static SceneObject At(this SceneObject part, float x, float y, float width, float height, Align corner = Align.TopLeft) =>
        part.In(UiRect.At(x, y, width, height, corner));

    public static SceneObject Filling(this SceneObject part, Edges border = default) => part.In(UiRect.Fill(border));

    /// <summary>Takes the place as it stands, and no longer its size from its content.</summary>
    public static SceneObject In(this SceneObject part, UiRect place)
    {
        place.Free = part.UiRect?.Free ?? false;
        part.UiRect = place;
        return part;
    }

    public static SceneObject Sized(this SceneObject part, float width, float? height = null)
    {
        var rect = part.UiRect!;
        rect.FitWidth = false;
        rect.FitHeight &= height is null;
        rect.Size = new(width, height ?? rect.Size.Y);
        return part;
    }

    /// <summary>Takes its share of the room left over in its row or column.</summary>
    public static SceneObject Growing(this SceneObject part, float share = 1)
    {
        (part.UiRect!.Grow, part.UiRect.FitWidth) = (share, false);
        return part;
    }

    /// <summary>A name that the rules look up.</summary>
    public static SceneObject Named(this SceneObject part, string name)
    {
        part.Name = name;
        return part;
    }

    public static SceneObject Hidden(this SceneObject part)
    {
        part.Active = false;
        return part;
    }

    /// <summary>Hands the object out to a field.</summary>
    public static SceneObject As(this SceneObject part, out SceneObject field) => field = part;

    public static SceneObject With(this SceneObject part, params Component[] components)
    {
        foreach (var component in components)
            part.Add(component);
        return part;
    }

    /// <summary>A row or column with its parts in the middle.</summary>
    public static SceneObject Centered(this SceneObject part)
    {
        part.Need<Stack>().Align = Align.Center;
        return part;
    }

    /// <summary>A row or column with another gap between its parts.</summary>
    public static SceneObject Spaced(this SceneObject part, float gap)
    {
        part.Need<Stack>().Spacing = gap;
        return part;
    }

    /// <summary>As wide and high as its parts.</summary>
    public static UiRect Fitting(this UiRect place)
    {
        (place.FitWidth, place.FitHeight) = (true, true);
        return place;
    }

    /// <summary>With a badge that shows when something waits here.</summary>
    public static SceneObject WithBadge(this SceneObject part, out SceneObject notice) => part.Under(Badge().As(out notice).Hidden());

    /// <summary>Lies over the part, outside its row: badges, locks, marks.</summary>
    public static SceneObject Under(this SceneObject part, params SceneObject[] signs)
    {
        foreach (var sign in signs)
        {
            sign.UiRect!.Free = true;
            part.Children.Add(sign);
        }
        return part;
    }
}
