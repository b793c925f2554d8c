using System.Numerics;

namespace Brightwin;

/// <summary>Shows more height on screens that are narrower than the layout, so that its width still fits.</summary>
public sealed class UISavedLayoutUIRoot : UISavedLayout
{
    /// <summary>Shape from which on the height grows.</summary>
    public Vector2 baseAspectRatio = new(3, 2);

    public int landscapeBaseHeight = 480;
    public int portraitBaseHeight = 480;
    public bool scaleToFitAspect = true;

    int? initialHeight;

    /// <summary>The height that the file gives; others may ask for more for some time.</summary>
    public int landscapeInitialHeight => initialHeight ??= landscapeBaseHeight;

    /// <summary>Asks for this much more height than the file gives.</summary>
    public void AdjustSize(float percentage)
    {
        landscapeBaseHeight = landscapeInitialHeight + (int)(landscapeInitialHeight * percentage);
        adjustAspect();
    }

    /// <summary>Fits the height to the present shape of the screen; upright screens keep theirs.</summary>
    public void adjustAspect()
    {
        if (Screen.Width < Screen.Height || Get<UIRoot>() is not { } root) return;
        var shape = (float)Screen.Height / Screen.Width;
        var narrow = shape > baseAspectRatio.Y / baseAspectRatio.X;
        root.manualHeight = narrow ? (int)(baseAspectRatio.X / Screen.Width / (baseAspectRatio.Y / Screen.Height) * landscapeBaseHeight) : landscapeBaseHeight;
    }

    protected override void OnEnable()
    {
        initialHeight ??= landscapeBaseHeight;
        adjustAspect();
        UISavedLayoutsManager.OnLayoutChanged.Add(adjustAspect);
    }

    protected override void OnDisable() => UISavedLayoutsManager.OnLayoutChanged.Remove(adjustAspect);

    protected override void Reposition(UISavedLayoutType type)
    {
        if (scaleToFitAspect) adjustAspect();
        else if (Get<UIRoot>() is { } root) root.manualHeight = type == UISavedLayoutType.Landscape ? landscapeBaseHeight : portraitBaseHeight;
    }
}
