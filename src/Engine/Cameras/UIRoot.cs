namespace Brightwin.Engine;

/// <summary>Scales the widgets below it so that the reference area fits the screen.</summary>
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
}
