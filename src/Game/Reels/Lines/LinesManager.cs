namespace Brightwin;

/// <summary>The pay lines of the machine, drawn over its reels.</summary>
public partial class LinesManager : MonoSingleton<LinesManager>
{
    public enum WINLINE_STYLE { MECHANICAL, VIDEO }

    /// <summary>Holds the lines and their points; without one the object tagged "Lines" does.</summary>
    public SceneObject? linesRoot;

    /// <summary>Material of the lines, by name.</summary>
    public string lineMaterial = "";

    /// <summary>How far the lines reach beyond the first and the last reel, in the world.</summary>
    public float extendLineDistance = 2;

    /// <summary>The lines' colours, in turn.</summary>
    public Color[] lineColor = [new(0, 1, 0)];

    /// <summary>Line number n is entry n - 1.</summary>
    public LineMaker[] lines { get; private set; } = [];

    static LevelDefinition Level => LevelManager.CurrentLevel;

    /// <summary>Builds all lines; the places of the symbols must be known.</summary>
    public void Init()
    {
        if (linesRoot == null) linesRoot = Find.Tagged("Lines");
        if (linesRoot == null)
        {
            Log.Error("Unable to find lines root, should be tagged with 'Lines' or connected in the inspector.");
            return;
        }

        linesRoot.SetActive(true);
        PlacePoints();
        lines = new LineMaker[SlotMachine.Current.numberOfLines];
        for (var i = 0; i < lines.Length; i++)
        {
            lines[i] = new SceneObject("Line" + (i + 1), linesRoot).Add<LineMaker>();
            lines[i].lineMaterial = lineMaterial == "" ? null : Materials.Find(lineMaterial);
            lines[i].color = GetLineColor(i + 1);
            lines[i].points = PointsOf(i);
        }
    }

    /// <summary>Follows the symbols to their new places.</summary>
    public void ResetLinesPosition()
    {
        PlacePoints();
        for (var i = 0; i < lines.Length; i++) lines[i].points = PointsOf(i);
    }

    /// <summary>The colour of a line by its number, from 1.</summary>
    public Color GetLineColor(int line) =>
        Level.useCustomWinLineColor || WinBoxes.Instance is { useCustomWinLineColorFromMachine: true } ? Level.winLineColor : lineColor[line % lineColor.Length];

    /// <summary>The colour in which a line's win is shown just now; none in the way of old three-reel machines.</summary>
    public Color GetWinColor(int line) => IsMechanicalWinType(SlotMachine.Current.spinType) ? Color.Clear : GetLineColor(line);

    /// <summary>Number of the line whose win has its turn; 0 when none has.</summary>
    public int GetCurrentFlashingLine() => ReelWinCycler.Instance is { showingAllWins: false, ReelWinPropCount: > 0 } cycler ? cycler.currentCyclingWin.lineNumber : 0;

    /// <summary>Shows the first lines alone, such as those that a bet would play.</summary>
    public void ShowLinesPreview(int count)
    {
        ReelWinCycler.Instance?.HideWinnings();
        WinBoxes.Instance?.DarkenReels();
        if (IsMechanicalWinType(SpinType.NORMAL)) return;
        for (var i = 0; i < lines.Length; i++) lines[i].SetLineActive(i < count);
    }

    /// <summary>Whether wins of that kind of spin are shown in the way of old three-reel machines, without lines.</summary>
    public bool IsMechanicalWinType(SpinType spinType) => Level.GetWinLineStyleFromSpinType(spinType) == WINLINE_STYLE.MECHANICAL;

    /// <summary>Colours the lines anew; those that have been on show keep theirs.</summary>
    public void RefreshLineColors()
    {
        for (var i = 0; i < lines.Length; i++) lines[i].color = GetLineColor(i + 1);
    }

    public void ShowLine(int index) => lines[index].SetLineActive(true);

    public void HideLine(int index) => lines[index].SetLineActive(false);

    public void HideAllLines()
    {
        for (var i = 0; i < lines.Length; i++) HideLine(i);
    }
}
