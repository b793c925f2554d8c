namespace Brightwin;

/// <summary>Lets the player multiply a prize with bought spins. Prizes that come while the wheel shows wait for their turn.</summary>
public sealed class MultiplierWheelManager : MonoSingletonSelfGenerating<MultiplierWheelManager>
{
    const int MIN_LEVEL = 5;
    const decimal GreatMultiplier = 10;

    readonly Queue<(MultiplierWheelRound Round, Action<decimal, decimal> OnHandlePopupClosed)> showings = [];

    /// <summary>For staff and scripts: every spin lands on a wedge that wasn't hit yet.</summary>
    public bool guaranteeMultiplierHitHack;

    /// <summary>The prize whose window shows or is next.</summary>
    public MultiplierWheelRound? Round => showings.TryPeek(out var first) ? first.Round : null;

    static MultiplierWheelRecord Record => MultiplierWheelRecord.Current;

    public bool IsAvailable(decimal initialPrize) => App.Player.level >= MIN_LEVEL && initialPrize <= MultiplierWheelPrices.HighestPrize;

    /// <summary>Queues the wheel; false when it isn't available for that prize, and nothing follows.</summary>
    /// <param name="handlePopupClosed">
    /// Is told the multiplied prize and the multiplier once, however the window goes, and pays. Only a game that ends first
    /// tells nobody: its next start pays what the wheel had added.
    /// </param>
    public bool ShowPopup(decimal initialPrize, Action<decimal, decimal> handlePopupClosed)
    {
        if (!IsAvailable(initialPrize) || (Round is null && !QueueWindow())) return false;
        showings.Enqueue((new(initialPrize), handlePopupClosed));
        return true;
    }

    public void TrackShown(bool shown) => TrackerManager.Instance.track("Multiplier Wheel Shown", new()
    {
        ["Shown"] = shown,
        ["Current Balance"] = App.Player.credits,
        ["Average Bet"] = PlayStatistics.Current.AverageBet,
    });

    /// <summary>Draws and books a spin, and tells its wedge; -1 when there is none to spin.</summary>
    public int SpinWheel()
    {
        if (Round is not { } round) return -1;
        var drawn = round.GoldenAvailable ? round.GoldenWedge : DrawWedge(round);
        return round.Spin(drawn, golden: guaranteeMultiplierHitHack ? 0 : Chance.Range(0, MultiplierWheelRound.WHEEL_WEDGE_NUM)) ? drawn : -1;
    }

    int DrawWedge(MultiplierWheelRound round)
    {
        int[] wedges = [.. Enumerable.Range(0, MultiplierWheelRound.WHEEL_WEDGE_NUM).Where(i => !guaranteeMultiplierHitHack || !round.WasHit(i))];
        return wedges[Chance.Range(0, wedges.Length)];
    }

    /// <summary>The credit pack that comes with spins for that prize.</summary>
    public static PurchaseModel SpinOffer(decimal prize)
    {
        var offer = StoreController.GetPackageList_NearestToPrice(Consumable.credits, MultiplierWheelPrices.PricePoint(prize), 1, nearestHigher: true)[0];
        offer.TrackerPurchasePoint = TrackerPurchasePoints.Multiplier_Wheel.OrInAdventure();
        offer.AddInstruction(PurchaseCommands.Process_Multiplier_Wheel);
        return offer;
    }

    internal static void GrantWheelSpins(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (!purchase.ContainsInstruction(PurchaseCommands.Process_Multiplier_Wheel)) return;
        Record.spinsLeft += MultiplierWheelRound.PURCHASED_SPINS;
        Record.Save();
    }

    /// <summary>The window has closed, or has lost its turn.</summary>
    public void BoundFeatureHandlePopupClose()
    {
        SpinGoldenUnseen();
        if (!showings.TryDequeue(out var closed)) return;
        if (showings.Count > 0) CallLater(nameof(ShowNext), 0);

        using var write = Prefs.InOneWrite();
        Record.unpaidGain = 0;
        Record.Save();
        TrackCompleted(closed.Round);
        if (closed.Round.TotalMultiplier >= GreatMultiplier) ChallengeTracker.Instance.WonMultiplierWheel10x();
        closed.OnHandlePopupClosed(closed.Round.TotalPrize, closed.Round.TotalMultiplier);
    }

    /// <summary>Gains that nobody was told yet belong to the progress that has won them, also when their window still shows.</summary>
    internal void DropGains()
    {
        foreach (var (round, _) in showings) round.DropGain();
        Record.unpaidGain = 0;
    }

    protected override void OnCreate()
    {
        Object.Keep();
        NotificationCenter.Observe(this, News.OnLobbyLoadingComplete);
        World.Current.Closing += EndUnseen;
    }

    /// <summary>The next start pays what the wheel had added.</summary>
    void EndUnseen()
    {
        SpinGoldenUnseen();
        foreach (var (round, _) in showings) TrackCompleted(round);
    }

    /// <summary>The golden spin is won with the last wedge, also by a player who is led away from it.</summary>
    void SpinGoldenUnseen()
    {
        if (Round is { GoldenAvailable: true, GoldenSpinDone: false }) SpinWheel();
    }

    static bool QueueWindow() => ConnectionlessPopupManager.EnableWindow<MultiplierWheelPopup>(QConsts.MultiplierWheel) is not null;

    void ShowNext() => QueueWindow();

    void OnLobbyLoadingComplete()
    {
        var gain = Record.unpaidGain;
        if (gain <= 0) return;
        Wallet.Pay(gain, CreditSource.Untracked("MultiplierWheel"), claim: () => Record.unpaidGain = 0);
        ToastNotificationManager.Tell(Localization.Format("multiplier_wheel_gain_kept", gain.InFull()));
    }

    static void TrackCompleted(MultiplierWheelRound round) => TrackerManager.Instance.track("Multiplier Wheel Complete", new()
    {
        ["Initial Credits"] = round.InitialPrizeAmount,
        ["Final Credits"] = round.TotalPrize,
        ["Multiplier"] = round.TotalMultiplier,
        ["Golden Multiplier Wheel"] = round.GoldenSpinDone,
        ["Wheel Spins Performed"] = round.SpinsPerformed,
    });
}
