namespace Brightwin;

/// <summary>Lets the staff choose where the reels stop from now on.</summary>
public sealed class ReelFXTypeDebugFixedLine : ReelFXTypeDebugOverlay<DebugFixedLineReel>
{
    public Toggle useFixedLine;

    public override void Play()
    {
        base.Play();
        foreach (var (reel, column) in debugReels.Index()) column.Init(SlotMachine.Current.reelsData[reel], reel);
        useFixedLine.isOn = SlotsEngine.Instance.debugForceFixed;
        GameControlUI.Instance?.HideAllControls();
    }

    public override void ApplyOptionsAndClose()
    {
        SlotsEngine.Instance.debugForceFixed = useFixedLine.isOn;
        SlotsEngine.Instance.debugReelStops = [.. debugReels.Select(static column => column.IsChecked ? column.CurrentReelStop : -1)];
        Stop();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (!isPlaying) GameControlUI.Instance?.ShowAllControls();
    }
}

/// <summary>The strip of one reel, which is scrolled until it stands as the reel shall stop.</summary>
public sealed class DebugFixedLineReel : Component
{
    public Toggle checkbox;
    public Label currentStopLabel;

    /// <summary>Shows as much of the strip as the reel does, while the reel is fixed.</summary>
    public Panel panel;

    public UIGrid grid;
    public CenterOnChild centerOnChild;

    /// <summary>The pattern of a symbol, with a sprite "Symbol".</summary>
    public SceneObject spritePrefab;

    int rows, firstRow;

    public bool IsChecked => checkbox.isOn;

    /// <summary>Place on the strip of the symbol in the machine's top row.</summary>
    public int CurrentReelStop
    {
        get
        {
            var length = grid.Object.Children.Count;
            return centerOnChild.centeredObject is { } symbol ? (symbol.SiblingIndex - (rows - 1) / 2 - firstRow + length) % length : 0;
        }
    }

    public void Init(IReadOnlyList<string> reelData, int reelNumber)
    {
        // its middle tells how far the strip has been scrolled when the overlay was last open
        (panel.clip.Z, panel.clip.W) = (BoardSpace.ReelSize(reelNumber).X, BoardSpace.ReelSize(reelNumber).Y);
        firstRow = BoardSpace.FirstRowInSight(reelNumber);
        // a board may have grown since the overlay was last open
        if (rows == BoardSpace.RowsInSight(reelNumber)) return;
        rows = BoardSpace.RowsInSight(reelNumber);
        var isNew = grid.Object.Children.Count == 0;
        if (isNew) foreach (var symbol in reelData) Add(symbol, grid.Object);
        // with an even number of rows the symbol before the middle counts as centred
        foreach (var cell in grid.Object.Children) cell.Child("Shown")!.LocalPosition = new(0, rows % 2 == 0 ? BoardSpace.Cell.Y / 2 : 0, 0);
        grid.cellHeight = BoardSpace.Cell.Y;
        grid.Reposition();
        if (isNew) JoinEnds(reelData);
        centerOnChild.Recenter();
    }

    /// <summary>A reel goes round: beyond each end of its strip, half a board of the other end is seen.</summary>
    void JoinEnds(IReadOnlyList<string> strip)
    {
        // at first it shows the strip's beginning, not what is before it
        var scroller = panel.Object.Get<ScrollPanel>()!;
        scroller.Bounds = scroller.Content;

        var (first, last) = (grid.Object.Children[0].Child("Shown")!, grid.Object.Children[^1].Child("Shown")!);
        for (var away = 1; away <= Math.Min(4, strip.Count); away++)
        {
            Add(strip[^away], first).LocalPosition = new(0, away * BoardSpace.Cell.Y, 0);
            Add(strip[away - 1], last).LocalPosition = new(0, -away * BoardSpace.Cell.Y, 0);
        }
    }

    SceneObject Add(string symbol, SceneObject parent)
    {
        var cell = spritePrefab.Copy(parent);
        cell.SetActive(true);
        var picture = cell.Child("Shown/Symbol")!;
        if (ReelSymbol.IsBlank(symbol)) picture.SetActive(false);
        else picture.Get<Sprite>()!.ShowSymbol(symbol);
        return cell;
    }

    protected override void OnUpdate()
    {
        panel.alpha = IsChecked ? 1 : 0;
        currentStopLabel.text = !IsChecked ? "" : centerOnChild.centeredObject is null ? "?" : CurrentReelStop.ToString();
    }
}
