/*
 * Checks how the adventure keeps its state across restarts, updates and numbers sent by the
 * server, and when it pays. Adventurer.Start makes a game and waits for OnDataReady, after which
 * the manager can be used. Restart tests run two games one after the other on the same temporary
 * folder, so the second one reads what the first has stored. Tests of server data change the
 * record or the knobs and let OnDataReady, awaited or posted by hand, bring the change in.
 */
namespace Brightwin.Tests;

static class Adventurer
{
    /// <summary>A game whose adventure has read its knobs.</summary>
    public static TestGame Start(string folder = "", string variant = GameVariant.Plain, Action? beforeData = null)
    {
        var game = new TestGame(folder, variant: variant);
        // Runs while the game exists but before its data is announced, the moment at which a knob
        // can still be changed for the adventure to read.
        beforeData?.Invoke();
        game.WaitFor("OnDataReady");
        return game;
    }
}

public sealed class AdventureManagerTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each case, so cases don't see one another's
    /// saves.
    /// </summary>
    readonly TemporaryFolder folder = new();

    /// <summary>
    /// Looked up on each use, because a second game in the same test has its own manager.
    /// </summary>
    static AdventureModeManager Manager => AdventureModeManager.Instance!;

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData("1.10", "1.9", 1)]
    [InlineData("1.9", "1.10", -1)]
    [InlineData("1.0.1", "1.0.1", 0)]
    [InlineData("2", "1.9", 1)]
    [InlineData("1.0.1", "1.0", 1)]
    public void Versions_are_compared_by_their_numbers(string running, string stored, int order)
    {
        using var game = new TestGame();
        Assert.Equal(order, AdventureVersion.CompareVersions(running, stored));
    }

    /// <summary>
    /// An older stored version completes the challenge as a gift, but only if it was begun: with
    /// progress 1 it comes back complete, with 0 it stays open.
    /// </summary>
    [Theory]
    [InlineData(false, 1, false)]
    [InlineData(true, 1, true)]
    [InlineData(true, 0, false)]
    public void A_begun_challenge_goes_on_after_a_restart_and_is_given_after_an_update(bool isUpdated, int progress, bool completed)
    {
        decimal goal;
        // The block disposes of the first game before the second opens the same folder.
        using (Adventurer.Start(folder))
        {
            Manager.SetChallengeLevel(4);
            goal = Manager.currentChallenge!.GetMachine("SeaSong").goal;
            if (isUpdated) AdventureRecord.Current.version = "0.9";
            Manager.LoadChallengeMachine("SeaSong");
            Manager.currentChallenge.TotalSpent = 70;
            // Credit for a machine other than the loaded one, however large, must not complete the
            // challenge.
            Manager.UpdateChallengeProgession("MountainInn", 1000);
            Manager.UpdateChallengeProgession("SeaSong", progress);
        }

        using var again = Adventurer.Start(folder);
        var challenge = Manager.currentChallenge!;
        Assert.Equal((4, goal, 70m, completed), (challenge.challengeId, challenge.GetMachine("SeaSong").goal, challenge.TotalSpent, challenge.IsCompleted()));
        // A challenge given as a gift has its progress filled up to the goal; otherwise the stored
        // progress returns.
        Assert.Equal(completed ? goal : progress, challenge.GetMachine("SeaSong").progression);
    }

    /// <summary>Challenge 8 asks for credits, and the shipped knobs for far fewer than the built-in ones; challenge 23 asks for full lines and free spins.</summary>
    [Theory]
    [InlineData(8, 1, true)]
    [InlineData(8, 10, false)]
    [InlineData(23, 1, true)]
    [InlineData(23, 10, false)]
    public void Goals_that_are_higher_than_any_today_are_drawn_anew_and_keep_their_progress(int number, int timesToday, bool stay)
    {
        decimal[] stored;
        using (Adventurer.Start(folder, GameVariant.Shipped))
        {
            Manager.SetChallengeLevel(number);
            var machines = Manager.currentChallenge!.machines;
            Assert.All(machines, machine => Assert.InRange(machine.goal, 1, 0.5m * CreditPacks.First));
            // Times 1 leaves goals that today's knobs could still give, and they are kept. Times
            // 10 makes them too high, so the restart replaces them, while the progress of 5
            // survives in both cases.
            foreach (var machine in machines) machine.goal *= timesToday;
            stored = [.. machines.Select(machine => machine.goal)];
            Manager.LoadChallengeMachine(machines[0].name);
            Manager.UpdateChallengeProgession(machines[0].name, 5);
        }

        using var again = Adventurer.Start(folder, GameVariant.Shipped);
        var challenge = Manager.currentChallenge!;
        Assert.Equal((stay, 5), (stored.SequenceEqual(challenge.machines.Select(machine => machine.goal)), challenge.machines[0].progression));
        Assert.All(challenge.machines, machine => Assert.InRange(machine.goal, 1, 0.5m * CreditPacks.First));
    }

    /// <summary>
    /// The challenge stands at 4. A record of 6 moves it forward and one of 3 can't pull it back;
    /// 999 lies beyond the chain, where no challenge is current and the number is cut to at most
    /// one past the last.
    /// </summary>
    [Theory]
    [InlineData(6, 6)]
    [InlineData(3, 4)]
    [InlineData(999, 88)]
    public void The_player_goes_on_from_the_later_of_his_record_and_his_challenge(int recorded, int number)
    {
        using var game = Adventurer.Start();
        Manager.SetChallengeLevel(4);

        AdventureRecord.Current.adventureChallengeId = recorded;
        NotificationCenter.Post("OnDataReady");

        Assert.Equal(Math.Min(number, Manager.Challenges.Count + 1), AdventureModeManager.CurrentChallengeId);
        Assert.Equal(recorded > Manager.Challenges.Count ? null : number, Manager.currentChallenge?.challengeId);
    }

    [Fact]
    public void A_challenge_that_cannot_be_read_begins_anew()
    {
        using (Adventurer.Start(folder))
        {
            Manager.SetChallengeLevel(4);
            Prefs.SetString("AdventureCurrentChallenge", "{ broken");
        }

        using var again = Adventurer.Start(folder);
        // The stored text is unreadable, so the number 4 has to come from somewhere else, and the
        // challenge is built anew from it.
        Assert.Equal(4, Manager.currentChallenge!.challengeId);
    }

    [Fact]
    public void The_knobs_reward_is_paid_once_and_only_for_a_completed_challenge()
    {
        using var game = Adventurer.Start(beforeData: () => SetKnob("""{"rewards":[{"in_rew_mul":"0.04"}]}"""));
        var before = game.Player.credits;

        // Called before completion, this must pay nothing. The third call finds challenge 2
        // current and not completed, so the sum below is exactly one reward.
        Manager.CollectReward();
        Manager.currentChallenge!.SetComplete();
        Manager.CollectReward();
        Manager.CollectReward();

        Assert.Equal((CreditPacks.First, 2), (game.Player.credits - before, AdventureModeManager.CurrentChallengeId));

        // the server brings a later number before the player has collected
        Manager.currentChallenge!.SetComplete();
        AdventureRecord.Current.adventureChallengeId = 5;
        NotificationCenter.Post("OnDataReady");
        before = game.Player.credits;
        Manager.CollectReward();
        // The completed challenge 2 is still paid although the server has moved on, and collecting
        // then leads to 5 instead of 3.
        Assert.Equal((true, 5, 5), (game.Player.credits > before, AdventureModeManager.CurrentChallengeId, Manager.currentChallenge?.challengeId));
    }

    [Theory]
    [InlineData("True", false)]
    [InlineData("no", true)]
    public void A_locked_machine_is_closed_to_links_and_goals_unless_the_adventure_is_switched_off(string enabled, bool isOpen)
    {
        // With two dollar signs, single braces are plain JSON and the doubled ones insert the
        // value.
        using var game = Adventurer.Start(beforeData: () => SetKnob($$"""{"en":"{{enabled}}"}"""));
        Assert.Equal(isOpen, LevelManager.IsMachineTrulyAvailable("SeaSong"));
    }

    /// <summary>
    /// Writes straight into the live knob data, so it has to run before the adventure reads it, as
    /// beforeData does.
    /// </summary>
    static void SetKnob(string json) => App.Knobs!.getGameplayKnobs().getData()["ad_mo"] = Json.Deserialize(json);
}
