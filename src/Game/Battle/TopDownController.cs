/*
 * Keeps a public speed modifier, 1 at first, which three small methods change in place by sum,
 * product or quotient.
 */
namespace Orvantis.Game;

/// <summary>Moves a character over the ground.</summary>
public partial class TopDownController : Component
{
    public float modifySpeed = 1;

    public void AddSpeed(float speed) => modifySpeed += speed;
    public void MultiplySpeed(float factor) => modifySpeed *= factor;
    public void DivideSpeed(float factor) => modifySpeed /= factor;
}
