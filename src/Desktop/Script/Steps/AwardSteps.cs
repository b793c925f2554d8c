/*
 * Gives the player awards through the simulated server, or timed sales directly through their
 * handler. Neither step waits for the effect.
 */
using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>The steps that give the player something.</summary>
static class AwardSteps
{
    [Step("award KIND AMOUNT", "lets the game server grant the player something with its next reply")]
    static string? Grant(DriveRun run, string award)
    {
        // Exactly two parts are accepted: "credits 500" gives kind "credits" and amount "500",
        // while a second space between them makes three parts and throws.
        if (award.Split(' ') is not [var kind, var amount]) throw new ArgumentException("award needs a kind and an amount, such as: award credits 500.");
        run.Host.Server.Feature<ServerDeliveries>().AddAward(App.Player.id, kind, amount);
        return null;
    }

    [Step("perk TYPE", "starts a perk, such as TimedSale4_Respin, for as long as it usually lasts")]
    static string? StartPerk(DriveRun run, string type)
    {
        TimedSalesHandler.Instance.GrantSale(Arguments.ParseName<SaleType>(type));
        return null;
    }
}
