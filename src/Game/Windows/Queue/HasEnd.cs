namespace Brightwin;

/// <summary>A component of a window that speaks of something which may end. Then the window closes; one that still waits is passed over.</summary>
public interface HasEnd
{
    /// <summary>Asked in every frame, and before the window is enabled, when only its data is set.</summary>
    bool IsOver { get; }
}
