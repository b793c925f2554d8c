using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Fades, clips and brings forward everything below its object.</summary>
[FromContent(nameof(alpha))]
public class Panel : Component
{
    float shown = 1;

    /// <summary>Visible area in the object's units: x and y of its centre, width and height. All 0 = no clipping.</summary>
    public Vector4 clip;

    /// <summary>Greater ones bring all widgets below forward.</summary>
    public int depth;

    /// <summary>Whether what lies below takes taps.</summary>
    public bool interactable = true;

    /// <summary>Draws nothing below in the frame in which it comes up: what lies there is laid out only at the next one's start.</summary>
    public bool awaitsLayout;

    /// <summary>Called with the new alpha, only when it has changed.</summary>
    public event Action<float>? AlphaChangedCallback;

    /// <summary>Multiplies the alpha of everything below; kept between 0 and 1.</summary>
    public float alpha
    {
        get => shown;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (value == shown) return;
            shown = value;
            AlphaChangedCallback?.Invoke(value);
        }
    }

    public bool Clips => clip != Vector4.Zero;

    internal Extent ClipArea => Extent.Around(new(clip.X, clip.Y), new(clip.Z, clip.W));

    /// <summary>Whether any part of a widget lies in the visible area.</summary>
    public bool IsVisible(Widget widget)
    {
        if (alpha <= 0 || widget.alpha <= 0 || !widget.Running) return false;
        if (!Clips) return true;

        var area = widget.Area;
        var a = Object.ToLocal(widget.Object.ToWorld(new(area.Left, area.Bottom, 0)));
        var b = Object.ToLocal(widget.Object.ToWorld(new(area.Right, area.Top, 0)));
        var overlap = ClipArea.Intersect(new(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.X, b.X), Math.Max(a.Y, b.Y)));
        return overlap is { Width: > 0, Height: > 0 };
    }
}
