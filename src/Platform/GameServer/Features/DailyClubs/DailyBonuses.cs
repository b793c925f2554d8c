namespace Brightwin.Platform;

/// <summary>The credits that a member has won up to today and up to the day before, with his club's places and as one of its best.</summary>
sealed record DailyTotals(int Day, long Rank, long FormerRank, long Mvp, long FormerMvp);

/// <summary>What a day's end brings the members of the ten best daily clubs, and the ten best members of each. It is for those who have scored; who doesn't ask on the next day misses it.</summary>
sealed class DailyBonuses : ServerFeature
{
    static readonly IReadOnlyList<int> ofClubs = [50_000, 25_000, 12_500, 7500, 5000, 2500, 2500, 2500, 2500, 2500], ofMembers = [5000, 2500, 1250, 750, 500, 250, 250, 250, 250, 250];

    DailyClubs Clubs => Server.Feature<DailyClubs>();

    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE daily_bonuses (
            member INTEGER PRIMARY KEY, day INTEGER NOT NULL, rank INTEGER NOT NULL, former_rank INTEGER NOT NULL, mvp INTEGER NOT NULL, former_mvp INTEGER NOT NULL);
        """,
    ];

    protected internal override void MendTimes() => BringBack("daily_bonuses", "day", Clubs.Today);

    /// <param name="yesterday">All clubs of that day, the best first.</param>
    public DailyTotals Of(int member, List<ClubDay> yesterday)
    {
        var known = Database.Read("SELECT day, rank, former_rank, mvp, former_mvp FROM daily_bonuses WHERE member = $1",
            row => new DailyTotals(row.GetInt32(0), row.GetInt64(1), row.GetInt64(2), row.GetInt64(3), row.GetInt64(4)), member).FirstOrDefault();
        if (known?.Day == Clubs.Today) return known;

        var totals = known is null ? new(Clubs.Today, 0, 0, 0, 0) : AddDay(known, member, yesterday);
        Database.Run("INSERT OR REPLACE INTO daily_bonuses (member, day, rank, former_rank, mvp, former_mvp) VALUES ($1, $2, $3, $4, $5, $6)",
            member, totals.Day, totals.Rank, totals.FormerRank, totals.Mvp, totals.FormerMvp);
        return totals;
    }

    DailyTotals AddDay(DailyTotals known, int member, List<ClubDay> yesterday)
    {
        var own = yesterday.FindIndex(day => day.Club == Clubs.ClubOf(member));
        var place = yesterday[own].RankOf(member);
        return new(Clubs.Today, known.Rank + (place > 0 ? Worth(ofClubs, own + 1) : 0), known.Rank, known.Mvp + Worth(ofMembers, place), known.Mvp);
    }

    long Worth(IReadOnlyList<int> bonuses, int place) => (long)bonuses.ElementAtOrDefault(place - 1) * Server.Figures.ClubMultiplier;
}
