/*
 * Forwards the static per-type checks of AttributeContainer so that they can be asked of an
 * instance too; the fighter itself is not read, so its state cannot change the answer.
 */
namespace Orvantis.Game;

/// <summary>Answers that are the same for every fighter, asked of one.</summary>
public static class AttributeContainerExtension
{
    extension(AttributeContainer fighter)
    {
        public bool IsOneBaseAttribute(AttributeType type) => AttributeContainer.IsOneBaseAttribute(type);
        public bool IsOneBaseReduceAttribute(AttributeType type) => AttributeContainer.IsOneBaseReduceAttribute(type);
        public bool IsMainStat(AttributeType type) => AttributeContainer.IsMainStat(type);
        public bool IsSyncAttributeType(AttributeType type) => AttributeContainer.IsSyncAttributeType(type);
    }
}
