/*
 * Puts a player into a game whose clock and billing a test controls, and offers the steps that
 * sale tests share. Open starts the game in the lobby, Skip moves its clock, and Restart closes it
 * and opens another on the same folder, so that only what was saved lives on. The static shortcuts
 * ask for the current instance at each use, so they can still be used after a Restart.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

/// <summary>A player of level 5 in the lobby, on a Monday in the middle of a month, who can buy what a window offers.</summary>
public abstract class SaleDesk : IDisposable
{
    /// <summary>
    /// Outlives each single game and goes last, after the game that uses it.
    /// </summary>
    readonly TemporaryFolder folder = new();

    protected SaleDesk() => game = Open(new(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc));

    private protected TestGame game { get; private set; }

    protected static SalesHandler Sales => SalesHandler.Instance;

    protected static TimedSalesHandler Perks => TimedSalesHandler.Instance;

    protected static SaleWindowManager Windows => SaleWindowManager.Instance!;

    protected static BillingStandIn Billing => StandIn.Of<BillingStandIn>();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Moves the clock without running a frame; what depends on the time reacts in the steps that
    /// follow.
    /// </summary>
    protected void Skip(double minutes) => game.World.Epoch += TimeSpan.FromMinutes(minutes);

    protected void Restart(double minutesLater = 0)
    {
        // The time must be read before the game is disposed of, as the next one starts from it.
        var then = game.World.UtcNow.AddMinutes(minutesLater);
        game.Dispose();
        game = Open(then);
    }

    /// <summary>His last purchase lies so far back that no bonus for buying again comes in.</summary>
    protected void BeBuyer(float highestPrice, int daysAgo = 2) =>
        (game.Player.TotalPurchase, game.Player.LastPurchasePrice, game.Player.last_purchase) = (highestPrice, highestPrice, game.World.UtcNow.AddDays(-daysAgo));

    protected static void OpenJackpotOffer(string start = "06/14/2026") =>
        Prefs.SetString("seasonal", $$"""{"jackpotofferv2":{"a":{"enable":true,"start":"{{start}}","duration":7} } }""");

    /// <summary>
    /// Hands the manager an answer as if a server had sent it, so no request is needed.
    /// </summary>
    protected static void HoldTournament() => SimTournamentManager.Instance!.Definitions.requestResponse("",
        (Dictionary<string, object?>)Json.Deserialize("""{"success":true,"tournaments":[["Cup", 600, 0, ["Knight"], "1000"]]}""")!);

    protected void BuyWhatShows()
    {
        // The steps between the clicks let the sale's window and then the billing's open, and the
        // last ones let the purchase arrive.
        game.Step(2);
        game.Click("SaleBuyButton");
        game.Step(2);
        game.Click("StandInBuy");
        game.Step(8);
    }

    TestGame Open(DateTime now)
    {
        var opened = new TestGame(folder, today: now).InLobby();
        opened.Player.level = 5;
        return opened;
    }
}
