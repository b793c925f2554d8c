namespace Brightwin;

/// <summary>A window that waits, with its rank: lower values come first.</summary>
public readonly record struct WindowAttributes(SceneObject windowObject, int priorityIndex)
{
    public const int DefaultPriorityIndex = 128;

    public override string ToString() => $"[WindowAttributes: {(windowObject == null ? "null" : windowObject.Name)}, {priorityIndex}]";
}
