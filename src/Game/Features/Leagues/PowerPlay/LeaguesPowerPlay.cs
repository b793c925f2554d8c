using Reply = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>Whether the day's free power play is still to end, or only extensions remain.</summary>
public enum LeaguesPowerPlayState { FREE, EXTENSION }

/// <summary>
/// The time in which league points count several times: some free minutes each day, extensions that are bought, and minutes
/// that are granted. All three lengthen the one that runs.
/// </summary>
public sealed class LeaguesPowerPlay
{
    public const int DEFAULT_MULTIPLIER = 2;

    const int DEFAULT_DURATION = 7, DEFAULT_EXTENSION = 120;
    const SaleType Perk = SaleType.TimedSale19_LeaguePowerPlay;

    static readonly PerGame<Settings> settings = new(() => new(false, DEFAULT_DURATION, DEFAULT_EXTENSION, DEFAULT_MULTIPLIER, false));

    /// <summary>The day of the last end decides when the next free one comes.</summary>
    DateTime expireTime;
    bool hasPowerplayHappenInFreeGame;

    sealed record Settings(bool Enabled, int Free, int Extension, int Multiplier, bool HasVideo);

    public static bool enabled => settings.Value.Enabled;

    /// <summary>In minutes.</summary>
    public static int free => settings.Value.Free;

    /// <summary>In minutes.</summary>
    public static int extension => settings.Value.Extension;

    public static int multiplier => settings.Value.Multiplier;

    /// <summary>The clubs screen starts the free one with a video.</summary>
    public static bool hasVideo => settings.Value.HasVideo;

    public LeaguesPowerPlayState state { get; private set; }

    public bool freeActivated { get; private set; }

    public bool extensionActivated { get; private set; }

    /// <summary>The last extension has lengthened a power play that was running.</summary>
    public bool PurchaseWhenActive { get; private set; }

    /// <summary>Only looks; <see cref="GetRemainingTime"/> also deals with the end. A clock that is put back makes it no longer.</summary>
    public int SecondsLeft => enabled ? SecondsStored : 0;

    public bool IsInPowerPlay => SecondsLeft > 0;

    public bool IsInFreePowerPlay => state == LeaguesPowerPlayState.FREE && IsInPowerPlay;

    public bool IsInPaidPowerPlay => state == LeaguesPowerPlayState.EXTENSION && IsInPowerPlay;

    public bool IsFreeFinished => state == LeaguesPowerPlayState.EXTENSION || (freeActivated && !IsInPowerPlay);

    /// <summary>No extension runs.</summary>
    public bool IsExtensionFinished => state == LeaguesPowerPlayState.FREE || (freeActivated && !IsInPowerPlay);

    public bool DoPurchasePreviousday => Now - Record.FreePowerPlayPurchasePreviousday < TimeSpan.FromDays(1);

    /// <summary>The extension has been offered on an event's machine today.</summary>
    public bool IsPopedExtensionInEventManchineOnce
    {
        get => Record.extensionOffered != 0 && Record.extensionOfferedAt.Date == Now.Date;
        set
        {
            (Record.extensionOffered, Record.extensionOfferedAt) = (value ? 1 : 0, Now);
            Record.Save();
        }
    }

    static bool IsFreeOfTodayBegun => Record.FreePowerPlayPurchaseToday.Date == Now.Date || Record.freeExpire.Date == Now.Date;

    static int SecondsStored => (int)Math.Clamp(Moments.Left(Record.lengthened, TimeSpan.FromSeconds(Record.length), Record.running).TotalSeconds, 0, Record.length);

    static PowerPlayRecord Record => PowerPlayRecord.Current;

    static DateTime Now => DateTimeCheat.Now;

    static Reply Knobs => App.Knobs?.getPowerPlayData()?.getData() ?? [];

    /// <summary>A round of free spins or respins is not interrupted with an offer, and one on the way to another screen would go with the old one.</summary>
    static bool IsPlayerBusy => TransitionUI.SceneChanges || ((GameLevelLoadLogic.InGame || GameLevelLoadLogic.InAdventureMap) && !FreeSpinUI.IsRoundAtRest);

    public static void OfferExtension(TrackerPurchasePoints from)
    {
        // who reads this offer already, or pays for it, keeps it with the price that he has chosen
        if (SaleWindowManager.Instance is { SaleOnShow: not { IsLeagueSale: true } } sales && sales.SetSaleAndShow(Perk)) sales.SaleEntryPoint = from;
    }

    /// <summary>Offers it unasked, unless one is ordered and only its payment is still to come.</summary>
    public static void SuggestExtension(TrackerPurchasePoints from)
    {
        if (!App.Purchases.Awaited.Exists(static order => order is { IsOrdered: true, SaleType: Perk })) OfferExtension(from);
    }

    /// <summary>Power play is for members of a club. While it isn't known whether the player is one, nothing changes.</summary>
    public void UpdatePowerplayEnabled()
    {
        if (LeaguesManager.DAO.IsClubLoading || Knobs.Flag("en") is not { } isWanted || IsFor(isWanted) == enabled) return;
        settings.Value = settings.Value with { Enabled = !enabled };
        Reload();
    }

    /// <summary>The seconds that are left. The first to ask after the end brings the offer of an extension.</summary>
    public int GetRemainingTime()
    {
        if (SecondsLeft is > 0 and var left) return left;
        // another offer that the player reads isn't taken from under his finger: this one follows it
        var hasRunOut = enabled && ((state == LeaguesPowerPlayState.FREE && freeActivated) || extensionActivated)
            && SaleWindowManager.Instance?.SaleOnShow is not { IsLeagueSale: false };
        if (hasRunOut)
        {
            extensionActivated = false;
            if (!CheckAndUpdateStatus()) Rest();
        }
        Announce();
        if (!hasRunOut) return 0;

        if (IsPlayerBusy) hasPowerplayHappenInFreeGame = true;
        else SuggestExtension(TrackerPurchasePoints.power_play_upsell);
        return 0;
    }

    /// <summary>Starts the day's free power play, if the player hasn't had it.</summary>
    public void FreePowerPlayActive()
    {
        if (Waits(ref Record.waitingFree, free)) return;
        CheckAndUpdateStatus();
        if (freeActivated) return;
        (freeActivated, PurchaseWhenActive) = (true, false);
        Record.freeExpire = Lengthen(free);
        Record.FreePowerPlayPurchaseTotalTimes++;
        Record.FreePowerPlayPurchaseToday = Now;
        IsPopedExtensionInEventManchineOnce = false;
        CountPerk();
    }

    public void ExtensionPowerPlayActive(int minutes)
    {
        if (minutes <= 0 || Waits(ref Record.waitingExtension, minutes)) return;
        CheckTrackingOnNewDay();
        PurchaseWhenActive = IsInPowerPlay;
        (state, extensionActivated) = (LeaguesPowerPlayState.EXTENSION, true);
        Record.extensionExpire = Lengthen(minutes);
        Record.ExtensionPowerPlayPurchaseTotalTimes++;
        Record.ExtensionPowerPlayPurchaseTotalTimesToday++;
        Record.ExtensionPowerPlayPurchaseToday = Now;
        IsPopedExtensionInEventManchineOnce = false;
        CountPerk();
    }

    /// <summary>Minutes that the server has granted; they use up nothing, and no offer follows them.</summary>
    public void AdminPowerPlayActive(int minutes)
    {
        if (minutes <= 0 || Waits(ref Record.waitingGrant, minutes)) return;
        Record.extensionExpire = Lengthen(minutes);
        Record.Save();
        CountPerk();
    }

    /// <summary>For staff: ends it at once, without the offer of an extension.</summary>
    internal void End()
    {
        (Record.length, extensionActivated) = (0, false);
        Rest();
        Record.Save();
        Announce();
    }

    /// <summary>Brings the free power play back on a day after the last one's end, and says whether it did.</summary>
    public bool CheckAndUpdateStatus()
    {
        if (IsInPowerPlay || expireTime.Date == Now.Date) return false;
        CheckTrackingOnNewDay();
        if (extensionActivated || !IsFreeFinished) return false;
        (state, freeActivated, expireTime) = (LeaguesPowerPlayState.FREE, false, Now);
        return true;
    }

    /// <summary>Takes the server's settings, and the knobs over them.</summary>
    internal void Configure(Reply sent)
    {
        var (knobs, before) = (Knobs, settings.Value);
        settings.Value = new(
            knobs.Flag("en") is { } isWanted ? IsFor(isWanted) : sent.Flag("enabled") ?? before.Enabled,
            knobs.Whole("f_t") ?? sent.Whole("free_minutes") ?? before.Free,
            knobs.Whole("xt") ?? sent.Whole("extension_minutes") ?? before.Extension,
            knobs.Whole("m") ?? sent.Whole("multiplier") ?? before.Multiplier,
            knobs.Flag("fpp") ?? sent.Flag("free_power_play") ?? before.HasVideo);
        Reload();
    }

    /// <summary>Lets the perk follow the power play, and tells the screens whether it runs.</summary>
    internal void Announce()
    {
        var perks = TimedSalesHandler.Instance;
        if (!IsInPowerPlay) perks.RemoveSale(Perk);
        else if (!perks.IsTimedSaleActive(Perk)) perks.GiveFreePerk(Perk, 0, isVipPerk: false);
        LeaguesNotifyController.Notify(IsInPowerPlay ? LeaguesNotifyType.OnPowerPlayStarted : LeaguesNotifyType.OnPowerPlayfinish);
    }

    internal void OfferWhatWasHeldBack()
    {
        if (!hasPowerplayHappenInFreeGame || IsPlayerBusy || FreeSpinUI.Instance is { status: FreeSpinStatus.Ended }) return;
        if (!IsInPowerPlay) SuggestExtension(TrackerPurchasePoints.Sale_Club);
        hasPowerplayHappenInFreeGame = false;
    }

    /// <summary>Moves the counts of a day that is over to those of yesterday.</summary>
    internal void CheckTrackingOnNewDay()
    {
        var (record, yesterday) = (Record, Now.Date.AddDays(-1));
        if (record.FreePowerPlayPurchaseToday.Date == yesterday) record.FreePowerPlayPurchasePreviousday = record.FreePowerPlayPurchaseToday;
        if (record.ExtensionPowerPlayPurchaseToday.Date == Now.Date) return;
        record.ExtensionPowerPlayPurchaseTotalTimesPreviousday =
            record.ExtensionPowerPlayPurchaseToday.Date == yesterday ? record.ExtensionPowerPlayPurchaseTotalTimesToday : 0;
        (record.ExtensionPowerPlayPurchaseToday, record.ExtensionPowerPlayPurchaseTotalTimesToday) = (Now, 0);
        record.Save();
    }

    static bool IsFor(bool isWanted) => isWanted && App.Player.level > 1 && LeaguesManager.IsAvailable && LeaguesManager.DAO.HasClub;

    /// <summary>Keeps the minutes for later while power play is off.</summary>
    static bool Waits(ref int waiting, int minutes)
    {
        if (enabled) return false;
        waiting += minutes;
        Record.Save();
        if (!LeaguesRecord.Current.IsInClub) ToastNotificationManager.Tell(Localization.Localize("power_play_awaits_club"), stillHolds: static () => !LeaguesRecord.Current.IsInClub);
        return true;
    }

    /// <summary>The player has been given a power play, or more of it. One that only comes back, as after a start, isn't counted again.</summary>
    void CountPerk()
    {
        TimedSalesHandler.Instance.EnterPerk(Perk);
        Announce();
    }

    DateTime Lengthen(int minutes)
    {
        (Record.length, Record.lengthened) = ((int)Math.Min(SecondsLeft + minutes * 60L, int.MaxValue), Moments.Beginning);
        return expireTime = Now.AddSeconds(Record.length);
    }

    /// <summary>The first versions stored no more than when it ends.</summary>
    void TakeOverEnd() => (Record.length, Record.lengthened) = ((int)Math.Clamp((expireTime - Now).TotalSeconds, 0, Record.length), DateTimeCheat.UtcNow);

    /// <summary>Nothing runs any more. The day's free one stays the player's until he begins it, whatever else he had before.</summary>
    void Rest()
    {
        freeActivated = IsFreeOfTodayBegun;
        state = freeActivated ? LeaguesPowerPlayState.EXTENSION : LeaguesPowerPlayState.FREE;
    }

    /// <summary>Works the state out from what is stored: the latest end holds.</summary>
    void Reload()
    {
        using var write = Prefs.InOneWrite();
        var record = Record;
        if (enabled)
        {
            if (record.resting > 0)
            {
                (record.length, record.lengthened, record.resting) = (record.resting, Moments.Beginning, 0);
                record.Save();
            }
            CheckTrackingOnNewDay();
            expireTime = record.extensionExpire > record.freeExpire ? record.extensionExpire : record.freeExpire;
            if (record.lengthened == default) TakeOverEnd();
            freeActivated = IsFreeOfTodayBegun;
            extensionActivated = IsInPowerPlay && record.extensionExpire > record.freeExpire && (freeActivated || record.ExtensionPowerPlayPurchaseTotalTimes > 0);
            state = extensionActivated || (freeActivated && !IsInPowerPlay) ? LeaguesPowerPlayState.EXTENSION : LeaguesPowerPlayState.FREE;

            var (watched, bought, granted) = (record.waitingFree, record.waitingExtension, record.waitingGrant);
            (record.waitingFree, record.waitingExtension, record.waitingGrant) = (0, 0, 0);
            if (watched > 0) FreePowerPlayActive();
            ExtensionPowerPlayActive(bought);
            AdminPowerPlayActive(granted);
        }
        else if (SecondsStored is > 0 and var left)
        {
            (record.resting, record.length) = (left, 0);
            record.Save();
        }
        Announce();
    }
}
