/*
 * Checks two kinds of running lights: a ring whose panels are lit by their alpha, and a row whose
 * children are switched on and off. A test starts a chase, a list of commands or a state, lets Run
 * advance the shared World in steps of 0.01 s, and reads which lights are on or whether the ring
 * still plays.
 */
using static Brightwin.CircleLightEffects;
using static Brightwin.CircleLightEffectsMode;

namespace Brightwin.Tests;

public sealed class LightChaserTests : IDisposable
{
    readonly World world = new();

    public void Dispose() => world.Dispose();

    static CircleLightEffects Ring(int lights) => (CircleLightEffects)new SceneObject("ring").Add(new CircleLightEffects
    {
        lights = [.. Enumerable.Range(0, lights).Select(_ => new SceneObject().Add<Panel>())],
        RoundSingleFlashGap = 1,
    });

    void Run(float seconds)
    {
        // Rounding keeps the count whole where the float division lands just beside it; 1.25 s
        // gives 125 steps.
        for (var i = 0; i < MathF.Round(seconds / 0.01f); i++) world.Step(0.01f);
    }

    /// <summary>
    /// Lights count from 0, so the second step of a single runner is light 1. Two runners on ten
    /// lights are 5 apart, 1 and 6; three are 10 / 3 = 3 apart, 1, 4 and 7.
    /// </summary>
    [Theory]
    [InlineData(RoundSingle, "1")]
    [InlineData(RoundTwo, "1 6")]
    [InlineData(RoundThree, "1 4 7")]
    [InlineData(RoundCross, "1 4")]
    public void The_second_step_of_a_chase_lights(CircleLightEffectsMode mode, string lit)
    {
        var ring = Ring(10);
        ring.Chase(mode);
        Run(1.25f);
        Assert.Equal(lit, string.Join(' ', Enumerable.Range(0, 10).Where(i => ring.lights[i].alpha > 0)));
        ring.Stop();
        Run(1);
        // Alpha must be exactly 0 a second after Stop, so no light may be left half faded.
        Assert.All(ring.lights, light => Assert.Equal(0, light.alpha));
    }

    /// <summary>
    /// No lights, or no laps, make a list that is over at once. Repeating it without waiting a
    /// frame would never return from Step, so reaching the assertion is itself part of the check.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(4, 0)]
    public void A_repeating_list_that_takes_no_time_lets_the_game_go_on(int lights, int laps)
    {
        var ring = Ring(lights);
        ring.AddActions(repeat: true, new EffectsActionCommand(RoundSingle, laps));
        Run(0.1f);
        Assert.True(ring.IsPlaying);
    }

    [Fact]
    public void An_endless_command_repeats_alone_and_ends_a_longer_list()
    {
        var ring = Ring(2);
        ring.AddActions(repeat: false, new EffectsActionCommand(RoundSingle, Endless));
        Run(5);
        Assert.True(ring.IsPlaying);
        // Alone, the endless command was still playing after 5 s. As second of three it ends the
        // list, so playing is over within 2.2 s.
        ring.AddActions(repeat: false, new(RoundSingle, 1), new(RoundSingle, Endless), new(RoundSingle, 9));
        Run(2.2f);
        Assert.False(ring.IsPlaying);
    }

    [Fact]
    public void A_row_runs_while_idle_fills_in_action_and_is_dark_for_the_reward()
    {
        var row = new SceneObject("row");
        for (var i = 0; i < 4; i++) _ = new SceneObject("", row);
        var lights = row.Add<LightEffects>();
        string Lit() => string.Concat(row.Children.Select(light => light.ActiveSelf ? 'o' : '.'));

        // one that idles begins by itself
        row.SetActive(false);
        // Set while the row is inactive, because switching it on is what starts the idling.
        lights.idles = true;
        row.SetActive(true);
        Run(0.87f);
        // Idling has a single light on at this moment, while action below keeps the lights it has
        // passed lit.
        Assert.Equal("..o.", Lit());
        lights.ChangeState(BaseLightEffects.STATE.ACTION);
        Run(0.5f);
        Assert.Equal("ooo.", Lit());
        lights.ChangeState(BaseLightEffects.STATE.REWARD);
        Run(2);
        Assert.Equal("....", Lit());
    }
}
