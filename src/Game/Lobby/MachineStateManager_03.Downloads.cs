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

    void AssetLoadingProgress(Notification news) => GetAMachineForLevel(news.Get<string>("machineName") ?? "")?.ShowDownload(news.Get<float>("progress"));
}
