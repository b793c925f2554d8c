using System.Text.Json.Nodes;
using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>What a run begins with.</summary>
public static class Beginning
{
    /// <summary>The game as players start it.</summary>
    public static void OfGame(GameHost host)
    {
        StandIn.InstallAll();
        // some countries are asked for their consent, and a script must meet the same everywhere
        if (host.OwnsTime) StandIn.Of<DeviceStandIn>().Country = "US";
        StandIn.Of<BillingStandIn>().Listing = BrightwinGame.StoreListing;
        StandIn.Of<AdsStandIn>().Machines = BrightwinGame.MachinesToAdvertise;
        BrightwinGame.Start(host.World, host.Server.Address, host.Variant);
        host.Server.ServesStaff = CompanyDevices.CompanyDevice;
        // what a script has changed in them outlives a restart
        if (host.Server.Knobs.Count == 0) host.Server.Knobs = JsonNode.Parse(BrightwinGame.BuiltInKnobs)!.AsObject();
        // in full, the best club's day would pay more than a week of play
        host.Server.Figures = new(CreditPacks.First, JackpotPots.PartnerUnit, Math.Max(Economy.clubIncentiveMultiplier / 10, 1), BrightwinGame.WelcomeCredits);
        host.Server.Feature<WelcomeGift>().IsOn |= host.Welcomes;
        host.Server.Feature<JackpotRoutes>().Machines = [.. LevelManager.Instance!.AllMachines.Where(level => level.progressiveJackPot).Select(level => level.displayName)];
        LetDeviceInterrupt();
    }

    /// <summary>Ads and reminders come from outside the game, and go by what it lets in.</summary>
    internal static void LetDeviceInterrupt()
    {
        StandIn.Of<AdsStandIn>().Mood = Unasked.Ads.MayCome() ? AdsMood.Normal : AdsMood.Videos;
        StandIn.Of<NotificationsStandIn>().ShowsCards = Unasked.Reminders.MayCome();
    }

    /// <summary>One scene without the game around it.</summary>
    public static Action<GameHost> OfScene(string name) => host =>
    {
        // a component that asks for the game's configuration starts the app
        App.ServerAddress = host.Server.Address;
        host.World.Scenes.Load(name);
        if (CompanyDevices.CompanyDevice) DebugPanelShortcuts.AddDebug();
    };

    /// <summary>The game, opened in the machine that was played last.</summary>
    static void OfLastMachine(GameHost host)
    {
        OfGame(host);
        LevelManager.Instance!.StartRoutine(LevelManager.Instance.LoadLastLevelImmediately());
    }

    /// <summary>The game, with "last" in the machine played last, or with a name the scene of that name, which may be written small.</summary>
    /// <param name="kind">What the name could have meant, for the message that there is none.</param>
    public static Action<GameHost> Of(string scene, string kind = "scene")
    {
        if (scene == "") return OfGame;
        if (scene == "last") return OfLastMachine;

        const string folder = "scenes/";
        var known = ContentFolder.Own.Paths.Where(p => p.StartsWith(folder, StringComparison.Ordinal)).Select(p => p[folder.Length..]).ToArray();
        var found = known.FirstOrDefault(name => name.Equals(scene, StringComparison.OrdinalIgnoreCase))
            ?? throw new ArgumentException($"There is no {kind} \"{scene}\". Scenes: {string.Join(", ", known.Where(StandsAlone))}.");
        return StandsAlone(found)
            ? OfScene(found)
            : throw new ArgumentException($"{found} needs the game around it: \"shot\" draws lobby, clubs, adventure and machine:NAME, and a script goes there.");
    }

    static bool StandsAlone(string scene) => GameLevelLoadLogic.GetCurrentLoadedScene(scene) == Game.GameScenes.unknown;
}
