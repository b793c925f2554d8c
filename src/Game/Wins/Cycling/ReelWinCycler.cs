namespace Brightwin;

/// <summary>
/// Shows the wins of a spin: first all together, then one after the other until the next spin. Within a series of spins
/// they are only shown together.
/// </summary>
public sealed partial class ReelWinCycler : MonoSingleton<ReelWinCycler>
{
    readonly List<ReelWinProperties> reelWinProps = [];
    int lastCycling;
    float currentCyclingTimeLeft;

    /// <summary>Whether wins take turns: from their first display on, unless there is only one.</summary>
    bool cyclingEnabled;

    public float cycleTimeDuration = 3;

    /// <summary>Divides that time, for the display of all wins and for the turn of each.</summary>
    public float initialResultsSpeed = 1;
    public float cycleSpeed = 1.5f;

    /// <summary>Raised when all wins come up together, and whenever a win has its turn.</summary>
    public Event onAllWinsHighlighted = new();
    public Event onWinLineHighlighted = new();

    /// <summary>The win whose turn it is.</summary>
    public int currentCyclingIndex { get; private set; }

    public bool showingAllWins { get; private set; }

    /// <summary>There must be at least one win.</summary>
    public ReelWinProperties currentCyclingWin => reelWinProps[currentCyclingIndex];

    /// <summary>The first of those wins that go dark while others have their turn.</summary>
    public ReelWinProperties? FirstInTurn => reelWinProps.Find(static win => win.cyclWithOthers);

    public ReelWinProperties? Find(Predicate<ReelWinProperties> wanted) => reelWinProps.Find(wanted);

    public int ReelWinPropCount => reelWinProps.Count;

    /// <summary>A machine that pays ways also lists those on which nothing has won.</summary>
    public int numberOfWins => reelWinProps.Count(static win => win.reelSymbolPos.Count > 0);

    static LevelDefinition Level => LevelManager.CurrentLevel;

    static bool IsFreeSpinOrRespin =>
        FreeSpinUI.Instance is { status: FreeSpinStatus.InProgress } && SlotMachine.Current.HasWonSpins;

    public ReelWinProperties? GetReelWinPropertyByIndex(int index) => index >= 0 && index < reelWinProps.Count ? reelWinProps[index] : null;

    /// <summary>Place of a win in the list; -1, with an error, for one that isn't there.</summary>
    public int GetReelWinPropIndex(ReelWinProperties win)
    {
        var index = reelWinProps.IndexOf(win);
        if (index < 0) Log.Error("GetReelWinPropIndex is -1. Could not find the ReelWinProperty in the reelWinProps list");
        return index;
    }

    /// <summary>What the staff's overlay says.</summary>
    public string GetDebugInfo()
    {
        var count = reelWinProps.Count;
        var text = $"reelWinProps: <b>{count}</b>{(count > 0 && showingAllWins ? " (Showing All...)" : "")}\n\n";
        return count == 0 ? text : $"{text}currentCyclingIndex: <b>{currentCyclingIndex}</b>\n  t-: <b>{currentCyclingTimeLeft}</b>";
    }

    protected override void InitMonoSingleton() => NotificationCenter.Observe(this, News.OnSlotsEngine_Postspin);

    void OnSlotsEngine_Postspin()
    {
        if (!IsFreeSpinOrRespin) return;
        showingAllWins = false;
        currentCyclingTimeLeft = cycleTimeDuration / initialResultsSpeed;
    }

    /// <summary>Ends the display of the last spin's wins.</summary>
    public void HideWinnings()
    {
        foreach (var win in reelWinProps) HideReelWin(win);
        reelWinProps.Clear();
        cyclingEnabled = false;
        (currentCyclingTimeLeft, currentCyclingIndex, lastCycling) = (0, 0, 0);
        LinesManager.Instance?.HideAllLines();
        ReelsManager.Instance?.StopAllBlinks();
        WinBoxes.Instance?.HideAll(true);
    }

    protected override void OnUpdate()
    {
        // on the way to another machine the wins are no longer those of the current one
        if (reelWinProps.Count == 0 || SlotsEngine.Instance.IsEntering) return;
        if (FullScreenManager.isFullScreenView && FullScreenManager.isHidingReels) return;
        // what has won is still lit when its sum is told, and so are the symbols that have added spins
        if (IsFreeSpinOrRespin && (WinTelling.Instance is { IsCelebrating: true } || FreeSpinUI.Instance is { HasAddedSpinsToTell: true })) return;
        currentCyclingTimeLeft -= Time.Delta;
        if (currentCyclingTimeLeft > 0) return;

        if (IsFreeSpinOrRespin) EndFirstDisplay();
        else if (cyclingEnabled) NextTurn();
    }

    void EndFirstDisplay()
    {
        if (!showingAllWins) return;
        showingAllWins = false;
        WinBoxes.Instance?.HideAll(true);
        LinesManager.Instance?.HideAllLines();
    }

    void NextTurn()
    {
        currentCyclingTimeLeft = cycleTimeDuration / cycleSpeed;
        if (showingAllWins)
        {
            if (SlotMachine.Current.waysPay && !Level.IsAnimated) EndWaysDisplay();
            else LinesManager.Instance?.HideAllLines();
        }
        if (SlotMachine.Current.alwaysShowAllWins) return;
        showingAllWins = false;
        ChangeWin();
    }

    // from now on symbols blink, and nothing would light up the others again
    static void EndWaysDisplay()
    {
        WinBoxes.Instance?.HideOnlyCyclingWins(true);
        WinBoxes.Instance?.Undarken();
    }

    void ChangeWin()
    {
        if (currentCyclingIndex >= reelWinProps.Count)
        {
            Log.Error($"currentCyclingIndex: {currentCyclingIndex} is out of range Length: {reelWinProps.Count}");
            return;
        }

        // a single win is shown once more and then stays
        if (reelWinProps.Count(win => !IsToldByOthers(win)) == 1) cyclingEnabled = false;
        HideReelWin(currentCyclingWin);
        lastCycling = currentCyclingIndex;
        do currentCyclingIndex = (currentCyclingIndex + 1) % reelWinProps.Count;
        while (currentCyclingIndex != lastCycling && (currentCyclingWin.reelSymbolPos.Count == 0 || IsToldByOthers(currentCyclingWin)));

        ShowReelWin(currentCyclingWin);
        onWinLineHighlighted.Raise();
    }

    /// <summary>The prizes on marked cells have turns of their own: in one of the mark they would be gone.</summary>
    bool IsToldByOthers(ReelWinProperties mark) =>
        mark.IsMark && reelWinProps.Exists(win => !win.isDisplayValueEmpty && win.reelSymbolPos.TrueForAll(mark.reelSymbolPos.Contains));

    static void ShowReelWin(ReelWinProperties win)
    {
        if (win.lineObject != null && SlotMachine.Current.drawsWinLines)
            win.lineObject.SetLineActive(Level.GetWinLineStyleFromSpinType(SlotMachine.Current.spinType) == LinesManager.WINLINE_STYLE.VIDEO);
        win.showAction?.Invoke();
    }

    static void HideReelWin(ReelWinProperties win)
    {
        if (win.lineObject != null) LinesManager.Instance?.HideLine(win.lineNumber - 1);
        win.hideAction?.Invoke();
    }
}
