namespace Brightwin;

/// <summary>Marks a window that is shown by the queue.</summary>
[StartsInactive]
public sealed class QueuedWindow : Component
{
    public Action<QueuedWindow>? callback_OnDisable;

    protected override void OnDisable() => callback_OnDisable?.Invoke(this);
}
