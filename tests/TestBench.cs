using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Runtime.CompilerServices;

namespace Brightwin.Tests;

/// <summary>What is the same for every test, whatever machine it runs on.</summary>
static class TestBench
{
    /// <summary>Nobody listens here, and unlike a port that was given back, no other test's server can take it.</summary>
    public const string NoServer = "http://127.0.0.1:9";

    /// <summary>Only what hangs takes this long, however busy the machine is.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromMinutes(20);

    /// <summary>Waits for what another thread or process does, and fails when that will never come.</summary>
    public static async Task Until(Func<bool> condition)
    {
        for (var waited = Stopwatch.StartNew(); !condition(); await Task.Delay(10)) Assert.True(waited.Elapsed < Patience, "It never came.");
    }

    [ModuleInitializer]
    internal static void ForgetTheMachinesSettings()
    {
        // as the program does
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
        // Windows doesn't heed this
        Environment.SetEnvironmentVariable("TZ", "UTC");
        TimeZoneInfo.ClearCachedData();
        HttpClient.DefaultProxy = new WebProxy();
        // other than this process, those that a test starts are over before well compiled methods pay
        Environment.SetEnvironmentVariable("DOTNET_TieredCompilation", "1");
        Environment.SetEnvironmentVariable("DOTNET_TieredPGO", "0");
    }
}
