using System.Numerics;

namespace Brightwin.Engine;

/// <summary>
/// Describes a shower of particles. Lengths are in the units of the object that sends them out; two numbers are the
/// least and the most, between which each particle draws its own.
/// </summary>
public sealed class ParticleEffect
{
    /// <summary>Pictures of the particles; each takes one of them, or runs through all with a frame rate.</summary>
    [Names("sprite")]
    public string[] sprites = [];

    /// <summary>Pictures a second that a particle runs through; 0 = it keeps one.</summary>
    public float frameRate;

    /// <summary>Name of the material, such as "additive".</summary>
    public string material = "";

    /// <summary>Seconds that new particles come for.</summary>
    public float duration = 5;

    public bool loop;

    /// <summary>New particles a second.</summary>
    public float rate;

    public List<ParticleBurst> burst = [];

    /// <summary>Most particles that may live at once.</summary>
    public int limit = 1000;

    /// <summary>Seconds that a particle lives.</summary>
    public Vector2 life = new(1);

    public Vector2 size = new(32);

    public Vector2 speed = new(100);

    /// <summary>Where particles fly to, in degrees against the clock from the right.</summary>
    public float direction = 90;

    /// <summary>Angle around the direction that they spread over; 360 = away on all sides.</summary>
    public float spread = 360;

    /// <summary>Width and height of the field that particles start from.</summary>
    public Vector2 area;

    /// <summary>Radius of the disc that particles start from.</summary>
    public float radius;

    /// <summary>Speed that a particle gains downwards each second.</summary>
    public float gravity;

    /// <summary>Part of its speed that a particle loses each second, 0 to 1.</summary>
    public float drag;

    /// <summary>Degrees that a particle is turned by at first.</summary>
    public Vector2 turn;

    /// <summary>Degrees that it turns each second.</summary>
    public Vector2 spin;

    /// <summary>Somersaults a second, which show as a picture getting narrow and wide again.</summary>
    public Vector2 flip;

    public Color color = Color.White;

    /// <summary>Second colour: each particle takes one between the two.</summary>
    public Color? colorTo;

    /// <summary>Size over the part of life that has passed, times the first size.</summary>
    public Curve? sizeOverLife;

    public Curve? alphaOverLife;

    public ColorCurve? colorOverLife;

    /// <summary>Lets the particles move along with the object.</summary>
    public bool follow;

    /// <summary>A copy to change for one use.</summary>
    public ParticleEffect Copy()
    {
        var copy = (ParticleEffect)MemberwiseClone();
        copy.burst = [.. burst];
        return copy;
    }
}

/// <summary>Particles that come all at once, and again after each interval.</summary>
public sealed class ParticleBurst
{
    public float time;

    public int count = 10;

    public int cycles = 1;

    public float interval = 0.1f;
}

/// <summary>One live particle, in the units of the world.</summary>
public struct Particle
{
    public Vector3 Position, Velocity;

    /// <summary>Size at the start of its life.</summary>
    public float Size;

    /// <summary>Seconds left; at 0 it goes.</summary>
    public float Life;

    /// <summary>Seconds that it had at first.</summary>
    public float FullLife;

    public Color Color;

    /// <summary>Degrees around the line of sight, and each second.</summary>
    public float Turn, Spin;

    /// <summary>Somersaults a second, and the part of the first one that it began with.</summary>
    public float Flip, FlipStart;

    /// <summary>Number of its picture.</summary>
    public int Picture;

    /// <summary>Part of life that has passed, 0 to 1.</summary>
    public readonly float Age => FullLife > 0 ? 1 - Life / FullLife : 1;
}
