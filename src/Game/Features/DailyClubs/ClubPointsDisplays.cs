/*
 * Turns purchases, level-ups and big wins into club points and shows them to the player.
 * ClubsBonusHandler hands each amount to ClubManager.contribute, which adds it to the local total
 * of the day and syncs it with the server. The toast adds no points: it reads that total after the
 * win has been counted and works back to the sum before it. The level-up panel shows its constant
 * in the same way, and the hints stand apart from all counting.
 */
namespace Brightwin;

/// <summary>Counts the club points of purchases, levels and big wins.</summary>
static class ClubsBonusHandler
{
    /// <summary>
    /// Leaves the points and the earlier total on the purchase itself; one that earns no VIP, or
    /// comes while clubs are locked, returns with these fields untouched.
    /// </summary>
    public static void ProcessPurchase(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (!VipHandler.EarnsVip(purchase.PurchaseType) || !ClubManager.IsUnlocked) return;
        // The price is rounded to a whole number first, halves to the even one, then multiplied:
        // 4.99 gives 5 and 250 points, 2.50 gives 2 and 100.
        var forPrice = ClubManager.ClubPointsEarned_PurchaseMultiplier * (int)Math.Round(purchase.SalePrice, MidpointRounding.ToEven);
        (purchase.ClubsApplied, purchase.ClubsContribution) = (true, forPrice + VipHandler.BenefitsOf(purchase.VipLevel).club_points);
        // Must be read before contribute, which raises the same total.
        purchase.ClubPointsBefore = Math.Min(ClubManager.Instance.LocalClubContribution, ClubMember.MAX_DAILY_CONT);
        ClubManager.Instance.contribute(purchase.ClubsContribution, ContributionCondition.PURCHASE_PACKAGE);
    }

    /// <summary>
    /// Needs no check of its own, as contribute returns at once while clubs are locked.
    /// </summary>
    public static void ProcessLevelUp(PlayerScore score, LevelUp levelUp) =>
        ClubManager.Instance.contribute(ClubManager.ClubPointsEarned_LevelUp, ContributionCondition.LEVEL_UP);

    /// <summary>With the payout and not with its celebration, so that a win counts too when nobody sees its reels.</summary>
    internal static void CountBigWin(SlotsEngine engine, SlotMachine machine)
    {
        if (!machine.bigWin || App.Player.IsOnlyMeasured) return;
        if (machine.GetBigWinNumber(ReelsManager.CelebratesAlone(machine)) > 0)
            ClubManager.Instance.contribute(ClubManager.ClubPointsEarned_BigWin, ContributionCondition.BIG_WIN);
    }
}

/// <summary>The club points of a big win, beside those of the day.</summary>
public sealed class ClubPointsToast : QueuedToast, HasSample
{
    const float SecondsBeforeCount = 1;

    public Label typeLabel, amountLabel;
    public TickUpLabel prevPointsLabel;
    public Color[] colors = [];

    internal static void TellBigWin(WinTelling telling, BigWin win)
    {
        // While the telling awaits a wheel no toast is queued here; TellMultipliedWin queues it
        // without that condition.
        if (!telling.awaitsWheel) ShowBigWinClubPointsNotification();
    }

    internal static void TellMultipliedWin(WinTelling telling, MultipliedWin multiplied) => ShowBigWinClubPointsNotification();

    public static void ShowBigWinClubPointsNotification()
    {
        if (ClubManager.IsUnlocked) ToastNotificationManager.Instance?.AddNotificationToQueue(ForBigWin(), ToastNotificationManager.PRIORITY_FIRST);
    }

    public override void Setup(Notification request)
    {
        var data = new JsonDictionary(request.data);
        // A missing colour reads as -1 and fails the range check, so the label keeps the colour it
        // has, as it does for an index beyond the array.
        if (data.getInt("color", -1) is >= 0 and var color && color < colors.Length) typeLabel.color = colors[color];
        if (data.getString("type", null) is { } type) typeLabel.text = Localization.Localize(type, type);
        if (data.Contains("amount")) amountLabel.ShowAmount(data.getInt("amount"), "0");
        var prev = data.getDecimal("prev");
        prevPointsLabel.TickTo(Math.Min(prev, ClubMember.MAX_DAILY_CONT), prev, Game.numberFormatInt, SecondsBeforeCount, TickOptions.TickUpOnly);
    }

    public void FillWithSample() => Setup(ForBigWin());

    void OpenClub()
    {
        DailyClubWindow.Show();
        Object.Destroy();
    }

    /// <summary>
    /// The win is already in the total, so its 100 points are taken off again: 350 gives 250. The
    /// floor of 0 matters when a new club day has set the total back.
    /// </summary>
    static Notification ForBigWin() => new(null, ToastNotificationManager.CLUB_POINTS, new()
    {
        ["type"] = "bigWin",
        ["amount"] = ClubManager.ClubPointsEarned_BigWin,
        ["prev"] = Math.Max(ClubManager.Instance.LocalClubContribution - ClubManager.ClubPointsEarned_BigWin, 0),
        ["color"] = 0,
    });
}

/// <summary>The club points of a new level, below its slide. It pays nothing.</summary>
public sealed class ClubsLevelUpFrictionless : Component
{
    public SceneObject panel;
    public TickUpLabel amountLabel;

    protected override void OnEnable()
    {
        panel.SetActive(ClubManager.IsUnlocked);
        if (panel.ActiveSelf) amountLabel.TickTo(ClubManager.ClubPointsEarned_LevelUp, 0, Game.numberFormatInt, 0, TickOptions.TickUpOnly);
    }
}

/// <summary>Tips that follow each other: about the league on the way to its clubs, or those that it is given.</summary>
public sealed class ClubsLoadingHints : Component
{
    const float SecondsOfAHint = 4.5f;

    public Label thisLabel;

    /// <summary>The keys of those in place of the league's.</summary>
    public string[] hints = [];

    /// <summary>
    /// Isn't reset when the component is disabled, so the tips go on where they stopped; the
    /// remainder wraps it, three hints giving 0, 1, 2, 0.
    /// </summary>
    int next;

    protected override void OnEnable()
    {
        ShowHint();
        CallLater(nameof(ShowHint), SecondsOfAHint, SecondsOfAHint);
    }

    protected override void OnDisable() => CancelCalls();

    void ShowHint() => thisLabel.text = hints.Length > 0
        ? Localization.Localize(hints[next++ % hints.Length])
        : RandomMessageSetting.GetRandomLocalizedMessage(excludePreviousChosen: true, MessagesSet.Leagues);
}
