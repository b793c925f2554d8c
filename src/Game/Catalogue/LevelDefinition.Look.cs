using System.Numerics;

namespace Brightwin;

/// <summary>How the machine looks, and how its reels and wins are shown.</summary>
public sealed partial class LevelDefinition
{
    public ReelsManager.SpinStyle spinStyle = ReelsManager.SpinStyle.Staggered;

    public LinesManager.WINLINE_STYLE normalSpinsWinStyle = LinesManager.WINLINE_STYLE.VIDEO;
    public LinesManager.WINLINE_STYLE freeSpinsWinStyle = LinesManager.WINLINE_STYLE.VIDEO;
    public LinesManager.WINLINE_STYLE respinsWinStyle = LinesManager.WINLINE_STYLE.VIDEO;

    /// <summary>Colour of the machine itself: the screen takes it while the machine opens.</summary>
    public Color reelsBG = new(0.5f, 0.5f, 0.5f, 0);

    /// <summary>Empty = the colour of its light.</summary>
    public Color? buttons;

    public Color spinButtonColor = new(1, 0.04f, 0.04f);

    /// <summary>Tint of the reel columns' backgrounds; those of the scene add light, so black shows nothing.</summary>
    public Color reelColumn = Color.Black;

    public Color machineLevelColor = Color.White;

    public Color winLineColor = new(0.8f, 0.2f, 0.5f);

    /// <summary>Draws the pay lines in that colour, too, and not each in one of its own.</summary>
    public bool useCustomWinLineColor;

    /// <summary>Look of the boxes around wins; without one that of the machine's type.</summary>
    public WinBoxFXDefinition? winBoxFXDefinition;

    /// <summary>The outline of the boxes.</summary>
    [Names("sprite")]
    public string winBoxOutline = "win_frame";

    /// <summary>Leaves the outline of the boxes away, for one symbol if it is named.</summary>
    public bool HideWinBoxHighlighter;
    public string HideWinBoxHighlighterForSymbol = "";

    /// <summary>Keeps the outline, and what belongs to it, but doesn't draw it.</summary>
    public bool HideWinBoxHighlighterColor;

    /// <summary>Leaves the glow behind winning symbols away, for one symbol if it is named.</summary>
    public bool HideWinBoxShadow;
    public string HideWinBoxShadowForSymbol = "";

    /// <summary>How dark the other symbols get while wins are on show, 0 to 1; below 0 as with all machines.</summary>
    public float UnhighlightedDarkenStrength = -1;

    /// <summary>What lies over a symbol that is held for a respin.</summary>
    public Template? TopSymbolLockEffectPrefab;

    /// <summary>What marks the one cell that a board of held symbols still lacks.</summary>
    public Template? LastSymbolFX;

    /// <summary>Colours the last letter of a shortened amount on a symbol.</summary>
    public bool abbreviatedMetricColors = true;

    /// <summary>Place and colours of an amount on a symbol.</summary>
    public Vector3 textLocalPos;
    public TextFill fillColorStyle;
    public Color textColor = Color.White;
    public Color textColorBottom = Color.White;
    public Color textOutlineColor = Color.Black;

    public int overrideLeftOffset, overrideRightOffset;

    /// <summary>Size and place of the background behind everything.</summary>
    public Vector3 customBackgroundScale, customBackgroundPosition;

    /// <summary>What only this machine has on the screen: before its background, and among the controls.</summary>
    public Template[] AdditionalMachineUI_Background = [], AdditionalMachineUI = [];

    /// <summary>The machine's own meter in the strip above the reels (1200 x 96), and its panel on the left rail (300 x 234).</summary>
    public Template[] meterUI = [], panelUI = [];

    /// <summary>The meter has the machine's name in it, so the left rail needn't show it.</summary>
    public bool meterShowsName;

    /// <summary>The machine's game beside the reels; its root is hidden and carries a <see cref="MachineMiniGame"/>.</summary>
    public Template? MiniGamePrefab;

    [Names("picture")]
    public string reelColumnTexture = "";

    /// <summary>Background of a column; without one that of the scene.</summary>
    public Template? reelColumnBGPrefab;

    /// <summary>A machine of the old kind, with reels of metal and paper.</summary>
    public bool usesMechanicalReels;

    /// <summary>Whether symbols of several kinds win together, as on old machines.</summary>
    public bool hasComboWins;

    /// <summary>Painters that every symbol cell gets a copy of.</summary>
    public Template<SymbolDecoration>? SymbolDecoration;
    public Template<SymbolBackground>? SymbolBackground;

    /// <summary>Size at which the symbols are painted.</summary>
    public int symbolHeight = 200;
    public int symbolWidth = 200;

    /// <summary>Width of the light around a wild that grows over its reel, in parts of the reel's.</summary>
    public float winBoxWidthScale = 1;

    /// <summary>Where symbols overlap, higher ones lie before lower ones, and the boxes of later reels before earlier ones.</summary>
    public bool reversesSymbolDepth;

    public bool useMotionBlur = true;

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

/// <summary>How a text on a symbol is filled.</summary>
public enum TextFill { Single, Gradient, TextureGradient }

/// <summary>The colour in which a machine shows the wins of one symbol.</summary>
public sealed class SpecialSymbolColor
{
    public string symbolName = SlotMachine.SYMBOL_FREESPIN;
    public Color color = new(1, 0, 1);
}
