using System.Collections;

namespace Brightwin;

/// <summary>The way from the scene's first frame to reels that can spin.</summary>
public sealed partial class ReelsManager
{
    const float SecondsBeforeResuming = 0.8f;

    List<Picture> shownFirst = [];

    /// <summary>The curtain leaves when the reels can spin, and neither their symbols nor the controls are still being painted.</summary>
    public bool IsComplete => IsInitialized && !shownFirst.Exists(LateAssets.IsComing);

    protected override void OnStart()
    {
        var level = LevelManager.CurrentLevel;
        currentmachineReelsHandler = MachineReelsHandler.Create(level.machineType);
        reelsCamera = Object.GetAbove<Camera>();
        if (reelsCamera == null) D.LogClientError("Did not find reels camera", Object);
        spinStyle = level.spinStyle;
        if (WinBoxes.Instance is { } boxes) boxes.onCreationComplete = OnWinBoxesComplete;

        CreateReels();
        LoadEffects();
        currentmachineReelsHandler.Init();
        Sound.LoadSpinLoops();
        Telling.FetchWindows();
    }

    void LoadEffects()
    {
        if (reelFX == null) return;
        foreach (var effect in MachineTypeDefinition.Current?.reelFX ?? []) reelFX.LoadReelFX(effect.Value);
        reelFX.LoadOnDemand("Anticipation (ReelFX)");
        reelFX.LoadOnDemand("Nudge (ReelFX)");
        if (!CompanyDevices.CompanyDevice) return;
        reelFX.LoadOnDemand("DebugFixedLine (ReelFX)");
        reelFX.LoadOnDemand("DebugReelArrays (ReelFX)");
        reelFX.LoadOnDemand("DebugReelsManager (ReelFX)");
    }

    /// <summary>Lays out a grid like the reels.</summary>
    public void SetUpGridForReels(UIGrid grid)
    {
        var level = LevelManager.CurrentLevel;
        grid.maxPerLine = level.reelsPerLine;
        (grid.cellWidth, grid.cellHeight) = (level.gridColumnWidth, level.reelColumnBGHeight);
        grid.center = GridCenter.Both;
        grid.sorted = true;
    }

    /// <summary>Makes one column for each reel of the machine, in place of all that stands in the grid.</summary>
    void CreateReels()
    {
        var grid = reelsGrid.Object;
        SetUpGridForReels(reelsGrid);
        while (grid.Children.Count > 0) grid.Children[0].DestroyNow();

        reels = new Reel[SlotMachine.Current.numberOfReels];
        for (var i = 0; i < reels.Length; i++)
        {
            reels[i] = reelPrefab.Copy(grid);
            reels[i].Object.Name = "reel" + i;
            reels[i].reelNumber = i;
            reels[i].Init();
        }

        reelsGrid.Reposition();
        StartRoutine(CreateLinesAndWinBoxes());
    }

    // the curtain still covers the screen: all in one frame, as each further one would keep the player waiting
    IEnumerator CreateLinesAndWinBoxes()
    {
        yield return null;
        foreach (var reel in reels) reel.ShowRows(SlotMachine.Current.RowsLaidOut(reel.reelNumber));
        SymbolPositionManager.Instance?.Init(SlotMachine.Current.numberOfReels, SlotMachine.Current.numberOfRows + 2);
        SetSymbolPositionManagerPositions();
        shownFirst = ComingPictures.Fetch(Object);
        if (TransformPositionManager.Instance?.GetPosition("Game UI (Bottom)") is { } controls) shownFirst.AddRange(ComingPictures.Fetch(controls));
        LinesManager.Instance?.Init();
        CoinStackManager.Instance?.Prepare(TransformPositionManager.CoinStackSpawns);
        Fade(true, 0.5f);
        if (WinBoxes.Instance is not { } boxes) yield break;
        for (var building = boxes.CreateWinBoxes(); building.MoveNext();) { }
    }

    /// <summary>Tells the cell positions where every symbol stands.</summary>
    public void SetSymbolPositionManagerPositions()
    {
        if (SymbolPositionManager.Instance is not { } positions) return;
        positions.Cleanup();
        for (var reel = 0; reel < reels.Length; reel++)
        {
            var cells = reels[reel].GetSymbolStrip().getSymbols();
            for (var row = 0; row < cells.Length; row++) positions.SetItem(reel, row, reels[reel].RestingPlaceOf(cells[row]));
        }
    }

    void OnWinBoxesComplete()
    {
        foreach (var reel in reels) reel.CacheWinBoxes();
        IsInitialized = true;
        NotificationCenter.Post(News.OnReelsInitialized, this);

        if (SlotMachine.Current.NextToken() == SpinType.NORMAL) ResumePaidSpin();
        else NotificationCenter.Post("OnReadyToShowFullScreenUIAtStart", this);
    }

    /// <summary>A spin that was paid before the game ended is played by itself, at no further charge.</summary>
    void ResumePaidSpin()
    {
        var text = Localization.Localize("resuming_saved_spin_upper", "RESUMING SAVED SPIN...");
        ToastNotificationManager.Tell(text, ToastNotificationManager.PRIORITY_FIRST, () => Running && slotsEngine.IsResuming);
        CallLater(nameof(ResumeSpin), SecondsBeforeResuming);
    }

    // what still covers the reels as they come into view would refuse the spin, and its notice comes a moment after a window
    void ResumeSpin()
    {
        if (ToastNotificationManager.Instance is { IsShowing: true } || !ToastNotificationManager.IsPlaceTaken) SpinButtonPressed();
        if (spinState == SpinState.Idle && SlotMachine.Current.NextToken() == SpinType.NORMAL) CallLater(nameof(ResumeSpin), 0.1f);
    }
}
