namespace Brightwin;

/// <summary>Lets a scroll panel come to rest on whole pages, side by side.</summary>
public sealed class DragPanelSnap : Component
{
    public ScrollPanel dragPanel;

    /// <summary>Width of a page.</summary>
    public int snapSize = 320;

    public int snapOffset;
    public int minPage = 2, maxPage = 6, defaultPage = 1;

    /// <summary>Strength of the glide.</summary>
    public float snapMomentum = 25;

    /// <summary>Position of the allowed page that is nearest to a position.</summary>
    public float getPage(float position) => -Math.Clamp(-MathF.Round(position / snapSize), minPage, maxPage) * snapSize;

    public float getPageCoords(int page) => snapOffset - page * snapSize;

    protected override void OnStart()
    {
        // a drag may begin on any row, so the panel tells of its end and not the pointer
        dragPanel.OnDragFinished.Add(() => GlideTo(getPage(dragPanel.Object.LocalPosition.X) + snapOffset));
        GlideTo(getPageCoords(defaultPage));
    }

    void GlideTo(float x) => dragPanel.SpringTo(dragPanel.Object.LocalPosition with { X = x }, snapMomentum);
}
