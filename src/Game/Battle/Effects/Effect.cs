namespace Orvantis.Game;

/// <summary>A short sight with its sound.</summary>
public class Effect : PoolObject<Effect>
{
    public enum RotationType { Template, CreatorFoward, CreatorToTarget }

    public float lifeTime = 1;
    public RotationType rotationType;

    /// <summary>One of them shows, another one each time.</summary>
    public SceneObject[] randomEffects = [];
    public bool useRandomPitch;
    public float minPitchOffset = -0.05f, maxPitchOffset = 0.05f;
    SoundSource? voice;

    public override void OnEnable()
    {
        despawnTime = lifeTime;
        if (randomEffects.Length > 1)
        {
            var shown = RandomMT.Range(0, randomEffects.Length);
            for (var i = 0; i < randomEffects.Length; i++)
                randomEffects[i].Active = i == shown;
        }
        if (useRandomPitch && voice is null && SceneObject.GetBelow<SoundSource>() is { } found)
        {
            voice = found;
            voice.Pitch = 1 + zv.randf(minPitchOffset, maxPitchOffset);
        }
    }

    // Whoever switches off the component alone means a fade that is over.
    public override void OnDisable()
    {
        if (!Enabled)
            Enabled = true;
    }
}
