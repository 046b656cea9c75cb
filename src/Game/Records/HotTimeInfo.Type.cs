namespace Orvantis.Game;

partial class HotTimeInfo
{
    public enum Type { reward, buff }

    /// <summary>What a buff doubles in the field. Battle modes go by their own names.</summary>
    public enum Drop { Gold, Material, Equipment }
}
