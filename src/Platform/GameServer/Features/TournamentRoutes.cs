using System.Globalization;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>The definitions of the tournaments. The machines are dealt out among them; the game runs them by itself.</summary>
public sealed class TournamentRoutes : ServerFeature
{
    const int Version = 3, FromLevel = 6;

    /// <summary>The items of a definition after its prize, in their order.</summary>
    static readonly IReadOnlyList<string> fieldItems =
    [
        "first_players_low", "first_players_high", "seconds_between_plays", "drop_out_percent", "seconds_between_arrivals",
        "arrivals_low", "arrivals_high", "arrivals_extra", "bet_contribution", "most_contribution_in_packs",
    ];

    /// <summary>While it is off there are none.</summary>
    public bool HoldsTournaments { get; set; } = true;

    ContentFolder Content => Server.Content ?? ContentFolder.Own;

    protected internal override void AddRoutes(RouteTable routes) => routes.Add("GET", "/api/sim_tournaments", List);

    JsonObject List(ServerRequest request)
    {
        request.Whole("v", Version, Version);
        if (request.Text("platform", 1) != "a") throw new Refusal("\"platform\" must be \"a\".");
        var isOpen = HoldsTournaments && request.Player.Level >= FromLevel;
        return new() { ["success"] = true, ["tournaments"] = new JsonArray([.. isOpen ? Definitions() : []]) };
    }

    IEnumerable<JsonArray> Definitions()
    {
        var plans = Data("sim_tournaments").AsArray();
        var ofClubs = Data("calendar")["club_machines"]!.AsArray().Select(name => (string)name!);

        // dealt by the letters of its name, so that a machine stays with its tournament when others come
        var hands = Content.MachineOrder()
            .Where(machine => CanHost(machine) && !ofClubs.Contains(machine))
            .ToLookup(machine => machine.Sum(letter => letter) % plans.Count, machine => (JsonNode)machine);

        return plans.Select((plan, index) => new JsonArray(
        [
            plan!["name"]!.DeepClone(),
            (int)TimeSpan.FromMinutes((int)plan["minutes"]!).TotalSeconds,
            plan["minutes_after_midnight"]!.DeepClone(),
            new JsonArray([.. hands[index]]),
            ((decimal)plan["prize_in_packs"]! * Server.Figures.FirstPack).ToString(CultureInfo.InvariantCulture),
            .. fieldItems.Select(item => (JsonNode)plan[item]!.ToString()),
        ]));
    }

    JsonNode Data(string name) => JsonNode.Parse(File.ReadAllText(Content.File("data/" + name, ".json")!))!;

    bool CanHost(string machine)
    {
        var path = "machines/" + machine;
        return Content.Find(path) is not null && Content.FieldOf(path, "adventureLock") != "true" && Content.FieldOf(path, "showInLobby") != "false";
    }
}
