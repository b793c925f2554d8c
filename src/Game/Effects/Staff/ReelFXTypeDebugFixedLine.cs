namespace Brightwin;

/// <summary>Lets the staff choose where the reels stop from now on.</summary>
public sealed class ReelFXTypeDebugFixedLine : ReelFXTypeDebugOverlay<DebugFixedLineReel>
{
    public Toggle useFixedLine;

    public override void Play()
    {
        base.Play();
        foreach (var (reel, column) in debugReels.Index()) column.Init(Machine.reelsData[reel], reel);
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
        GameControlUI.Instance?.ShowAllControls();
    }
}

/// <summary>The strip of one reel, which is moved on symbol by symbol.</summary>
public sealed class DebugFixedLineReel : Component
{
    public Toggle checkbox;
    public Label currentStopLabel;

    /// <summary>Holds the symbols; seen while the reel is fixed.</summary>
    public SceneObject grid;

    /// <summary>The pattern of a row, with a sprite "Symbol".</summary>
    public SceneObject spritePrefab;

    readonly List<Sprite> rows = [];
    IReadOnlyList<string> strip = [];

    public bool IsChecked => checkbox.isOn;

    /// <summary>Place on the strip of the symbol in the top row.</summary>
    public int CurrentReelStop { get; private set; }

    public void Init(IReadOnlyList<string> reelData, int reelNumber)
    {
        strip = reelData;
        while (rows.Count < SlotsEngine.Instance.machine.ReelHeight(reelNumber))
        {
            var made = spritePrefab.Copy(grid);
            made.LocalPosition = new(0, BoardSpace.RowMiddle(rows.Count), 0);
            made.SetActive(true);
            rows.Add(made.Child("Symbol")!.Get<Sprite>()!);
        }
        Show();
    }

    /// <summary>Moving a reel fixes it.</summary>
    public void Step(int symbols)
    {
        CurrentReelStop = ((CurrentReelStop + symbols) % strip.Count + strip.Count) % strip.Count;
        checkbox.isOn = true;
        Show();
    }

    public void Show()
    {
        grid.SetActive(IsChecked);
        currentStopLabel.text = IsChecked ? CurrentReelStop.ToString() : "";
        foreach (var (row, sprite) in rows.Index()) sprite.ShowSymbol(strip[(CurrentReelStop + row) % strip.Count]);
    }
}
