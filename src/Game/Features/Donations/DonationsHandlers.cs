/*
 * Holds two rule sets for giving credits: Donations25Manager creates v3 for donation version 3,
 * else v2. Both start from built-in limits in packs and pass those of a sync reply to SetLimit. In
 * v3 didDonationNewTarget marks gifts that still have to be reported.
 */
namespace Brightwin;

/// <summary>Donations with one limit for all receivers. Each delivery is reported.</summary>
public sealed class DonationsHandler_v2() : ADonationsHandler(level => level < firstLimits.Count ? firstLimits[level] : level)
{
    static readonly IReadOnlyList<decimal> firstLimits = [0, 0.1m, 0.25m, 0.5m, 0.75m, 1, 1.5m, 2.5m, 5, 7.5m, 10];

    public override int DonationVersion => 2;

    internal override void OnSyncResponse(JsonDictionary? reply)
    {
        foreach (var entry in reply?.getRecords("economy") ?? []) SetLimit(entry.getInt("vip", -1), entry.getString("max_d"));
    }

    internal override void OnDelivered(int receiver, decimal credits, string relation) => TrackDonationComplete(credits, receiver, relation);
}

/// <summary>Donations with a lower limit for receivers below the player's VIP level. A target is reported once, when it is full or given up.</summary>
public sealed class DonationsHandler_v3() : ADonationsHandler(level => limits.Last(step => step.FromLevel <= level).Packs)
{
    const decimal LevelsToNothing = 100;

    /// <summary>
    /// The steps must ascend, as the last one at or below the level counts: level 7 takes the step
    /// from 6, so 0.75 packs.
    /// </summary>
    static readonly IReadOnlyList<(int FromLevel, decimal Packs)> limits =
        [(0, 0), (1, 0.1m), (2, 0.25m), (3, 0.5m), (6, 0.75m), (10, 1), (15, 1.5m), (25, 2), (35, 5), (45, 7.5m), (55, 10), (75, 20), (100, 50)];

    bool didDonationNewTarget, donatingToDonationless;

    /// <summary>False while the latest sync has failed.</summary>
    public bool donationV3Enabled { get; private set; } = true;

    public override int DonationVersion => 3;

    public override bool IsAvailable => donationV3Enabled && base.IsAvailable;

    /// <summary>
    /// A player at level 30 may give a target at level 10 (10 - 30 + 100) / 100 = 0.8 of the base
    /// limit; his own level or a higher one gets it whole.
    /// </summary>
    public override decimal GetMonthlyDonationLimit(int targetLevel) =>
        Math.Clamp((targetLevel - VipHandler.GetVIPLevel() + LevelsToNothing) / LevelsToNothing, 0, 1) * BaseMonthlyDonationLimit;

    internal override void OnSceneLoaded()
    {
        base.OnSceneLoaded();
        // the player has left the machine in which he gave
        TrackCurrentDornorTarget();
    }

    internal override void OnSyncResponse(JsonDictionary? reply)
    {
        donationV3Enabled = reply is not null;
        // Entries carry no level, their position gives it: the first is for level 1.
        foreach (var (index, packs) in (reply?.getList("economy") ?? []).Index()) SetLimit(index + 1, packs as string);
    }

    protected override void OnDonated()
    {
        didDonationNewTarget = true;
        if (DonationIsMaxxed) TrackCurrentDornorTarget();
    }

    protected override void OnTargetChanging(bool pityDonee)
    {
        // Has to come first: the report reads its relation from the flag that is overwritten next.
        TrackCurrentDornorTarget();
        donatingToDonationless = pityDonee;
    }

    protected override string GetPlayerRelationship(int donationId) => donatingToDonationless ? "Donationless" : base.GetPlayerRelationship(donationId);

    void TrackCurrentDornorTarget()
    {
        // The amount is the month's total for the target, not what was added since the last
        // report.
        if (didDonationNewTarget) TrackDonationComplete(GivenThisMonth(DonorTarget), DonorTarget, GetPlayerRelationship(DonorTarget));
        didDonationNewTarget = false;
    }
}
