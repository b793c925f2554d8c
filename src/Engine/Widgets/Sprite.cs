namespace Brightwin.Engine;

public enum SpriteKind { Simple, Sliced, Tiled, Filled }

/// <summary>Shows a picture of an atlas by its name.</summary>
public class Sprite : Widget
{
    public SpriteKind type;

    /// <summary>Shown part of a filled sprite, 0 to 1.</summary>
    public float fill = 1;

    /// <summary>Lets a filled sprite grow from the other end.</summary>
    public bool invert;

    /// <summary>Whether a sliced sprite shows its middle.</summary>
    public bool fillCenter = true;

    /// <summary>Name of the picture.</summary>
    [FromContent]
    public string sprite { get; set; } = "";
}
