namespace Brightwin;

/// <summary>Gets what a machine that isn't built in needs, its type's pack and its own, and leads into it once they are there.</summary>
public sealed class MachineLoader : MonoSingletonSelfGenerating<MachineLoader>
{
    internal const int TypePackVersion = 1;

    readonly HashSet<string> underWay = [];

    /// <summary>The machine that is entered when its pack arrives; a change of scene calls that off.</summary>
    public string machineDownloading { get; internal set; } = "";

    static LoadRemoteAsset Downloader => LoadRemoteAsset.Instance;

    /// <summary>Whether the machine can be entered as far as its files go.</summary>
    public static bool MachineLoaded(LevelDefinition level) =>
        !level.downloadOnly || PacksOf(level).All(pack => Downloader.AssetLoaded(pack.Name, pack.Version));

    public static bool MachineLoaded(string machineName) => LevelManager.getLevelDefinition(machineName, false) is not { } level || MachineLoaded(level);

    /// <summary>Whether one of its packs is being fetched, or waits for its turn.</summary>
    public static bool IsDownloading(string machineName) => Exists && Instance.underWay.Contains(machineName);

    /// <summary>Starts the download, unless it runs or isn't needed. After a failure the player is asked whether to try again.</summary>
    public void LoadMachineBundle(string machineName)
    {
        if (LevelManager.getLevelDefinition(machineName, true) is not { } level || MachineLoaded(level) || !underWay.Add(machineName)) return;
        Downloader.Tell(machineName, "progress", 0f);
        FetchNext(machineName, new(PacksOf(level)));
    }

    /// <summary>Enters a machine from any screen, after its download if it needs one. Of several that are asked for, the last counts.</summary>
    public void TryLoadingMachine(string machineName)
    {
        machineDownloading = MachineLoaded(machineName) ? "" : machineName;
        if (machineDownloading != "") LoadMachineBundle(machineName);
        else if (GameLevelLoadLogic.InGame) InGameLoadLevel.LoadOnceFree(machineName);
        else if (MachineStateManager_03.Instance is { } lobby && lobby.MachineButtons.ContainsKey(machineName)) lobby.ClickAMachine(machineName);
        else MachineStateManager_03.LaunchMachineFromAnyScene(machineName);
    }

    /// <summary>
    /// For each way into a machine: true when its pack is missing; the machine is then entered as soon as that has come, unless the
    /// player chooses another one before.
    /// </summary>
    public static bool WaitsForPack(string machineName)
    {
        if (!MachineLoaded(machineName))
        {
            Instance.TryLoadingMachine(machineName);
            return true;
        }
        Instance.machineDownloading = "";
        return false;
    }

    /// <summary>The machine isn't entered when its pack arrives; the download goes on.</summary>
    public static void CallOff(string machineName)
    {
        if (Exists && Instance.machineDownloading == machineName) Instance.machineDownloading = "";
    }

    protected override void OnCreate()
    {
        Object.Keep();
        NotificationCenter.Observe(this, Game.SCENE_LOADED);
    }

    void OnCurrentSceneDetected() => machineDownloading = "";

    // a machine that is called like its type has one pack for both
    static IEnumerable<(string Name, int Version)> PacksOf(LevelDefinition level)
    {
        var type = level.machineType.ToString();
        if (type != level.levelName && LevelManager.IsRemoteMachineType(level.machineType) && MachineTypeDefinition.Get(level.machineType) is { hasAssetBundle: true })
            yield return (type, TypePackVersion);
        yield return (level.levelName, level.bundleVersion);
    }

    void FetchNext(string machineName, Queue<(string Name, int Version)> packs)
    {
        var (name, version) = packs.Dequeue();
        Downloader.DownloadBundle(name, version, error =>
        {
            if (error is not null) Fail(machineName, name, error);
            else if (packs.Count > 0) FetchNext(machineName, packs);
            else NotifyMachineDownloaded(machineName);
        });
    }

    void NotifyMachineDownloaded(string machineName)
    {
        underWay.Remove(machineName);
        // wherever the player is by now
        if (!GameVariant.Current.autoDownload)
            App.Tracker.track(Events.MACHINE_MANUAL_DLOAD, new() { ["Machine Name"] = machineName, ["Math Type"] = LevelManager.getLevelDefinition(machineName, true)?.machineType.ToString() });
        // who is on his way elsewhere has chosen something else
        if (machineName != machineDownloading || TransitionUI.SceneChanges) return;
        if (GameLevelLoadLogic.InGame) TryLoadingMachine(machineName);
        // nor is he taken away from the settings, the store or the page about another machine
        else Attention.WhenFree(isHeld: static () => Attention.IsScreenTaken || TransitionUI.CoversScreen, then: () =>
        {
            if (machineName == machineDownloading) TryLoadingMachine(machineName);
        });
    }

    void Fail(string machineName, string pack, string error)
    {
        underWay.Remove(machineName);
        var wasWanted = machineName == machineDownloading;
        if (wasWanted) machineDownloading = "";
        if (pack != machineName) Downloader.Tell(machineName, "error", error);
        NoConnectionPopup.ShowPopup("machine:" + machineName, Localization.Localize("no_internet", "No Internet Connection"), again =>
        {
            if (again && wasWanted) TryLoadingMachine(machineName);
            else if (again) LoadMachineBundle(machineName);
        });
    }
}
