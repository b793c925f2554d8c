using System.Numerics;

namespace Brightwin;

/// <summary>Lets particles burst out and then pulls them to one point. Lengths are those of the world, whose screen is 2 high.</summary>
public sealed class ParticleAttraction : Component
{
    public ParticleSystem PS;
    public Vector3 endPoint;
    public float attractionSpeed = 1;
    public bool ignoreZ;
    public bool destroyWhenReached;
    public float destroyRadius = 0.05f;

    /// <summary>Seconds of play before the pull begins.</summary>
    public float delay;

    /// <summary>Particles that come this long before the pull, or later, start at rest.</summary>
    public float stopTime = 0.2f;

    /// <summary>Takes the start speeds from the effect instead of the two below.</summary>
    public bool getFormParticleSystem = true;

    public float startSpeedMax = 4, startSpeedMin = 6;

    float acturalDelay;

    public Vector3 GetXYTargetPosition(Vector3 point) => endPoint with { Z = point.Z };

    /// <summary>Bursts anew; what still flies goes on.</summary>
    public void Play()
    {
        Rewind();
        PS.Play();
    }

    protected override void OnCreate()
    {
        PS.simulationSpeed = 1;
        if (getFormParticleSystem) (startSpeedMin, startSpeedMax) = (PS.OwnEffect.speed.X, PS.OwnEffect.speed.Y);
        Silence();
    }

    protected override void OnEnable() => Rewind();

    protected override void OnDisable() => Silence();

    protected override void OnUpdate()
    {
        if (!PS.IsAlive(withChildren: false)) return;
        if (acturalDelay >= delay)
        {
            Pull(attractionSpeed * Time.Delta);
            return;
        }
        acturalDelay += Time.Delta;
        if (delay - acturalDelay < stopTime) PS.OwnEffect.speed = Vector2.Zero;
    }

    void Rewind()
    {
        acturalDelay = 0;
        PS.OwnEffect.speed = new(startSpeedMin, startSpeedMax);
    }

    void Silence()
    {
        if (PS == null) return;
        PS.Stop();
        PS.Clear();
    }

    void Pull(float step)
    {
        foreach (ref var particle in PS.Particles)
        {
            var target = ignoreZ ? GetXYTargetPosition(particle.Position) : endPoint;
            var distance = Vector3.Distance(particle.Position, target);
            particle.Position = distance <= step ? target : Vector3.Lerp(particle.Position, target, step / distance);
            if (destroyWhenReached && distance - step < destroyRadius) particle.Life = 0;
        }
    }
}
