namespace Brightwin;

/// <summary>Takes the weekend's benefit from the server's events, announces it once a run, and tells the features whether theirs is on.</summary>
public sealed class WeekendBenefitController : MonoSingleton<WeekendBenefitController>, IFeature
{
    public const string Notification_OnWeekendBenefitDataReceived = "OnWeekendBenefitDataReceived";

    const string WEEKEND_BENEFIT_TYPE_ID = "WeekendBenefit";

    GameEventV2? weekendBenefitEvent;

    public bool IsAvailable => weekendBenefitEvent is not null;

    public BenefitType WkendBenefitType { get; private set; } = BenefitType.VaultPurchases;

    /// <summary>The player has seen its window in this run.</summary>
    internal bool shownThisSession { private get; set; }

    /// <summary>The benefit that is on now, if any.</summary>
    public static BenefitType? Active => Instance is { } weekend && weekend.GetTimeLeft() > TimeSpan.Zero ? weekend.WkendBenefitType : null;

    public static bool IsWeekendBenefitActive(BenefitType benefitType) => Active == benefitType;

    /// <summary>Negative once the weekend is over, zero without one.</summary>
    public TimeSpan GetTimeLeft() => weekendBenefitEvent is null ? TimeSpan.Zero : weekendBenefitEvent.timeEnd - DateTimeCheat.UtcNow;

    /// <summary>Takes the event as the server names it now; null when it names none.</summary>
    public void Initialize(GameEventV2? delivered)
    {
        Take(delivered);
        if (weekendBenefitEvent is not { } weekend) return;
        CheckWeekendBenefit(weekend);
        NotificationCenter.Post(Notification_OnWeekendBenefitDataReceived, this);
        ShowWeekendBenefitPopup();
    }

    protected override void InitMonoSingleton()
    {
        FD.RegisterManager(this);
        NotificationCenter.Observe(this, GameEventsManager.DataReceived);
    }

    // a weekend that the player has begun goes on before the server tells of it again, or without the server
    protected override void OnStart()
    {
        if (GameEventsManager.RunningEvent(WEEKEND_BENEFIT_TYPE_ID) is { } begun && WeekendBenefitRecord.Current.Has(begun.serverTimestamp)) Take(begun);
    }

    void OnGameEventDataReceived() => Initialize(GameEventsManager.Instance?.getEvent(WEEKEND_BENEFIT_TYPE_ID));

    void Take(GameEventV2? weekend)
    {
        weekendBenefitEvent = null;
        if (weekend is null) return;

        var named = weekend.Data.getString("benefit_perk", null) ?? nameof(BenefitType.VaultPurchases);
        if (!Enum.TryParse<BenefitType>(named, out var type) || !Enum.IsDefined(type))
        {
            Log.Warn($"The weekend's benefit \"{named}\" is unknown and left out.");
            return;
        }
        (weekendBenefitEvent, WkendBenefitType) = (weekend, type);
    }

    /// <summary>Once for each weekend: the status boost is a perk for the time that is left.</summary>
    void CheckWeekendBenefit(GameEventV2 weekend)
    {
        var record = WeekendBenefitRecord.Current;
        if (record.Has(weekend.serverTimestamp)) return;

        using var write = Prefs.InOneWrite();
        shownThisSession = false;
        record.Note(weekend.serverTimestamp);
        var minutes = (int)GetTimeLeft().TotalMinutes;
        if (WkendBenefitType == BenefitType.StatusBoost && minutes >= 1) TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale13_VipStatusBoost, minutes);
        App.Player.SaveState(true);
    }

    void ShowWeekendBenefitPopup()
    {
        if (shownThisSession || !GameLevelLoadLogic.InLobby || Active is null || !Unasked.Sales.MayCome()) return;
        ConnectionlessPopupManager.EnableWindow<WeekendBenefitPopup>();
    }
}

/// <summary>The weekends whose benefit the player has had.</summary>
public sealed class WeekendBenefitRecord : StoredRecord<WeekendBenefitRecord>
{
    const int MostRemembered = 20;

    [Stored("WeekendBenefit_ts")] int weekendBenefitTimeStamp = -1;
    [Stored("WeekendBenefit_ex")] int weekendBenefitExtended;

    /// <summary>Those before the last: a clock that was ahead leads back to one of them.</summary>
    [Stored("WeekendBenefit_left")] List<int> left = [];

    public bool Has(int weekend) => (weekendBenefitTimeStamp == weekend && weekendBenefitExtended > 0) || left.Contains(weekend);

    public void Note(int weekend)
    {
        if (weekendBenefitExtended > 0) left = [.. left.Append(weekendBenefitTimeStamp).TakeLast(MostRemembered)];
        (weekendBenefitTimeStamp, weekendBenefitExtended) = (weekend, 1);
    }
}
