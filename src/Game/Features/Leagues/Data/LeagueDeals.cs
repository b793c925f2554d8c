namespace Brightwin;

/// <summary>Credits that change hands once the server has agreed.</summary>
sealed class LeagueDeal
{
    public enum Kinds { Contribution, Founding, ProCoins }

    public Kinds kind;
    public decimal credits;

    /// <summary>What the player's record said before: his last contribution's time, his club, or the day of his last pro coins.</summary>
    public int before;

    public bool ShowsIn(GuildMember me) => kind switch
    {
        Kinds.Contribution => me.contributedAt > before,
        Kinds.Founding => me.GuildMaster && me.GuildServerId != before,
        _ => me.lastProRewardDay > before,
    };
}

/// <summary>
/// Takes the price of a club or a contribution, and pays a pro member's daily coins. A deal is stored before it is sent: when
/// no reply comes, the player's next record shows whether the server has done it.
/// </summary>
sealed class LeagueDeals
{
    readonly List<LeagueDeal> underWay = [];

    /// <summary>False while another of its kind is undecided; nothing is sent then.</summary>
    public bool Begin(LeagueDeal deal, Func<LeagueCall> send, Action<bool>? ended)
    {
        if (LeaguesRecord.Current.openDeals.Exists(open => open.kind == deal.kind))
        {
            LeaguesManager.ResetRefreshTime();
            return false;
        }
        LeaguesRecord.Change(record => record.openDeals.Add(deal));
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

    static void Close(LeagueDeal deal, bool isDone)
    {
        using var write = Prefs.InOneWrite();
        LeaguesRecord.Change(record => record.openDeals.Remove(deal));
        if (!isDone) return;
        switch (deal.kind)
        {
            case LeagueDeal.Kinds.Contribution:
                Wallet.Take(deal.credits, "league_coins_contribution");
                LeaguesTracker.AddDirectCreditContribution(deal.credits);
                break;
            case LeagueDeal.Kinds.Founding:
                Wallet.Take(deal.credits, "Leagues Create Club");
                break;
            default:
                Wallet.Pay(deal.credits, "Leagues Pro Membership Collect");
                break;
        }
    }
}
