using System.Numerics;

namespace Brightwin;

/// <summary>Lets its object grow with a label, such as the plate behind a text.</summary>
public class UIStretchRelativeToLabel : FrameSkipper
{
    public Label label;

    /// <summary>Lets the object become smaller than at first.</summary>
    public bool allowShrinkingFromOriginalSize;

    /// <summary>Follows the label's size; without it, its number of lines.</summary>
    public bool usePercents;

    /// <summary>Units of scale for a label of twice the size.</summary>
    public float ScalePerPercentX;

    public float ScalePerPercentY = 30;

    Vector2 initialScale, initialLabelSize, cachedScale = Vector2.One;
    int initialLabelLines;
    bool initialized;

    protected override void OnEnable()
    {
        DoInitialize();
        UpdateLogic();
    }

    /// <summary>Takes the present sizes as those at the start.</summary>
    public void DoInitialize()
    {
        if (initialized || label == null) return;
        initialScale = new(Object.LocalScale.X, Object.LocalScale.Y);
        initialLabelSize = label.Measured;
        initialLabelLines = label.LineCount;
        initialized = true;
    }

    protected override void UpdateLogic()
    {
        if (!initialized || label == null || label.Measured is var size && size == cachedScale) return;

        var scale = Object.LocalScale;
        if (usePercents)
        {
            var change = (size - initialLabelSize) / Vector2.Max(initialLabelSize, new(0.001f));
            Object.LocalScale = new(initialScale + new Vector2(Growth(change.X * ScalePerPercentX), Growth(change.Y * ScalePerPercentY)), scale.Z);
        }
        else Object.LocalScale = scale with { Y = initialScale.Y + Growth(label.Object.LocalScale.Y * (label.LineCount - initialLabelLines)) };
        cachedScale = size;
    }

    float Growth(float by) => allowShrinkingFromOriginalSize ? by : Math.Max(by, 0);
}
