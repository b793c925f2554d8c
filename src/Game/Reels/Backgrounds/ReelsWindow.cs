namespace Brightwin;

/// <summary>Lets the reels be seen between two corners only. It follows them, so a board can grow.</summary>
public sealed class ReelsWindow : Component
{
    public SceneObject topLeft;
    public SceneObject bottomRight;

    /// <summary>What is seen only within the window: the symbols and the pay lines.</summary>
    public Panel[] panels;

    protected override void OnLateUpdate()
    {
        foreach (var panel in panels)
        {
            var (first, last) = (panel.Object.ToLocal(topLeft.Position), panel.Object.ToLocal(bottomRight.Position));
            panel.clip = new((first.X + last.X) / 2, (first.Y + last.Y) / 2, last.X - first.X, first.Y - last.Y);
        }
    }
}
