namespace Brightwin.Tests;

/// <summary>Reels at rest with the game's own win boxes before them.</summary>
sealed class WinsDesk : ReelsDesk
{
    public WinsDesk(Action<LevelDefinition>? look = null) : base(look: look)
    {
        Build();
        Lines = new SceneObject("Lines", Root) { Tag = "Lines" }.Add<LinesManager>();
        OpenReels();
        Run(0.1f);
    }

    public LinesManager Lines { get; }

    public WinBoxes Boxes => WinBoxes.Instance!;

    public ReelWinCycler Cycler => ReelWinCycler.Instance!;

    /// <summary>Makes what shows the wins; the reels must open afterwards.</summary>
    public static void Build()
    {
        new SceneObject("Cycler").Add<ReelWinCycler>();
        var root = new SceneObject("WinBoxes") { Tag = "WinBoxes" };
        root.SetActive(false);
        var boxes = root.Add<WinBoxes>();
        boxes.winBoxPrefab = Resources.Load<Template<WinBoxHighlighter>>("prefabs/Wins/WinBox");
        boxes.flyingStarPrefab = Resources.Load<Template<FlyToTarget>>("prefabs/Wins/FlyingStar");
        boxes.fallbackWinBoxFX = Resources.Load<WinBoxFXDefinition>("wins/Shine");
        boxes.cheaperDarken = true;
        root.SetActive(true);
    }

    /// <summary>Reels of the row whose boxes are lit.</summary>
    public string Lit(int row) => string.Concat(Enumerable.Range(0, SlotMachine.Current.numberOfReels).Where(reel => IsLit(reel, row)));

    // the outline carries a glow, which would be seen without it
    bool IsLit(int reel, int row) => Boxes.GetWinBoxHighlighter(reel, row)!.highlightSprite.Object.Active;

    /// <summary>Says that these lines, from 1, have won on their first three cells.</summary>
    public void Win(params int[] lines)
    {
        var machine = SlotMachine.Current;
        machine.lineCreditValues.Clear();
        foreach (var line in lines)
        {
            machine.lineCreditValues[line - 1] = 10;
            machine.lineWinningSymbols[line - 1] = [.. machine.lineStrings[line - 1].Take(3), -1, -1];
        }
        Cycler.ShowWinnings();
    }

    /// <summary>Numbers of the pay lines on show, from 1.</summary>
    public string LinesOnShow => string.Join(' ', Enumerable.Range(1, Lines.lines.Length).Where(line => Lines.lines[line - 1].Object.Active));
}
