using static Brightwin.MachineStateManager_03;

namespace Brightwin;

/// <summary>Draws the goal for one place of the day, and keeps it within what the player can reach.</summary>
public static class GoalDraw
{
    /// <summary>Up to this share of the first pack an amount is asked of anybody.</summary>
    const decimal ModestShare = 0.0125m;

    /// <summary>The most of his balance that a player is asked to bet, and to win, at once. He bets far less than he owns.</summary>
    const decimal BetShare = 0.05m, WinShare = 0.1m;

    const int SpinsToPay = 100;

    /// <summary>One entry of the pool by weight; its first when none is available.</summary>
    /// <param name="held">No kind among these is drawn again.</param>
    /// <param name="turn">For staff: takes the available ones in their order.</param>
    public static GoalInfo getRandomGoalForTier(IReadOnlyList<GoalInfo> pool, IEnumerable<GoalInfo> held, bool firstSetCompleted, int? turn = null)
    {
        bool IsAvailable(GoalInfo goal) => firstSetCompleted
            ? !goal.firstGoal && goal.condition?.Invoke() != false && goalIsStillAvailable(goal) && held.All(other => other.identifier != goal.identifier)
            : goal.firstGoal;

        var bag = new RandomSet();
        for (var i = 0; i < pool.Count; i++)
            if (IsAvailable(pool[i])) bag.add(i, pool[i].weight);

        var inTurn = turn is null ? [] : pool.Where(IsAvailable).ToList();
        var forced = CompanyDevices.CompanyDevice ? pool.FirstOrDefault(goal => goal.forceTest) : null;
        var drawn = forced ?? (inTurn.Count > 0 ? inTurn[turn!.Value % inTurn.Count] : pool[bag.rollUnityRandom()]);
        drawn.setUp();
        if (drawn.NamesMachine) drawn.machine = MachineFor(drawn);
        if (drawn.Kind.Measure == GoalMeasure.Amount) drawn.currentGoalValue = Math.Min(drawn.currentGoalValue, MostToAsk(drawn));
        return drawn;
    }

    /// <summary>Names another machine when the goal's own can't be played any more.</summary>
    public static void CheckValidParametersForGoal(GoalInfo goal)
    {
        if (!HasClosed(goal)) return;
        goal.machine = MachineFor(goal);
        ChallengeTracker.Instance.SetExtra(goal.challengeId, goal.machine);
    }

    /// <summary>The goal's own machine can't be played any more.</summary>
    public static bool HasClosed(GoalInfo goal) => goal.NamesMachine
        && (LevelManager.getLevelDefinition(goal.machine, false) is not { } level || !(IsOpen(level) || IsClubEvent(level) || IsPlayed(level) || AsksToUnlock(goal)));

    /// <summary>VIP goals are for those who have levels before them.</summary>
    static bool goalIsStillAvailable(GoalInfo goal) => goal.Kind.Type switch
    {
        ChallengeType.EarnVIPPoints => VipHandler.EarnedLevel < VipHandler.GetMaxVIPLevel,
        ChallengeType.GainVIPLevel => VipHandler.EarnedLevel + goal.range[0] <= VipHandler.GetMaxVIPLevel,
        _ => true,
    };

    static bool AsksToUnlock(GoalInfo goal) => goal.Kind.Type == ChallengeType.UnlockAndPlayAMachine;

    static string MachineFor(GoalInfo goal) => AsksToUnlock(goal) ? getFirstLockedMachine() : getRandomMachine();

    static string getFirstLockedMachine() =>
        LevelManager.Instance!.AllMachines.Find(level => level.showInLobby && level.unlockLevel > App.Player.level)?.levelName ?? "";

    /// <summary>One that the player can enter, and whose lowest bet he can pay for a while.</summary>
    internal static string getRandomMachine()
    {
        var open = LevelManager.Instance!.AllMachines.FindAll(level => IsOpen(level) && MachineLoader.MachineLoaded(level));
        while (open.Count > 0)
        {
            var drawn = open[Chance.Range(0, open.Count)];
            if (open.Count == 1 || IsPayable(drawn)) return drawn.levelName;
            open.Remove(drawn);
        }
        return "";
    }

    // whoever has less soon has so much again
    static bool IsPayable(LevelDefinition level) =>
        new MachineKind(level.machineType, level.factoryMode).Create().lowestPlayPrice * SpinsToPay <= Math.Max(App.Player.credits, CreditPacks.First / 10);

    /// <summary>It is as open as it was when it was drawn. None is drawn for it: such a machine may close to others again.</summary>
    static bool IsClubEvent(LevelDefinition level) => StateFor(level) == MachineButtonState.leagueEventActive;

    static bool IsPlayed(LevelDefinition level) => GameLevelLoadLogic.InGame && LevelManager.CurrentLevel == level;

    static bool IsOpen(LevelDefinition level) => level is { showInLobby: true, IsAvailableRightNow: true, IsVipLocked: false }
        && StateFor(level) is MachineButtonState.available or MachineButtonState.vipLevelAvailable or MachineButtonState.newmachine
            or MachineButtonState.limitedTimeEventAvailable or MachineButtonState.adventureUnlocked;

    /// <summary>The amounts of the higher tiers are made for the rich: nobody is asked for more than he can reach in a day.</summary>
    static decimal MostToAsk(GoalInfo goal)
    {
        var reach = App.Player.credits * (goal.Kind.Type == ChallengeType.BetAboveAmount ? BetShare : WinShare);
        var step = 1m;
        while (reach >= 100 * step) step *= 10;
        return Math.Max(Math.Floor(reach / step) * step, Math.Round(ModestShare * CreditPacks.First));
    }
}
