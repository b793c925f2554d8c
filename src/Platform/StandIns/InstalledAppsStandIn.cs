/*
 * Keeps the installed packages as a set in a device file: openApp only shows a sheet, and its
 * Install button adds to the set that checkInstalledApps reads.
 */
namespace Brightwin.Platform;

/// <summary>The store pages of the maker's other games. Installing one only notes that it is installed.</summary>
public sealed class InstalledAppsStandIn : StandIn
{
    DeviceFile<HashSet<string>> installed;

    protected override string[] Plugins => ["InstalledAppsPlugin"];

    protected override void OnCreate() => installed = new("apps");

    /// <summary>
    /// One digit per package, in the order asked: "010" when only the second of three is installed.
    /// </summary>
    public string checkInstalledApps(string[] packages) => string.Concat(packages.Select(package => installed.Value.Contains(package) ? '1' : '0'));

    public void openApp(string package, string referrerMarket)
    {
        // A package missing from the list goes by its package name.
        var name = NetworkGames.All.FirstOrDefault(game => game.Package == package)?.Name ?? package;
        if (installed.Value.Contains(package)) StandInSheet.Show(name, "This pretend game is installed.\nThere is nothing to play.", new SheetChoice("Close"));
        else StandInSheet.Show(name, "Pretend store page. Nothing is downloaded.", new("Install", () => Install(package)), new("Close"));
    }

    void Install(string package)
    {
        installed.Value.Add(package);
        installed.Save();
        ReturnToGame();
    }
}
