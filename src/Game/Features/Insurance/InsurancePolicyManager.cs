namespace Brightwin;

/// <summary>
/// The player's policy: covered while it has a threshold, payable while it has only a refund. One whose time is up stays until
/// the next, for the clock may be wrong.
/// </summary>
public sealed class InsurancePolicy : StoredRecord<InsurancePolicy>
{
    [Stored("InsurancePurchasedAt")] public DateTime? purchasedAt;
    [Stored("InsuranceCoverage")] public RunningTime coverage = StoredTimes.Running("InsurancePurchasedAt");

    /// <summary>The balance before the purchase.</summary>
    [Stored("InsurancePurchaseThresh")] public decimal? threshold;

    [Stored("InsuranceRefundAmount")] public decimal? refund;
    [Stored("InsuranceRedeemFrom")] public DateTime? redeemFrom;
    [Stored("InsuranceTimeToRedeem")] public RunningTime timeToRedeem = StoredTimes.Running("InsuranceRedeemFrom");
    [Stored("lastInsurancePopup", IsPast = true)] public DateTime? lastOffer;

    public bool IsPayable => threshold is null && refund is not null;

    public void End()
    {
        (purchasedAt, threshold, refund, redeemFrom) = (null, null, null, null);
        Save();
    }
}

/// <summary>
/// Insurance: a credit pack for players who haven't bought for a while, which pays again if its credits are lost within
/// a day. Its switch stops new offers only.
/// </summary>
public sealed class InsurancePolicyManager : MonoSingleton<InsurancePolicyManager>
{
    const string Good = "insurance";

    static readonly TimeSpan coverage = TimeSpan.FromDays(1), warning = TimeSpan.FromHours(2), betweenOffers = TimeSpan.FromMinutes(15);
    static readonly PerGame<InsuranceTerms?> terms = new((InsuranceTerms?)null);

    /// <summary>Read once a game, as soon as the knob can be read.</summary>
    public static InsuranceTerms Terms => (terms.Value ??= InsuranceTerms.From(App.Knobs?.GetGameplayRules("insurance"))) ?? new(Enabled: false);

    /// <summary>Negative when the coverage is over, and without a policy.</summary>
    public static TimeSpan CoverageLeft => Moments.Left(Policy.purchasedAt ?? DateTime.MinValue, coverage, Policy.coverage);

    static bool IsCovered => Policy.threshold is not null && CoverageLeft >= TimeSpan.Zero;

    static InsurancePolicy Policy => InsurancePolicy.Current;

    static TimeSpan TimeToCollect => TimeSpan.FromDays(Math.Min(Terms.DaysToCollectPayout, short.MaxValue));

    internal static bool CanRedeem => Policy.IsPayable && Moments.Left(Policy.redeemFrom ?? DateTime.MinValue, TimeToCollect, Policy.timeToRedeem) >= TimeSpan.Zero;

    public static void OnPurchase(Package deal)
    {
        var purchase = new PurchaseModel(deal) { Good = Good, SaleType = SaleType.normal_sale, TrackerPurchasePoint = TrackerPurchasePoints.Insurance_Policy };
        purchase.rewards[PackagesManager.CREDITS] = InsuranceTerms.CreditsOf(deal);
        if (PurchaseProxy.Purchase(purchase)) TrackerManager.Instance.track("insurance_purchase");
    }

    /// <summary>Begins the policy, before its credits are paid. What an earlier one still owes isn't lost by it.</summary>
    public static void BeginPolicy(decimal granted)
    {
        Redeem();
        var stillCovered = IsCovered ? Policy.refund ?? 0 : 0;
        (Policy.purchasedAt, Policy.threshold, Policy.redeemFrom) = (Moments.Beginning, App.Player.credits, null);
        Policy.refund = Terms.RefundFor(granted) + stillCovered;
        Remind(coverage, " " + Localization.Localize("InsuranceHurryLPN"));
    }

    public static bool Redeem()
    {
        if (!CanRedeem)
        {
            if (Policy.IsPayable && CompanyDevices.CompanyDevice) Log.Error("somehow the player is trying to redeem Insurance even though they are no longer eligable");
            return false;
        }
        Wallet.Pay(Policy.refund!.Value, "Insurance_Payout", claim: Policy.End);
        LocalNotificationsPlugin.KillNotification(NotificationType.INSURANCE_POLICY);
        return true;
    }

    /// <summary>The insured credits went with the progress that held them; against another balance they would seem lost.</summary>
    internal static void DropPolicy()
    {
        Policy.End();
        LocalNotificationsPlugin.KillNotification(NotificationType.INSURANCE_POLICY);
    }

    /// <summary>What is bought during the coverage needn't be lost as well, nor what the purchase has brought on top.</summary>
    internal static void OnPurchaseResponse(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (!IsCovered || InsurancePolicyPurchaseHandler.IsInsurance(purchase.InternalId)) return;
        Policy.threshold += App.Player.credits - purchase.PrePurchaseUserInfo.total_credits;
        Policy.Save();
    }

    /// <summary>Whoever can't bet any more has lost the credits, even if a little more is left than he had before.</summary>
    internal static void OnOutOfCredits(OOCFlow flow, Player player)
    {
        if (IsCovered && !OutOfCreditsMessage.OnlyHeldBetIsTooHigh) BecomePayable();
    }

    internal static void AddInsurance(Player player, Dictionary<string, object?> facts) => facts["Insurance Active"] = IsCovered;

    protected override void InitMonoSingleton()
    {
        Object.Keep();
        NotificationCenter.Observe(this, News.ShowAvailableInsurancePopup);
        World.Current.Scenes.Loaded += SceneLoaded;
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= SceneLoaded;

    static TimeSpan Since(DateTime? moment) => DateTimeCheat.UtcNow - (moment ?? DateTime.MinValue);

    static InsurancePolicyPopup? OpenWindow() => ConnectionlessPopupManager.EnableWindow<InsurancePolicyPopup>();

    /// <summary>Shortly before that time is up; an earlier reminder is taken back.</summary>
    static void Remind(TimeSpan time, string text)
    {
        LocalNotificationsPlugin.KillNotification(NotificationType.INSURANCE_POLICY);
        var expires = JsonDictionary.TotalSeconds(DateTimeCheat.UtcNow + time);
        var link = new Dictionary<string, object?> { ["monolith"] = nameof(InsurancePolicyPopup), ["expires"] = expires };
        LocalNotificationsPlugin.PostNotification(NotificationType.INSURANCE_POLICY, DateTimeCheat.Now + time - warning, text, link);
    }

    /// <summary>What a tapped reminder speaks of: the payout that waits, or the coverage that ends.</summary>
    internal static void ShowPolicy()
    {
        if (CanRedeem) OpenWindow()?.DisplayPayout();
        else if (IsCovered) OpenWindow()?.DisplayReminder();
    }

    static void SceneLoaded(LoadedScene scene)
    {
        if (!MainSceneLoaderWindow.hasLoadedMainMenuOnce) return;
        var kind = GameLevelLoadLogic.GetCurrentLoadedScene(scene.Name);
        if (kind == Game.GameScenes.game) CheckGameplayScenePopups();
        if (kind == Game.GameScenes.mainMenu) CheckMainMenuPopups();
    }

    static void CheckGameplayScenePopups()
    {
        if (!IsCovered && !CanRedeem && !App.Purchases.IsOrdered(Good)) Offer();
        if (IsCovered && CoverageLeft < warning) OpenWindow()?.DisplayReminder();
    }

    static void Offer()
    {
        if (!Unasked.SecondChances.MayCome() || Since(Policy.lastOffer) < betweenOffers || Terms.DetermineUserCreditSceme(App.Player) is not { } deal) return;
        OpenWindow()?.DisplayOffer(deal);
    }

    internal static void NoteOffer()
    {
        Policy.lastOffer = DateTimeCheat.UtcNow;
        Policy.Save();
    }

    static void CheckMainMenuPopups()
    {
        if (CanRedeem) OpenWindow()?.DisplayPayout();
    }

    void ShowAvailableInsurancePopup()
    {
        if (!Quitting.HasBegun && GameLevelLoadLogic.InLobby) CheckMainMenuPopups();
    }

    /// <summary>With the payout and not with its show, for the game may close over that and stay closed until the coverage is over.</summary>
    public static void JudgeBalance(SlotsEngine engine, SlotMachine machine)
    {
        // a measured player has none
        if (Instance is not null && IsCovered && App.Player.credits <= Policy.threshold) BecomePayable();
    }

    static void BecomePayable()
    {
        (Policy.purchasedAt, Policy.threshold, Policy.redeemFrom) = (null, null, Moments.Beginning);
        Policy.Save();
        Remind(TimeToCollect, Localization.Localize("InsuranceCollectLPN"));
    }
}

/// <summary>Grants the first half of an insurance deal, and begins its policy.</summary>
public sealed class InsurancePolicyPurchaseHandler : SpecialPurchaseHandler
{
    public static bool IsInsurance(string internalId) => PackageDefinitions.InsuranceCreditScemeNonSpender
        .Concat(PackageDefinitions.InsuranceCreditScemeSpender).Any(deal => deal.Id == internalId);

    public override bool CanHandlePurchase(string internalId) => IsInsurance(internalId);

    public override void HandlePurchase(PurchaseModel purchase)
    {
        var deal = PackagesManager.FindForSale(purchase.InternalId)!;
        purchase.TakePrices(deal);
        purchase.rewards[PackagesManager.CREDITS] = InsuranceTerms.CreditsOf(deal);
        purchase.AddInstruction(PurchaseCommands.Do_Not_Add_VIP_Bonus);
        InsurancePolicyManager.BeginPolicy(purchase.Credits);
        Wallet.Pay(purchase.Credits, PurchasesHandler.Source, showIn: Wallet.ShownByCaller);
    }
}
