namespace Brightwin.Engine;

/// <summary>What a renderer needs while one camera draws it.</summary>
public sealed class DrawPass
{
    public Batcher Batcher { get; internal set; } = null!;

    public TextDrawer Text { get; internal set; } = null!;

    /// <summary>The game's frame that is drawn.</summary>
    internal long Frame { get; set; }

    public Camera Camera { get; internal set; } = null!;

    /// <summary>Product of the alphas of all panels above the renderer.</summary>
    public float Alpha { get; internal set; } = 1;

    /// <summary>A colour as corners, faded like the renderer's panels.</summary>
    public Corners Tint(Color color) => color.Fade(Alpha);
}
