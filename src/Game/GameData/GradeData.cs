namespace Orvantis.Game;

/// <summary>A monster of a stage, and how strong it comes.</summary>
public sealed class GradeData(string uid, float grade)
{
    public string uniqueId = uid;
    public float grade = grade;
}
