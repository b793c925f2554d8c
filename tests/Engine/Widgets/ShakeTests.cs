/*
 * Runs the shake component through its delay, its movement and its return to rest, first set up by
 * hand and then through sprites registered to shake together. Time passes only through world.Step,
 * so each check depends on the sum of the steps before it. The same object is used on to the end
 * of each test, and later shakes start from where earlier ones left it.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class ShakeTests
{
    [Fact]
    public void A_shake_waits_shakes_and_comes_back_to_rest()
    {
        using var world = new World();
        var heard = new List<string>();
        var probe = Probe.Make("probe", heard);
        var o = new SceneObject("a") { LocalPosition = new(5, 6, 7) };
        // Kept inactive while the settings are made, so that the shake begins with all of them in
        // place.
        o.SetActive(false);
        var shake = o.Add<shake>();
        (shake.shakePosition, shake.startDelay, shake.duration) = (true, 0.5f, 1);
        (shake.positionEventReceiver, shake.positionCallWhenFinished) = (probe.Object, "Touch");
        o.SetActive(true);

        Run(0.45f);
        Assert.Equal(new(5, 6, 7), o.LocalPosition);
        // Now 0.75 seconds in, past the delay of 0.5; one more second gives 1.75, beyond the end
        // at 0.5 + 1.
        Run(0.3f);
        Assert.NotEqual(new(5, 6, 7), o.LocalPosition);
        Assert.True(shake.isShaking);
        Run(1);
        Assert.Equal(new(5, 6, 7), o.LocalPosition);
        Assert.False(shake.isShaking);
        Assert.Contains("probe.touch", heard);

        shake.ShakeNow();
        Run(0.1f);
        o.SetActive(false);
        Run(0.1f);
        // Switching the object off in mid-shake also puts it back at rest.
        Assert.Equal(new(5, 6, 7), o.LocalPosition);

        void Run(float seconds)
        {
            // The margin of 0.001 keeps rounding left over from the subtractions from adding an
            // extra step.
            for (var left = seconds; left > 0.001f; left -= 0.05f) world.Step(0.05f);
        }
    }

    [Fact]
    public void Registered_sprites_shake_with_the_screen_where_they_stand_by_then()
    {
        using var world = new World();
        var sprite = new SceneObject("a") { LocalPosition = new(100, 0, 0) }.Add<Sprite>();
        sprite.SingleShake(1);
        Assert.Null(sprite.shakeComponent);

        sprite.RegisterForSpriteVFX();
        sprite.RegisterForSpriteVFX();
        Assert.Single(sprite.Object.GetAll<shake>());
        // Moved after registering, so coming to rest at 40 and not 100 shows that the place is
        // read when the shake starts.
        sprite.Object.LocalPosition = new(40, 0, 0);
        Sprite.ShakeRegistered();
        for (var i = 0; i < 5; i++) world.Step();
        Assert.NotEqual(Vector3.Zero, sprite.Object.LocalRotation);
        for (var i = 0; i < 100; i++) world.Step();
        Assert.Equal(new(40, 0, 0), sprite.Object.LocalPosition);

        sprite.Object.LocalPosition = new(60, 0, 0);
        sprite.Object.SetActive(false);
        Sprite.ShakeRegistered();
        for (var i = 0; i < 5; i++) world.Step();
        sprite.Object.SetActive(true);
        for (var i = 0; i < 100; i++) world.Step();
        sprite.Object.PunchRotation(new(0, 0, 20), 0.5f);
        for (var i = 0; i < 3; i++) world.Step();
        // The punch is still turning the sprite here; the shake must end at zero rotation, not at
        // the angle it met.
        Sprite.ShakeRegistered();
        for (var i = 0; i < 100; i++) world.Step();
        Assert.Equal((new(60, 0, 0), Vector3.Zero), (sprite.Object.LocalPosition, sprite.Object.LocalRotation));
    }
}
