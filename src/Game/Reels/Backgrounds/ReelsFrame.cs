namespace Brightwin;

/// <summary>The machine's own frame around the reels, with the drums on which its symbols lie.</summary>
public sealed class ReelsFrame : Component
{
    public Texture frame;

    /// <summary>What is seen only within the frame: the symbols and the pay lines.</summary>
    public Panel[] windows;

    protected override void OnCreate()
    {
        var level = LevelManager.CurrentLevel;
        frame.picture = level.levelName + "_frame";
        frame.MakePixelPerfect();

        var (topLeft, bottomRight) = (level.viewportTopLeft, level.viewportBottomRight);
        var (middle, size) = ((topLeft + bottomRight) / 2, bottomRight - topLeft);
        foreach (var window in windows) window.clip = new(middle.X, middle.Y, size.X, -size.Y);
    }
}
