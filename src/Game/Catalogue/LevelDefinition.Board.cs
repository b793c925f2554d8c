using System.Numerics;

namespace Brightwin;

/// <summary>The measures of the machine's board. Its file may say the fields; <see cref="BoardLayout"/> works out the properties.</summary>
public sealed partial class LevelDefinition
{
    /// <summary>Sets the reels out in lines of so many, one line under the other; 0 = all side by side.</summary>
    public int reelsPerLine;

    /// <summary>Width and height of a cell, for a board that wants another shape than it would get.</summary>
    public Vector2 cell;

    /// <summary>Distance between standing symbols, in cells. Strips with a blank after each symbol want less than 1.</summary>
    public float rowPitch = 1;

    /// <summary>Draws the symbols larger or smaller within their cells; 0 = as the board has room. Above 1.15 they touch at the usual pitch.</summary>
    public float symbolZoom;

    /// <summary>How many times as high as its rows a reel counts for what is anchored to it.</summary>
    public float reelHeightMargin = 1;

    /// <summary>Lets what is stretched to a reel cover the whole column behind it.</summary>
    public bool stretchesToColumn;

    /// <summary>Corners of the area in which the reels are seen.</summary>
    public Vector3 viewportTopLeft { get; set; }

    public Vector3 viewportBottomRight { get; set; }

    /// <summary>How much higher than usual the board's middle lies; above 0 it reaches into the strip.</summary>
    public float boardRise { get; set; }

    /// <summary>Name of the frame's picture, which tells the painter the board's outline.</summary>
    public string framePicture { get; set; } = "";

    /// <summary>How large a cell is beside the usual one: the scale of boxes and effects.</summary>
    public float symbolScale { get; set; } = 1;

    /// <summary>The scale of the symbols' own pictures.</summary>
    public float PictureScale { get; set; } = 1;

    /// <summary>Distance between standing symbols.</summary>
    public float RowDistance => symbolSpacing * rowPitch;

    /// <summary>Distance from symbol to symbol on a strip.</summary>
    public float symbolSpacing { get; set; } = 150;

    public float gridColumnWidth { get; set; } = 200;

    public float reelColumnBGWidth { get; set; } = 170;

    public float reelColumnBGHeight { get; set; } = 1000;

    public float motionBlurWidth { get; set; } = 200;

    public float motionBlurHeight { get; set; } = 200;

    public float motionBlurRadius { get; set; } = 4.5f;

    /// <summary>Symbols around the drum that is seen while a reel spins.</summary>
    public int motionBlurSymbolsCount { get; set; } = 40;
}
