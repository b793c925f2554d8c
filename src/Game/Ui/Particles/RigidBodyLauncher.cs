using System.Numerics;

namespace Brightwin;

/// <summary>Throws copies of an object, one after another; they fall and tumble, but hit nothing.</summary>
public sealed class RigidBodyLauncher : Component
{
    public Template body;
    public bool playOnAwake, loop;
    public float duration = 5, delay;

    /// <summary>Bodies thrown within the life of one.</summary>
    public float emission = 75;

    public float lifeTime = 2;

    /// <summary>The speed that a body starts with, in the launcher's units a second.</summary>
    public Vector3 initialForce = Vector3.UnitY;

    /// <summary>Adds up to <see cref="randomForce"/> either way.</summary>
    public bool randomDirection;

    public Vector3 randomForce;

    /// <summary>Speed that a body gains downwards each second.</summary>
    public float gravity = 1500;

    public Vector3 startRotation1, startRotation2;

    /// <summary>Least and most degrees a second.</summary>
    public Vector3 torqueRange1, torqueRange2;

    /// <summary>Half the size of the box that bodies start from.</summary>
    public Vector3 launchAreaExtends;

    float mDuration, mDelay, rate;

    public bool isPlaying { get; private set; }

    public void Play() => isPlaying = true;

    public void Stop()
    {
        isPlaying = false;
        Reset();
    }

    public void Reset() => (mDelay, rate, mDuration) = (delay, 0, duration);

    public void Launch()
    {
        var made = body.Copy(Object);
        made.LocalRotation = RandomVector.Between(startRotation1, startRotation2);
        made.LocalPosition = RandomVector.Within(launchAreaExtends);
        var speed = randomDirection ? initialForce + RandomVector.Within(randomForce) : initialForce;
        made.Add<LaunchedBody>().Throw(speed, RandomVector.Between(torqueRange1, torqueRange2), gravity, lifeTime);
    }

    protected override void OnCreate() => Ready();

    protected override void OnDisable() => Ready();

    protected override void OnUpdate()
    {
        if (!isPlaying) return;
        mDelay -= Time.Delta;
        if (mDelay > 0) return;

        rate -= Time.Delta;
        if (rate <= 0)
        {
            rate = lifeTime / emission;
            Launch();
        }
        if (loop) return;
        mDuration -= Time.Delta;
        if (mDuration <= 0) Stop();
    }

    void Ready()
    {
        isPlaying = playOnAwake;
        Reset();
    }
}

/// <summary>An object in free flight, which goes when its time is over or it is hidden.</summary>
public sealed class LaunchedBody : Component
{
    Vector3 velocity, spin;
    float fall, secondsLeft;

    public void Throw(Vector3 speed, Vector3 degreesASecond, float gravity, float seconds) =>
        (velocity, spin, fall, secondsLeft) = (speed, degreesASecond, gravity, seconds);

    protected override void OnUpdate()
    {
        velocity.Y -= fall * Time.Delta;
        Object.LocalPosition += velocity * Time.Delta;
        Object.LocalRotation += spin * Time.Delta;
        secondsLeft -= Time.Delta;
        if (secondsLeft <= 0) Object.Destroy();
    }

    protected override void OnDisable() => Object.Destroy();
}
