using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>The steps that act on the player's dealings with others.</summary>
static class SocialSteps
{
    [Step("social-network MOOD", "lets the social network be failing, so that it tells no names and friends, or be normal again")]
    static string? ChangeNetwork(DriveRun run, string mood)
    {
        StandIn.Of<SocialNetworkStandIn>().Mood = Arguments.ParseName<SocialNetworkMood>(mood);
        // Allowed with every mood, normal included.
        return LoggedErrors.Allow(run, "FBSDK");
    }

    [Step("revoke-account", "takes the device's account from the game, as in the device's settings; the game hears of it at its next start")]
    static string? Revoke(DriveRun run, string rest)
    {
        StandIn.Of<PlatformSignInStandIn>().Revoke();
        return null;
    }

    [Step("letter KIND VALUE", "lets support put a gift into the player's inbox, such as: letter credits 500")]
    static string? Letter(DriveRun run, string gift)
    {
        // Split into two parts at most, so the value may itself contain spaces.
        if (gift.Split(' ', 2) is not [var kind, var value]) throw new ArgumentException("letter needs a kind and a value, such as: letter credits 500.");
        // The server's inbox takes a numeric id; an id that isn't a number means that the player
        // isn't registered yet.
        if (!int.TryParse(App.Player.id, out var player)) return "the server doesn't know the player yet";
        run.Host.Server.Feature<Inbox>().Send(Population.SupportId, player, "With our thanks for playing.", kind, value);
        return null;
    }
}
