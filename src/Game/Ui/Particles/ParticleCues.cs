namespace Brightwin;

/// <summary>Throws a handful of coins when told to.</summary>
public sealed class ParticleCoins3D : Component
{
    const int Handful = 32;

    public ParticleSystem particleSystem;

    /// <summary>Throws them in the next frame, in place of those that fly.</summary>
    public bool playNow;

    public void PlayNow() => particleSystem.Emit(Handful);

    public void Clear() => particleSystem.Clear();

    protected override void OnUpdate()
    {
        if (!playNow) return;
        playNow = false;
        Clear();
        PlayNow();
    }
}

/// <summary>Plays particles when a clip calls for them, and ends them.</summary>
public sealed class ParticleAnimationEvent : Component
{
    public ParticleSystem particles;

    public void PlayParticles() => particles.Play();

    public void StopParticles() => particles.Stop();
}

/// <summary>Plays a tween whenever one of its particles goes while others remain.</summary>
public sealed class ParticleCollision : Component
{
    public ParticleSystem particles;
    public WidgetTween playTween;

    int lastParticleCount;

    protected override void OnUpdate()
    {
        if (particles.Count == 0) return;
        if (particles.Count < lastParticleCount) playTween.Replay();
        lastParticleCount = particles.Count;
    }
}

/// <summary>Keeps a glow lit for as long as particles live.</summary>
public sealed class ParticleDependentDirectionLight : Component
{
    public ParticleSystem particleSystem;
    public Renderer lightSource;

    protected override void OnLateUpdate() => lightSource.Enabled = particleSystem.IsAlive();
}

/// <summary>Leaves a puff of particles behind when its object is hidden.</summary>
public sealed class ParticlePlayOnDisable : Component
{
    public ParticleSystem particleSystem;

    /// <summary>Moves the particles beside the object, so that they aren't hidden with it.</summary>
    public bool unparentParticleSystem;

    public float stopAfterDuration = 0.25f;
    public bool playParticlesOnEnable;

    public void StopPlaying()
    {
        if (particleSystem != null) particleSystem.Stop();
    }

    protected override void OnStart()
    {
        if (!unparentParticleSystem) return;
        particleSystem.Object.SetParent(Object.Parent, Pose.World);
        particleSystem.Object.Name = $"{Name} - {particleSystem.Name}";
    }

    protected override void OnEnable()
    {
        if (playParticlesOnEnable) particleSystem.Play();
    }

    protected override void OnDisable()
    {
        if (particleSystem == null) return;
        particleSystem.Play();
        if (stopAfterDuration > 0) CallLater(nameof(StopPlaying), stopAfterDuration);
        else StopPlaying();
    }
}
