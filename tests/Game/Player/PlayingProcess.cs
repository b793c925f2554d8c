using System.Diagnostics;

namespace Brightwin.Tests;

/// <summary>A process that plays, saves and flushes for ever and tells the number of plays whenever it has waited for the disk; a test kills it.</summary>
static class PlayingProcess
{
    const string Command = "play-for-ever";

    /// <summary>What a player owns who has played that often.</summary>
    public static decimal CreditsAfter(int plays) => 600 + 7 * plays;

    static int Main(string[] arguments)
    {
        if (arguments is [KilledPurchaseTests.Command, var data, var moment, var saved]) return KilledPurchaseTests.BuyAndDie(data, moment, bool.Parse(saved));
        if (arguments is not [Command, var folder, var address]) return 2;
        using var world = new World(folder);
        var player = App.Player;
        player.Load();
        App.ApiRequester = new(address);
        App.Storage = new("");
        new SceneObject("scene").Add<PrefsSerializationManager>();
        while (true)
        {
            player.experience++;
            Wallet.Pay(7, "Reel", claim: () => player.LifetimePlays++);
            ServerHandler.Instance.RequestDataFlush();
            world.Step();
            if (player.LifetimePlays % 3 != 0) continue;
            Prefs.Store.AwaitSaves();
            Console.WriteLine(player.LifetimePlays);
        }
    }

    /// <summary>Runs one such process, kills it after that many frames or a few more, and returns the last number it told.</summary>
    public static int RunAndKill(string folder, string address, int plays)
    {
        var start = new ProcessStartInfo("dotnet", ["exec", typeof(PlayingProcess).Assembly.Location, Command, folder, address]) { RedirectStandardOutput = true };
        using var process = Process.Start(start)!;
        var last = 0;
        for (var i = 0; i < plays; i++)
            last = int.Parse(process.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The playing process ended by itself."));
        process.Kill();
        while (process.StandardOutput.ReadLine() is { } line)
            if (int.TryParse(line, out var told) && told > last) last = told;
        process.WaitForExit();
        return last;
    }
}
