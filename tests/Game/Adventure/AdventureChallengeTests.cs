/*
 * Checks the chain of adventure challenges: which machines it offers, how goals and rewards are
 * worked out, and whether the goals can be reached by play. Tests of the whole chain start a game
 * through Adventurer and walk the manager's challenges; tests of the arithmetic build small
 * definitions and call GetGoals, GetRewards, SetGoalWithEcon or SetupMachines directly. The
 * playing test depends on CollectReward to move the manager to the next challenge.
 */
using static Brightwin.AdventureModeEconomy;
using static Brightwin.AdventureModeEconomy.ChallengeGoalType;
using Kind = Brightwin.AdventureModeEconomy.ChallengeType;

namespace Brightwin.Tests;

public sealed class AdventureChallengeTests
{
    [Fact]
    public void The_shipped_set_introduces_all_machines_in_turn_and_locks_them_until_then()
    {
        using var game = Adventurer.Start();
        var challenges = AdventureModeManager.Instance!.Challenges;
        Assert.Equal(AdventureChallengeSet.machineList, challenges.Select(challenge => challenge.Introduces).OfType<string>());
        // The first machine is left out because it is open from the start; the others carry the
        // adventure lock.
        Assert.Equal(
            AdventureChallengeSet.machineList.Skip(1),
            LevelManager.Instance!.AllMachines.Where(level => level.adventureLock).Select(level => level.levelName));

        // A challenge may use a machine that it introduces itself or that an earlier one did. The
        // lower bound of 1 also fails a machine for which no valid challenge number comes back.
        foreach (var challenge in challenges)
            Assert.All(challenge.machines, machine => Assert.InRange(AdventureModeManager.ChallengeIntroducing(machine.name), 1, challenge.challengeID));
    }

    /// <summary>Each task is played on its real machine; credits are won at a bet of a twentieth of the first pack.</summary>
    [Fact]
    public void Every_challenge_can_be_completed_on_each_of_its_machines()
    {
        const int mostSpins = 2000, mostSpinsForCredits = 20_000;
        using var game = Adventurer.Start(variant: GameVariant.Shipped);
        var manager = AdventureModeManager.Instance!;

        // Ends when collecting the last reward leaves no current challenge. The id counts along to
        // prove that no number is skipped or repeated.
        for (var id = 1; manager.currentChallenge is { } challenge; id++)
        {
            Assert.Equal(id, challenge.challengeId);
            foreach (var task in challenge.machines)
            {
                var level = Assert.IsType<LevelDefinition>(LevelManager.getLevelDefinition(task.name, false));
                var machine = new MachineKind(level.machineType).Create();
                // The bet level is multiplied by the machine's betBaseMult, so dividing by it
                // first gives about the same total bet on machines with different multipliers.
                SlotsEngine.Instance.AdjustBetLevel(Math.Round(CreditPacks.First / 20 / machine.betBaseMult));

                // Spins don't advance this goal here, so it is set as met where the machine allows
                // side offers. Elsewhere it starts at 0 and the check below decides.
                if (task.goalType == FREE_TIME) task.progression = machine.allowsSideOffers ? task.goal : 0;
                // Take sets the limit after which a goal counts as out of reach; DRAIN challenges
                // get ten times as many spins.
                var spins = AdventureMeasuring.Spins(level).Take(challenge.subType == ChallengeSubType.DRAIN ? mostSpinsForCredits : mostSpins);
                // Progress is tested before a spin is counted, so counting stops at the spin that
                // meets the goal.
                foreach (var spun in spins.TakeWhile(_ => task.Progress < 1)) task.progression += AdventureGoals.GetTaskProgress(spun, task.goalType, task.symbol);
                Assert.True(task.Progress == 1, $"Challenge {id} on {task.name}: {task.progression} of {task.goal} for {task.goalType} {task.symbol}");
            }

            var before = game.Player.credits;
            manager.CollectReward();
            Assert.True(game.Player.credits > before, $"Challenge {id} pays nothing, or none of its machines is in the catalogue.");
        }
        // With the whole chain done, the number stands one past the last challenge.
        Assert.Equal(manager.Challenges.Count + 1, AdventureModeManager.CurrentChallengeId);
    }

    [Fact]
    public void Each_family_of_targets_grows_by_itself_and_the_rewards_follow()
    {
        using var world = new World();
        (Kind, ChallengeSubType)[] kinds =
        [
            (Kind.NEW_MACHINE, ChallengeSubType.SPIN), (Kind.TASK, ChallengeSubType.DRAIN), (Kind.BOSS, ChallengeSubType.SPIN2), (Kind.TASK, ChallengeSubType.SOURCE),
            (Kind.BOSS, ChallengeSubType.DRAIN), (Kind.TASK, ChallengeSubType.FIXEDSPIN), (Kind.TASK, ChallengeSubType.FIXEDSPIN),
        ];
        var set = kinds.Select((kind, i) => new AdventureChallengeDefinition { challengeID = i + 1, type = kind.Item1, subType = kind.Item2 }).ToList();

        // Targets depend on the earlier challenges of the same family, not on the position in the
        // chain: the first FIXEDSPIN is sixth and starts at 10, the next rises to 15.
        Assert.Equal([25, 0.17f, 26.5f, 60, 2.9f, 10, 15], GetGoals(set));
        // The cast to decimal rounds off binary noise, so the factors can be compared exactly. For
        // FIXEDSPIN they keep step with the goals: 10 gives 0.0002 and 15 gives 0.0003.
        Assert.Equal([0.0005m, 0.0005m, 0.05m, 0.05m, 0.1m, 0.0002m, 0.0003m], GetRewards(set).Select(factor => (decimal)factor));
    }

    /// <summary>
    /// The SPIN_X_TIMES rows pin the rounding: 0.4 is lifted to 1, 2.5 goes up to 3, and larger
    /// goals move in steps of 5, so 12.4 becomes 10 and 12.5 becomes 15. For symbols, a target of
    /// 20 times the high2Chance of 2 gives 40.
    /// </summary>
    [Theory]
    [InlineData(SPIN_X_TIMES, 0.4f, 1)]
    [InlineData(SPIN_X_TIMES, 2.5f, 3)]
    [InlineData(SPIN_X_TIMES, 12.4f, 10)]
    [InlineData(SPIN_X_TIMES, 12.5f, 15)]
    [InlineData(SPIN_X_FREE_SPINS, 27.5f, 9)]
    [InlineData(COLLECT_X_SYMBOLS, 20, 40)]
    [InlineData(GET_X_FIVE_OF_A_KIND, 100, 4)]
    public void A_goal_is_scaled_to_its_machine_and_rounded(ChallengeGoalType goalType, float target, int goal)
    {
        using var game = new TestGame();
        var challenge = new AdventureChallenge(new() { subType = ChallengeSubType.FIXEDSPIN, machines = [new() { name = "Knight", goalType = goalType, symbol = "09" }] });

        challenge.SetGoalWithEcon(target, new Dictionary<MachineType, AdventureMathTypeData> { [MachineType.Knight] = new() { high2Chance = 2 } });

        Assert.Equal(goal, challenge.GetMachine("Knight").goal);
    }

    [Fact]
    public void A_goal_of_credits_is_what_is_won_while_the_target_is_lost()
    {
        using var game = new TestGame(variant: GameVariant.Shipped);
        var challenge = new AdventureChallenge(new()
        {
            subType = ChallengeSubType.FIXEDSPIN,
            machines = [new() { name = "Knight", goalType = WIN_X }, new() { name = "Egypt", goalType = WIN_X_DURING_FREE_SPINS }],
        });

        // The target is passed as a share of the first pack, which keeps the expected goals free
        // of the pack's size. For 200,000 credits, WIN_X asks for 20 times as much and
        // WIN_X_DURING_FREE_SPINS for 5 times.
        challenge.SetGoalWithEcon((float)(200_000 / CreditPacks.First), new Dictionary<MachineType, AdventureMathTypeData>());

        Assert.Equal([4_000_000, 1_000_000], challenge.machines.Select(task => task.goal));
    }

    [Fact]
    public void A_challenge_offers_the_newest_machine_and_then_older_ones_with_gaps()
    {
        using var game = new TestGame();
        var offers = new List<string>();
        for (var deal = 0; deal < 200; deal++)
        {
            // SetupMachines fills in the names, so every deal needs a new set with blank machines.
            // The numbers 1, 2, 2 are the slots of the three challenges.
            var set = new AdventureChallengeSet { challenges = [.. new[] { 1, 2, 2 }.Select(slots => new AdventureChallengeDefinition { type = Kind.NEW_MACHINE, machines = [.. Enumerable.Range(0, slots).Select(_ => new AdventureMachineDefinition())] })] };
            set.SetupMachines(new Dictionary<MachineType, AdventureMathTypeData>());
            offers.Add(string.Join(", ", set.challenges.Select(challenge => string.Join(' ', challenge.machines.Select(machine => machine.name)))));
        }

        // The second challenge has just one older machine to fall back on, so the deals differ in
        // the last name alone. Both outcomes have to turn up.
        Assert.Equal(["MountainInn, SeaSong MountainInn, DragonCourt MountainInn", "MountainInn, SeaSong MountainInn, DragonCourt SeaSong"], offers.Distinct().Order());
        // The draw isn't even: of 200 deals, 70 to 90 percent should take SeaSong, the more recent
        // of the two older machines.
        Assert.InRange(offers.Count(offer => offer.EndsWith("SeaSong")), 140, 180);
    }
}
