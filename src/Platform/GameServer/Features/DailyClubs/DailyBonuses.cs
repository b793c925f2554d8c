namespace Brightwin.Platform;

/// <summary>What a member has earned by the places of his club and by his own places in it, in credits: in all, and until the last day that ended.</summary>
sealed record BonusTotals(long Rank, long FormerRank, long Mvp, long FormerMvp);

/// <summary>
/// The bonuses of the daily clubs. Each ended day is settled when a member next asks. One counts for him if he has scored for
/// his club on the day before; what he earned earlier and didn't fetch is past.
/// </summary>
sealed class DailyBonuses : ServerFeature
{
    static readonly IReadOnlyList<int> rankBonuses = [50_000, 25_000, 12_500, 7500, 5000, 2500, 2500, 2500, 2500, 2500];
    static readonly IReadOnlyList<int> mvpBonuses = [5000, 2500, 1250, 750, 500, 250, 250, 250, 250, 250];

    DailyClubs Clubs => Server.Feature<DailyClubs>();

    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE daily_bonuses (
            member INTEGER PRIMARY KEY, day INTEGER NOT NULL, rank INTEGER NOT NULL, former_rank INTEGER NOT NULL, mvp INTEGER NOT NULL, former_mvp INTEGER NOT NULL);
        """,
    ];

    public BonusTotals Of(int member)
    {
        var (day, totals) = Database.Read("SELECT day, rank, former_rank, mvp, former_mvp FROM daily_bonuses WHERE member = $1",
            row => (row.GetInt32(0), new BonusTotals(row.GetInt64(1), row.GetInt64(2), row.GetInt64(3), row.GetInt64(4))), member)
            is [var kept] ? kept : (0, new(0, 0, 0, 0));
        if (day >= Clubs.Today) return totals;

        var (club, yesterday) = (Clubs.ClubOf(member), Clubs.Table(Clubs.Today - 1));
        var own = yesterday.Single(one => one.Club == club).RankOf(member);
        var (rank, mvp) = own == 0 ? (0, 0) : (Bonus(rankBonuses, DailyClubs.RankOf(club, yesterday)), Bonus(mvpBonuses, own));
        totals = new(totals.Rank + rank, totals.Rank, totals.Mvp + mvp, totals.Mvp);
        Database.Run("INSERT OR REPLACE INTO daily_bonuses (member, day, rank, former_rank, mvp, former_mvp) VALUES ($1, $2, $3, $4, $5, $6)",
            member, Clubs.Today, totals.Rank, totals.FormerRank, totals.Mvp, totals.FormerMvp);
        return totals;
    }

    long Bonus(IReadOnlyList<int> bonuses, int place) => (long)Clubs.RewardMultiplier * bonuses.ElementAtOrDefault(place - 1);
}
