/*
 * Keeps the place of an object as local position, rotation and scale, and derives the world matrix
 * and world rotation from them only when read. A setter stores its local value and marks the
 * object and all below it stale; a getter calls Refresh, which first brings the parents up to
 * date. World values can be set too, but are turned into local ones through the parent.
 */
using System.Numerics;

namespace Orvantis.Engine;

// Where it stands.
public sealed partial class SceneObject
{
    Vector3 localPosition;
    Quaternion localRotation = Quaternion.Identity;
    Vector3 localScale = Vector3.One;
    Matrix4x4 world = Matrix4x4.Identity;
    Quaternion worldRotation = Quaternion.Identity;
    /// <summary>
    /// False at first, because the identity values above already fit the default local ones.
    /// </summary>
    bool isStale;

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            // Setting the same value again leaves the cached matrices of the subtree valid.
            if (localPosition == value || IsDestroyed)
                return;

            localPosition = value;
            uiRect?.Moved(value);
            Moved();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value || IsDestroyed)
                return;

            localRotation = value;
            Moved();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value || IsDestroyed)
                return;

            localScale = value;
            Moved();
        }
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get
        {
            Refresh();
            return worldRotation;
        }
        // Concatenate applies its first rotation first. World is local followed by parent, so
        // local is world followed by the parent's inverse.
        set => LocalRotation = Parent is null ? value : Quaternion.Concatenate(value, Quaternion.Conjugate(Parent.Rotation));
    }

    /// <summary>Degrees, each read as 0 up to 360; turned about z, then x, then y.</summary>
    public Vector3 Angles { get => Rotation.ToAngles(); set => Rotation = value.ToRotation(); }

    public Vector3 LocalAngles { get => LocalRotation.ToAngles(); set => LocalRotation = value.ToRotation(); }

    public Vector3 WorldScale
    {
        get
        {
            Refresh();
            // Each matrix row is measured along its turned axis and not by length, which keeps the
            // sign: a root with scale x = -2 has the row (-2, 0, 0) and reads -2, not 2.
            return new(
                Vector3.Dot(new(world.M11, world.M12, world.M13), Vector3.Transform(Vector3.UnitX, worldRotation)),
                Vector3.Dot(new(world.M21, world.M22, world.M23), Vector3.Transform(Vector3.UnitY, worldRotation)),
                Vector3.Dot(new(world.M31, world.M32, world.M33), Forward));
        }
    }

    /// <summary>Where its z axis points.</summary>
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>From its own space to the world.</summary>
    internal ref readonly Matrix4x4 World
    {
        get
        {
            Refresh();
            // A reference to the cached field itself: a later refresh changes what the caller
            // sees, so copy it to keep it across a move.
            return ref world;
        }
    }

    public Vector3 ToWorld(Vector3 localPoint) => Vector3.Transform(localPoint, World);

    /// <summary>An axis of scale 0 reads as 0.</summary>
    public Vector3 ToLocal(Vector3 worldPoint)
    {
        // Undoes the parents from the root down, then position, rotation and scale, the reverse of
        // how Refresh applies them. For an unturned root at x = 1 with scale 2, world x = 5 gives
        // (5 - 1) / 2 = 2.
        var point = (Parent?.ToLocal(worldPoint) ?? worldPoint) - localPosition;
        return Geometry.Divide(Vector3.Transform(point, Quaternion.Conjugate(localRotation)), localScale);
    }

    internal void TakePlaceOf(SceneObject model)
    {
        (localPosition, localRotation, localScale) = (model.localPosition, model.localRotation, model.localScale);
        Moved();
    }

    // What is stale has only stale things below it, so a second move ends here.
    void Moved(bool force = false)
    {
        if (isStale && !force)
            return;

        isStale = true;
        for (var i = 0; i < children.Count; i++)
            children[i].Moved();
    }

    void Refresh()
    {
        if (!isStale)
            return;

        isStale = false;
        if (localRotation.IsIdentity)
        {
            // Most things stand upright: no matrix to build, none to multiply.
            if (Parent is { } above)
            {
                ref readonly var from = ref above.World;
                (world.X, world.Y, world.Z) = (from.X * localScale.X, from.Y * localScale.Y, from.Z * localScale.Z);
                // The local position goes through the parent's axes: with the parent at x = 10 and
                // scale 2, local x = 3 gives 2 * 3 + 10 = 16.
                world.W = from.X * localPosition.X + from.Y * localPosition.Y + from.Z * localPosition.Z + from.W;
                // The field can be read directly because above.World has just refreshed it.
                worldRotation = above.worldRotation;
                return;
            }
            world = new(localScale.X, 0, 0, 0, 0, localScale.Y, 0, 0, 0, 0, localScale.Z, 0, localPosition.X, localPosition.Y, localPosition.Z, 1);
            worldRotation = localRotation;
            return;
        }

        world = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        // Set after scale and rotation, so neither of them alters the object's own position.
        world.Translation = localPosition;
        worldRotation = localRotation;
        if (Parent is null)
            return;

        world *= Parent.World;
        // Must follow the read of Parent.World, which refreshes the parent's rotation as well;
        // before it, the field could be stale.
        worldRotation = Quaternion.Concatenate(localRotation, Parent.worldRotation);
    }
}
