/*
 * Decides when particles are born and how they start. Each step while playing, SendOut cuts the
 * time at the end of the effect's duration, and its second form counts what the rate and the
 * bursts owe for each piece. Emit and EmitAt lead to Add, which fills the next free slot of the
 * shared particle array.
 */
using System.Numerics;

namespace Brightwin.Engine;

public partial class ParticleSystem
{
    float time, owed;

    void Restart() => (time, owed) = (0, 0);

    /// <summary>Sends out particles now, playing or not.</summary>
    public void Emit(int count)
    {
        for (var i = 0; i < count; i++) Add(StartPlace());
    }

    /// <summary>Sends out particles from a point of the world.</summary>
    public void EmitAt(Vector3 point, int count = 1)
    {
        for (var i = 0; i < count; i++) Add(point);
    }

    void SendOut(float seconds)
    {
        // The least length keeps a looping effect of no duration from circling here forever. With
        // a duration of 5, a step of 0.3 from 4.9 is sent as 4.9 to 5, then 0 to 0.2.
        var length = Math.Max(Effect.duration, 0.001f);
        while (seconds > 0 && IsPlaying)
        {
            var to = Math.Min(time + seconds, length);
            seconds -= to - time;
            if (emission) SendOut(time, to);
            time = to;
            if (time < length) return;
            time = 0;
            IsPlaying = Effect.loop;
        }
    }

    void SendOut(float from, float to)
    {
        // The fraction is carried over: 25 a second over 0.1 s owes 2.5, so 2 come now and 0.5
        // waits.
        owed += Effect.rate * (to - from);
        // rounding must not cost the last one
        var due = (int)(owed + 0.001f);
        owed -= due;
        Emit(due);
        foreach (var burst in Effect.burst) Emit(burst.count * Due(burst, from, to));
    }

    /// <summary>How many times a burst goes off from one time up to another, that one left out.</summary>
    static int Due(ParticleBurst burst, float from, float to)
    {
        // Leaving out the end makes a burst on the border of two steps go off once. Three cycles
        // from 0 at 0.1 apart give 2 for the time 0 to 0.15.
        var times = 0;
        for (var cycle = 0; cycle < Math.Max(burst.cycles, 1); cycle++)
        {
            var at = burst.time + cycle * burst.interval;
            if (at >= to) break;
            if (at >= from) times++;
        }
        return times;
    }

    Vector3 StartPlace()
    {
        var effect = Effect;
        var place = new Vector2(Chance.Range(-0.5f, 0.5f), Chance.Range(-0.5f, 0.5f)) * effect.area;
        if (effect.radius > 0)
        {
            var (sin, cos) = MathF.SinCos(Chance.Value * MathF.Tau);
            // The root spreads the places evenly over the disc; without it they would crowd in the
            // middle.
            place += new Vector2(cos, sin) * (effect.radius * MathF.Sqrt(Chance.Value));
        }
        return Object.Position + Object.DirectionToWorld(new(place * Unit, 0));
    }

    void Add(Vector3 place)
    {
        var effect = Effect;
        // At the limit new particles are dropped, not kept for later.
        if (Count >= effect.limit || !Running) return;
        // Growing replaces the array, so a span taken from Particles before no longer shows the
        // live ones.
        if (Count == particles.Length) Array.Resize(ref particles, Math.Max(16, Count * 2));

        var unit = Unit;
        var life = Pick(effect.life);
        particles[Count++] = new()
        {
            Position = place,
            Velocity = Direction(place) * (Pick(effect.speed) * unit),
            Size = Pick(effect.size) * unit,
            Life = life,
            FullLife = life,
            Color = effect.colorTo is { } other ? Color.Lerp(effect.color, other, Chance.Value) : effect.color,
            Turn = Pick(effect.turn),
            Spin = Pick(effect.spin),
            Flip = Pick(effect.flip),
            FlipStart = effect.flip == Vector2.Zero ? 0 : Chance.Value,
            Picture = Chance.Range(0, effect.sprites.Length),
        };
    }

    Vector3 Direction(Vector3 from)
    {
        var effect = Effect;
        // from a disc they fly apart
        if (effect is { radius: > 0, spread: >= 360 } && from - Object.Position is var away && away.LengthSquared() > 0) return Vector3.Normalize(away);
        // Half the spread lies on each side: direction 90 with spread 60 gives 60 to 120 degrees,
        // before the object's own turn.
        var angle = effect.direction + Chance.Range(-0.5f, 0.5f) * effect.spread;
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        return Object.DirectionToWorld(new(cos, sin, 0));
    }

    static float Pick(Vector2 range) => range.X == range.Y ? range.X : Chance.Range(range.X, range.Y);
}
