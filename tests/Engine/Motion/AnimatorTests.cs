/*
 * Checks Animator and Animation with clips built in code and a world stepped by exact times. Most
 * tests use a window with a cup inside: the animator changes the cup, while its calls reach the
 * Ears component on the parent. A trigger or bool picks the clip of the same name, and a clip may
 * hand over to a next one. Tracks work relative to how the object stood, so the expected values
 * combine the cup's own position and size with the curve.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class AnimatorTests
{
    public enum Prize { None, Small, Big }

    sealed class Ears : Component
    {
        public string Heard { get; set; } = "";

        void Done() => Heard += "done ";

        void Count(int number) => Heard += number + " ";

        void Win(Prize prize) => Heard += prize + " ";
    }

    /// <summary>
    /// Without a track the clip gets an empty list, so it just takes time and makes its calls.
    /// </summary>
    static Clip Clip(string name, float length, string next = "", bool loop = false, ClipTrack? track = null, params ClipCall[] calls) =>
        new() { name = name, length = length, next = next, loop = loop, track = track is null ? [] : [track], call = [.. calls] };

    /// <summary>A window with a cup, whose animator sits below the component that hears it.</summary>
    static (Animator Animator, SceneObject Cup, Ears Ears) Cup(params Clip[] clips)
    {
        var window = new SceneObject("window");
        var ears = window.Add<Ears>();
        var cup = new SceneObject("cup", window) { LocalPosition = new(5, 0, 0), LocalScale = new(100, 50, 1) };
        cup.Add<Sprite>().sprite = "cup";
        // The clips are set before the animator is added, because it may choose its first clip at
        // that moment.
        return ((Animator)cup.Add(new Animator { clip = [.. clips] }), cup, ears);
    }

    [Fact]
    public void A_trigger_plays_its_clip_with_calls_and_the_next_clip_follows()
    {
        using var world = new World();
        var (animator, cup, ears) = Cup(
            Clip("open", 0.4f, next: "shake", track: new() { x = Curve.Parse("0:0 0.4:4"), scale = Curve.Parse("0:1 0.4:0.5"), alpha = Curve.Parse("0:1 0.4:0"), frames = SpriteFrames.Parse("0:cup 0.2:lid") },
                calls: [new() { at = 0.4f, method = "Done" }, new() { at = 0, method = "Count", value = 3 }]),
            Clip("shake", 0.2f, loop: true, track: new() { turn = Curve.Parse("0:0 0.2:20") }, calls: new ClipCall { at = 0.1f, method = "Win", value = 2 }));
        world.Step(0.1f);
        // Although "open" is first in the list, it waits for its trigger; in the other tests a
        // clip named "idle" starts by itself.
        Assert.Equal(("", ""), (animator.CurrentState, ears.Heard));

        animator.SetTrigger("open");
        world.Step(0.2f);
        // Halfway through, x adds 2 to the cup's 5, and scale multiplies its size by 0.75.
        Assert.Equal((new Vector3(7, 0, 0), new Vector3(75, 37.5f, 0.75f)), (cup.LocalPosition, cup.LocalScale));
        Assert.Equal((0.5f, "lid", "3 "), (cup.Get<Sprite>()!.alpha, cup.Get<Sprite>()!.sprite, ears.Heard));
        world.Step(0.3f);
        // Of the 0.3 seconds, 0.2 finish "open" and 0.1 run on into "shake", so no time is lost at
        // the change. Calls come by their time, not by their place in the list, and the value 2
        // arrives as Prize.Big.
        Assert.Equal(("shake", "3 done Big "), (animator.CurrentState, ears.Heard));
        Assert.Equal(10, cup.LocalRotation.Z, 2);
        // Takes the loop to 0.3, which is 0.1 into its second round, so its call sounds again.
        world.Step(0.2f);
        Assert.Equal("3 done Big Big ", ears.Heard);
        // "shake" has no track for x, so the 4 that "open" added stays.
        Assert.Equal(9, cup.LocalPosition.X, 3);
    }

    [Fact]
    public void Showing_the_object_again_starts_over_from_how_it_was_made()
    {
        using var world = new World();
        var (animator, cup, _) = Cup(Clip("idle", 1, track: new() { turn = Curve.Parse("0:0 1:9") }), Clip("open", 0.1f, track: new() { scale = Curve.Parse("0:1 0.1:0"), color = ColorCurve.Parse("0:#FF0000") }));
        Assert.Equal("idle", animator.CurrentState);
        animator.SetBool("open", true);
        world.Step(0.2f);
        Assert.Equal((Vector3.Zero, new Color(1, 0, 0)), (cup.LocalScale, cup.Get<Sprite>()!.color));
        cup.SetActive(false);
        // A trigger set while the cup is hidden is forgotten when it is shown; so are the bool,
        // the size and the colour that "open" left.
        animator.SetTrigger("open");
        cup.SetActive(true);
        Assert.Equal(("idle", false), (animator.CurrentState, animator.GetBool("open")));
        Assert.Equal((new Vector3(100, 50, 1), Color.White), (cup.LocalScale, cup.Get<Sprite>()!.color));
    }

    sealed class Asking : Component
    {
        public Animator Animator;

        /// <summary>
        /// Runs while the window is being shown, before the animator below it wakes. Such a trigger
        /// counts, unlike one set while the object is still hidden.
        /// </summary>
        protected override void OnEnable() => Animator.SetTrigger("open");
    }

    [Fact]
    public void What_wakes_before_an_animator_may_choose_its_first_clip()
    {
        using var world = new World();
        var (animator, cup, _) = Cup(Clip("idle", 1), Clip("open", 1));
        var window = cup.Parent!;
        // Hidden first, so that adding the asking component does not enable it before the whole
        // window is shown.
        window.SetActive(false);
        var asking = (Asking)window.Add(new Asking { Animator = animator });
        window.SetActive(true);
        Assert.Equal("open", animator.CurrentState);
        asking.Enabled = false;
        window.SetActive(false);
        window.SetActive(true);
        Assert.Equal("idle", animator.CurrentState);
    }

    [Fact]
    public void Bools_and_numbers_choose_clips_and_unknown_names_only_warn()
    {
        using var world = new World();
        var (animator, _, ears) = Cup(Clip("idle", 1), Clip("open", 0.1f, next: "stay", calls: new ClipCall { method = "Done" }), Clip("stay", 1, loop: true), Clip("face2", 1));
        animator.SetBool("open", true);
        world.Step(0.2f);
        // Setting a bool to the value it has does not start the clip again, so "done" is heard
        // once.
        animator.SetBool("open", true);
        world.Step(0.2f);
        Assert.Equal(("stay", "done "), (animator.CurrentState, ears.Heard));
        animator.SetBool("open", false);
        Assert.Equal("idle", animator.CurrentState);
        animator.SetTrigger("face2");
        Assert.Equal("face2", animator.CurrentState);
        animator.SetTrigger("nothing");
        // An unknown name leaves the running clip alone and writes one warning that contains the
        // name.
        Assert.Equal("face2", animator.CurrentState);
        Assert.Single(Log.Lines, l => l.Kind == LogKind.Warning && l.Text.Contains("nothing"));
    }

    [Fact]
    public void A_size_that_somebody_sets_meanwhile_counts_from_then_on()
    {
        using var world = new World();
        var pulse = Clip("idle", 1, track: new() { scale = Curve.Parse("0:2") });
        var (_, cup, _) = Cup(pulse);
        // Two animators pulse the same cup. Both must start from its own size: the result is 200,
        // not 400, and does not grow with each frame.
        cup.Add(new Animator { clip = [pulse] });
        world.Step(0.1f);
        world.Step(0.1f);
        Assert.Equal(new Vector3(200, 100, 2), cup.LocalScale);
        // A size set from outside becomes the new base, so the next frame doubles 10 to 20.
        cup.LocalScale = new(10, 10, 1);
        world.Step(0.1f);
        Assert.Equal(new Vector3(20, 20, 2), cup.LocalScale);
    }

    [Fact]
    public void An_animation_plays_stops_rewinds_and_shows_any_time()
    {
        using var world = new World();
        var it = new SceneObject("it");
        // The length is 0, yet the clip still plays at 0.25, since its keys run on to 2.
        var animation = (Animation)it.Add(new Animation { clip = [Clip("in", 0, track: new() { y = Curve.Parse("0:0 2:2"), alpha = Curve.Parse("0:1") })] });
        world.Step(0.25f);
        Assert.Equal((0.25f, true), (it.LocalPosition.Y, animation.IsPlaying));
        // The object has no sprite to fade, so the alpha track brings a Panel along.
        Assert.NotNull(it.Get<Panel>());
        animation.Stop();
        world.Step(0.25f);
        Assert.Equal((0.25f, false), (it.LocalPosition.Y, animation.IsPlaying));
        // Shows a moment of the clip although it is stopped.
        animation.Sample(1.5f);
        Assert.Equal(1.5f, it.LocalPosition.Y);
        animation.Rewind();
        Assert.Equal(0, it.LocalPosition.Y);
    }

    [Fact]
    public void Wrong_keys_say_what_is_expected()
    {
        // The messages must show the right form, since keys are written by hand: here the colour
        // is no hex value, below the time is missing.
        Assert.Contains("#FF8800", Assert.Throws<FormatException>(() => ColorCurve.Parse("0:red")).Message);
        Assert.Contains("picture", Assert.Throws<FormatException>(() => SpriteFrames.Parse("coin")).Message);
        Assert.Equal(new Color(0.5f, 0.5f, 0.5f), ColorCurve.Parse("0:#000000 1:#FFFFFF").At(0.5f));
    }
}
