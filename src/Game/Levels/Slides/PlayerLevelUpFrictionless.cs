using System.Collections;
using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin;

/// <summary>
/// The slide at the experience bar that shows the coins or points of a new level while the game goes on, whatever window
/// is open. Its clip pays them as the first coins land: a slide that is cut short before leaves them pending, and one that the
/// store, an ad or the vault covers, or whose bar leaves, begins again after it.
/// </summary>
public sealed class PlayerLevelUpFrictionless : Component
{
    const float SecondsBetweenSlides = 0.2f, SecondsShown = 4;

    /// <summary>The first may be the one on show, until it is paid.</summary>
    readonly Queue<LevelUpReward> waiting = [];

    public Sprite rewardSprite;
    public Label amountLabel;
    public Label levelLabel;
    public LevelUpRewardCluster cluster;

    /// <summary>Seconds in which the amount counts up.</summary>
    public float countDuration = 2;

    /// <summary>The reward on show.</summary>
    public LevelUpReward? currentReward { get; private set; }

    /// <summary>A reward shows, or waits for its turn; nothing else slides over the upper bar meanwhile. One that waits for the bar itself keeps nobody.</summary>
    public static bool IsAnyDue => IsOnShow || OfScreen is { waiting.Count: > 0, HasPlace: true };

    public static bool IsOnShow => OfScreen is { currentReward: not null };

    static PlayerLevelUpFrictionless? OfScreen => GameControlUI.Instance?.playerExpBar?.playerLevelUpFrictionless;

    /// <summary>Windows leave the upper bar in sight, but for those that take the game's place.</summary>
    static bool IsCovered => Native.CoversGame
        || AbstractWindowsManager.Instance is { IsHeld: true } or OtherWindowsManager { CurrentActiveQueuedWindow.DarkenBackgroundType: WindowDarkenType.Game };

    /// <summary>A tall board or a machine's own sign may have pushed the bar off the screen, until the next spin or the next machine.</summary>
    bool HasPlace => Object.Parent!.IsInSight();

    string Unit => currentReward is { levelUpRewardType: LevelUpRewardType.FREE_VIP_POINTS } ? " PTS" : "";

    /// <summary>Shows a reward as soon as those before it are paid, and the win of the spin that has reached the level is told.</summary>
    public void ShowReward(LevelUpReward reward)
    {
        waiting.Enqueue(reward);
        ShowSoon();
    }

    /// <summary>Pays at once what new levels have brought and no slide has told to its end. False when the balance is as it was.</summary>
    public static bool PayWhatIsDue()
    {
        if (OfScreen is not { } slide) return false;
        var before = App.Player.credits;
        while (slide.waiting.Count > 0)
        {
            slide.currentReward ??= slide.waiting.Peek();
            slide.RewardAndClose();
        }
        return App.Player.credits > before;
    }

    void ShowSoon()
    {
        if (!IsCallWaiting(nameof(ShowNext))) CallLater(nameof(ShowNext), SecondsBetweenSlides);
    }

    void ShowNext()
    {
        if (currentReward is not null || waiting.Count == 0) return;
        var isWinOpen = PlayerLevelUpController.HasUntoldWin || WinTelling.IsOn || FreeSpinUI.IsRoundOpen;
        // a window keeps toasts away, not this slide
        var isPlaceTaken = ToastNotificationManager.IsPlaceTaken && AbstractWindowsManager.Instance is null or { IsEmpty: true };
        if (isWinOpen || IsCovered || isPlaceTaken || !HasPlace)
        {
            ShowSoon();
            return;
        }

        ToastNotificationManager.Instance?.KeepQuiet(SecondsShown);
        var reward = waiting.Peek();
        currentReward = reward;
        rewardSprite.sprite = reward.levelUpRewardType == LevelUpRewardType.FREE_VIP_POINTS ? "icon-vip_tiny" : "sprite_face_credits_goldChips";
        levelLabel.ShowAmount(reward.level, "0");
        Object.SetActive(true);
        if (reward.levelUpRewardType == LevelUpRewardType.FREE_COINS) cluster.PlayCoinStack();
        else cluster.SetActiveCoinStackManager(false);
    }

    /// <summary>Called by the clip as the first coins land. Pays what is on show, once.</summary>
    public void PayReward()
    {
        if (currentReward is not { } reward || !waiting.TryPeek(out var next) || next != reward) return;
        waiting.Dequeue();
        PlayerLevelUpController.Instance.HandleCollectClicked(reward);
        SlotsEngine.WaitForLevelUp = false;
    }

    /// <summary>Called by the clip when the slide has been seen.</summary>
    public void RewardAndClose()
    {
        PayReward();
        currentReward = null;
        Object.SetActive(false);
        ShowSoon();
    }

    protected override void OnEnable()
    {
        if (currentReward is { } reward) StartRoutine(CountUp(reward.amount));
    }

    protected override void OnUpdate()
    {
        if (!IsCovered && HasPlace) return;
        currentReward = null;
        Object.SetActive(false);
        ShowSoon();
    }

    IEnumerator CountUp(decimal target)
    {
        var unit = Unit;
        for (var seconds = 0f; seconds < countDuration; seconds += Time.Delta)
        {
            amountLabel.ShowAmount(target * (decimal)(seconds / countDuration), suffix: unit);
            yield return null;
        }
        amountLabel.ShowAmount(target, suffix: unit);
    }
}
