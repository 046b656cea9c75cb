/*
 * Sets the die moving, either thrown with a random spin or laid on a given face. Both ways clear
 * diced, which lets OnFrame move and draw it until End stops it.
 */
namespace Orvantis.Game;

public sealed partial class Dice
{
    const float Kick = 1.25f, Hop = 0.02f;

    /// <summary>Thrown for real: where it comes to rest decides.</summary>
    public void Roll()
    {
        (vecX, vecY) = (new(1, 0, 0), new(0, 1, 0));
        // Reset here and not in _InternalRoll, so that throws repeated by a tap or by End still
        // count against the same allowance.
        touchCount = collisionGroundCount = 0;
        _InternalRoll();
        eventDiceRollStart.Raise();
    }

    /// <summary>Draws a face and tells it before it returns.</summary>
    public void RollFast()
    {
        var face = zv.randIndex(6) + 1;
        SetToNum(face);
        eventDiceRollEnd.Raise(face);
    }

    /// <summary>Lies down with its own axes in these directions of the world.</summary>
    public void Test(int xx, int xy, int xz, int yx, int yy, int yz)
    {
        // 0 matches no face and leaves the axes alone; they are set afterwards.
        SetToNum(0);
        (vecX, vecY) = (new(xx, xy, xz), new(yx, yy, yz));
    }

    public void SetToNum(int num)
    {
        touchCount = collisionGroundCount = 0;
        _InternalSetToNum(num);
    }

    void OnTap()
    {
        // Taps count while the die is high enough; with a limit of 3 the fourth has no effect.
        if (diceObj.z > touchThresholdZ && ++touchCount <= touchLimitCount)
            _InternalRoll();
    }

    void _InternalRoll()
    {
        diceObj.vz = Kick;
        var (x, y, z) = (Spin(), Spin(), Spin());
        diceObj.va = new(x, -y, z);
        (diced, noEventDiceRollEnd) = (false, false);

        // From 0.7 to 3 either way.
        static float Spin() => zv.randi(2) == 0 ? (zv.randi(230001) + 70000) / 100000f : (zv.randi(230001) - 300000) / 100000f;
    }

    /// <summary>
    /// Each pair of axes must lead drawDice to the picture that Face reads as the same number. For
    /// 3, vecY points along z, which is a tilt of 90 degrees, so yIdx is 90 / 22.5 + 4 = 8 and Face
    /// gives 3.
    /// </summary>
    void _InternalSetToNum(int num)
    {
        diceObj.vz = Hop;
        (vecX, vecY) = num switch
        {
            1 => (new Vec(1, 0, 0), new Vec(0, 1, 0)),
            2 => (new(0, 0, 1), new(1, 0, 0)),
            3 => (new(1, 0, 0), new(0, 0, 1)),
            4 => (new(1, 0, 0), new(0, 0, -1)),
            5 => (new(0, 0, -1), new(-1, 0, 0)),
            6 => (new(0, 1, 0), new(1, 0, 0)),
            _ => (vecX, vecY),
        };
        (diced, noEventDiceRollEnd, diceObj.va) = (false, true, default);
    }
}
