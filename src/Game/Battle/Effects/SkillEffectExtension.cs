/*
 * Lets callers that hold an effect reach static methods of the effect classes through it; each
 * member only forwards, so a calculation has to be changed in SkillEffect, SkillEffectDuration or
 * SkillEffectAttribute, not here.
 */
namespace Orvantis.Game;

/// <summary>Answers that are the same for every effect, asked of one.</summary>
public static class SkillEffectExtension
{
    extension(SkillEffect effect)
    {
        public string GetDescStr(double value) => SkillEffect.GetDescStr(value);
    }

    extension(SkillEffectDuration effect)
    {
        public Vector3 GetDurationEffectBodyPos(EffectCreator.BodyType bodyType, SceneObject bodyObject) =>
            SkillEffectDuration.GetDurationEffectBodyPos(bodyType, bodyObject);
    }

    extension(SkillEffectAttribute effect)
    {
        public double GetStatValue(AttributeType attributeType, AttributeContainer? attr) => SkillEffectAttribute.GetStatValue(attributeType, attr);
    }
}
