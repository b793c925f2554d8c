namespace Brightwin;

/// <summary>Knows of every bonus in the menu when it is ready, and brings the menu back after a window that it has opened.</summary>
public sealed class BonusMenuController : MonoSingleton<BonusMenuController>
{
    public enum Bonuses { NOT_SET, STORE_GIFT, BONUS_WHEEL, GAMES_BONUS, CASH_BACK, LEAGUE_PASS, REVIEW_BONUS, DONATIONS, VIDEO_BONUS, FRIENDSHIP }

    /// <param name="TimeLeft">None for a bonus without a timer.</param>
    /// <param name="IsOpen">Whether the player may have it at all: nobody waits for one that he can't collect. None for a bonus that is everybody's.</param>
    internal sealed record Bonus(Func<bool> IsReady, Func<TimeSpan>? TimeLeft = null, Func<bool>? IsOpen = null);

    /// <summary>When each is ready; BonusLists has the lines. Without one a bonus never is.</summary>
    internal static readonly KindTable<Bonuses, Bonus> bonuses = new("the bonus menu");

    internal static readonly QuestionTable<Notification> comesFirst = new("another offer follows the store");

    static readonly Bonuses[] all = Enum.GetValues<Bonuses>();

    /// <summary>The menu has made way for a window, and comes back when that closes.</summary>
    public bool ReturnToMenu { get; set; }

    public static bool ReadyToCollect(Bonuses bonusType) => FindOpen(bonusType)?.IsReady() == true;

    /// <summary>The longest span there is stands for no timer.</summary>
    public static TimeSpan GetTimeRemaining(Bonuses bonusType) => FindOpen(bonusType)?.TimeLeft?.Invoke() ?? TimeSpan.MaxValue;

    public static bool CheckForAnyReadyBonus() => all.Any(ReadyToCollect);

    /// <summary>Of the timers that still run.</summary>
    public static TimeSpan GetShortestTimeLeft() =>
        all.Select(GetTimeRemaining).Where(left => left > TimeSpan.Zero).DefaultIfEmpty(TimeSpan.MaxValue).Min();

    /// <summary>Empty for no timer.</summary>
    public static string FormatBonusTimeRemaining(TimeSpan remainingTime) =>
        remainingTime == TimeSpan.MaxValue ? "" : TimeTool.FormatTimeRemainingFlexible(remainingTime);

    static Bonus? FindOpen(Bonuses bonusType) => bonuses.Find(bonusType) is { } bonus && bonus.IsOpen?.Invoke() != false ? bonus : null;

    protected override void InitMonoSingleton()
    {
        NotificationCenter.Observe(this, News.OnBonusMenuReturnCheck, News.VideoAdsResolved, News.OnStoreClose, NoConnectionPopup.OnNoConnectionPopupEvent);
        World.Current.Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    void OnBonusMenuReturnCheck()
    {
        if (ReturnToMenu) BonusMenuPopup.Show();
        ReturnToMenu = false;
    }

    void VideoAdsResolved() => OnBonusMenuReturnCheck();

    void OnNoConnectionPopupEvent() => OnBonusMenuReturnCheck();

    void OnStoreClose(Notification note)
    {
        if (!comesFirst.IsTrueOf(note)) OnBonusMenuReturnCheck();
    }

    void OnSceneLoaded(LoadedScene scene) => ReturnToMenu = false;
}

/// <summary>The bonus menu in the lobby's dock: a jumping coin while any bonus is ready, else the time until the first one is.</summary>
public sealed class BonusMenuButton : FrameSkipper
{
    public SceneObject bonusReadyGroup, countDownGroup;
    public Label countDownTimer;

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        var isReady = BonusMenuController.CheckForAnyReadyBonus();
        bonusReadyGroup.SetActive(isReady);
        countDownGroup.SetActive(!isReady);
        if (!isReady) countDownTimer.text = BonusMenuController.FormatBonusTimeRemaining(BonusMenuController.GetShortestTimeLeft());
    }

    void OnSelfClicked() => BonusMenuPopup.Show();
}
