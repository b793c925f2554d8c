/*
 * Follows level rewards through the screens of a machine: slides, collect windows, announced
 * machines and the preview of coming levels. PlayerLevelUpController queues a reward, the screen
 * shows it, and the credits change when its slide ends or is cut off by closing the windows. The
 * games of one test share the temporary folder, so what the first has saved is found by the
 * second.
 */
namespace Brightwin.Tests;

public sealed class LevelUpScreensTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    TestGame WithClassicRewards()
    {
        var game = new TestGame(folder);
        // Set between the creation of the game and its entry into the lobby, so that the lobby
        // already starts with this setting.
        Prefs.SetString("gameplay", """{"plsv":1}""");
        return game.InLobby();
    }

    /// <summary>
    /// Returns once the experience bar exists and two more steps have passed, because the tests
    /// reach for its slide and teaser right away.
    /// </summary>
    static PlayerExperienceBar EnterMachine(TestGame game)
    {
        KSGWrapper.LoadLevel("Generic_Game");
        game.RunUntil(() => GameControlUI.Instance is { } screen && screen.playerExpBar != null, "the machine screen");
        game.Step(2);
        return GameControlUI.Instance!.playerExpBar!;
    }

    [Fact]
    public void Coins_whose_slide_was_cut_short_wait_for_the_next_machine_and_are_paid_once()
    {
        // The block ends the first game in the middle of the slide, before the coins are paid. It
        // must be closed before the second opens the same folder.
        using (var game = WithClassicRewards())
        {
            var bar = EnterMachine(game);
            game.Player.experience += Economy.xpNeeded;
            PlayerScore.Instance!.CheckForLevelUp();
            game.Run(1);
            Assert.True(bar.playerLevelUpFrictionless!.Object.Active);
        }

        using var again = WithClassicRewards();
        // In the lobby the reward stays pending, however long one waits, as its slide belongs to
        // the machine screen.
        again.Run(8);
        Assert.Equal(600, again.Player.credits);

        var slide = EnterMachine(again).playerLevelUpFrictionless!;
        again.RunUntil(() => slide.Object.Active, "the slide");
        again.Run(3);
        Assert.Equal("50,000", slide.amountLabel.text);
        again.RunUntil(() => !slide.Object.Active, "the end of the slide");
        // Leaves time for a second slide or payment, which must not come.
        again.Run(8);
        Assert.Equal((50_600m, 0, false), (again.Player.credits, PlayerLevelUpController.Instance.PendingRewards.Count, slide.Object.Active));
    }

    [Fact]
    public void Slides_come_in_turn_and_pay_whatever_window_is_open()
    {
        using var game = WithClassicRewards();
        var slide = EnterMachine(game).playerLevelUpFrictionless!;
        // The amount appears at once instead of counting up, so that its text can be compared
        // after a second.
        slide.countDuration = 0;
        ConnectionlessPopupManager.EnableWindow<PlayerLevelRewardsPopup>();

        PlayerLevelUpController.Instance.HandleLevelUpRewards(2);
        game.Run(1);
        PlayerLevelUpController.Instance.HandleLevelUpRewards(3);
        // Reward 3 waits while 2 is on the screen, and nothing is paid before the slide of 2 has
        // ended.
        Assert.Equal(("2", "50,000", 600m), (slide.levelLabel.text, slide.amountLabel.text, game.Player.credits));
        game.Run(4);
        Assert.Equal(("3", "52,500", 50_600m), (slide.levelLabel.text, slide.amountLabel.text, game.Player.credits));
        game.Run(4);
        // 600 + 50,000 + 52,500 = 103,100. The one window still open is the popup from the start,
        // which the slides haven't closed.
        Assert.Equal((103_100m, 1), (game.Player.credits, AbstractWindowsManager.Instance!.GetActiveWindowsCount()));
    }

    [Fact]
    public void Each_reward_and_each_new_machine_has_its_turn_and_auto_spin_waits_for_the_last()
    {
        using var game = new TestGame(folder, variant: GameVariant.Shipped).InLobby();
        // Set before the machine is entered, so that the level itself causes no further rewards or
        // announcements during the test.
        game.Player.level = 20;
        Economy.setLevel(20);
        EnterMachine(game);
        game.Run(2);
        int[] levels = [6, 8];
        var rewards = levels.Sum(level => PlayerLevelUpController.Instance.HandleLevelUpRewards(level).amount);
        MachineUnlockedShowNextWindow.TryShow(2);
        MachineUnlockedShowNextWindow.TryShow(3);
        // Auto-spin starts while two rewards and two machines are waiting. LifetimePlays must stay
        // 0 until the last window is closed.
        ButtonAutoSpin.Instance!.StartAutoSpin();

        foreach (var level in levels)
        {
            game.Run(2);
            Assert.Equal(level, Find.One<PlayerLevelUpPopup>()!.CurrentReward!.level);
            game.Click("CollectButton");
        }
        foreach (var machine in (string[])["ZidazirSevens", "Age1"])
        {
            game.Run(3);
            Assert.Equal(machine + "_tile", Find.One<MachineUnlockedShowNextWindow>()!.gameTexture.picture);
            Assert.Equal((0, Economy.initialCredits + rewards), (game.Player.LifetimePlays, game.Player.credits));
            game.Click("closeButton");
        }
        game.RunUntil(() => game.Player.LifetimePlays > 0, "the next spin", seconds: 10);
    }

    [Fact]
    public void A_special_level_waits_in_its_window_until_the_player_collects()
    {
        using var game = WithClassicRewards();
        Economy.setLevel(5);
        var reward = PlayerLevelUpController.Instance.HandleLevelUpRewards(5);
        game.Run(3);
        Assert.Equal((600, "150"), (game.Player.credits, Find.Object("MaxBet")!.Get<Label>()!.text));
        game.Click("CollectButton");
        game.Step(2);
        // The click starts the coins' way and doesn't pay yet. Closing the windows cuts that
        // short, and the payment is made then.
        Assert.Equal(600, game.Player.credits);
        AbstractWindowsManager.Instance!.ClearQueueAndDisableCurrentWindow();
        game.Step(2);
        Assert.Equal((600 + reward.amount, null), (game.Player.credits, OtherWindowsManager.Instance!.CurrentActiveWindow));
        Assert.Empty(PlayerLevelUpController.Instance.PendingRewards);
    }

    [Fact]
    public void The_player_sees_what_the_next_levels_bring()
    {
        using var game = new TestGame(folder).InLobby();
        var bar = EnterMachine(game);
        // The teaser depends on how full the bar is: hidden at 0.3, shown at 0.6.
        bar.slider.value = 0.3f;
        Assert.False(bar.NextRewardTeaser!.Object.Active);
        bar.slider.value = 0.6f;
        game.Run(1);
        Assert.True(bar.NextRewardTeaser!.Object.Active);

        Assert.Equal("1 2 3 4 5 6 7 8 9 10", Levels(game, 7));
        Assert.Equal("20 21 22 23 24 25 26 27 28 29 30", Levels(game, 23));
    }

    /// <summary>
    /// Opens the window afresh for the given level and closes it again, so that the next call
    /// doesn't read old tiles. Inactive tiles are left out: the first page shows ten levels and a
    /// later one eleven, from 20 to 30.
    /// </summary>
    static string Levels(TestGame game, int level)
    {
        game.Player.level = level;
        var window = ConnectionlessPopupManager.EnableWindow<PlayerLevelRewardsPopup>()!;
        game.Step(2);
        var shown = window.RewardGroups.Append(window.BigRewardGroup).Where(tile => tile.Object.Active).Select(tile => tile.PlayerLevelLabel.text).ToArray();
        window.Object.SetActive(false);
        game.Step(2);
        return string.Join(' ', shown);
    }
}
