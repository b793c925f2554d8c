/*
 * Moves the player's progress in achievements, the adventure, the daily goals and the tournaments,
 * by calling the manager of each feature. A manager or its data may be missing, so the pages check
 * first: some rows then do nothing, while others tell the player why. The adventure and the
 * tournaments put that check and its message into a property, Adventure and Running, which the
 * rows read once. The daily goals use AreOpen, then close the windows before they change anything.
 * Apart from the chosen task type, the pages hold no progress themselves.
 */
using System.Text.RegularExpressions;

namespace Brightwin;

/// <summary>Moves the player along the achievement levels and the days of his streak.</summary>
public sealed class SROptions_Achievements : BrightwinSROptionsParent<SROptions_Achievements>
{
    const string Levels = "Achievement Levels";

    public override string Title => "Achievements";

    /// <summary>
    /// Null when there is no manager, which the rows below answer with Unavailable or by doing
    /// nothing. Tracker, in contrast, is used without a check.
    /// </summary>
    static AchievementLevelingManager? Ladder => AchievementLevelingManager.Instance;
    static ChallengeTracker Tracker => ChallengeTracker.Instance;

    [Option(Levels, "Info", Columns = 4)]
    public string AchievLevelInfo => Ladder is not { } ladder
        ? "Unavailable"
        : $"({ladder.CurrentLevelIndex}) {ladder.GetLevelNameForIndex(ladder.CurrentLevelIndex)}  {ladder.GetProgress()}"
        + $"\n{Tracker.Streak.loginStreakStart:MM/dd/yy} - {Tracker.Streak.loginStreakNext:MM/dd/yy}";

    [Option(Levels, "RESET Levels")] public void ResetLevels() => Ladder?.ResetLevel();
    [Option(Levels, "Finish Levels")] public void FinishLevel() => Ladder?.CompleteLevel(oneTaskOnly: false);
    [Option(Levels, "Finish Task")] public void FinishTask() => Ladder?.CompleteLevel(oneTaskOnly: true);
    /// <summary>
    /// Kept in the page object and not stored, so it holds for Finish Tasks Of Type until it is
    /// changed or the game ends.
    /// </summary>
    [Option(Levels, "Task Type")] public ChallengeType TaskType { get; set; } = ChallengeType.RecordPlayerLevel;

    [Option(Levels, "Finish Tasks Of Type")]
    public void FinishTasksOfType()
    {
        // The comparison with true catches two cases: a missing ladder gives null and a level
        // without such a task gives false. Both get this message.
        if (Ladder?.CompleteTask(TaskType) != true) Tell($"The level has no task {TaskType}.");
    }

    [Option(Levels, "Platform", Columns = 4)] public string PlatformAchievements => AchievementsManager.DisplayAchievements();
    [Option(Levels, "Reset Progress")] public void ResetProgress() => Tracker.resetData();
    [Option(Levels, "Advance Day")] public void AdvanceDay() => Tracker.debugLoginDayAdvance();
    [Option(Levels, "Do Login")] public void DoLogin() => Tracker.PlayerReturned();
}

/// <summary>Moves the player along the adventure, once he has it.</summary>
public sealed class SROptions_Adventure : BrightwinSROptionsParent<SROptions_Adventure>
{
    const string Challenge = "Challenge", Level = "Challenge Level";

    public override string Title => "Adventure Mode Hacks";

    /// <summary>
    /// Reading this can show a message, so a row should read it once and keep the result, as the
    /// pattern variables below do. A second read would tell the player again.
    /// </summary>
    static AdventureModeManager? Adventure
    {
        get
        {
            if (AdventureModeManager.IsUnlocked && AdventureModeManager.Instance is { } unlocked) return unlocked;
            Tell("The adventure isn't unlocked yet.");
            return null;
        }
    }

    [Option(Challenge, "Complete Current Challenge")]
    public void CompleteCurrentChallenge()
    {
        // The order matters: MayChangeScene is asked only once the adventure is known to be there,
        // so a locked adventure gives just its own message.
        if (Adventure is not { } adventure || !DebugPanelInstantiator.MayChangeScene()) return;
        adventure.CompleteCurrentChallenge();
        Panel.Hide();
    }

    [Option(Challenge, "Challenge Info")]
    public void ChallengeInfo()
    {
        // Passes the method itself, which the HUD calls for its text.
        if (Adventure is { } adventure) ShowHUD("Adventure Challenge Info", adventure.GetMathTypeDebugString);
    }

    [Option(Challenge, "Add Level to Challenge Set")] public void AddLevel() => Adventure?.AddLevelToChallengeSet();
    [Option(Challenge, "Reset Challenge Set")] public void ResetSet() => Adventure?.ResetChallengeSet();

    /// <summary>
    /// The number 3 puts the level between the steps down, 0 to 2, and the steps up, 4 to 6.
    /// </summary>
    [Option(Level, "current:", 3)] public int CurrentChallengeLevel => AdventureRecord.Current.adventureChallengeId;

    [Option(Level, "-100", 0, With = [-100]), Option(Level, "-10", 1, With = [-10]), Option(Level, "-", 2, With = [-1])]
    [Option(Level, "+", 4, With = [1]), Option(Level, "+10", 5, With = [10]), Option(Level, "+100", 6, With = [100])]
    public void ChangeLevel(int by)
    {
        if (Adventure is not { } adventure || !DebugPanelInstantiator.MayChangeScene()) return;
        // The step is added to the recorded level, so -10 at level 57 sets 47. The level is set
        // before the map opens, and the notification is posted last, after both.
        adventure.SetChallengeLevel(CurrentChallengeLevel + by);
        adventure.OpenMapScene();
        NotificationCenter.Post(AdventureModeMap.ChallengeCompleted);
    }
}

/// <summary>Shows the day's goals, completes them and draws new ones.</summary>
public sealed partial class SROptions_DailyGoals : BrightwinSROptionsParent<SROptions_DailyGoals>
{
    const string Goals = "Daily Goals", EmailGoal = "goal_subscribe_by_email";

    /// <summary>
    /// Indexed by the number of the day's tier, so the colours must stand in the order of the tier
    /// enum, one for each value.
    /// </summary>
    static readonly IReadOnlyList<string> tierColours = ["#ce8153", "#c3d5db", "#ffda69"];

    public override string Title => Goals;
    public override bool IsAvailable => DailyGoalsManager.FeatureCanBeShown;

    static DailyGoalsManager Manager => DailyGoalsManager.Instance;

    /// <summary>
    /// The clock shows what is left until timeExpired by the adjustable clock, so a shifted date
    /// changes it. Below it comes one line for each goal, in the colour of the current tier and
    /// with bracketed parts removed: "[b]Spin[/b] 50 times" reads "Spin 50 times".
    /// </summary>
    [Option("Daily Goals Info", "Current Goals", Columns = 4)]
    public string DailyGoalInfo => Manager.Day is not { } day
        ? "Unavailable"
        : $" <i>(T-{TimeTool.FormatClock(day.timeExpired - DateTimeCheat.Now)})</i>\n" + Listing.Lines(
            from goal in day.currentGoals
            let text = Bracketed().Replace(SlotsDailyGoalsHelper.getTaskLocalization(goal), "")
            select $"<color={tierColours[(int)day.CurrentTier]}>   {(goal.completed ? "✔" : "--")}  {text}</color>");

    [Option("Daily Goals Info", "Definitions", Columns = 4)] public string Definitions => Manager.Day is { } day ? Listing.Lines(day.currentGoals.Select(goal => $"{goal}")) : "";

    /// <summary>
    /// An index outside the set gives the default value and doesn't throw, so the row can still be
    /// read once the missions are over.
    /// </summary>
    [Option("Daily Goals Info", "First Missions", Columns = 4)] public string CurrentMission => $"{FtuxMissionsData.GoalSet.ElementAtOrDefault(FtuxMissionStatus.Current.MissionIndex)}";

    [Option(Goals, "New Day")] public void NewDay() => ShowAfter(() => Manager.QAHACKNewDay());
    [Option(Goals, "Next Goals")] public void NextGoals() => ShowAfter(() => Manager.QAHACKNextGoals());
    [Option(Goals, "Next Goals w/Email")] public void NextGoalsWithEmail() => ShowAfter(() => Manager.QAHACKNextGoals(EmailGoal));

    /// <summary>
    /// The tier button passes the size of a goal group, so it follows that constant if the group
    /// grows.
    /// </summary>
    [Option(Goals, "Complete A Goal", With = [1]), Option(Goals, "Complete A Tier", With = [GoalDay.NUM_GOALS_IN_GROUP])]
    public void Complete(int goals)
    {
        if (!AreOpen()) return;
        CloseAllWindows();
        if (!Manager.QAHACKCompleteGoals(goals)) Tell("No goal counts: the last one's reward is to be collected first, or the day is done.");
    }

    /// <summary>
    /// Takes the change as an action, because it must wait until the goals are known to exist and
    /// the windows are closed. The popup opens last and so shows the goals just drawn.
    /// </summary>
    static void ShowAfter(Action draw)
    {
        if (!AreOpen()) return;
        CloseAllWindows();
        draw();
        DailyGoalsPopup.Show();
    }

    static bool AreOpen()
    {
        if (Manager.Day is null) Tell("The player has no goals yet.");
        return Manager.Day is not null;
    }

    /// <summary>
    /// The lazy star ends at the first closing bracket. A greedy one would turn "[b]Spin[/b] now"
    /// into " now" and lose the word between.
    /// </summary>
    [GeneratedRegex(@"\[.*?\]")]
    private static partial Regex Bracketed();
}

/// <summary>Brings the ends of the running tournaments nearer.</summary>
public sealed class SROptions_SIM : BrightwinSROptionsParent<SROptions_SIM>
{
    const int SecondsOfFirst = 20, SecondsBetween = 3, SecondsTaken = 15;

    public override string Title => "SIM";

    /// <summary>
    /// Covers both a missing manager and an empty list. The empty result lets the callers loop
    /// without a check of their own.
    /// </summary>
    static IReadOnlyList<SimTournament> Running
    {
        get
        {
            if (SimTournamentManager.Instance?.getTournamentList() is { Count: > 0 } running) return running;
            Tell("No tournament runs.");
            return [];
        }
    }

    [Option("SIM Tourneys", "Speed Up Tourneys")]
    public void debugSpeedUpTourneys()
    {
        // Index counts from 0, so the ends fall 20, 23 and 26 seconds from now, and so on in list
        // order. The steps keep the tournaments from ending at once.
        foreach (var (place, tourney) in Running.Index()) tourney.timeEnd = Time.UtcNow.AddSeconds(SecondsOfFirst + place * SecondsBetween);
    }

    [Option("SIM Tourneys", "All Tourneys -15sec")]
    public void ShortenAll()
    {
        // Counts from each tournament's own end, so the gaps between them stay and repeated
        // presses add up: three take 45 seconds.
        foreach (var tourney in Running) tourney.timeEnd = tourney.timeEnd.AddSeconds(-SecondsTaken);
    }
}
