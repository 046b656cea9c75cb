/*
 * Starts a beam in one go: OnStart puts effects and sounds back to rest, plays the charge, and
 * calls Burn in the same step without waiting for the charge to end.
 */
namespace Orvantis.Game;

/// <summary>A beam from the sky: it charges, and burns the ground at once.</summary>
public sealed class OrbitalBeamLaser : Component
{
    public SceneObject LaserEffects, SmokeAndSparks, ScorchMark;
    public SceneObject? LaserChargeBeam;
    public Particles LaserSparks, LaserSmoke;
    public SoundSource LaserChargeAudio, LaserAudio, LaserStopAudio;
    public int LaserChargeFlag;

    public override void OnStart()
    {
        // Burn switches both on again before OnStart returns; ScorchMark is left alone until then.
        LaserEffects.Active = SmokeAndSparks.Active = false;
        foreach (var sound in (ReadOnlySpan<SoundSource>)[LaserChargeAudio, LaserAudio, LaserStopAudio])
            sound.Stop();
        LaserChargeFlag = 0;
        LaserChargeAudio.Play();
        LaserChargeBeam?.Active = true;
        Burn();
    }

    void Burn()
    {
        LaserEffects.Active = SmokeAndSparks.Active = ScorchMark.Active = true;
        LaserSparks.Play();
        LaserSmoke.Play();
        LaserAudio.Play();
    }
}
