using System.Numerics;

namespace Brightwin.Engine;

public enum StretchStyle { None, Horizontal, Vertical, Both }

/// <summary>Distances on the four sides of something that stretches.</summary>
public sealed class PixelOffsets
{
    public float left, right, top, bottom;
}

/// <summary>Keeps its object as large as a widget, a panel's clip area or the screen.</summary>
public class Stretch : Component
{
    /// <summary>The camera whose area counts when there is no container; empty = the one that draws the object.</summary>
    public Camera? uiCamera;

    public Widget? widgetContainer;

    public Panel? panelContainer;

    public StretchStyle style = StretchStyle.Both;

    /// <summary>Parts of the container's width and height.</summary>
    public Vector2 relativeSize = Vector2.One;

    /// <summary>Added around the size in a widget, and multiplied by its border size.</summary>
    public PixelOffsets pixelOffsets = new();

    // a content file that names no container leaves the object's own widget and panel here
    protected override void OnCreate()
    {
        if (widgetContainer != null && widgetContainer.Object == Object) widgetContainer = null;
        if (panelContainer != null && panelContainer.Object == Object) panelContainer = null;
    }

    protected override void OnStart() => Apply();

    protected override void OnUpdate() => Apply();

    /// <summary>Takes the size now.</summary>
    public void Apply()
    {
        if (style == StretchStyle.None) return;

        var size = ContainerSize() * relativeSize;
        if (widgetContainer != null) size += new Vector2(pixelOffsets.left + pixelOffsets.right, pixelOffsets.top + pixelOffsets.bottom);
        var now = Object.LocalScale;
        if (style != StretchStyle.Vertical) now.X = size.X;
        if (style != StretchStyle.Horizontal) now.Y = size.Y;
        Object.LocalScale = now;
    }

    Vector2 ContainerSize()
    {
        if (widgetContainer != null)
            return widgetContainer.Size * widgetContainer.relativeSize
                + new Vector2(pixelOffsets.right, pixelOffsets.bottom) * widgetContainer.borderSizeMultiplier;
        if (panelContainer is { Clips: true }) return new(panelContainer.clip.Z, panelContainer.clip.W);

        var camera = uiCamera == null ? Camera.Of(Object.Layer) : uiCamera;
        var area = camera == null ? new(0, 0, Screen.Width, Screen.Height) : camera.PixelRect;
        // the root's units instead of the screen's
        var factor = Object.GetAbove<UIRoot>() is { } root ? root.pixelSizeAdjustment : 1;
        return new Vector2(area.Width, area.Height) * factor;
    }
}
