namespace Orvantis.Tables;

/// <summary>Something that a player is given.</summary>
public readonly record struct Prize(string Type, int Amount, string Id = "")
{
    public static readonly Prize None = new("none", 0);

    public static Prize Gems(int amount) => new("dia", amount);
    public static Prize Item(string id, int amount = 1) => new("equipment", amount, id);
    public static Prize Skill(string id, int copies) => new("skill", copies, id);

    /// <summary>What the product itself does for its owner; it has a picture of its own.</summary>
    public static Prize Service(string product) => new("etc", 1, product);
    public static Prize Costume(string id) => new("costume", 1, id);

    /// <summary>A cube that summons 11 or 34 of a kind: Equipment, Skill, Drone, Amplifier.</summary>
    public static Prize Cube(int pulls, string kind, int amount = 1) => new($"summonBox{pulls}{kind}", amount);
}
