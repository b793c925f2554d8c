namespace Brightwin;

/// <summary>A window that waits, with its rank: lower values come first.</summary>
/// <param name="isAskedFor">By a tap of the player.</param>
/// <param name="setUp">Runs just before the window comes up.</param>
public readonly record struct WindowAttributes(SceneObject windowObject, int priorityIndex, bool isAskedFor = false, Action? setUp = null)
{
    public const int DefaultPriorityIndex = 128;

    public override string ToString() => $"[WindowAttributes: {(windowObject == null ? "null" : windowObject.Name)}, {priorityIndex}]";
}
