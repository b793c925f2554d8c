namespace Brightwin;

/// <summary>The machine's own frame around the reels, with the drums on which its symbols lie.</summary>
public sealed class ReelsFrame : Component
{
    public Texture frame;

    /// <summary>Shows the symbols only within the frame.</summary>
    public Panel window;

    protected override void OnCreate()
    {
        var level = LevelManager.CurrentLevel;
        frame.picture = level.levelName + "_frame";
        frame.MakePixelPerfect();

        var (topLeft, bottomRight) = (level.viewportTopLeft, level.viewportBottomRight);
        var (middle, size) = ((topLeft + bottomRight) / 2, bottomRight - topLeft);
        window.clip = new(middle.X, middle.Y, size.X, -size.Y);
    }
}
