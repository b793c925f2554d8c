using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Sends out particles as an effect describes them.</summary>
public partial class ParticleSystem : Renderer, IMoving
{
    static readonly ParticleEffect plain = new();

    /// <summary>What the particles are like; shared with all others that show the same effect.</summary>
    public ParticleEffect? effect;

    public bool playOnAwake;

    public float simulationSpeed = 1;

    /// <summary>Whether new particles come while it plays.</summary>
    public bool emission = true;

    Particle[] particles = [];
    Vector3 lastPlace;
    bool hasOwn;

    public int Count { get; private set; }

    /// <summary>True while new particles are to come.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>The live particles, to read and to change. The next step moves them on.</summary>
    public Span<Particle> Particles => particles.AsSpan(0, Count);

    ParticleEffect Effect => effect ?? plain;

    /// <summary>The effect as this system has it for itself: a copy, made when it is first asked for and then kept.</summary>
    public ParticleEffect OwnEffect
    {
        get
        {
            if (!hasOwn || effect is null) effect = Effect.Copy();
            hasOwn = true;
            return effect;
        }
    }

    /// <summary>True while it plays or particles are left, here or, if wanted, below.</summary>
    public bool IsAlive(bool withChildren = true) => IsPlaying || Count > 0 || (withChildren && IsAnyAliveBelow(Object));

    static bool IsAnyAliveBelow(SceneObject parent)
    {
        for (var i = 0; i < parent.Children.Count; i++)
        {
            var child = parent.Children[i];
            if (child.Destroyed) continue;
            if (child.Get<ParticleSystem>() is { } system && system.IsAlive(false)) return true;
            if (IsAnyAliveBelow(child)) return true;
        }
        return false;
    }

    protected override void OnEnable()
    {
        Motion.Current.Add(MotionTurn.Particles, this);
        lastPlace = Object.Position;
        if (playOnAwake) Play(false);
    }

    protected override void OnDisable()
    {
        IsPlaying = false;
        Count = 0;
    }

    /// <summary>Begins from the start; what still flies goes on. A looping one that plays already plays on.</summary>
    public void Play(bool withChildren = true)
    {
        if (!IsPlaying || !Effect.loop) Restart();
        IsPlaying = Running;
        Below(withChildren, static p => p.Play(false));
    }

    /// <summary>Lets no new particles come; what flies lives on.</summary>
    public void Stop(bool withChildren = true)
    {
        IsPlaying = false;
        Below(withChildren, static p => p.Stop(false));
    }

    /// <summary>Takes away all particles.</summary>
    public void Clear(bool withChildren = true)
    {
        Count = 0;
        Below(withChildren, static p => p.Clear(false));
    }

    void Below(bool wanted, Action<ParticleSystem> action)
    {
        if (!wanted) return;
        foreach (var other in Object.GetAllBelow<ParticleSystem>())
            if (!ReferenceEquals(other, this)) action(other);
    }

    void IMoving.Move()
    {
        var seconds = Time.Delta * simulationSpeed;
        var place = Object.Position;
        var shift = Effect.follow ? place - lastPlace : Vector3.Zero;
        lastPlace = place;
        if (Count > 0) Fly(seconds, shift);
        if (IsPlaying) SendOut(seconds);
    }

    void Fly(float seconds, Vector3 shift)
    {
        var fall = new Vector3(0, -Effect.gravity * Unit * seconds, 0);
        var kept = Effect.drag > 0 ? MathF.Pow(1 - Math.Min(Effect.drag, 1), seconds) : 1;
        var left = 0;
        for (var i = 0; i < Count; i++)
        {
            ref var particle = ref particles[i];
            particle.Life -= seconds;
            if (particle.Life <= 0) continue;
            particle.Velocity = (particle.Velocity + fall) * kept;
            particle.Position += particle.Velocity * seconds + shift;
            particle.Turn += particle.Spin * seconds;
            if (left != i) particles[left] = particle;
            left++;
        }
        Count = left;
    }

    /// <summary>Length of one unit of the effect in the world.</summary>
    float Unit => Look.Unit(Object);
}
