/*
 * Serves the list of other games with the one promoted this week, and their icons as PNG images.
 * Both routes draw on All, whose order is also the order of promotion.
 */
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>The maker's other games, all pretend, with their icons. Each Monday the next one is promoted.</summary>
sealed class NetworkGames : ServerFeature
{
    const int DaysInWeek = 7;

    public static readonly IReadOnlyList<OtherGame> All =
    [
        new("Brightwin Bingo", "example.brightwin.bingo", "bingo.png", GameIcon.Bingo),
        new("Brightwin Solitaire", "example.brightwin.solitaire", "solitaire.png", GameIcon.Solitaire),
        new("Brightwin Gems", "example.brightwin.gems", "gems.png", GameIcon.Gems),
    ];

    public sealed record OtherGame(string Name, string Package, string Asset, GameIcon Icon);

    protected internal override void AddRoutes(RouteTable routes)
    {
        routes.Add("GET", "/api/network_games", List);
        routes.AddOpenFile("/network_games/*", "image/png", Icon);
    }

    JsonObject List(ServerRequest request)
    {
        if (request.Text("platform", 1) != "a") throw new Refusal("\"platform\" must be \"a\".");
        // day 0 was a Monday
        var week = DateOnly.FromDateTime(Now).DayNumber / DaysInWeek;
        // Week 4 gives 4 % 3 = 1, the second game. Adding a game to All changes the divisor and so
        // can change the current pick. Describe builds a new object here, so include_purchasers
        // stays out of the full list.
        var promoted = Describe(All[week % All.Count]);
        promoted["include_purchasers"] = true;
        return new() { ["network_games"] = new JsonArray([.. All.Select(Describe)]), ["network_promos"] = new JsonArray(promoted) };
    }

    static JsonObject Describe(OtherGame game) => new() { ["name"] = game.Name, ["package_name"] = game.Package, ["asset"] = game.Asset };

    /// <summary>
    /// The last part of the path must equal an Asset exactly, including case; anything else is
    /// refused.
    /// </summary>
    static byte[] Icon(ServerRequest request) =>
        (All.FirstOrDefault(one => one.Asset == request.Path[^1]) ?? throw new Refusal("There is no such icon.")).Icon.ToPng();
}
