/*
 * Checks how ReelFXRoot loads effects, finds them by class and reel, places them and stops them.
 * MakeRoot opens the reels and builds a root holding the anticipation effect and any extra ones,
 * which Make turns into templates with a chosen instance option. Play, Stop and GetReelFX are then
 * driven by type, and the desk's clock is run where an effect needs time to grow or to end.
 */
namespace Brightwin.Tests;

public class ReelFXTests
{
    /// <summary>
    /// The reels are opened first, as effects take their place from them. One panel serves as all
    /// three layers, and a step after loading lets the new objects start.
    /// </summary>
    static ReelFXRoot MakeRoot(ReelsDesk desk, params ReelFXType[] effects)
    {
        desk.OpenReels();
        var root = new SceneObject("reelFX", desk.Root).Add<ReelFXRoot>();
        root.foregroundOnTop = root.foregroundMiddle = root.background = new SceneObject("panel", root.Object).Add<ReelFXPanel>();
        root.LoadOnDemand("Anticipation (ReelFX)");
        foreach (var effect in effects) root.LoadReelFX(effect);
        desk.World.Step();
        return root;
    }

    /// <summary>
    /// The option is set before the effect is stored, since it decides how many instances the root
    /// keeps and how they move.
    /// </summary>
    static ReelFXType Make(ReelFXType.InstanceOptions options, ReelFXType effect)
    {
        effect.instanceOptions = options;
        SceneObject.Store("effect").Add(effect);
        return effect;
    }

    [Fact]
    public void Effects_are_found_by_class_and_stand_on_their_reel()
    {
        using var desk = new ReelsDesk();
        var root = MakeRoot(desk, Make(ReelFXType.InstanceOptions.PerReelSolo, new Wanderer()), Make(ReelFXType.InstanceOptions.GlobalSingle, new Settler()));

        foreach (var reel in new[] { 2, 4 })
        {
            root.Play<ReelFXTypeAnticipation>(reel, 1);
            root.Play<Wanderer>(reel);
            root.Play<Settler>(reel);
            var centre = ReelsManager.Instance!.GetReelAnchorPoint(reel, Side.Center);
            Assert.Equal(centre, root.GetReelFX<ReelFXTypeAnticipation>(reel)!.Object.Position);
            // Both effects have one instance, found through reel 0. The Wanderer follows each call
            // to reel 2 and then 4, while the Settler stays on reel 2, where it was first played.
            Assert.Equal((reel, 2), (root.GetReelFX<Wanderer>(0)!.reelNumber, root.GetReelFX<Settler>(0)!.reelNumber));
            Assert.Equal(centre, root.GetReelFX<Wanderer>(0)!.Object.Position);
        }

        root.StopAll<Wanderer>();
        Assert.False(root.GetReelFX<Wanderer>(0)!.Object.Active);
        Assert.DoesNotContain(Log.Lines, line => line.Text.Contains("ReelFX"));

        // Asking for a reel without the effect gives null and a log line, not an exception.
        Assert.Null(root.GetReelFX<ReelFXTypeAnticipation>(5));
        Assert.Contains("GetReelFX(5) Did not find ReelFX type Brightwin.ReelFXTypeAnticipation", Log.Lines[^1].Text);
        root.LoadOnDemand("Nudge (ReelFX)");
        Assert.StartsWith("Cannot load deferred ReelFX", Log.Lines[^1].Text);
    }

    [Fact]
    public void Anticipation_shows_the_look_of_the_promise_and_grows_with_it()
    {
        using var desk = new ReelsDesk();
        var root = MakeRoot(desk);
        // The modifier of the reel chooses the look, so it must be set before Play; exactly one
        // child may be active.
        SlotMachine.Current.reelSpinModifiers[3].effect = ReelSpinEffect.JACKPOT;
        root.Play<ReelFXTypeAnticipation>(3, 10);
        var effect = root.GetReelFX<ReelFXTypeAnticipation>(3)!;
        Assert.Equal("Jackpot", Assert.Single(effect.effectsRoot.Children, look => look.Active).Name);

        var animator = effect.Object.GetBelow<Animator>()!;
        desk.Run(0.5f);
        // The intensity climbs gradually: about half way after 0.5 seconds, and close to 0.9 after
        // 1.2.
        Assert.InRange(animator.GetFloat("Intensity"), 0.3f, 0.6f);
        desk.Run(0.7f);
        Assert.InRange(animator.GetFloat("Intensity"), 0.9f, 0.92f);
    }

    [Fact]
    public void Anticipation_that_comes_back_while_it_ends_stays()
    {
        using var desk = new ReelsDesk();
        var root = MakeRoot(desk);
        SlotMachine.Current.reelSpinModifiers[1].effect = ReelSpinEffect.FEATURE;
        var effect = root.GetReelFX<ReelFXTypeAnticipation>(1)!;

        root.Play<ReelFXTypeAnticipation>(1, 1);
        root.Stop<ReelFXTypeAnticipation>(1);
        desk.Run(1);
        // One second after Stop the effect is still playing its ending, which is the moment in
        // which Play calls it back.
        Assert.True(effect.Object.Active);
        root.Play<ReelFXTypeAnticipation>(1, 1);
        desk.Run(1);
        // Two seconds after the first Stop the effect would be gone if the pending switch-off had
        // not been cancelled by Play.
        Assert.Equal((true, "idle"), (effect.Object.Active, effect.Object.GetBelow<Animator>()!.CurrentState));

        root.Stop<ReelFXTypeAnticipation>(1);
        // Left alone, the ending is over within 1.4 seconds and the object is switched off.
        desk.Run(1.4f);
        Assert.False(effect.Object.Active);
    }

    public sealed class Wanderer : ReelFXType;

    public sealed class Settler : ReelFXType;
}
