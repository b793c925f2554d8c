using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Scales the widgets below it so that the reference area fits a camera that sees a height of 2.</summary>
public class UIRoot : Component
{
    /// <summary>Height of the reference area.</summary>
    public int manualHeight = 1080;

    /// <summary>Width that narrow screens must show as well; 0 = none.</summary>
    public int manualWidth = 1920;

    /// <summary>Raised whenever the scale has changed.</summary>
    public Event OnScaleChange = new();

    /// <summary>Height of the screen in the root's units.</summary>
    public float activeHeight => Math.Max(manualHeight, manualWidth / Screen.Aspect);

    /// <summary>The root's units that one pixel of the screen covers.</summary>
    public float pixelSizeAdjustment => activeHeight / Screen.Height;

    protected override void OnEnable() => Rescale();

    protected override void OnUpdate() => Rescale();

    void Rescale()
    {
        var height = activeHeight;
        if (height < 1) return;
        var scale = new Vector3(2 / height);
        if (Object.LocalScale == scale) return;
        Object.LocalScale = scale;
        OnScaleChange.Raise();
    }
}
