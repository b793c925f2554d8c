namespace Brightwin;

/// <summary>One look of an effect, with what it plays at its end.</summary>
public sealed class ReelFXSubEffect : Component
{
    public ParticleSystem? finaleParticles;

    public void OnFinale() => finaleParticles?.Play();
}
