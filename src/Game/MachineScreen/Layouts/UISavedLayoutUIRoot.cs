using System.Numerics;

namespace Brightwin;

/// <summary>Chooses by the shape of the screen how many units high the root on its object is.</summary>
public sealed class UISavedLayoutUIRoot : UISavedLayout
{
    /// <summary>Screens that are narrower than this for their height get further units above and below.</summary>
    public Vector2 baseAspectRatio = new(3, 2);
    public int landscapeBaseHeight = 480, portraitBaseHeight = 480;

    /// <summary>Otherwise each layout has its one height.</summary>
    public bool scaleToFitAspect = true;

    bool initializedValues;

    public int landscapeInitialHeight { get; private set; }

    public int portraitInitialHeight { get; private set; }

    UIRoot? Root => Get<UIRoot>();

    public void CaptureInitialValues()
    {
        if (initializedValues) return;
        initializedValues = true;
        (landscapeInitialHeight, portraitInitialHeight) = (landscapeBaseHeight, portraitBaseHeight);
    }

    /// <summary>Makes room for something that takes that part of the height.</summary>
    public void AdjustSize(float percentage)
    {
        CaptureInitialValues();
        landscapeBaseHeight = landscapeInitialHeight + (int)(landscapeInitialHeight * percentage);
        adjustAspect();
    }

    /// <summary>Brings the root in line with a screen that is wider than high; on another it stays as it is.</summary>
    public void adjustAspect()
    {
        if (Root is not { } root || Screen.Width < Screen.Height) return;
        var missing = baseAspectRatio.X / Screen.Width / (baseAspectRatio.Y / Screen.Height);
        root.manualHeight = missing > 1 ? (int)(missing * landscapeBaseHeight) : landscapeBaseHeight;
    }

    protected override void OnEnable()
    {
        CaptureInitialValues();
        adjustAspect();
        base.OnEnable();
    }

    protected override void OnLayoutChanged() => adjustAspect();

    protected override void Reposition(UISavedLayoutType type)
    {
        if (!Enabled || Root is not { } root) return;
        if (scaleToFitAspect) adjustAspect();
        else root.manualHeight = type == UISavedLayoutType.Landscape ? landscapeBaseHeight : portraitBaseHeight;
    }
}
