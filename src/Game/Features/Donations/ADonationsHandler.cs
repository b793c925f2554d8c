using static Brightwin.Donations25Manager;

namespace Brightwin;

/// <summary>Takes a quarter of each win for the player's target, until that has had the monthly limit.</summary>
public abstract class ADonationsHandler
{
    /// <summary>Of what the player donates, and of what comes back to him undelivered.</summary>
    public static CreditSource Source => CreditSource.Untracked("Donation");

    public const int Nobody = -1;

    public const decimal DonationAmount = 0.25m;

    /// <summary>The same for texts.</summary>
    public static int PercentOfWins => (int)(DonationAmount * 100);

    protected const int TopVipLevel = 100;

    /// <param name="limitOfLevel">In first credit packs, until the server tells otherwise.</param>
    protected ADonationsHandler(Func<int, decimal> limitOfLevel)
    {
        MaxDonationMultiplier = [.. Enumerable.Range(0, TopVipLevel + 1).Select(limitOfLevel)];
        Server = new(this);
        if (Record.targetProfile is { } target) Server.donationProfiles.AddProfile(target);
    }

    /// <summary>The player may donate, if not on every machine.</summary>
    public static bool IsOffered =>
        App.Knobs?.enableDonation == true
        && !App.Player.IsTroll
        && LeaguesManager.Instance != null && LeaguesManager.FeatureCanBeShown && LeaguesManager.DAO.MyProfile.donationsEnabled;

    public virtual bool IsAvailable =>
        IsOffered && !LevelManager.IsChallengeRunning && FeatureLocker.IsGameFeatureUnlocked(GameFeatureLocker.GameFeature.DONATIONS);

    public abstract int DonationVersion { get; }

    public StaffTrace Trace { get; } = new(most: 200);

    public DonationExchange Server { get; }

    public int DonorTarget => Record.targetId;

    public bool IsDonating => DonorTarget > 0;

    public bool DonationIsMaxxed => IsDonating && GetDonationPercentOfMonthlyLimit(DonorTarget, Record.targetVipLevel) >= 1;

    /// <summary>What has been given of the last spin's wins, or of the round that it ended.</summary>
    public decimal donationLastSpin { get; internal set; }

    /// <summary>What has been given since the machine was entered, without what a replayed round has returned.</summary>
    public decimal donatedThisVisit { get; internal set; }

    public decimal BaseMonthlyDonationLimit => MaxDonationMultiplier[Math.Min(VipHandler.GetVIPLevel(), TopVipLevel)] * BasePackSize;

    /// <summary>What the players' shares follow, beside what is given: the limit goes by the VIP level, whose boost may end, and each month begins at nothing.</summary>
    public (decimal Limit, int Month) Measure => (BaseMonthlyDonationLimit, ServerHandler.serverTime.Month);

    /// <summary>By VIP level, in first credit packs.</summary>
    protected decimal[] MaxDonationMultiplier { get; }

    protected static DonationRecord Record => DonationRecord.Current;

    /// <summary>The credits that a player of this VIP level may get in a month.</summary>
    public virtual decimal GetMonthlyDonationLimit(int targetLevel) => BaseMonthlyDonationLimit;

    /// <summary>From 0 to 1.</summary>
    public decimal GetDonationPercentOfMonthlyLimit(int playerId, int playerVipLevel) =>
        GetMonthlyDonationLimit(playerVipLevel) is > 0 and var limit ? Math.Min(GivenThisMonth(playerId) / limit, 1) : 1;

    public decimal GetDonationPercentOfMonthlyLimit(Profile player) => GetDonationPercentOfMonthlyLimit(player.ServerId, player.VipLevel);

    public Profile? GetDonorTargetProfile() => Server.donationProfiles.GetValueOrDefault(DonorTarget);

    /// <summary>Who has got most comes first, who can get no more last. Whom the player has given to isn't without donations, though the server may not know yet.</summary>
    public List<Profile> GetProfiles(FilterType typeToGet) =>
    [
        .. Server.Listed(typeToGet).Select(player => (Player: player, Share: GetDonationPercentOfMonthlyLimit(player)))
            .Where(one => one.Share == 0 || typeToGet != FilterType.DONATIONLESS)
            .OrderByDescending(one => one.Share < 1 ? one.Share : -1).Select(one => one.Player),
    ];

    /// <summary>One who can get no more isn't chosen.</summary>
    /// <param name="target">Null ends the donating.</param>
    /// <param name="pityDonee">He was offered because nobody has given him anything.</param>
    public void SelectDonorTarget(Profile? target, bool pityDonee = false)
    {
        if (target is not null && GetDonationPercentOfMonthlyLimit(target) >= 1) return;
        OnTargetChanging(pityDonee);
        Trace.Add($">>>> <color=#55BCE6>target</color> {target?.ServerId ?? Nobody}");
        using (Prefs.InOneWrite())
        {
            ReturnHeldBack();
            (Record.targetId, Record.targetVipLevel) = (target?.ServerId ?? Nobody, target?.VipLevel ?? 1);
            Record.targetProfile = target is null ? null : Server.donationProfiles.AddProfile(target);
            App.Player.SaveState(true);
        }
        Server.SendQueue();
        NotificationCenter.Post(NOTIFICATION_DONOR_UPDATE);
    }

    public void SelectNoTargetIfCurrentlyMaxxed()
    {
        if (DonationIsMaxxed) SelectDonorTarget(null);
    }

    /// <summary>Takes the share of a win that has been paid, and answers it.</summary>
    /// <param name="isFreesSpin">The share is held back until the player takes the round's result.</param>
    public decimal ContributeDonation(decimal creditsPayout, bool isFreesSpin)
    {
        if (!IsAvailable || creditsPayout <= 0 || !IsDonating || DonationIsMaxxed) return 0;
        var room = GetMonthlyDonationLimit(Record.targetVipLevel) - GivenThisMonth(DonorTarget) - Record.pendingDonationToPlayer;
        var share = Math.Round(creditsPayout * DonationAmount, MidpointRounding.ToEven);
        var amount = Math.Clamp(Math.Min(share, room), 0, App.Player.credits);
        donationLastSpin += amount;
        donatedThisVisit += amount;
        Trace.Add($">>>> <color=#61EF7B>{amount:#,##0}</color> of {creditsPayout:#,##0}{(isFreesSpin ? ", held back" : "")}; there was room for {room:#,##0}");
        if (amount == 0) return 0;

        using (Prefs.InOneWrite())
        {
            Record.pendingDonationToPlayer += amount;
            Record.pendingVipLevel = VipHandler.GetVIPLevel();
            if (!isFreesSpin) QueueHeldBack();
            Wallet.Take(amount, Source, showIn: Wallet.ShownByCaller);
        }
        DoubleUpState.last_awarded_amount -= amount;
        WinTelling.Instance?.GiveAway(amount);
        OnDonated();
        if (!isFreesSpin) UpdateDonationsProgression();
        return amount;
    }

    public void CommitFreeSpinDonation()
    {
        if (Record.pendingDonationToPlayer <= 0 || !IsDonating) return;
        QueueHeldBack();
        App.Player.SaveState(true);
        UpdateDonationsProgression();
    }

    public void ReturnHeldBack()
    {
        if (Record.pendingDonationToPlayer <= 0) return;
        donatedThisVisit -= Record.pendingDonationToPlayer;
        Wallet.Pay(Record.pendingDonationToPlayer, Source, () => Record.pendingDonationToPlayer = 0);
    }

    public void UpdateDonationsProgression()
    {
        Server.SendQueue();
        if (IsOffered) Server.SyncDonations();
    }

    /// <summary>A round that was left, or played out as the game closed, can't be replayed any more.</summary>
    internal virtual void OnSceneLoaded()
    {
        if (Record.pendingDonationToPlayer > 0) CommitFreeSpinDonation();
        else UpdateDonationsProgression();
    }

    /// <param name="reply">Null when the server hasn't answered.</param>
    internal abstract void OnSyncResponse(JsonDictionary? reply);

    /// <summary>The server has booked these credits.</summary>
    internal virtual void OnDelivered(int receiver, decimal credits, string relation) { }

    protected virtual void OnDonated() { }

    protected virtual void OnTargetChanging(bool pityDonee) { }

    protected virtual string GetPlayerRelationship(int donationId) => Server.RelationTo(donationId);

    /// <summary>Credits, with those that are on their way.</summary>
    protected decimal GivenThisMonth(int playerId) =>
        ToCredits(Server.ConfirmedThisMonth(playerId) + Record.pendingDonationList.Where(one => one.TargetId == playerId).Sum(one => one.Donation));

    protected void SetLimit(int vipLevel, object? packs)
    {
        if (vipLevel is >= 0 and <= TopVipLevel && StoredText.TryDecimal(Json.TextOf(packs), out var limit)) MaxDonationMultiplier[vipLevel] = Math.Max(limit, 0);
    }

    protected void TrackDonationComplete(decimal amount, int receiverID, string relation)
    {
        if (App.Knobs?.enableTrackDonationsComplete != true) return;
        App.Tracker.track(Events.DONATION_COMPLETE, new()
        {
            ["Donation Actual Amount"] = amount,
            ["Donation Sender ID"] = LeaguesManager.DAO.MyId,
            ["Donation Receiver ID"] = receiverID,
            ["Relation"] = relation,
        });
    }

    void QueueHeldBack()
    {
        var credits = Record.pendingDonationToPlayer;
        Trace.Add($">>>> <color=#F7ED40>queued</color> {credits:#,##0} for {DonorTarget}");
        Record.pendingDonationList.Add(new(++Record.lastNumber, DonorTarget, credits, credits / BasePackSize, GetPlayerRelationship(DonorTarget), Record.pendingVipLevel));
        Record.pendingDonationToPlayer = 0;
    }
}
