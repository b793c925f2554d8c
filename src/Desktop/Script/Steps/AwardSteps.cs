using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>The step that lets the game server give something.</summary>
static class AwardSteps
{
    [Step("award KIND AMOUNT", "lets the game server grant the player something with its next reply")]
    static string? Grant(DriveRun run, string award)
    {
        if (award.Split(' ') is not [var kind, var amount]) throw new ArgumentException("award needs a kind and an amount, such as: award credits 500.");
        run.Host.Server.Feature<ServerDeliveries>().AddAward(App.Player.id, kind, amount);
        return null;
    }
}
