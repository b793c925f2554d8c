namespace Brightwin.Tests;

public sealed class ReelEffectTests : EffectScene
{
    static bool Shows<T>(int reel) where T : ReelFXType => Effects.GetReelFX<T>(reel)!.Object.Active;

    [Fact]
    public void A_held_reel_keeps_its_frame_until_it_is_free_and_a_nudge_points_its_own_way()
    {
        Open();
        (Machine.reelsLocked[0], Machine.reelsLocked[1]) = (true, true);
        (Machine.reelNudgeSteps[3], Machine.reelNudgeSteps[4]) = (-1, 1);
        foreach (var reel in new[] { 0, 1 }) Effects.Play<ReelFXTypeReelLock>(reel);
        foreach (var reel in new[] { 3, 4 }) Effects.Play<ReelFXTypeNudge>(reel);
        Wait(0.5f);
        Save("fx-lock-nudge");
        Assert.Equal([180, 0], new[] { 3, 4 }.Select(reel => Effects.GetReelFX<ReelFXTypeNudge>(reel)!.arrows.LocalRotation.Z));

        Machine.reelsLocked[1] = false;
        NotificationCenter.Post("OnSpinEnded");
        Wait(1);
        Assert.Equal((true, false, false), (Shows<ReelFXTypeReelLock>(0), Shows<ReelFXTypeReelLock>(1), Shows<ReelFXTypeNudge>(3)));

        Machine.nudging = true;
        Effects.Play<ReelFXTypeReelLock>(2);
        Assert.False(Shows<ReelFXTypeReelLock>(2));
    }

    [Theory]
    [InlineData("Knight", false)]
    [InlineData("WaysOne", true)]
    public void The_effects_of_all_machines_play_on_any_board(string machine, bool magic)
    {
        Open(machine);
        LevelManager.CurrentLevel.burnsWithMagic = magic;
        Effects.GetReelFX<ReelFXTypeSpecialSymbolHighlight>(4)!.symbols = [Machine.GetSymbol(4, 1)];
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
        Assert.Equal((!magic, magic), (border.fireEffects[0].Active, border.magicEffect[0].Active));
        Wait(1);
        Assert.False(Shows<ReelFXTypeStreakParticleBurst>(3));
        AssertNoErrors();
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
        Machine.totalFreespinPayout = 12_500_000;
        NotificationCenter.Post("OnPlayerWin");
        Wait(1);
        Widget<WildReSpinPopup>("prefabs/Streaks/ReSpin").ShowEffect();
        Wait(0.5f);
        Save("fx-streaks");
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
        Assert.Equal((1, 1), (posts.Count(post => post == "OnShowBetControls"), posts.Count(post => post == "OnShowTopStatusBar")));

        var wild = Widget<WildStreakMessage>("prefabs/Streaks/WildStreak");
        wild.Show();
        Wait(0.5f);
        Save("fx-streak-wild");
        Machine.InsertToken(SpinType.FREESPIN, 1, 1);
        wild.Hide();
        Assert.Single(posts, "OnShowBetControls");
        AssertNoErrors();
    }
}
