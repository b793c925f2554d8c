namespace Brightwin;

/// <summary>Keeps the buttons of machines that come as packs up to their downloads.</summary>
public sealed partial class MachineStateManager_03
{
    /// <summary>Whether the lobby fetches missing machines without being asked.</summary>
    static bool AutoDownload => GameVariant.Current.autoDownload;

    /// <summary>Fetches every machine that is missing.</summary>
    public static void DownloadMachines()
    {
        foreach (var machineName in LevelManager.Instance?.MachinesToDownload.ToArray() ?? []) MachineLoader.Instance.LoadMachineBundle(machineName);
    }

    void AssetLoadingProgress(Notification news)
    {
        var machineName = news.Get<string>("machineName") ?? "";
        if (GetAMachineForLevel(machineName) is not { } button) return;
        button.ShowDownload(news.Get<float>("progress"));

        if (AutoDownload || news.Get<string>("completed") is null) return;
        TrackerManager.Instance.track("Machine Manually Downloaded", new()
        {
            ["Machine Name"] = machineName,
            ["Math Type"] = LevelManager.getLevelDefinition(machineName, true)?.machineType.ToString(),
        });
    }
}
