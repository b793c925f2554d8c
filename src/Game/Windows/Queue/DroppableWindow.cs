namespace Brightwin;

/// <summary>A component of a window that has to tidy up when the window loses its place in the queue without having been shown.</summary>
public interface DroppableWindow
{
    void OnDroppedFromQueue();

    static void Tell(SceneObject window)
    {
        foreach (var part in window.Components.OfType<DroppableWindow>().ToArray()) part.OnDroppedFromQueue();
    }
}
