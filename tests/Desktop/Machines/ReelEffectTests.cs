/*
 * Plays the effects that belong to single reels, the banners and popups above them, and the
 * overlays for staff, in a live scene. Effects are either started directly through Effects or
 * provoked by a spin whose draw is changed in SpinWith. Reel numbers count from 0 here. Simulated
 * touches go through the world's input queue and need a Wait after them, so that frames run and
 * the game can handle them. Window sizes and waits are part of what is tested, since positions and
 * animations are read after them.
 */
using System.Numerics;
using Brightwin.Machines;

namespace Brightwin.Tests;

public sealed class ReelEffectTests : EffectScene
{
    /// <summary>
    /// Throws if the reel has no effect of this type, so a missing effect fails the test rather
    /// than counting as hidden.
    /// </summary>
    static bool Shows<T>(int reel) where T : ReelFXType => Effects.GetReelFX<T>(reel)!.Object.Active;

    [Fact]
    public void A_held_reel_keeps_its_frame_until_it_is_free()
    {
        Open();
        // Fill takes a start and a count, so this locks reels 0 and 1.
        SpinWith(() => Array.Fill(SlotMachine.Current.reelsLocked, true, 0, 2));
        Assert.Equal([0, 1], Enumerable.Range(0, 5).Where(Shows<ReelFXTypeReelLock>));
        Save("fx-lock");
        // Clearing the lock is followed by the end of the spin, on which the frame of reel 1 has
        // to go while reel 0 keeps its own.
        SlotMachine.Current.reelsLocked[1] = false;
        NotificationCenter.Post("OnSpinEnded");
        Assert.Equal([0], Enumerable.Range(0, 5).Where(Shows<ReelFXTypeReelLock>));
    }

    [Fact]
    public void A_nudge_points_the_way_of_its_own_reel_and_holds_the_others_without_a_frame()
    {
        Open();
        SpinWith(() =>
        {
            // Reels 0 to 2 are held, reel 3 nudges by -1 and reel 4 by 1. The arrows must then be
            // turned by 180 and 0 degrees, in that order.
            Array.Fill(SlotMachine.Current.reelsLocked, true, 0, 3);
            (SlotMachine.Current.nudging, SlotMachine.Current.reelNudgeSteps[3], SlotMachine.Current.reelNudgeSteps[4]) = (true, -1, 1);
        });
        Save("fx-nudge");
        Assert.Equal([180, 0], Find.All<ReelFXTypeNudge>().Select(nudge => nudge.arrows.LocalRotation.Z));
        // The three reels are locked, yet show no frame, because the machine is nudging.
        Assert.Empty(Find.All<ReelFXTypeReelLock>());
        Wait(1);
        Assert.Empty(Find.All<ReelFXTypeNudge>());
    }

    /// <summary>Changes what the machine has drawn before the reels move.</summary>
    void SpinWith(Action change)
    {
        Reels.SpinButtonPressed();
        // In the windup the draw has been made but the reels don't move yet. A change made before
        // the press could be overwritten by the draw, and a later one could miss the effects that
        // read it.
        WaitUntil(() => Reels.spinState == ReelsManager.SpinState.Windup);
        change();
        Wait(0.5f);
    }

    [Theory]
    [InlineData("Knight", false)]
    [InlineData("WaysOne", true)]
    public void The_effects_of_all_machines_play_on_any_board(string machine, bool magic)
    {
        Open(machine);
        // Set before the border is played, because it chooses between fire and magic. The two rows
        // run both branches, whatever the machine's own setting is.
        LevelManager.CurrentLevel.burnsWithMagic = magic;
        // Takes a symbol that stands on reel 4 now, so the highlight finds something on any
        // machine's strips.
        Effects.GetReelFX<ReelFXTypeSpecialSymbolHighlight>(4)!.symbols = [SlotMachine.Current.GetSymbol(4, 1)];
        Effects.Play<ReelFXTypeFlamingReelBorder>(0);
        Effects.Play<ReelFXTypeColorOscilate>(0);
        Effects.Play<ReelFXTypeScrollingRainbow>(1);
        Effects.Play<ReelFXTypeReelBorderRacer>(2, 1);
        Wait(1);
        Effects.Play<ReelFXTypeStreakParticleBurst>(3);
        Effects.Play<ReelFXTypeSpecialSymbolHighlight>(4);
        Wait(0.3f);
        Save("fx-reels-" + machine);
        var border = Effects.GetReelFX<ReelFXTypeFlamingReelBorder>(0)!;
        // Just one of the two kinds may burn: an effect that lit both would fail as well.
        Assert.Equal((!magic, magic), (border.fireEffects[0].Active, border.magicEffect[0].Active));
        Wait(1);
        // The burst has had 1.3 seconds and must have switched itself off; nothing here stops it.
        Assert.False(Shows<ReelFXTypeStreakParticleBurst>(3));
        AssertNoErrors();
    }

    [Fact]
    public void Lightning_grows_through_its_points_and_hides_itself()
    {
        Open("ReelsOne");
        var holder = new SceneObject("bolt", Effects.foregroundOnTop.Object);
        // The holder stays inactive while its parts are put together, so the bolt begins on
        // activation with its line, points and target in place.
        holder.SetActive(false);
        var bolt = holder.Add<LineRendererPoints>();
        (bolt.lineRenderer, bolt.points) = (holder.Add<LineRenderer>(), new("points", holder));
        // Index pairs each row with its position, which serves as the reel: the points run through
        // rows 0, 1, 2, 1, 0 on reels 0 to 4, in a V.
        foreach (var (reel, row) in new[] { 0, 1, 2, 1, 0 }.Index()) new SceneObject("point", bolt.points).Position = BoardSpace.Over(reel, row, holder);
        bolt.enableObjectWhenComplete = new("target");
        bolt.enableObjectWhenComplete.SetActive(false);
        bolt.Object.SetActive(true);
        Wait(0.25f);
        // After 0.25 seconds the tip is at the third of five points. At 0.65 seconds it is at the
        // last and the target is on; at 1.25 seconds the bolt has hidden itself.
        Assert.Equal((bolt.points.Children[2].LocalPosition, false), (bolt.lineRenderer.points[^1], bolt.enableObjectWhenComplete.Active));
        Wait(0.4f);
        Assert.Equal((bolt.points.Children[4].LocalPosition, true), (bolt.lineRenderer.points[^1], bolt.enableObjectWhenComplete.Active));
        Wait(0.6f);
        Assert.False(bolt.Object.Active);
    }

    [Fact]
    public void Only_touches_on_turning_reels_count_as_luck_taps()
    {
        Open();
        var luck = Find.One<InteractiveSpinEffects>()!;
        Touch(640, 0.1f);
        Reels.SpinButtonPressed();
        WaitUntil(() => Reels.ReelsSpinning > 0);
        // Long spins keep the reels turning through all the touches below; a reel that landed
        // earlier would make them count for nothing.
        foreach (var reel in Reels.reels) reel.SetSpinTime(5);
        Touch(120, 0.1f);
        // Covers two touches: one on the reels before they turned and one beside them while they
        // did.
        Assert.Equal(0, PlayStatistics.Current.TotalLuckTaps);

        // A touch held for 0.6 seconds leaves a drag effect and no tap effect, while the next one
        // of 0.1 seconds leaves a tap. Both count, which makes two.
        Touch(640, 0.6f);
        Assert.Equal((true, 0), (luck.dragInstance.Count > 0, luck.tapInstance.Count));
        Touch(420, 0.1f);
        Save("fx-luck");
        Assert.True(luck.tapInstance.Count > 0);
        // The session's total is read twice on purpose: the first read returns 2 and empties it,
        // so the second returns 0. Tuple members are evaluated from left to right, which this
        // relies on.
        Assert.Equal((2, 2, 0), (PlayStatistics.Current.TotalLuckTaps, InteractiveSpinEffects.TotalTapsThisSession, InteractiveSpinEffects.TotalTapsThisSession));

        // only what the player taps for comes over turning reels
        Taps.Click(Taps.Find("paytableButton")!.Value.At);
        WaitUntil(() => FullScreenHelpInstantiator.Instance is { helpContents: not null });
        Touch(640, 0.1f);
        // Shows that the reels still turn, so the uncounted touch was refused because of the help
        // above them and not because they had stopped.
        Assert.True(Reels.ReelsSpinning > 0);
        Assert.Equal(2, PlayStatistics.Current.TotalLuckTaps);

        void Touch(float x, float seconds)
        {
            World.Current.Input.Add(new(InputKind.PointerPressed, new(x, 360)));
            Wait(seconds);
            World.Current.Input.Add(new(InputKind.PointerReleased, new(x, 360)));
            Wait(0.2f);
        }
    }

    [Fact]
    public void The_staff_fixes_stops_and_reads_the_machine()
    {
        // The handlers must be registered before Open, since they act when a scene has loaded.
        foreach (var name in new[] { "FixedLine", "ReelArrays", "ReelsManager" })
            World.Current.Scenes.Loaded += _ => ReelsManager.Instance?.reelFX!.LoadOnDemand($"Debug{name} (ReelFX)");
        Open();
        Effects.Play<ReelFXTypeDebugFixedLine>(0);
        var column = Find.One<DebugFixedLineReel>()!;
        Tap("checkbox");
        var began = column.CurrentReelStop;
        DragUp(from: new(340, 220), pixels: 270);
        // The drag of 270 pixels moves the strip from stop 0 to stop 2.
        Assert.Equal((0, 2), (began, column.CurrentReelStop));
        column.centerOnChild.CenterOn(column.grid.Object.Children[7]);
        Tap("useFixedLine");
        Save("fx-staff-stops");
        Tap("CloseOverlay");
        // Child 7 of the grid stands for stop 6. The other reels were left alone and hold -1,
        // which fixes no stop.
        Assert.Equal([6, -1, -1, -1, -1], SlotsEngine.Instance.debugReelStops);
        Assert.True(SlotsEngine.Instance.debugForceFixed);

        // a strip that was scrolled still lies on its reel when the overlay is opened again
        Effects.Play<ReelFXTypeDebugFixedLine>(0);
        Wait(0.2f);
        Assert.Equal(column.Object.Position.Y, column.panel.Object.ToWorld(column.panel.Object.Get<ScrollPanel>()!.Middle).Y, 0.01f);
        Tap("CloseOverlay");

        Effects.Play<ReelFXTypeDebugReelArrays>(0);
        Reels.SpinButtonPressed();
        Wait(1);
        // The spin has used the fixed stop: the first label shows the strip's symbol at 6.
        Assert.Equal(SlotMachine.Current.reelsData[0].ElementAt(6), Find.One<DebugReelArrayDisplay>()!.labels[0].text);
        var arrays = Effects.GetReelFX<ReelFXTypeDebugReelArrays>(0)!;
        Tap("popupList");
        Save("fx-staff-arrays");
        arrays.popupList.value = arrays.popupList.items.IndexOf("symbolsLocked");
        // Assigning the value here is followed by the list's handler, called by hand, which makes
        // the labels show the chosen array.
        arrays.OnSelectionChange();
        Assert.Equal("[9999bb]F[-]", Find.One<DebugReelArrayDisplay>()!.labels[0].text);
        Tap("CloseOverlay");

        Reels.debugReelDisplay = true;
        Wait(0.2f);
        Save("fx-staff-reels");
        Tap("CloseOverlay");
        Assert.False(Reels.debugReelDisplay);
        AssertNoErrors();

        void DragUp(Vector2 from, int pixels)
        {
            var input = World.Current.Input;
            input.Add(new(InputKind.PointerMoved, from));
            input.Add(new(InputKind.PointerPressed, from));
            // Goes up in steps of 30 pixels every 0.1 seconds, from 0 to 270, because a single
            // jump would not be a drag over several frames. The pointer then rests before it is
            // released, so it lets go without speed.
            for (var way = 0; way <= pixels; way += 30)
            {
                Wait(0.1f);
                input.Add(new(InputKind.PointerMoved, from + new Vector2(0, way)));
            }
            Wait(0.5f);
            input.Add(new(InputKind.PointerReleased, from + new Vector2(0, pixels)));
            Wait(1);
        }
    }

    [Fact]
    public void Streak_banners_give_the_controls_back_unless_free_spins_follow()
    {
        Open();
        var posts = new List<string>();
        NotificationCenter.DefaultCenter!.Posted += post => posts.Add(post.name);
        var (stack, hot) = (Widget<StackStreakMessage>("prefabs/Streaks/StackStreak"), Widget<HotStreakMessage>("prefabs/Streaks/HotStreak"));
        stack.Hide();
        stack.ShowRegular();
        hot.Show();
        SlotMachine.Current.totalFreespinPayout = 12_500_000;
        NotificationCenter.Post("OnPlayerWin");
        Wait(1);
        var word = Widget<WildReSpinPopup>("prefabs/Streaks/ReSpin");
        word.ShowEffect();
        Wait(0.5f);
        Save("fx-streaks");
        Screen.Resize(700, 1100);
        Wait(0.1f);
        // The popup has to follow the middle of the board after the window has become tall.
        Assert.Equal(BoardSpace.Over(2, 1, word.Object).Y, word.Object.Position.Y, 0.01f);
        Assert.Equal("12,500,000", hot.winningsLabel.uiLabel!.text);

        // a streak that begins while the last one slides out stays
        stack.Hide();
        stack.ShowRegular();
        Wait(1);
        Assert.True(stack.Object.Active);
        Assert.DoesNotContain("OnShowBetControls", posts);
        stack.Hide();
        hot.Hide();
        Wait(1);
        // Two banners have gone, but the controls and the status bar may be announced just once
        // each.
        Assert.Equal((1, 1), (posts.Count(post => post == "OnShowBetControls"), posts.Count(post => post == "OnShowTopStatusBar")));

        var wild = Widget<WildStreakMessage>("prefabs/Streaks/WildStreak");
        wild.Show();
        Wait(0.5f);
        Save("fx-streak-wild");
        // The token has to be there before the banner hides. Free spins then keep the controls
        // away, so the count of announcements stays at the one from before.
        SlotMachine.Current.InsertToken(SpinType.FREESPIN, 1, 1);
        wild.Hide();
        Assert.Single(posts, "OnShowBetControls");
        AssertNoErrors();
    }

    [Fact]
    public void What_pops_up_over_the_reels_stands_there_in_a_window_of_any_shape()
    {
        Open();
        var chance = Widget<DiroRavidUradoFreeSpinEffect>("prefabs/Factory/DiroRavidUradoFreeSpinEffect");
        chance.effectRoot.SetActive(true);
        var cashBack = Widget<VodavodArerivoCashBack>("prefabs/FreeSpinRounds/CashBack");
        cashBack.flyingUI.SetActive(true);
        // A tall window and then a wide one, so a position that is computed once and kept would be
        // wrong in at least one of them.
        foreach (var (width, height) in new[] { (700, 1100), (1280, 720) })
        {
            Screen.Resize(width, height);
            Wait(0.2f);
            Assert.All([chance.animGroup, cashBack.flyingUI], sign => Assert.Equal(BoardSpace.Over(2, 1, sign).Y, sign.Position.Y, 0.08f));
        }
    }
}
