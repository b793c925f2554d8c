/*
 * Follows reels through a spin, a nudge and the loss of their machine. A ReelsDesk opens and spins
 * them, and the tests run frames until a state or position is reached, then compare Shown, the
 * sprites on the strip, with Drawn, the machine's result. A spin goes from windup through a
 * blurred turn to a landing with a bounce, while a nudge slides the strip itself.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class ReelTests
{
    static string[] Shown(Reel reel) => [.. reel.GetSymbolStrip().getSymbols().Select(cell => cell.sprite.sprite)];

    /// <summary>
    /// Takes one row more above and below the visible ones, as the strip has cells there too: three
    /// rows give -1 to 3.
    /// </summary>
    static string[] Drawn(int reel) => [.. Enumerable.Range(-1, SlotMachine.Current.numberOfRows + 2).Select(row => SlotMachine.Current.GetSymbol(reel, row))];

    static bool IsTurning(Reel reel) => reel.motionBlurPanel.Object.Active;

    [Fact]
    public void A_reel_draws_back_turns_and_lands_with_a_bounce_on_the_drawn_symbols()
    {
        using var desk = new ReelsDesk();
        var reels = desk.OpenReels().reels;
        var last = reels[^1];
        var before = Shown(last);

        desk.Spin();
        desk.RunUntil(() => last.symbolsRoot.LocalPosition.Y > 20);
        Assert.True(last.inWindup);
        // During the windup the old symbols are still in sight, so they mustn't change yet.
        Assert.Equal(before, Shown(last));

        desk.RunUntil(() => reels.All(IsTurning));
        Assert.All(reels, reel => Assert.False(reel.GetSymbolStrip().Object.Active));
        // The strip is swapped to the result while the blur hides it.
        Assert.Equal(Drawn(4), Shown(last));
        var angle = last.motionBlurRoot.LocalRotation.X;
        desk.World.Step();
        Assert.InRange(angle - last.motionBlurRoot.LocalRotation.X, 3.4f, 4.1f);

        foreach (var reel in reels)
        {
            desk.RunUntil(() => reel.currentReelState == Reel.ReelState.stopping);
            // Reels stop from left to right: when reel 2 begins to stop, only 3 and 4 still turn.
            Assert.All(reels, other => Assert.Equal(other.reelNumber > reel.reelNumber, IsTurning(other)));
        }
        // The bounce: the symbols go below their resting place before they settle at 0.
        desk.RunUntil(() => last.symbolsRoot.LocalPosition.Y < -10);
        desk.RunUntil(() => reels.All(reel => reel.currentReelState == Reel.ReelState.idle));
        Assert.All(reels, reel => Assert.Equal((0, true), (reel.symbolsRoot.LocalPosition.Y, reel.GetSymbolStrip().Object.Active)));
        Assert.All(reels, reel => Assert.Equal(Drawn(reel.reelNumber), Shown(reel)));
    }

    [Fact]
    public void A_reel_that_winds_up_cannot_be_stopped()
    {
        using var desk = new ReelsDesk();
        var reel = desk.OpenReels().reels[2];
        desk.Spin();
        desk.RunUntil(() => reel.inWindup);
        // Ignored during the windup, so the reel must go on to turn.
        reel.Stop();
        Assert.Equal(Reel.ReelState.spinning, reel.currentReelState);
        desk.RunUntil(() => IsTurning(reel));
        Assert.Equal(Drawn(2), Shown(reel));
    }

    [Fact]
    public void Reels_whose_machine_has_gone_never_land()
    {
        using var desk = new ReelsDesk();
        var reels = desk.OpenReels().reels;
        desk.Spin();
        desk.Run(0.2f);

        // Replaces the machine in the middle of the spin. The reels must neither land on symbols
        // of the new one nor throw.
        SlotsEngine.Instance.SetMachine(MachineType.TumbleDeleted, FactoryMode.RizOdodorav, 1);
        NotificationCenter.Post("OnLevelLoadingSoon");
        desk.Run(3);
        Assert.All(reels, reel => Assert.Equal(Reel.ReelState.spinning, reel.currentReelState));
        Assert.DoesNotContain(Log.Lines, line => line.Kind == LogKind.Exception);
    }

    [Theory]
    [InlineData(1, 1f)]
    [InlineData(-2, 0.75f)]
    public void A_nudged_reel_slides_by_whole_symbols(int steps, float pitch)
    {
        using var desk = new ReelsDesk(look: level => level.rowPitch = pitch);
        var manager = desk.OpenReels();
        var (reel, machine) = (manager.reels[1], SlotMachine.Current);
        var stops = 0;
        // A nudge isn't a stop, so this count must stay 0.
        reel.onStopped.Add(() => stops++);

        desk.Spin(machine =>
        {
            machine.nudging = true;
            machine.reelNudgeSteps = [0, steps, 0, 0, 0];
            machine.reelsLocked = [true, false, true, true, true];
        });
        desk.RunUntil(() => reel.inWindup);
        // Neither way of stopping may cut the nudge short.
        manager.StopButtonPressed();
        reel.Stop();

        var strip = reel.GetSymbolStrip();
        var column = strip.symbolsRoot.Children.Where(cell => cell.Active).Select(cell => cell.LocalPosition.Y).Order().ToArray();
        // The strip grows by one cell for each step, so that no gap slides into view: with three
        // rows and -2 steps it has 3 + 2 + 2 = 7.
        Assert.Equal(machine.numberOfRows + 2 + Math.Abs(steps), column.Length);
        Assert.All(column.Zip(column.Skip(1)), pair => Assert.Equal(100 * pitch, pair.Second - pair.First, 3));

        var way = 0f;
        desk.RunUntil(() =>
        {
            // The strip jumps back to 0 at the end, so the last other value is the distance it
            // slid, such as 100 * 0.75 * -2 = -150.
            if (strip.Object.LocalPosition.Y != 0) way = strip.Object.LocalPosition.Y;
            return reel.currentReelState == Reel.ReelState.idle && strip.Object.LocalPosition.Y == 0;
        });
        Assert.Equal((100 * pitch * steps, 0), (way, stops));
        Assert.Equal(Drawn(1), Shown(reel));
        // The added cells are put away again after the slide.
        Assert.Equal(machine.numberOfRows + 2, strip.symbolsRoot.Children.Count(cell => cell.Active));
    }

    [Fact]
    public void A_reel_knows_its_edges()
    {
        using var desk = new ReelsDesk(look: level => level.symbolHeight = 100);
        var reel = desk.OpenReels().reels[0];
        reel.Object.Position = new(1, 0.5f, 0);
        // World units per pixel. Half the reel is 100 by 150 pixels, so its corner lies about
        // 0.185 and 0.278 from the centre.
        var unit = 2 / 1080f;

        Assert.Equal(new(1, 0.5f, 0), reel.GetAnchorPoint(Side.Center));
        // Values outside the enum are treated as the bottom left.
        foreach (var side in new[] { Side.BottomLeft, (Side)9, (Side)(-1) })
            Assert.Equal(0, Vector3.Distance(new(1 - 100 * unit, 0.5f - 150 * unit, 0), reel.GetAnchorPoint(side)), 4);
    }
}
