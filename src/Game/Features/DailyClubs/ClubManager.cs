using Fields = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

public enum ContributionCondition { LEVEL_UP, PURCHASE_PACKAGE, BONUS_COLLECT, FLUSH_OR_BETTER, BIG_WIN }

/// <summary>The client of the daily clubs, which the server ranks anew each day. The end of each sync is announced with "success".</summary>
public sealed class ClubManager : MonoSingletonSelfGenerating<ClubManager>
{
    public const string OnClubSyncResponse = "OnClubSyncResponse";

    public const int ClubPointsEarned_CollectBonus = 10, ClubPointsEarned_LevelUp = 50, ClubPointsEarned_BigWin = 100, ClubPointsEarned_PurchaseMultiplier = 50;

    const string ClubsUrl = "/api/clubs/";
    const int UsualUnlockLevel = 12;

    static readonly TimeSpan staysFresh = TimeSpan.FromMinutes(5);
    static readonly IReadOnlyList<string> traceColours = ["#9191FF", "#00ff00", "#ffffaa", "#0050cc", "#cc00ff"];

    DateTime syncTime;
    bool responseSuccessSync;

    public static bool IsUnlocked => FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.CLUBS, UsualUnlockLevel);

    public ClubRewards Rewards { get; } = new();

    public ClubInfo? userClubInfo { get; private set; }

    /// <summary>The player's points of today, as far as the game knows them.</summary>
    public decimal LocalClubContribution { get; private set; }

    /// <summary>What a staff device has earned; it sends none of it.</summary>
    public StaffTrace DebugTraceClubPoints { get; } = new(most: 999);

    public void contribute(int contribution, ContributionCondition condition)
    {
        if (!IsUnlocked) return;
        var before = StoredText.Of(userClubInfo?.userMemberInfo?.contribution ?? 0);
        DebugTraceClubPoints.Add($"<color={traceColours[(int)condition]}>+ {contribution} {condition}</color> onto {before}");
        LocalClubContribution += contribution;
        sync(force: false, CompanyDevices.CompanyDevice ? 0 : contribution);
    }

    /// <param name="force">Asks even when the latest answer is younger than five minutes.</param>
    public void sync(bool force, int contribution = 0)
    {
        if (!IsUnlocked || ServerSecret.MustRegister) return;
        if (!force && contribution == 0 && responseSuccessSync && DateTimeCheat.UtcNow - syncTime < staysFresh)
        {
            Announce(success: true);
            return;
        }
        (syncTime, responseSuccessSync) = (DateTimeCheat.UtcNow, false);
        var body = contribution > 0 ? new Fields { ["contribution"] = contribution } : [];
        App.ApiRequester?.DoPut(ClubsUrl + App.Player.id, body, (_, reply) => onRequestResponse(new(reply)));
    }

    protected override void OnCreate() => Object.Keep();

    static void Announce(bool success) => NotificationCenter.Post(OnClubSyncResponse, null, new() { ["success"] = success });

    void onRequestResponse(JsonDictionary reply)
    {
        var success = reply.getBool("success");
        if (success) TakeOwnClub(reply);
        Announce(success);
    }

    void TakeOwnClub(JsonDictionary reply)
    {
        DateTime? rankedOn = StoredText.TryDate(reply.getString("ranked_on"), out var day) ? day : null;
        // yesterday's reply has been overtaken by today's
        if (rankedOn < ClubLedger.Current.lastRanked) return;

        var club = userClubInfo = new(reply);
        responseSuccessSync = true;
        LocalClubContribution = Math.Max(LocalClubContribution, club.userMemberInfo?.contribution ?? 0);
        if (Rewards.Take(reply, club, rankedOn) is > 0 and var days) TrackRollover(club, (float)days);
    }

    static void TrackRollover(ClubInfo club, float days)
    {
        var (ledger, own) = (ClubLedger.Current, club.userMemberInfo?.prevContribution ?? 0);
        ledger.highestContribution = Math.Max(ledger.highestContribution, own);
        ledger.averageContribution = (ledger.averageContribution * ledger.totalDays + own) / (ledger.totalDays + days);
        ledger.totalDays += days;
        ledger.Save();
        App.Tracker.track(Events.CLUB_ROLLOVER, new()
        {
            ["Club Name"] = club.name,
            ["Participated Members"] = club.members.Count(member => member.prevContribution > 0),
            ["User Contributed"] = own > 0,
            ["Total Club Points by User"] = club.prevScore,
            ["Highest Points Contributed"] = ledger.highestContribution,
            ["Average User Contribution"] = ledger.averageContribution,
            ["Club Rank"] = club.prevRank,
            ["User Rank"] = club.userMemberInfo?.prevRank ?? 0,
            ["User Name"] = App.Player.Properties.profile_name,
            ["Active in the past 7 days"] = days <= 7,
            ["Active in the past 3 days"] = days <= 3,
            ["Active in the past 1 days"] = days <= 1,
            ["date"] = StoredText.Of(DateTimeCheat.UtcNow),
        });
    }
}
