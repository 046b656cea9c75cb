using System.Text.Json.Nodes;

namespace Orvantis.Game;

// Where the object stands: its owner tells, the others glide after it.
public sealed partial class RoomView
{
    /// <summary>Farther than this it does not glide.</summary>
    const float Jump = 5, LongestGuess = 0.25f;

    /// <summary>Glides between the places that it hears of.</summary>
    public bool Interpolates = true;

    /// <summary>Goes on in the last direction while no news comes.</summary>
    public bool Extrapolates = true;

    Vector3 told, heard, speed;
    Vector3 toldAngles;
    float sinceHeard;
    bool hasHeard;

    /// <summary>A newcomer has to hear where it stands, even if it stands still.</summary>
    public void OnPlayerEnteredRoom(RoomPlayer newPlayer) => told = new(float.NaN);

    /// <summary>Null while it stands still.</summary>
    internal JsonArray? ChangedPlace()
    {
        var (place, angles) = (SceneObject.Position, SceneObject.Angles);
        if (place == told && angles == toldAngles)
            return null;
        (told, toldAngles) = (place, angles);
        return new JsonArray(place.X, place.Y, place.Z, angles.X, angles.Y, angles.Z);
    }

    internal void ReceivePlace(JsonArray numbers)
    {
        var (place, angles) = (RoomMessages.ReadPlace(numbers), RoomMessages.ReadPlace(numbers, first: 3));
        speed = hasHeard && sinceHeard is > 0 and < 1 ? (place - heard) / sinceHeard : default;
        (heard, sinceHeard) = (place, 0);
        SceneObject.Angles = angles;
        if (!hasHeard || !Interpolates || Vector3.Distance(SceneObject.Position, place) > Jump)
            SceneObject.Position = place;
        hasHeard = true;
    }

    public override void OnFrame()
    {
        if (!hasHeard || IsMine)
            return;
        sinceHeard += Clock.Delta;
        if (!Interpolates)
            return;
        var aim = heard + (Extrapolates ? speed * Math.Min(sinceHeard, LongestGuess) : default);
        SceneObject.Position = Vector3.Lerp(SceneObject.Position, aim, Math.Min(1, Clock.Delta * 12));
    }
}
