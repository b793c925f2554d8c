namespace Brightwin;

public enum ReviewPromptEntryPoint { Not_Set, Big_Win, Bonus_Menu, Carousel }

/// <summary>When the player is asked to rate the game, and what he has answered.</summary>
public sealed class ReviewPromptManager : StoredRecord<ReviewPromptManager>, IFeature
{
    public const int UnlockLevel = 6, NoRating = -1;

    const decimal UsualBonus = 10_000_000;
    const int UsualIgnoreHours = 24;

    /// <summary>Days without a question after one to five stars.</summary>
    static readonly IReadOnlyList<int> usualCooldowns = [21, 18, 15, 12, 16];

    /// <summary>0 for one star, 4 for five.</summary>
    [Stored("last_rating")] public int LastRating = NoRating;

    [Stored("ratings_last_rated", IsPast = true)] public DateTime lastRated;
    [Stored("review_prompt_last_ignore", IsPast = true)] public DateTime LastIgnore;

    /// <summary>The player has been to the store page and has yet to collect for it.</summary>
    [Stored("review_bonus_waits")] public bool bonusWaits;

    /// <summary>What he was shown for it: the server may change the bonus until he collects.</summary>
    [Stored("review_bonus_promised")] decimal promised;

    public ReviewPromptEntryPoint CurrentPoint { get; private set; }

    public static decimal FeedbackBonusAmount => Knobs is var knobs && knobs.Contains("abc") ? Math.Max(0, knobs.getDecimal("abc")) : UsualBonus;

    /// <summary>The one that waits, or else the one to offer.</summary>
    public decimal Bonus => bonusWaits && promised > 0 ? promised : FeedbackBonusAmount;

    public static bool IsUnlocked =>
        FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.REVIEW_PROMPT_C, UnlockLevel, forceLevel: true) && !App.Player.IsTroll;

    /// <summary>Until the player may be asked again; negative from then on.</summary>
    public static TimeSpan TimeRemaining => TimeSpan.FromDays(DaysFromRating) - (DateTimeCheat.UtcNow - Current.lastRated);

    /// <summary>So lately that he isn't asked again yet.</summary>
    public static bool HasRatedApp => TimeRemaining >= TimeSpan.Zero;

    public static bool ReadyToCollect => Current.bonusWaits || !HasRatedApp;

    public bool IsAvailable => IsUnlocked;

    static JsonDictionary Knobs => new(App.Knobs?.getGameplayKnobs().getDictionary("rev_pro"));

    static int DaysFromRating
    {
        get
        {
            var rating = Current.LastRating;
            if (rating < 0 || rating >= usualCooldowns.Count) return 0;
            if (Knobs.getList("p_del_days") is not { } days || days.Count != usualCooldowns.Count) return usualCooldowns[rating];
            return short.TryParse(Json.TextOf(days[rating]), out var number) ? number : 0;
        }
    }

    static int IgnoreHours => Knobs is var knobs && knobs.Contains("ig_del_hrs") ? knobs.getInt("ig_del_hrs") : UsualIgnoreHours;

    static bool HasPassedLastIgnoreCooldown => (DateTimeCheat.UtcNow - Current.LastIgnore).TotalHours > IgnoreHours;

    /// <summary>Not in free time, whose clock would run on behind the question.</summary>
    static bool ShouldShowForcedReviewPopup => Unasked.Rating.MayCome() && IsUnlocked && HasPassedLastIgnoreCooldown
        && SlotMachine.Current.spinType is not (SpinType.FREESPIN or SpinType.BONUS or SpinType.RESPIN) && ReadyToCollect
        && !SlotsEngine.IsSpinFree;

    public static void OpenReviewPromptWindow(ReviewPromptEntryPoint entryPoint)
    {
        Current.CurrentPoint = entryPoint;
        ConnectionlessPopupManager.EnableWindow<ReviewPromptWindow>(QConsts.ReviewPromptWindow);
    }

    internal static void TryShowForcedReviewPrompt()
    {
        if (ShouldShowForcedReviewPopup) OpenReviewPromptWindow(ReviewPromptEntryPoint.Big_Win);
    }

    /// <summary>Brings the tile among the machines back when the player may be asked again.</summary>
    [FeatureAction]
    public void TryReviewPromptButtonAddition(SceneObject grid)
    {
        if (ReadyToCollect) grid.GetBelow<ReviewPromptMachineButtonUI>(withInactive: true)?.Return();
    }

    [FeatureAction]
    public void DestroyReviewPromptButton() => Find.One<ReviewPromptMachineButtonUI>()?.Leave();

    /// <summary>For staff: the player may be asked again at once.</summary>
    public void HardReset()
    {
        lastRated = default;
        Save();
    }

    /// <param name="rating"><see cref="NoRating"/> when the question was closed unanswered.</param>
    public void Answer(int rating)
    {
        var now = DateTimeCheat.UtcNow;
        if (rating == NoRating) LastIgnore = now;
        else (LastRating, lastRated) = (rating, now);
        Log.Info(rating == NoRating ? $"set Last Ignore to {StoredText.Of(now)}" : $"set HasRatedApp to True {StoredText.Of(now)}\nset LastRating to {rating}");

        var timesShown = new AggregateEventCalculator("rev_prmpt");
        timesShown.Calculate(1);
        App.Tracker.track(Events.REVIEW_PROMPT, new()
        {
            ["Num Times Shown"] = timesShown.Aggregate,
            ["Rating"] = rating,
            ["Source"] = CurrentPoint.ToString().Replace('_', ' '),
        });
        Save();
    }

    /// <param name="offered">The bonus that the player was shown.</param>
    public void OpenStorePage(decimal offered)
    {
        (bonusWaits, promised) = (true, offered);
        Save();
        TrackingComponent.CurrentIntent = AppPauseIntent.Ratings;
        Browser.Open(App.Configuration!.appConfig.Key("marketUrl") ?? "");
    }

    public void CollectBonus()
    {
        if (bonusWaits) Wallet.Pay(Bonus, "RatingFeedback", claim: () => bonusWaits = false);
    }
}
