using Facts = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>Owns the donations handler of the variant's version through all scenes, and takes the player's wins to it.</summary>
public sealed class Donations25Manager : MonoSingleton<Donations25Manager>
{
    /// <summary>Posted whenever the target, the lists or the totals change.</summary>
    public const string NOTIFICATION_DONOR_UPDATE = "OnNewDonationSelected";

    public enum FilterType { DONORS, ONLINE, DONATIONLESS, CLUB }

    ADonationsHandler? donationsHandler;
    bool wasOffered;

    public static ADonationsHandler Handler => Instance!.donationsHandler ??= GameVariant.Current.donationVersion == 3 ? new DonationsHandler_v3() : new DonationsHandler_v2();

    public static bool IsAvailable => Instance != null && Handler.IsAvailable;

    public static bool ReadyToCollect => IsAvailable && ReceivedDonations.UncollectedDonations.Count > 0;

    public static decimal BasePackSize => CreditPacks.First;

    /// <summary>Credits that were divided into packs come out as they were.</summary>
    public static decimal ToCredits(decimal packs)
    {
        const int places = 6;
        var credits = Math.Round(packs * BasePackSize, places);
        return decimal.IsInteger(credits) ? decimal.Truncate(credits) : credits;
    }

    /// <summary>The player blocks somebody: nothing passes between the two any more.</summary>
    internal static void EndDonatingTo(string memberId)
    {
        if (Instance != null && Json.TextOf(Handler.DonorTarget) == memberId) Handler.SelectDonorTarget(null);
    }

    /// <summary>The player has taken the result of a round: its share can no longer come back to him.</summary>
    internal static void CommitRoundDonation(SlotMachine machine, decimal total)
    {
        if (Instance == null) return;
        // the card gamble is offered the round's total, but what has been given away can't be put up
        if (DonationRecord.Current.pendingDonationToPlayer is > 0 and var given) DoubleUpState.last_awarded_amount = Math.Min(DoubleUpState.last_awarded_amount, total - given);
        Handler.CommitFreeSpinDonation();
    }

    internal static void RetryFreeSpinDonation(FreeSpinResults results, SlotMachine machine)
    {
        if (Instance != null) Handler.ReturnHeldBack();
    }

    /// <summary>A round donates once, from its total.</summary>
    internal static void DonateFromSpin(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.sampling || machine.spinType == SpinType.TOURNAMENT) return;
        if (Instance != null) Handler.donationLastSpin = 0;
        if (!machine.countsWithRound) ContributeDonation(machine.finalCreditPayout, isFreesSpin: false);
        // respins may end it, and bonus spins follow it
        if (RoundTotal.Open is { } total && !machine.HasWonSpins) ContributeDonation(total, isFreesSpin: true);
    }

    internal static void DonateFromWheel(WinTelling telling, MultipliedWin multiplied)
    {
        var machine = multiplied.Win.Machine;
        var isOfSeries = machine.spinType is SpinType.FREESPIN or SpinType.RESPIN;
        // only a round can be replayed, and nobody would ever confirm the share of other respins
        if (!isOfSeries || !machine.HasWonSpins) ContributeDonation(multiplied.Extra, machine.countsWithRound);
    }

    /// <summary>Nothing waits for the player's return; after it the lists are fetched anew.</summary>
    protected override void OnPause(bool paused)
    {
        if (paused) Handler.Server.SendQueue();
        else if (ADonationsHandler.IsOffered) Handler.Server.SyncDonations();
    }

    internal static void AddCreditsDonated(SlotsGameSessionEventTracker visit, Facts facts) => facts["Credits Donated"] = Instance == null ? 0 : Handler.donatedThisVisit;

    internal static void AddDonationGlobals(Player player, Facts facts)
    {
        if (Instance == null || Handler is not DonationsHandler_v3 handler) return;
        facts["Donations"] = App.Knobs?.enableDonation == true && handler.donationV3Enabled;
        facts["Lifetime Donations Received"] = DonationRecord.Current.lifeTimeDonationRecived;
    }

    static void ContributeDonation(decimal creditsPayout, bool isFreesSpin)
    {
        if (Instance != null) Handler.ContributeDonation(creditsPayout, isFreesSpin);
    }

    protected override void InitMonoSingleton()
    {
        World.Current.Scenes.Loaded += OnSceneLoaded;
        NotificationCenter.Observe(this, LeaguesManager.GuildStatusChanged, nameof(LeaguesNotifyType.OnDataUpdate), News.OnMachineVisitStarted, ServerHandler.ONSERVERRESPONDED);
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    void OnSceneLoaded(LoadedScene scene)
    {
        if (GameLevelLoadLogic.InLobby || GameLevelLoadLogic.InGame) Handler.OnSceneLoaded();
    }

    void OnMachineVisitStarted() => Handler.donatedThisVisit = 0;

    // donations may rest since a request about them has failed, and then nothing else would ask before the next scene
    void OnServerResponded()
    {
        if (Handler.Server.HasSynced == false) Handler.UpdateDonationsProgression();
    }

    void OnGuildStatusChanged() => Handler.UpdateDonationsProgression();

    // it is the league that lets a player donate
    void OnDataUpdate()
    {
        if (wasOffered == ADonationsHandler.IsOffered) return;
        wasOffered = !wasOffered;
        Handler.UpdateDonationsProgression();
    }
}
