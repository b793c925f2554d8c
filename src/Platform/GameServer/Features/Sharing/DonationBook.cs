/*
 * Stores each donor's total per receiver and month, a queue of donations that a receiver's game
 * has yet to confirm, and the day up to which simulated members have donated to each player. New
 * donations go through Add, which raises the total and, for a real receiver, also queues an entry.
 * WaitingFor catches up on simulated donations, drops what the game has confirmed and returns the
 * rest in order of their ids. GivenThisMonth and Received read the same totals from either side,
 * so deleting totals changes both views.
 */
using System.Globalization;

namespace Brightwin.Platform;

/// <summary>A donation that its receiver's game hasn't confirmed yet.</summary>
sealed record WaitingDonation(int Id, int Donor, decimal Packs);

/// <summary>Who has donated how much to whom, counted in first credit packs. Each day some simulated members donate to a player.</summary>
public sealed class DonationBook : ServerFeature
{
    const int DonorsADay = 2, LongestAbsence = 3, MostThousandths = 40, LeastThousandths = 5, RandomDonors = 12, MostOnAPage = 20;

    Population Everybody => Server.Feature<Population>();

    /// <summary>
    /// Numbers the months without a gap: December 2024 is 24300 and January 2025 is 24301. It is
    /// never 0, so Received gets all months by asking for those other than 0.
    /// </summary>
    int Month => Now.Year * 12 + Now.Month;

    int Today => DateOnly.FromDateTime(Now).DayNumber;

    /// <summary>
    /// Amounts are kept as text and added up as decimals in Totals, not in SQL. The key of
    /// donation_totals lets Add replace a month's row instead of adding a second one.
    /// </summary>
    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE donation_totals (
            donor INTEGER NOT NULL, receiver INTEGER NOT NULL, month INTEGER NOT NULL, packs TEXT NOT NULL, PRIMARY KEY (donor, receiver, month));
        CREATE INDEX donation_totals_by_receiver ON donation_totals (receiver);
        CREATE TABLE donations_waiting (id INTEGER PRIMARY KEY AUTOINCREMENT, receiver INTEGER NOT NULL, donor INTEGER NOT NULL, packs TEXT NOT NULL);
        CREATE TABLE donation_days (member INTEGER PRIMARY KEY, day INTEGER NOT NULL);
        """,
    ];

    /// <summary>
    /// A stored day that lies ahead of today would keep the loop in LetSimulatedDonate from running
    /// until that day has passed.
    /// </summary>
    protected internal override void MendTimes() => BringBack("donation_days", "day", Today);

    /// <summary>Lets a dozen simulated members donate to a player at once.</summary>
    public void AddRandomDonations(int player)
    {
        // The ticks give each call a topic of its own, which serves both the choice of the donors
        // and their amounts.
        var topic = $"random donors/{player}/{Now.Ticks}";
        DonateSomething(Everybody.Some(topic, RandomDonors), player, Server.Dice(topic));
    }

    /// <summary>Everybody may give his whole limit again this month.</summary>
    internal void ForgetThisMonth() => Database.Run("DELETE FROM donation_totals WHERE month = $1", Month);

    /// <summary>
    /// Goes through all months, and also gives donors their room for this player back. Donations
    /// still waiting for the player stay queued.
    /// </summary>
    internal void ForgetReceived(int player) => Database.Run("DELETE FROM donation_totals WHERE receiver = $1", player);

    internal void Add(int donor, Member receiver, decimal packs)
    {
        // The row is replaced as a whole, so the sum so far has to be read and included. The
        // monthly limit is not checked here but in DonationRoutes.Donate, before it calls.
        Database.Run("INSERT OR REPLACE INTO donation_totals (donor, receiver, month, packs) VALUES ($1, $2, $3, $4)",
            donor, receiver.Id, Month, GivenThisMonth(donor).GetValueOrDefault(receiver.Id) + packs);
        // A simulated member has no game that would ever confirm the entry.
        if (receiver.IsSimulated) return;
        Database.Run("INSERT INTO donations_waiting (id, receiver, donor, packs) VALUES ($1, $2, $3, $4)", NextNumber("donations_waiting"), receiver.Id, donor, packs);
    }

    /// <summary>By receiver.</summary>
    public Dictionary<int, decimal> GivenThisMonth(int donor) => Totals("receiver", "donor = $1 AND month = $2", donor, Month);

    /// <summary>By donor.</summary>
    internal Dictionary<int, decimal> Received(int receiver, bool thisMonth = false) =>
        Totals("donor", $"receiver = $1 AND month {(thisMonth ? "=" : "<>")} $2", receiver, thisMonth ? Month : 0);

    /// <summary>The greatest donors, for a member's page.</summary>
    internal List<KeyValuePair<int, decimal>> BestDonors(int receiver, bool thisMonth = false) => [.. Received(receiver, thisMonth).OrderByDescending(total => total.Value).Take(MostOnAPage)];

    /// <param name="confirmed">The last one that has reached the player's game.</param>
    internal List<WaitingDonation> WaitingFor(Member player, int confirmed)
    {
        // Comes before the reading, so that today's simulated donations are already in this
        // answer.
        LetSimulatedDonate(player);
        // If an answer is lost, the game names the same id again, and the later entries are sent
        // once more.
        Database.Run("DELETE FROM donations_waiting WHERE receiver = $1 AND id <= $2", player.Id, confirmed);
        return Database.Read("SELECT id, donor, packs FROM donations_waiting WHERE receiver = $1 ORDER BY id",
            row => new WaitingDonation(row.GetInt32(0), row.GetInt32(1), row.GetDecimal(2)), player.Id);
    }

    internal static string Text(decimal packs) => packs.ToString(CultureInfo.InvariantCulture);

    /// <summary>Club mates donate, and those to whom the player has given. It begins on the day after he first asks.</summary>
    void LetSimulatedDonate(Member player)
    {
        // On the first call the last day defaults to today, so the loop does nothing and only the
        // day is stored.
        var today = Today;
        var last = Database.Read("SELECT day FROM donation_days WHERE member = $1", row => row.GetInt32(0), player.Id).FirstOrDefault(today);
        // Math.Max keeps the day from moving back, which would let days that are already done run
        // again.
        Database.Run("INSERT OR REPLACE INTO donation_days (member, day) VALUES ($1, $2)", player.Id, Math.Max(today, last));
        // Makes up for three days at most: with a last day of 100, today 102 gives days 101 and
        // 102, but today 110 gives only 108 to 110.
        for (var day = Math.Max(last, today - LongestAbsence) + 1; day <= today; day++)
        {
            var willing = Server.Feature<LeagueClubs>().MatesOf(player.Id).Union(Everybody.FindAll(GivenThisMonth(player.Id).Keys))
                .Where(member => member.IsSimulated && Server.Feature<SocialGraph>().AreOnTerms(player.Id, member.Id)).ToArray();
            var dice = Server.Dice($"donors/{player.Id}/{day}");
            dice.Shuffle(willing);
            DonateSomething(willing.Take(DonorsADay), player.Id, dice);
        }
    }

    void DonateSomething(IEnumerable<Member> donors, int player, Random dice)
    {
        // The upper bound of Next is exclusive, hence the 1 added: a donation is 0.005 to 0.040
        // packs.
        foreach (var donor in donors) Add(donor.Id, Everybody.Find(player)!, dice.Next(LeastThousandths, MostThousandths + 1) / 1000m);
    }

    /// <summary>
    /// The column and condition become part of the SQL text, so they must come from this class, and
    /// outside values go in as parameters. A member has one row per month, so 0.5 in May and 0.25
    /// in June become 0.75.
    /// </summary>
    Dictionary<int, decimal> Totals(string by, string condition, params object[] values) =>
        Database.Read($"SELECT {by}, packs FROM donation_totals WHERE {condition}", row => (Member: row.GetInt32(0), Packs: row.GetDecimal(1)), values)
            .GroupBy(row => row.Member).ToDictionary(rows => rows.Key, rows => rows.Sum(row => row.Packs));
}
