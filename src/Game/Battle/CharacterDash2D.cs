#pragma warning disable CS0067
namespace Orvantis.Game;

/// <summary>A short dash in a straight line.</summary>
public partial class CharacterDash2D : CharacterAbility
{
    public event Action? eventDashStop;

    public virtual void DashStart() => throw null!;
    public virtual void DashStop() => throw null!;
}
