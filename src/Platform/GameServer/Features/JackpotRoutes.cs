using System.Globalization;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>
/// The nine progressive pots. A pot is worth its start and what it has grown since it was won last, by a player or by
/// one of the simulated winners, of whom one comes at some moment of each of its rounds.
/// </summary>
public sealed class JackpotRoutes : ServerFeature
{
    const decimal SecondsOfAStep = 0.3m, MostClaimed = 1e24m;
    const int LongestName = 100;

    /// <summary>Shares no factor with the size of the population, so that nobody wins a pot twice running.</summary>
    const int WinnersApart = 1237;

    /// <summary>The machines on which simulated players win.</summary>
    public IReadOnlyList<string> Machines { get; set; } = [];

    GameFigures Figures => Server.Figures;

    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE jackpot_claims (
            pot TEXT PRIMARY KEY, player TEXT NOT NULL REFERENCES players(id), machine TEXT NOT NULL, value TEXT NOT NULL, time INTEGER NOT NULL);
        """,
    ];

    // no two rounds together last as long as a pot takes to reach its ceiling
    Pot[] Pots =>
    [
        new("standard", 10, 1m / 30800, 1m / 26800, 15, TimeSpan.FromHours(5)),
        new("mega", 100, 1m / 3080, 1m / 2680, 300, TimeSpan.FromHours(23)),
        new("epic", 1000, 1m / 1848, 1m / 1608, 5000, TimeSpan.FromDays(11)),
        OfOneMachine("cc_major", 25_000, 0.0075m, 10_000_000_000, TimeSpan.FromDays(3)),
        OfOneMachine("cc_grand", 1_250_000, 0.002m, 50_000_000_000, TimeSpan.FromDays(30)),
        OfOneMachine("dw_mini", 2_000, 0.01m, 10_000_000, TimeSpan.FromHours(4)),
        OfOneMachine("dw_minor", 10_000, 0.0075m, 10_000_000, TimeSpan.FromDays(1)),
        OfOneMachine("dw_major", 80_000, 0.0025m, 100_000_000, TimeSpan.FromDays(7)),
        OfOneMachine("dw_grand", 1_000_000, 0.001m, 1_000_000_000, TimeSpan.FromDays(30)),
    ];

    long NowInSeconds => (long)(Now - DateTime.UnixEpoch).TotalSeconds;

    protected internal override void MendTimes() => BringBack("jackpot_claims", "time", NowInSeconds);

    protected internal override void AddRoutes(RouteTable routes)
    {
        routes.Add("GET", "/api/jackpots", List);
        routes.Add("POST", "/api/jackpots", Claim);
    }

    JsonObject List(ServerRequest request)
    {
        var reply = new JsonObject { ["success"] = true, ["inc_rate"] = SecondsOfAStep };
        foreach (var pot in Pots) reply[pot.Type] = Describe(pot);
        return reply;
    }

    JsonObject Claim(ServerRequest request)
    {
        request.MustBeFrom(request.Text("user_id", 20));
        var type = request.Text("type", 20);
        if (!Pots.Any(pot => pot.Type == type)) throw new Refusal("\"type\" names no pot.");
        Database.Run("INSERT OR REPLACE INTO jackpot_claims (pot, player, machine, value, time) VALUES ($1, $2, $3, $4, $5)",
            type, request.Player.Id, request.Text("machine_name", LongestName), Text(request.Amount("value", MostClaimed)), NowInSeconds);
        return List(request);
    }

    JsonObject Describe(Pot pot)
    {
        var last = LastWin(pot, NowInSeconds);
        var winner = Server.Feature<Population>().Find(last.Winner)!;
        return new()
        {
            ["value"] = Text(ValueAfter(pot, NowInSeconds - last.Time)),
            ["default"] = Text(pot.Start),
            ["inc_min"] = Text(pot.LeastStep),
            ["inc_max"] = Text(pot.MostStep),
            ["max"] = Text(pot.Ceiling),
            ["last_win_membership"] = new JsonObject { ["name"] = winner.Name, ["avatar"] = winner.ShownAvatar, ["fbid"] = winner.NetworkId, ["m_id"] = winner.IdText },
            ["last_win_value"] = last.Value ?? Text(ValueAfter(pot, last.Time - LastWin(pot, last.Time - 1).Time)),
            ["last_win_machine"] = last.Machine,
            ["last_win_time"] = last.Time,
        };
    }

    decimal ValueAfter(Pot pot, long seconds) => Math.Round(Figures.FirstPack * (pot.Start + seconds / SecondsOfAStep * (pot.LeastStep + pot.MostStep) / 2));

    /// <summary>The latest win up to that time.</summary>
    Win LastWin(Pot pot, long time)
    {
        var round = time / (long)pot.Round.TotalSeconds;
        var simulated = SimulatedWin(pot, round);
        if (simulated.Time > time) simulated = SimulatedWin(pot, round - 1);

        var claims = Database.Read("SELECT time, player, machine, value FROM jackpot_claims WHERE pot = $1 AND time BETWEEN $2 AND $3",
            row => new Win(row.GetInt64(0), row.GetInt32(1), row.GetString(2), row.GetString(3)), pot.Type, simulated.Time, time);
        return claims.FirstOrDefault() ?? simulated;
    }

    Win SimulatedWin(Pot pot, long round)
    {
        var dice = Server.Dice($"jackpots/{pot.Type}/{round}");
        var length = (long)pot.Round.TotalSeconds;
        var time = round * length + dice.NextInt64(length);
        var machine = Machines.Count == 0 ? "" : Machines[dice.Next(Machines.Count)];
        return new(time, Population.FirstSimulatedId + (int)((round * WinnersApart + length) % Population.Size), machine, Value: null);
    }

    /// <summary>Its figures count in <see cref="GameFigures.JackpotUnit"/>; a step brings one to ten times the contribution.</summary>
    Pot OfOneMachine(string type, decimal start, decimal contribution, decimal ceiling, TimeSpan round)
    {
        return new(type, InPacks(start), InPacks(contribution), InPacks(10 * contribution), InPacks(ceiling), round);

        decimal InPacks(decimal units) => units * Figures.JackpotUnit / Figures.FirstPack;
    }

    static string Text(decimal amount) => amount.ToString(CultureInfo.InvariantCulture);

    /// <summary>Its figures count in first packs.</summary>
    sealed record Pot(string Type, decimal Start, decimal LeastStep, decimal MostStep, decimal Ceiling, TimeSpan Round);

    /// <param name="Value">What a player has claimed; a simulated winner gets what the pot held.</param>
    sealed record Win(long Time, int Winner, string Machine, string? Value);
}
