/*
 * Steps a world without drawing and checks how many particles or trail points are alive, and where
 * they are. Make puts a system on a new object, and Counts steps the world and records the number
 * after each step. The expected lists therefore depend on the step length as much as on the
 * effect: changing one means working out the other again.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class ParticleTests
{
    static ParticleSystem Make(ParticleEffect effect, SceneObject? parent = null)
    {
        var it = new SceneObject("particles", parent);
        return (ParticleSystem)it.Add(new ParticleSystem { effect = effect });
    }

    /// <summary>
    /// The collection expression runs the query at once, so the world has already moved on by the
    /// given steps when this returns.
    /// </summary>
    static int[] Counts(World world, ParticleSystem system, int steps, float seconds = 0.1f) =>
        [.. Enumerable.Range(0, steps).Select(_ =>
        {
            world.Step(seconds);
            return system.Count;
        })];

    [Fact]
    public void Bursts_and_rate_send_out_particles_until_the_duration_is_over()
    {
        using var world = new World();
        var effect = new ParticleEffect { duration = 0.45f, life = new(10), rate = 20, burst = [new() { count = 5, cycles = 3, interval = 0.25f }] };
        var system = Make(effect);
        Assert.Equal([0, 0], Counts(world, system, 2));
        system.Play();
        // The burst at 0 and the rate of 2 a step give 5 + 2 = 7, then 9; the burst at 0.25 makes
        // 16. In the fifth step only 0.05 of the duration is left, which adds 1, and the third
        // burst, due at 0.5, no longer comes.
        Assert.Equal([7, 9, 16, 18, 19, 19], Counts(world, system, 6));
        Assert.Equal((false, true), (system.IsPlaying, system.IsAlive()));

        system.Clear();
        // OwnEffect changes this system alone; the shared effect must still have its burst of 5
        // afterwards.
        system.OwnEffect.burst = [new() { count = 3 }];
        system.OwnEffect.rate = 0;
        system.Play();
        Assert.Equal([3, 3], Counts(world, system, 2));
        Assert.Equal(5, effect.burst[0].count);
        system.emission = false;
        system.Play();
        // With emission off, Play adds nothing, and the 3 left are the earlier particles, since
        // Play does not clear.
        Assert.Equal([3], Counts(world, system, 1));
    }

    [Fact]
    public void A_looping_effect_goes_on_until_it_is_stopped_and_never_passes_its_limit()
    {
        using var world = new World();
        var system = Make(new() { duration = 0.2f, loop = true, life = new(0.35f), limit = 5, burst = [new() { count = 2 }] });
        system.playOnAwake = true;
        // playOnAwake is set after the system was added, so the object is switched off and on to
        // let it take effect.
        system.Object.SetActive(false);
        system.Object.SetActive(true);
        // A burst every 0.2 with a life of 0.35 lets two bursts overlap, which gives 2 + 2 = 4.
        // After Stop the last burst lives out its time.
        Assert.Equal([2, 2, 4, 4, 4, 4], Counts(world, system, 6));
        system.Stop();
        Assert.Equal([2, 2, 0], Counts(world, system, 3));
        Assert.False(system.IsAlive());
        system.Emit(9);
        Assert.Equal(5, system.Count);
        system.Object.SetActive(false);
        Assert.Equal(0, system.Count);
    }

    [Fact]
    public void Particles_fly_in_the_scale_of_their_object_and_can_be_changed()
    {
        using var world = new World();
        var root = new SceneObject("root") { LocalScale = new(0.5f), LocalPosition = new(10, 0, 0) };
        var system = Make(new() { speed = new(100), spread = 0, gravity = 20, size = new(8), life = new(2) }, root);
        system.Emit(1);
        system.EmitAt(new(1, 2, 3));
        Assert.Equal([new Vector3(10, 0, 0), new Vector3(1, 2, 3)], system.Particles.ToArray().Select(p => p.Position));
        Assert.Equal(4, system.Particles[0].Size);
        world.Step(0.1f);
        // The parent's scale halves speed and gravity. Gravity changes the velocity before the
        // move: 50 - 10 * 0.1 = 49, and 49 * 0.1 = 4.9.
        Assert.Equal(4.9f, system.Particles[0].Position.Y, 3);

        // Writing through Particles changes the live particle, not a copy. At double speed the
        // step counts as 0.2, so the fall is 10 * 0.2 * 0.2 = 0.4.
        system.Particles[0].Position = Vector3.Zero;
        system.Particles[0].Velocity = default;
        system.Particles[1].Life = 0;
        system.simulationSpeed = 2;
        world.Step(0.1f);
        Assert.Equal(1, system.Count);
        Assert.Equal(-0.4f, system.Particles[0].Position.Y, 3);
    }

    [Fact]
    public void Play_stop_and_clear_reach_the_systems_below()
    {
        using var world = new World();
        var above = Make(new() { burst = [new() { count = 1 }] });
        // The object in between has no system of its own, so calls for the children must reach
        // past it.
        var below = Make(new() { burst = [new() { count = 1 }], life = new(9) }, new SceneObject("between", above.Object));
        above.Play(withChildren: false);
        world.Step(0.1f);
        Assert.Equal((1, 0), (above.Count, below.Count));
        above.Play();
        world.Step(0.1f);
        above.Stop();
        above.Clear(withChildren: false);
        Assert.Equal((false, true, false), (above.IsAlive(false), above.IsAlive(), below.IsPlaying));
        above.Clear();
        Assert.False(above.IsAlive());
    }

    [Fact]
    public void A_trail_remembers_the_way_for_its_time()
    {
        using var world = new World();
        var it = new SceneObject("it");
        var trail = (TrailRenderer)it.Add(new TrailRenderer { time = 0.25f, minVertexDistance = 1 });
        for (var i = 0; i < 10; i++)
        {
            it.LocalPosition += new Vector3(2, 0, 0);
            world.Step(0.1f);
        }
        // Points aged 0, 0.1 and 0.2 are within 0.25. Standing still adds no new point, so the
        // next step only drops one.
        Assert.Equal(3, trail.Count);
        world.Step(0.1f);
        Assert.Equal(2, trail.Count);
    }
}
