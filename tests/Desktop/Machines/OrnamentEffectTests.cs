/*
 * Exercises decorations around the reels by sending the messages that the game would send at each
 * stage of a spin, then reading the visibility, size and speed that result. Each test opens a
 * machine first, because the effects are looked up in the loaded scene. Waits give an animation
 * time to arrive at its state, so their lengths belong to the assertions that follow them. EndSpin
 * imitates the end of a spin without turning a reel, while Post names a game-wide event.
 */
using System.Numerics;

namespace Brightwin.Tests;

public sealed class OrnamentEffectTests : EffectScene
{
    static void Post(string name) => NotificationCenter.Post(name);

    static void EndSpin(decimal payout)
    {
        // The payout goes in before the message, so an effect that reads it while handling the
        // message sees this spin's win.
        SlotMachine.Current.finalCreditPayout = payout;
        foreach (var ornament in Find.All<BaseMachineAnimationEffects>()) ornament.Send("OnSlotsEngine_SpinEnded");
    }

    [Fact]
    public void A_lit_background_covers_the_background_and_follows_the_spins()
    {
        Open("ZidazirSevens");
        var light = Find.One<Wild2XHighlightBG>()!;
        Assert.Equal(Find.Tagged("ReelBG")!.Scale.X, light.darkPanel.Object.GetBelow<Sprite>()!.Object.Scale.X, 0.001f);
        light.Send("OnSlotsEngine_SpinStarted");
        EndSpin(10);
        Wait(0.4f);
        Save("fx-lit");
        Assert.Equal((1, true), (light.highlightPanel.alpha, light.darkPanel.alpha > 0));
        EndSpin(0);
        Wait(1);
        Assert.Equal((0, 0), (light.highlightPanel.alpha, light.darkPanel.alpha));
    }

    [Fact]
    public void Smoke_announces_free_spins_and_a_throbbing_background_ends_at_its_size()
    {
        Open();
        var background = Find.Tagged("ReelBG")!;
        var size = background.Scale;
        Resources.Load<Template>("prefabs/Decorations/ThrobbingBackground")!.Copy();
        var cogs = Resources.Load<Template<VezuRuziReelBorderAnimationControl>>("prefabs/Decorations/Cogs")!.Copy(Find.Object("MachineUI"));
        var (smoke, fire) = (Find.One<DarkbirdSmokeContrller>()!.particles[0], Find.One<DarkbirdFiresManager>()!.fires[0]);
        // No free-spin token has been inserted yet, so this win must start neither smoke nor fire.
        EndSpin(10);
        Wait(3.1f);
        Assert.Equal((false, false, true), (smoke.IsAlive(), fire.Active, cogs.titleGo.Active));

        SlotMachine.Current.InsertToken(SpinType.FREESPIN, 1, 1);
        EndSpin(10);
        Wait(1.1f);
        Save("fx-fire");
        Assert.True(smoke.IsPlaying && fire.Active);
        Post("StartFreeSpin");
        Wait(0.45f);
        // The first post has to stop the smoke, enlarge the background and speed up the drill, all
        // within 0.45 seconds.
        Assert.Equal((false, true, 6), (smoke.IsPlaying, background.Scale.X > size.X, cogs.drillAnimation.speed));
        // the player draws the window wider
        background.LocalScale *= new Vector3(1.25f, 1, 1);
        Wait(0.5f);
        Post("OnFreeSpinsEnd");
        Wait(1);
        // The throb has to undo its own growth only: a width of 2 widened by 1.25 must end at 2.5,
        // not at the remembered 2.
        Assert.Equal(size * new Vector3(1.25f, 1, 1), background.Scale);
        AssertNoErrors();
    }

    [Fact]
    public void What_hides_during_a_streak_comes_back_after_its_last_respin()
    {
        Open();
        var hider = new SceneObject("hider").Add<HideChildrenDuringStackStreak>();
        var machine = SlotMachine.Current;
        hider.machines = [machine.type];
        var child = new SceneObject("child", hider.Object);
        machine.InsertToken(SpinType.RESPIN, 1, 1);
        machine.InsertToken(SpinType.RESPIN, 1, 1);
        var shown = new List<bool>();
        for (var spin = 0; spin < 3; spin++)
        {
            // The first ending belongs to the spin that won the two respins, so no respin runs
            // before it. The child stays hidden after endings one and two and returns after the
            // third.
            if (spin > 0) machine.RunMachineReelsSpinning();
            hider.Send("OnSpinEnded");
            shown.Add(child.Active);
        }
        Assert.Equal([false, false, true], shown);
    }

    [Fact]
    public void Beams_brighten_with_two_bonus_symbols_and_go_out_when_no_third_comes()
    {
        Open("WaysOne");
        var beam = Find.One<LightPillarManager>()!.LightPillars[0].render;
        for (var reel = 0; reel < 5; reel++)
            for (var row = 0; row < 3; row++)
                SlotMachine.Current.slotResults[reel, row] = reel < 2 && row == 0 ? "bo" : "05";

        // The event counts reels from 1, the results from 0. Select is lazy, so each reel stops
        // just as the comparison asks for its value: one bonus symbol leaves the beam dark, the
        // second lights it, and reel 5 puts it out.
        Assert.Equal([false, true, true, true, false], Enumerable.Range(1, 5).Select(reel =>
        {
            NotificationCenter.Post("OnEngineReelStopping", null, new() { ["reel"] = reel });
            Wait(0.4f);
            return beam.alpha > 0;
        }));
        Post("StartFreeSpin");
        Wait(1.4f);
        Save("fx-beams");
        Post("OnFreeSpinsEnd");
        Wait(1);
        Assert.Equal(0, beam.alpha);
    }
}
