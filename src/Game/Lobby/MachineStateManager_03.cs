using System.Collections;

namespace Brightwin;

/// <summary>Fills the lobby with a button for each machine, and keeps them up to what the player may do there.</summary>
public sealed partial class MachineStateManager_03 : MonoSingleton<MachineStateManager_03>, SceneInitComponent
{
    /// <summary>Buttons that one frame takes care of.</summary>
    const int YieldBatchSize = 3;

    const int FramesBeforeCreation = 3, FramesOfAFirstPass = 4;
    const float SecondsBeforeCentering = 0.2f, HoursUntilFresh = 48;

    readonly Dictionary<string, MachineDisplayRoot_03> machineButtons = [];

    List<Picture> shownFirst = [];
    bool finishedPopulating, updateRequestedWhilePopulating;

    public Template<MachineDisplayRoot_03> machineDisplayPrefab;

    /// <summary>The strip that the buttons lie on; known as soon as it has started.</summary>
    public MachineButtonSliderController? sliderController { get; private set; }

    /// <summary>The button on which this lobby opens, whatever was played last. Of several the last one counts.</summary>
    public SceneObject? OverrideCenterOnMachine
    {
        get;
        set
        {
            if (field != null) Log.Warn("Machine Centering Override Fighting");
            field = value;
        }
    }

    /// <summary>The buttons by the names of their machines.</summary>
    public IReadOnlyDictionary<string, MachineDisplayRoot_03> MachineButtons => machineButtons;

    /// <summary>The loader leaves when the buttons stand and nothing on the screen is still being painted.</summary>
    public bool IsComplete => finishedPopulating && !shownFirst.Exists(LateAssets.IsComing);

    public MachineDisplayRoot_03? GetAMachineForLevel(string machineName) => machineButtons.GetValueOrDefault(machineName);

    /// <summary>What takes the taps on a machine.</summary>
    public MachineButton? TileOf(string machineName) => GetAMachineForLevel(machineName)?.Object.GetBelow<MachineButton>(withInactive: true);

    /// <summary>Looks again at what each machine is for the player; to be called after anything that may change it.</summary>
    public void OnCheckMachineButtonStates()
    {
        if (finishedPopulating) StartRoutine(CheckMachineStates().GetEnumerator());
        else updateRequestedWhilePopulating = true;
    }

    /// <summary>The lobby is being left: nothing more is made, looked at or centred.</summary>
    public void HandleSceneTransitionStarted() => StopAllRoutines();

    protected override void InitMonoSingleton()
    {
        // only the first lobby of a game has a loader that waits for it
        if (IsBehindLoader) StaticSceneLoadProgress.AddInitComponent(this);
        NotificationCenter.Observe(this, MachineButtonSliderController.OnMachineButtonSliderControllerReady, LoadRemoteAsset.AssetLoadingProgress, News.OnLevelManagerResponse,
            News.TrustingServerData);
    }

    /// <summary>A release date may have passed while the player was away.</summary>
    protected override void OnFocus(bool focused)
    {
        if (focused && !InAppPurchasesManager.inPurchaseIntent) OnCheckMachineButtonStates();
    }

    void OnDataReady() => OnCheckMachineButtonStates();

    /// <summary>The progress that the server has brought has its own stars and jackpots, also on machines that stay open.</summary>
    void TrustingServerData()
    {
        foreach (var button in machineButtons.Values)
            if (button.currentState != MachineButtonState.uninitialized) button.updateButtonDisplay(button.currentState);
        MachineStateChanged = true;
        OnCheckMachineButtonStates();
    }

    void OnMachineButtonSliderControllerReady(Notification notification)
    {
        if (sliderController != null) return;
        sliderController = (MachineButtonSliderController)notification.sender!;
        sliderController.gridObject.customSortingFunction = SortMachineTransforms;
        InitializeAndGenerateButtons();
    }

    /// <summary>Fills the strip.</summary>
    public void InitializeAndGenerateButtons()
    {
        if (sliderController == null) return;
        NotificationCenter.Observe(this, News.OnDataReady);
        StartRoutine(PopulateMachineButtons(sliderController));
    }

    IEnumerator PopulateMachineButtons(MachineButtonSliderController slider)
    {
        for (var i = 0; i < FramesBeforeCreation && !IsBehindLoader; i++) yield return Wait.FrameEnd;

        foreach (var pause in InBatches(LevelManager.Instance?.EasyMachines.Keys ?? [], name => CreateMachineButton(name, slider.gridObject.Object))) yield return pause;
        NotificationCenter.Post(News.OnMachinesCreated, this);
        if (AutoDownload) DownloadMachines();
        foreach (var pause in CheckMachineStates()) yield return pause;

        allowMachineLaunching = true;
        slider.EnableGridObject();
        if (MachineToCenter(slider) is { } place) slider.ShowAtOnce(place);
        else ShowBeginning(slider);
        shownFirst = [.. InView<Texture>(slider).Select(texture => texture.mainTexture).OfType<Picture>()];
        shownFirst.ForEach(LateAssets.Begin);
        if (IsBehindLoader) FirstPictures.Note(shownFirst, InView<Sprite>(slider).Select(sprite => sprite.sprite));
        StartRoutine(CenterOnMachine(slider));
        NotificationCenter.Post(News.OnMachinesRepositioned, this);
        finishedPopulating = true;
        if (updateRequestedWhilePopulating) OnCheckMachineButtonStates();
        updateRequestedWhilePopulating = false;
        NotificationCenter.Post(News.OnCarouselReady, this);
    }

    // the other machines are painted as they come near
    IEnumerable<T> InView<T>(MachineButtonSliderController slider) where T : Widget
    {
        var away = machineButtons.Values.Where(button => !slider.IsInView(button.Object)).SelectMany(button => button.Object.GetAllBelow<T>());
        return Find.All<T>().Except(away);
    }

    /// <summary>Takes a button out of the lobby for good.</summary>
    public void RemoveMachine(MachineDisplayRoot_03 root)
    {
        if (GetAMachineForLevel(root.MachineName) == root)
        {
            machineButtons.Remove(root.MachineName);
            lastMachineButtonStates.Remove(root.MachineName);
        }
        root.Object.Destroy();
        sliderController?.RefreshSlider();
    }

    // the catalogue shows other machines than before
    void OnLevelManagerResponse()
    {
        if (!finishedPopulating || sliderController == null || LevelManager.Instance is not { } catalogue) return;
        foreach (var (name, button) in machineButtons)
            if (!catalogue.EasyMachines.ContainsKey(name)) button.MarkToDestroy();
        foreach (var name in catalogue.EasyMachines.Keys)
            if (GetAMachineForLevel(name) is null or { isGoing: true }) CreateMachineButton(name, sliderController.gridObject.Object);
        OnCheckMachineButtonStates();
    }

    void CreateMachineButton(string machineName, SceneObject grid)
    {
        var button = machineDisplayPrefab.Copy(grid);
        button.MachineName = machineName;
        button.Object.SetActive(false);
        machineButtons[machineName] = button;
        lastMachineButtonStates.Remove(machineName);
    }

    /// <summary>What follows the machines that the player's level still locks; null when it locks none.</summary>
    SceneObject? FirstOpenMachine => machineButtons.Values
        .Where(static button => button.Object.ActiveSelf && button.currentState > MachineButtonState.lockedLevel)
        .MinBy(static button => button.Object.SiblingIndex) is { } first
        && machineButtons.Values.Any(static button => button.currentState == MachineButtonState.lockedLevel) ? first.Object : null;

    IEnumerator CenterOnMachine(MachineButtonSliderController slider)
    {
        yield return Wait.Seconds(SecondsBeforeCentering);
        // a quick player isn't taken back
        if (slider.IsMoving) yield break;
        if (MachineToCenter(slider) is { } machine) slider.centerOnMachine(machine);
        else ShowBeginning(slider);
    }

    /// <summary>A new or long absent player sees the beginning, any other the machine played last. Locked ones stay beyond the left edge.</summary>
    SceneObject? MachineToCenter(MachineButtonSliderController slider)
    {
        if (OverrideCenterOnMachine != null) return OverrideCenterOnMachine;
        return !IsFresh && GetAMachineForLevel(LevelManager.currentLevelName) is { } last && KeepsLockedAway(slider, last) ? last.Object : null;
    }

    static bool IsFresh => App.Player.experience == 0 || (DateTimeCheat.UtcNow - LevelManager.lastLevelPlayedDate).TotalHours > HoursUntilFresh
        || hasClubEvent.IsTrue();

    /// <summary>The machines that are open, or all from the first one on if an event of the player's club stands there, or the tile of the jackpot mode that he comes from.</summary>
    void ShowBeginning(MachineButtonSliderController slider)
    {
        var isWantedBefore = hasClubEvent.IsTrue() || (!IsFresh && LevelManager.currentLevelName == LevelManager.JackpotMode);
        if (FirstOpenMachine is { } first && !isWantedBefore) slider.ShowFrom(first);
        else slider.setToLeftmostMachine();
    }

    bool KeepsLockedAway(MachineButtonSliderController slider, MachineDisplayRoot_03 inTheMiddle) =>
        FirstOpenMachine is not { } first || inTheMiddle.currentState <= MachineButtonState.lockedLevel || slider.HidesWhatIsBefore(first, inTheMiddle.Object);

    /// <summary>The first lobby of a game is filled behind the loader, where a long frame costs nothing and every further one time.</summary>
    static bool IsBehindLoader => !MainSceneLoaderWindow.hasLoadedMainMenuOnce;

    /// <summary>
    /// Handles some items in each frame, so that none of them takes long; while the player waits for the buttons, more of them,
    /// and behind the loader all at once.
    /// </summary>
    IEnumerable<object?> InBatches<T>(IEnumerable<T> items, Action<T> handle)
    {
        var all = items.ToArray();
        if (IsBehindLoader)
        {
            Array.ForEach(all, handle);
            yield break;
        }
        var batch = finishedPopulating ? YieldBatchSize : Math.Max(YieldBatchSize, all.Length / FramesOfAFirstPass);
        var handled = 0;
        foreach (var item in all)
        {
            handle(item);
            if (++handled % batch == 0) yield return null;
        }
    }
}
