namespace Brightwin;

/// <summary>The three tiers of a day, in the order in which they are played.</summary>
public enum DailyGoalTier { BRONZE, SILVER, GOLD }

/// <summary>One day of goals: three tiers of three, played one after another. Only the goal in play has a task that counts.</summary>
public sealed class GoalDay(IReadOnlyList<GoalInfo> catalogue)
{
    public const int NUM_GOALS_IN_GROUP = 3, NUM_OF_GOALS = 9;

    const string Key = "dg_dailyGoals_data2", CollectedKey = "dg_rewardcollected";
    const int dailyResetHour = 4;

    /// <summary>The goals of the current tier.</summary>
    public readonly List<GoalInfo> currentGoals = [];

    public bool firstSetCompleted = IsPastBeginning;
    public int doubleCoinsDailyCollectedCount;

    /// <summary>On the local clock.</summary>
    public DateTime timeExpired;

    /// <summary>How many of the day's rewards have been collected.</summary>
    int collected;

    public static bool IsPastBeginning => App.Player.level > SlotsRNGGod.maxFTUXLevel;

    /// <summary>Also when a wrong clock has begun it; the day of a traveller may be longer than others.</summary>
    public bool HasLapsed => timeExpired < DateTimeCheat.Now || timeExpired > GetNext4am(DateTimeCheat.Now).AddDays(1);

    public bool AllTiersCollected => collected == NUM_OF_GOALS;

    public DailyGoalTier CurrentTier => AllTiersCollected ? DailyGoalTier.GOLD : (DailyGoalTier)(collected / NUM_GOALS_IN_GROUP);

    /// <summary>Null once the day's last reward has been collected.</summary>
    public GoalInfo? GoalInPlay => AllTiersCollected ? null : currentGoals[collected % NUM_GOALS_IN_GROUP];

    public bool IsRewardReadyToCollect => GoalInPlay is { completed: true };

    public decimal TotalReward => currentGoals.Sum(goal => goal.currentReward);

    public static DateTime GetNext4am(DateTime now) => now.Date.AddHours(dailyResetHour).AddDays(now.Hour < dailyResetHour ? 0 : 1);

    public bool RewardCollected(GoalInfo goal) => goal.tier <= collected;

    public int completedGoals(DailyGoalTier tier) =>
        tier == CurrentTier ? currentGoals.Count(goal => goal.completed) : tier < CurrentTier ? NUM_GOALS_IN_GROUP : 0;

    /// <summary>Begins a new day.</summary>
    /// <param name="withGoal">For staff: the day begins at the place of this kind of goal, with it in play.</param>
    /// <param name="turn">For staff: each pool gives its goals in turn.</param>
    public void setUpTasks(string? withGoal = null, int? turn = null)
    {
        using var write = Prefs.InOneWrite();
        var wanted = catalogue.FirstOrDefault(goal => goal.identifier == withGoal);
        (collected, doubleCoinsDailyCollectedCount) = (wanted?.tier - 1 ?? 0, 0);
        timeExpired = GetNext4am(DateTimeCheat.Now);
        UpdateCurrentGoals(turn);
        var place = collected % NUM_GOALS_IN_GROUP;
        foreach (var earlier in currentGoals.Take(place)) earlier.completed = true;
        if (wanted is not null) (currentGoals[place] = wanted).setUp();
        Resume();
    }

    /// <summary>The reward of the goal in play has been paid.</summary>
    public void MoveOn()
    {
        collected++;
        if (collected == (int)DailyGoalTier.GOLD * NUM_GOALS_IN_GROUP) ChallengeTracker.Instance.SilverDailyGoalsCompleted();
        if (!AllTiersCollected && collected % NUM_GOALS_IN_GROUP == 0) UpdateCurrentGoals();
        Resume();
    }

    /// <summary>Sees to it that the goal in play counts, and stores the day.</summary>
    public void Resume()
    {
        using var write = Prefs.InOneWrite();
        foreach (var goal in currentGoals) GoalDraw.CheckValidParametersForGoal(goal);
        if (GoalInPlay is { Task: null } waiting) RegisterGoalInChallengeTracker(waiting);
        Save();
    }

    public void Save()
    {
        var stored = new Dictionary<string, object?>
        {
            ["dg_currentgoals"] = currentGoals.ConvertAll(goal => goal.getSerializableObject()),
            ["dg_firstsetcompleted"] = firstSetCompleted,
            ["dg_timeexpired"] = StoredText.Of(timeExpired),
            ["dg_doublecoins_count"] = doubleCoinsDailyCollectedCount,
        };
        for (var place = 0; place < NUM_OF_GOALS; place++) stored[CollectedKeyOf(place)] = place < collected;
        Prefs.SetString(Key, Json.Serialize(stored));
        PrefsSerializationManager.SavePlayerPrefs();
    }

    /// <summary>False when no whole day is stored. The goals that could be read are held, so that the next draw removes their tasks.</summary>
    public bool Load()
    {
        if (Prefs.GetString(Key) == "") return false;
        var stored = new JsonDictionary(Json.Deserialize(Prefs.GetString(Key)) as Dictionary<string, object?>);

        firstSetCompleted |= stored.getBool("dg_firstsetcompleted");
        doubleCoinsDailyCollectedCount = stored.getInt("dg_doublecoins_count");
        while (!AllTiersCollected && stored.getBool(CollectedKeyOf(collected))) collected++;

        foreach (var entry in stored.getList("dg_currentgoals") ?? [])
        {
            var fields = new JsonDictionary(entry as Dictionary<string, object?>);
            if (catalogue.FirstOrDefault(goal => goal.parseSerializableObject(fields)) is { } found) currentGoals.Add(found);
        }

        return StoredText.TryDate(stored.getString("dg_timeexpired"), out timeExpired) && currentGoals.Select(goal => goal.tier).SequenceEqual(CurrentPools);
    }

    IEnumerable<int> CurrentPools => Enumerable.Range((int)CurrentTier * NUM_GOALS_IN_GROUP + 1, NUM_GOALS_IN_GROUP);

    static string CollectedKeyOf(int place) => $"{CollectedKey}2{place / NUM_GOALS_IN_GROUP}{place % NUM_GOALS_IN_GROUP}";

    void UpdateCurrentGoals(int? turn = null)
    {
        foreach (var old in currentGoals) ChallengeTracker.Instance.removeChallenge(old.challengeId);
        if (currentGoals.Count != NUM_GOALS_IN_GROUP) currentGoals.Clear();

        foreach (var (position, pool) in CurrentPools.Index())
        {
            // an old goal is held until its own place is drawn, so it never follows itself
            var drawn = GoalDraw.getRandomGoalForTier([.. catalogue.Where(goal => goal.tier == pool)], currentGoals, firstSetCompleted, turn);
            if (position < currentGoals.Count) currentGoals[position] = drawn;
            else currentGoals.Add(drawn);
        }
    }

    static void RegisterGoalInChallengeTracker(GoalInfo goal)
    {
        var (target, param) = goal.Kind.Measure == GoalMeasure.Count ? (goal.currentGoalValue, 0m) : (1, goal.currentGoalValue);
        goal.challengeId = ChallengeTracker.Instance.addChallenge(goal.Kind.Type, DailyGoalsManager.CHALLENGE_TASK_COMPLETE, target, param, goal.machine);
    }
}
