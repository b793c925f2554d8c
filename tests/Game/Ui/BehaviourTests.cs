/*
 * Checks small components that act by themselves over time or on their children: a closing
 * countdown, tints, frame animation, attracted particles and random tips. The test class holds one
 * World, which xUnit makes anew for each test case along with the instance and which Dispose ends.
 * Tests that need time to pass call Run, which splits it into steps of 0.05 s.
 */
namespace Brightwin.Tests;

public sealed class BehaviourTests : IDisposable
{
    readonly World world = new();

    public void Dispose() => world.Dispose();

    void Run(float seconds)
    {
        // Rounding keeps a quotient that lands just beside a whole number from adding a step; 2.5
        // s gives 50.
        for (var i = 0; i < MathF.Round(seconds / 0.05f); i++) world.Step(0.05f);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_countdown_presses_its_button_once_unless_the_screen_is_touched(bool touches, int presses)
    {
        var pressed = 0;
        var button = new SceneObject("close").Add<Button>();
        button.OnClick.Add(() => pressed++);
        var closer = new AutoClose { closeButton = button.Object, countDownLabel = new SceneObject().Add<Label>() };
        new SceneObject("window").Add(closer);
        // Nothing may be pressed before StartTimer, however long the window is open.
        Run(6);
        Assert.Equal(0, pressed);

        closer.StartTimer();
        Run(2.5f);
        Assert.Equal("3", closer.countDownLabel.text);
        if (touches) world.Input.Add(new(InputKind.PointerPressed));
        Run(6);
        Assert.Equal(presses, pressed);
    }

    [Fact]
    public void Tints_never_add_up()
    {
        var tinted = new SceneObject("panel").Add<SetChildColor>();
        var widget = new SceneObject("", tinted.Object).Add<Sprite>();
        widget.color = new(1, 0.5f, 0);
        tinted.MultiplyColor(new(0.5f, 0.5f, 0.5f));
        tinted.MultiplyColor(new(0.2f, 0.2f, 0.2f));
        // The second tint works on the widget's first colour, 1 * 0.2 = 0.2; on top of the first
        // tint it would give 0.1.
        Assert.Equal(new(0.2f, 0.1f, 0), widget.color);
        tinted.SetColoBack();
        Assert.Equal(new(1, 0.5f, 0), widget.color);
    }

    [Fact]
    public void Frames_stop_on_the_last_one_or_at_the_start_of_their_loop()
    {
        var sprite = new SceneObject().Add<Sprite>();
        var frames = new SpritesheetAnimation { sprite = sprite, Prefix = "fuse", Sequence = ["0", "1", "2"], Transitions = [0.1f, 0.1f, 0.1f] };
        sprite.Object.Add(frames);
        frames.PlayOnce();
        Run(1);
        Assert.Equal("fuse2", sprite.sprite);
        frames.PlayLoop();
        // The stop is asked for while the loop plays, and the animation comes to rest on its first
        // frame, named by Prefix and the first entry of Sequence.
        frames.StopAtStart();
        Run(1);
        Assert.Equal("fuse0", sprite.sprite);
    }

    [Fact]
    public void Attracted_particles_all_arrive_though_their_source_has_stopped()
    {
        var system = new SceneObject().Add<ParticleSystem>();
        // A life of 60 s outlasts the test, so particles can only vanish by reaching the end
        // point.
        system.effect = new() { duration = 0.1f, life = new(60), speed = new(1), burst = [new()] };
        var pull = new ParticleAttraction { PS = system, delay = 0.5f, endPoint = new(3, 0, 0), attractionSpeed = 5, destroyWhenReached = true };
        system.Object.Add(pull);
        pull.Play();
        Run(0.5f);
        Assert.Equal(10, system.Count);
        Run(1.5f);
        Assert.Equal(0, system.Count);
    }

    [Fact]
    public void Tips_are_whole_sentences_and_never_come_twice_in_a_row()
    {
        foreach (var set in Enum.GetValues<MessagesSet>())
        {
            var tips = Enumerable.Range(0, 300).Select(_ => RandomMessageSetting.GetRandomLocalizedMessage(true, set)).ToList();
            Assert.All(tips, tip => Assert.DoesNotMatch("[_{#]", tip));
            // Zip pairs each tip with the one drawn after it, 299 pairs in a set.
            Assert.DoesNotContain(tips.Zip(tips.Skip(1)), pair => pair.First == pair.Second);
        }
    }
}
