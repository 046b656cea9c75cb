/*
 * Holds a StartPowerSaving without parameters and with an empty body.
 */
namespace Orvantis.Game;

public sealed partial class PowerSaving
{
    public void StartPowerSaving() { }
}
