using System.Numerics;

namespace Brightwin.Engine;

/// <summary>What the panels from the top level down to one of them add up to in the present frame.</summary>
sealed class PanelState
{
    public Panel? Panel { get; private set; }

    public PanelState? Above { get; private set; }

    public float Alpha { get; private set; } = 1;

    /// <summary>The visible area on the screen for the present camera, in pixels.</summary>
    public Extent Clip { get; private set; }

    public bool Clips { get; private set; }

    public void Set(Panel? panel, PanelState? above) => (Panel, Above) = (panel, above);

    /// <summary>Works out alpha and clip anew; those of the state above must be done.</summary>
    public void Refresh(Batcher? batcher)
    {
        Alpha = (Above?.Alpha ?? 1) * (Panel is null ? 1 : Panel is { awaitsLayout: true, AwaitsStart: true } ? 0 : Panel.alpha);
        Clips = Above is { Clips: true };
        Clip = Above?.Clip ?? default;
        if (batcher is null || Panel is not { Clips: true } panel) return;

        var own = ToPixels(batcher, panel);
        Clip = Clips ? own.Intersect(Clip) : own;
        Clips = true;
    }

    static Extent ToPixels(Batcher batcher, Panel panel)
    {
        var area = panel.ClipArea;
        ref readonly var matrix = ref panel.Object.Matrix;
        var a = batcher.ToPixels(Vector3.Transform(new(area.Left, area.Bottom, 0), matrix));
        var b = batcher.ToPixels(Vector3.Transform(new(area.Right, area.Top, 0), matrix));
        return new(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.X, b.X), Math.Max(a.Y, b.Y));
    }
}
