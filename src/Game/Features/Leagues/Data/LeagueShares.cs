namespace Brightwin;

/// <summary>What the player has won for his club: league points, or coins for one of its events.</summary>
sealed class LeagueShare
{
    public const int NoEvent = -1;

    public int club, points, eventId = NoEvent;

    /// <summary>In first credit packs, and the same in credits.</summary>
    public decimal coins, winnings;

    /// <summary>The name under which the server counts it once, however often it is sent; empty before the first time.</summary>
    public string parcel = "";

    public void Add(LeagueShare other)
    {
        points = (int)Math.Min((long)points + other.points, int.MaxValue);
        (coins, winnings) = (coins + other.coins, winnings + other.winnings);
    }
}

/// <summary>
/// Brings the shares to the server, one after another. What was won while it was gone, or as the game closed, is stored and
/// goes with a later poll.
/// </summary>
sealed class LeagueShares
{
    bool isSending;

    static LeaguesDataController DAO => LeaguesManager.DAO;

    static List<LeagueShare> Unsent => LeaguesRecord.Current.unsentShares;

    public void Add(LeagueShare won)
    {
        if (Unsent.Find(one => one.parcel == "" && (one.club, one.eventId) == (won.club, won.eventId)) is { } waiting) waiting.Add(won);
        else Unsent.Add(won);
        LeaguesRecord.Current.Save();
        SendNext();
    }

    public void SendNext()
    {
        if (isSending || !DAO.HasClub) return;
        // his former club gets nothing more from him
        Unsent.RemoveAll(share => share.club != DAO.MyProfile.GuildServerId);
        if (Unsent is not [var next, ..]) return;
        if (next.parcel == "") LeaguesRecord.Change(_ => next.parcel = Guid.NewGuid().ToString("N"));
        isSending = true;
        Send(next).Finally(outcome =>
        {
            isSending = false;
            if (outcome == LeagueOutcome.Unanswered) return;
            LeaguesRecord.Change(record => record.unsentShares.Remove(next));
            SendNext();
        });
    }

    static LeagueCall Send(LeagueShare share) => share.eventId == LeagueShare.NoEvent
        ? LeaguesManager.API.ContributePoints(share.points, share.parcel, _ => LeaguesTracker.AddLeaguePointsContributionFromSlots(share.points))
        : LeaguesManager.API.ContributeCoinsToEvent(share.eventId, share.coins, share.parcel, reply =>
        {
            if (reply.Part("event") is not null) LeaguesTracker.AccumulateEventContribution(share.winnings);
        });
}
