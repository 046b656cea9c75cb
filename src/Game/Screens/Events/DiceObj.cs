/*
 * Simulates a thrown cube frame by frame. Each update lets low corners add spin, turns the face
 * axes kept in dice, applies gravity, moves the body and handles the ground. On the first call and
 * each eleventh after it, Settle also looks whether the motion has died down. init must run first,
 * because the turning works on the dice it stores. Once movement is small, Rest squares the axes
 * and IsStill can turn true.
 */
namespace Orvantis.Game;

/// <summary>The body of the die: a cube that is two wide, whose middle rests at height 0. One step is one frame.</summary>
public sealed class DiceObj
{
    const float Gravity = 0.16f, Ceiling = 10, Still = 0.01f, NearGround = 0.5f, Slow = 0.5f, SlowSpin = 0.3f;
    const int StepsBetweenChecks = 10;

    public float x, y, z, vx, vy, vz;

    /// <summary>Turns about this axis, by a tenth of its length.</summary>
    public Vec va;

    // At the last look whether it rests.
    public float old_z, old_vz, old_vasize, checkTimer;
    public Dice dice;

    public void init(Dice dice)
    {
        this.dice = dice;
        (dice.vecX, dice.vecY) = (new(1, 0, 0), new(0, 1, 0));
        (x, y, z, vx, vy, vz, va) = (0, 0, 0, 0, 0, 0, default);
        (old_z, old_vz, old_vasize, checkTimer) = (0, 0, 0, 0);
    }

    public void update()
    {
        PushCorners();
        dice.rotateDice(va, va.size() / 10);
        if (z > 0)
        {
            z = Math.Min(z, Ceiling);
            vz -= Gravity;
        }
        (x, y, z) = (x + vx, y + vy, z + vz);
        if (z <= 0)
            Land();
        if (z == 0)
            va.z *= 0.1f;
        Settle();
    }

    /// <summary>The ground turns a die that stands on a corner.</summary>
    void PushCorners()
    {
        var vecZ = dice.vecX.cross(dice.vecY);
        for (var i = -1; i <= 1; i += 2)
            for (var j = -1; j <= 1; j += 2)
                for (var k = -1; k <= 1; k += 2)
                {
                    var corner = dice.vecX.mul(i).add(dice.vecY.mul(j)).add(vecZ.mul(k));
                    // A cube flat on the ground has its lower corners at exactly -1 and gets no
                    // push; a tilted one reaches lower, down to about -1.73.
                    if (z + corner.z >= -1)
                        continue;

                    var way = corner.cross(new(0, 0, 1)).normalize();
                    // A faster fall or a spin against way pushes harder: vz -1 without spin gives
                    // 0.1 + 0.5 * 1 = 0.6.
                    var push = 0.1f + 0.5f * (Math.Max(0, -vz) + Math.Max(0, va.dot(way.mul(-1))));
                    va = va.add(way.mul(push));
                }
    }

    void Land()
    {
        z = 0;
        (vx, vy, vz) = (Halve(vx), Halve(vy), Halve(Math.Abs(vz)));
        if (va.size() < Still)
            Rest();
        dice.HitGround();

        static float Halve(float speed) => Math.Abs(speed / 2) < Still ? 0 : speed / 2;
    }

    void Settle()
    {
        if (checkTimer != 0)
        {
            checkTimer--;
            return;
        }
        // Two checks in a row must agree, since a single low reading may be a bounce passing by.
        if (z < NearGround && old_z < NearGround)
            z = 0;
        if (Math.Abs(old_vz) < Slow && Math.Abs(vz) < Slow)
            vz = 0;
        if (z == 0 && old_vasize < SlowSpin && va.size() < SlowSpin)
            Rest();
        (old_z, old_vz, old_vasize, checkTimer) = (z, vz, va.size(), StepsBetweenChecks);
    }

    void Rest()
    {
        va = default;
        stablize();
    }

    /// <summary>Falls onto the nearest face.</summary>
    public void stablize()
    {
        var flatX = new Vec(dice.vecX.x, dice.vecX.y, 0);
        dice.vecX = Math.Abs(dice.vecX.z) > flatX.size() ? new(0, 0, dice.vecX.z > 0 ? 1 : -1) : flatX.normalize();

        var flatY = new Vec(dice.vecY.x, dice.vecY.y, 0);
        // With vecX upright, vecY must lie flat. Otherwise vecY is stood up if it is steep, or if
        // its flat part is not square to vecX: (1, 0, 0) and (0.1, 0.7, 0) give 0.1.
        var stands = dice.vecX.z == 0 && (Math.Abs(dice.vecY.z) > flatY.size() || Math.Abs(flatY.dot(dice.vecX)) >= 0.01f);
        dice.vecY = stands ? new(0, 0, dice.vecY.z > 0 ? 1 : -1) : flatY.normalize();
    }

    public bool IsStill => old_vasize == 0 && va.size() == 0 && old_vz == 0 && vz == 0 && old_z == 0 && z == 0;
}
