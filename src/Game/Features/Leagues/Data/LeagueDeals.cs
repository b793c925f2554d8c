namespace Brightwin;

/// <summary>Credits that change hands for something that the server is asked to do.</summary>
sealed class LeagueDeal
{
    public enum Kinds { Contribution, Founding, ProCoins }

    public Kinds kind;

    /// <summary>The price; of <see cref="Kinds.ProCoins"/> what the player gets.</summary>
    public decimal credits;

    /// <summary>What the player's record said before: his last contribution's time, his club, or the day of his last pro coins.</summary>
    public int before;

    /// <summary>Of a contribution: the club as it was, and what it has received with this one, in credits. Its record may come only later.</summary>
    public int club, clubTier, clubLevel;
    public string clubName = "";
    public decimal clubTotal;

    public bool ShowsIn(GuildMember me) => kind switch
    {
        Kinds.Contribution => me.contributedAt > before,
        Kinds.Founding => me.GuildMaster && me.GuildServerId != before,
        _ => me.lastProRewardDay > before,
    };
}

/// <summary>
/// Takes the price of a club or a contribution, and pays a pro member's daily coins. A deal is stored together with its price
/// before it is sent, and the price comes back when the server refuses. When no reply comes, the player's next record shows
/// whether the server has done it.
/// </summary>
sealed class LeagueDeals
{
    /// <summary>The player reads why the server has refused before his price comes back.</summary>
    const float SecondsBeforeRefund = 0.8f;

    readonly List<LeagueDeal> underWay = [];

    /// <summary>Nobody knows yet whether the server has done it.</summary>
    public static bool IsOpen(LeagueDeal.Kinds kind) => LeaguesRecord.Current.openDeals.Exists(open => open.kind == kind);

    /// <summary>False when the player can't pay, or while another of its kind is undecided; nothing is sent then.</summary>
    public bool Begin(LeagueDeal deal, Func<LeagueCall> send, Action<bool>? ended)
    {
        if (IsOpen(deal.kind))
        {
            LeaguesManager.ResetRefreshTime();
            return false;
        }
        var price = deal.kind == LeagueDeal.Kinds.ProCoins ? 0 : deal.credits;
        if (!Wallet.Spend(price, SourceOf(deal), deliver: () => LeaguesRecord.Change(record => record.openDeals.Add(deal)))) return false;
        underWay.Add(deal);
        send().Finally(outcome =>
        {
            underWay.Remove(deal);
            var isDone = outcome <= LeagueOutcome.Flushed;
            if (outcome != LeagueOutcome.Unanswered) Close(deal, isDone);
            ended?.Invoke(isDone);
        });
        return true;
    }

    public void SettleUnanswered(GuildMember me)
    {
        foreach (var deal in LeaguesRecord.Current.openDeals.Except(underWay).ToList()) Close(deal, deal.ShowsIn(me));
    }

    static string SourceOf(LeagueDeal deal) => deal.kind switch
    {
        LeagueDeal.Kinds.Contribution => "league_coins_contribution",
        LeagueDeal.Kinds.Founding => "Leagues Create Club",
        _ => "Leagues Pro Membership Collect",
    };

    static void Close(LeagueDeal deal, bool isDone)
    {
        using var write = Prefs.InOneWrite();
        // it is gone when another player's progress has been restored meanwhile
        if (!LeaguesRecord.Current.openDeals.Remove(deal)) return;
        LeaguesRecord.Current.Save();
        if (deal.kind == LeagueDeal.Kinds.ProCoins)
        {
            if (!isDone) return;
            LeaguesRecord.Keep(ref LeaguesRecord.Current.proCoinsDay, LeaguesManager.DAO.MyProfile.lastProRewardDay);
            Wallet.Pay(deal.credits, SourceOf(deal));
        }
        else if (!isDone) Wallet.Pay(deal.credits, CreditSource.Untracked(SourceOf(deal)), showIn: SecondsBeforeRefund);
        else if (deal.kind == LeagueDeal.Kinds.Contribution) LeaguesTracker.AddDirectCreditContribution(deal);
    }
}
