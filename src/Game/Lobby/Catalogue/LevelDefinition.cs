using System.Numerics;

namespace Brightwin;

/// <summary>What the catalogue knows about one machine: its name, its mathematics and its look.</summary>
public sealed class LevelDefinition
{
    public string levelName = "";

    public MachineType machineType = MachineType.ReelsOne;

    public ReelsManager.SpinStyle spinStyle = ReelsManager.SpinStyle.Staggered;

    public LinesManager.WINLINE_STYLE normalSpinsWinStyle = LinesManager.WINLINE_STYLE.VIDEO;
    public LinesManager.WINLINE_STYLE freeSpinsWinStyle = LinesManager.WINLINE_STYLE.VIDEO;
    public LinesManager.WINLINE_STYLE respinsWinStyle = LinesManager.WINLINE_STYLE.VIDEO;

    /// <summary>Tint of the reel columns' backgrounds.</summary>
    public Color reelColumn = Color.White;

    public Color machineLevelColor = Color.White;

    public Color winLineColor = new(0.8f, 0.2f, 0.5f);

    /// <summary>Corners of the area in which the reels are seen.</summary>
    public Vector3 viewportTopLeft, viewportBottomRight;

    public int overrideLeftOffset, overrideRightOffset;

    [Names("picture")]
    public string reelColumnTexture = "";

    public Template? reelColumnBGPrefab;
    public float reelColumnBGWidth = 170;
    public float reelColumnBGHeight = 1000;

    /// <summary>Whether the reels look like those of an old three-reel machine.</summary>
    public bool usesMechanicalReels;

    /// <summary>Painters that every symbol cell gets a copy of.</summary>
    public Template<SymbolDecoration>? SymbolDecoration;
    public Template<SymbolBackground>? SymbolBackground;

    public float symbolScale = 1;
    public int symbolHeight = 200;
    public int symbolWidth = 200;

    /// <summary>Distance from symbol to symbol on a strip.</summary>
    public float symbolSpacing = 150;

    public float gridColumnWidth = 200;

    public bool useMotionBlur = true;
    public float motionBlurWidth = 200;
    public float motionBlurHeight = 200;
    public float motionBlurRadius = 4.5f;

    /// <summary>Symbols around the drum that is seen while a reel spins.</summary>
    public int motionBlurSymbolsCount = 40;

    public bool useSymbolRankFrames;

    /// <summary>Tile behind each symbol of a strip.</summary>
    public Template? backgroundTilePrefab;

    /// <summary>Whether the symbols move by themselves.</summary>
    public bool IsAnimated;

    public List<SpecialSymbolColor> specialSymbolColors = [];

    /// <summary>The colour in which wins of a special symbol are shown.</summary>
    public Color GetSpecialSymbolColor(string symbolName, Color defaultColor) =>
        specialSymbolColors.Find(entry => entry.symbolName == symbolName)?.color ?? defaultColor;

    public LinesManager.WINLINE_STYLE GetWinLineStyleFromSpinType(SpinType spinType) => spinType switch
    {
        SpinType.FREESPIN => freeSpinsWinStyle,
        SpinType.RESPIN => respinsWinStyle,
        _ => normalSpinsWinStyle,
    };
}

/// <summary>The colour in which a machine shows the wins of one symbol.</summary>
public sealed class SpecialSymbolColor
{
    public string symbolName = "";
    public Color color = Color.White;
}
