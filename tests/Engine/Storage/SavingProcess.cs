using System.Diagnostics;

namespace Brightwin.Tests;

/// <summary>A process that saves settings for ever and tells the number of each finished save; a test kills it.</summary>
static class SavingProcess
{
    const string Command = "save-for-ever";

    static int Main(string[] arguments)
    {
        if (arguments is not [Command, var folder]) return 2;
        var store = new SettingsStore(folder);
        for (var number = store.GetInt("number") + 1; ; number++)
        {
            store.SetInt("number", number);
            store.SetString("copy", new string((char)('a' + number % 26), 2000) + number);
            store.Save();
            Console.WriteLine(number);
        }
    }

    /// <summary>Runs one such process, kills it after about that many saves, and returns the last number it told.</summary>
    public static int RunAndKill(string folder, int saves)
    {
        var start = new ProcessStartInfo("dotnet", ["exec", typeof(SavingProcess).Assembly.Location, Command, folder]) { RedirectStandardOutput = true };
        start.Environment["DOTNET_TieredPGO"] = "0";
        using var process = Process.Start(start)!;
        var last = 0;
        for (var i = 0; i < saves; i++)
            last = int.Parse(process.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The saving process ended by itself."));
        process.Kill();
        while (process.StandardOutput.ReadLine() is { } line) last = int.TryParse(line, out var told) && told > last ? told : last;
        process.WaitForExit();
        return last;
    }
}
