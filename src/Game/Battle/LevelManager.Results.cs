/*
 * Stops the map info's shining when the result is due.
 */
namespace Orvantis.Game;

public partial class LevelManager
{
    public void CalcBattleResult() => StopShineMapInfo();
}
