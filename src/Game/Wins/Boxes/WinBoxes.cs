using System.Collections;

namespace Brightwin;

/// <summary>The boxes over the reels that show what wins: one for each visible cell.</summary>
[FromContent(nameof(useCustomWinLineColorFromMachine), nameof(unhighlightedDarkenStrength))]
public sealed partial class WinBoxes : MonoSingleton<WinBoxes>
{
    public Template<WinBoxHighlighter>? winBoxPrefab;

    /// <summary>Parent of the boxes; without one the object tagged "WinBoxes".</summary>
    public SceneObject? winBoxesRoot;

    /// <summary>Whether the boxes send out particles.</summary>
    public bool playWinParticles;

    /// <summary>Whether the boxes have an outline.</summary>
    public bool showWinBoxes = true;

    /// <summary>Whether something lies under a winning symbol: a glow in the colour of the win, or a shadow in its own.</summary>
    public bool showWinBoxShadow = true;
    public bool colorWinBoxShadow = true;

    public bool tweenHighlightColor = true;

    /// <summary>Shows the line of a win as soon as the win is added.</summary>
    public bool showAllWinLinesOnWin;

    /// <summary>Whether the strip hides its own symbol under a lit box.</summary>
    public bool hideBackgroundSymbolWhenHighlighting;

    /// <summary>All looks that boxes can have.</summary>
    public WinBoxFXDefinitionDebug winBoxFXDebug = new();

    /// <summary>The look for machines that name none.</summary>
    public WinBoxFXDefinition? fallbackWinBoxFX;

    WinBoxHighlighter[,]? reelWinBoxes;

    /// <summary>Each holds the boxes of one reel, and stands on its first cell.</summary>
    SceneObject[] columns = [];
    bool customLineColor;

    /// <summary>Called once the boxes are built.</summary>
    public Action onCreationComplete { get; set; } = () => { };

    /// <summary>Number of the look that the boxes have.</summary>
    public int currentAnimatedEffect { get; private set; }

    /// <summary>Whether all pay lines have the machine's one colour.</summary>
    public bool useCustomWinLineColorFromMachine
    {
        get => customLineColor;
        set
        {
            customLineColor = value;
            if (!Object.Stored) LinesManager.Instance?.RefreshLineColors();
        }
    }

    static LevelDefinition Level => LevelManager.CurrentLevel;

    /// <summary>The box of a visible cell, or nothing before the boxes are built.</summary>
    public WinBoxHighlighter? GetWinBoxHighlighter(int reel, int row) => reelWinBoxes?[reel, row];

    public SymbolFXDisplay? GetSymbolFXDisplay(int reel, int pos) => GetWinBoxHighlighter(reel, pos)?.symbolFXDisplay;

    public bool IsWinboxShowing(int reel, int row) => GetWinBoxHighlighter(reel, row) is { showing: true };

    /// <summary>Builds the boxes, one a step. The reels presentation runs this, for hiding a box ends all routines here.</summary>
    public IEnumerator CreateWinBoxes()
    {
        if (winBoxesRoot == null) winBoxesRoot = Find.Tagged("WinBoxes");
        yield return null;

        SetupReelDarkener();
        yield return null;

        // a machine without boxes can still be played
        if (CanBuild())
        {
            reelWinBoxes = new WinBoxHighlighter[SlotMachine.Current.numberOfReels, SlotMachine.Current.numberOfRows];
            columns = [.. Enumerable.Range(0, SlotMachine.Current.numberOfReels).Select(reel => new SceneObject("reel" + reel, winBoxesRoot))];
            FollowReels(1);
            yield return null;

            // boxes of earlier reels lie before those of later ones, unless the machine says otherwise
            var step = Level.reversesSymbolDepth ? 1 : -1;
            var depth = step > 0 ? 0 : reelWinBoxes.Length + 5;
            for (var reel = 0; reel < SlotMachine.Current.numberOfReels; reel++)
            {
                for (var row = 0; row < SlotMachine.Current.numberOfRows; row++)
                {
                    reelWinBoxes[reel, row] = CreateWinBox(reel, row, depth += step);
                    yield return null;
                }
            }

            HideAll(true);
            yield return null;
            if (GetPreferredWinBoxFX() is { } look) SetWinBoxFX(winBoxFXDebug.GetIndex(look));
        }

        onCreationComplete();
    }

    /// <summary>Puts the boxes over the cells again after the reels have moved, or are shown larger or smaller than at first.</summary>
    public void FollowReels(float zoom)
    {
        var positions = SymbolPositionManager.Instance!;
        for (var reel = 0; reel < columns.Length; reel++)
        {
            columns[reel].LocalScale = new(zoom, zoom, 1);
            columns[reel].Position = positions.GetPosition(positions.GetWinboxCameraSpace(), reel, 1) with { Z = winBoxesRoot!.Position.Z };
        }
    }

    bool CanBuild()
    {
        if (winBoxPrefab is null) Log.Error("No win box template is set in WinBoxes.");
        if (winBoxesRoot == null)
            Log.Error("winBoxesRoot is not set: it should be the object \"WinBoxes\" or \"Highlighters\" under \"Panel_Highlighters\", or one that is tagged \"WinBoxes\".");
        return winBoxPrefab is not null && winBoxesRoot != null;
    }

    WinBoxHighlighter CreateWinBox(int reel, int row, int depth)
    {
        var positions = SymbolPositionManager.Instance!;
        var space = positions.GetWinboxCameraSpace();
        var box = winBoxPrefab!.Copy(columns[reel]);
        box.Object.Name = $"{winBoxPrefab.Name} ({reel}, {row})";
        positions.RecursivelyChangeLayer(space, box.Object);
        box.Object.Position = positions.GetPosition(space, reel, row + 1) with { Z = winBoxesRoot!.Position.Z };
        box.InitializeTopSymbol(reel, row, depth);
        return box;
    }

    /// <summary>The look that suits the machine best.</summary>
    public WinBoxFXDefinition? GetPreferredWinBoxFX() =>
        Level.winBoxFXDefinition ?? MachineTypeDefinition.Current?.winBoxFXDefinition ?? fallbackWinBoxFX;

    /// <summary>Gives all boxes another look, by its number in the list.</summary>
    public void SetWinBoxFX(int effectNumber)
    {
        currentAnimatedEffect = Math.Min(effectNumber, winBoxFXDebug.numberOfWinBoxFX - 1);
        var look = winBoxFXDebug.allWinBoxFXDefinitions[currentAnimatedEffect];
        foreach (var box in Boxes())
        {
            box.AddAnimatedEffect(look);
            box.SetAnimatedEffect(look);
        }
        look.Apply();
    }

    /// <summary>All boxes, reel after reel. Before they are built there is nothing to do, which is logged.</summary>
    IEnumerable<WinBoxHighlighter> Boxes()
    {
        if (reelWinBoxes is not null) return reelWinBoxes.Cast<WinBoxHighlighter>().Where(static box => box is not null);
        Log.Info("reelWinBoxes is null");
        return [];
    }
}
