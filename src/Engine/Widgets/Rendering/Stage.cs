namespace Brightwin.Engine;

/// <summary>Knows what the running game shows: its cameras and everything that they draw, in order.</summary>
sealed partial class Stage
{
    static readonly PerGame<Stage> current = new(() => new Stage());

    readonly List<Camera> cameras = [];
    readonly List<PanelState> panels = [];
    readonly PanelState open = new();
    Shown[] shown = new Shown[256];
    int shownCount, panelCount, version = -1;

    public static Stage Current => current.Value;

    /// <summary>A renderer with what its ancestors give it.</summary>
    public record struct Shown(Renderer Renderer, PanelState Panel, int Order, string Layer);

    /// <summary>All enabled cameras, the last one in front.</summary>
    public IReadOnlyList<Camera> Cameras
    {
        get
        {
            SortCameras();
            return cameras;
        }
    }

    public void Add(Camera camera) => cameras.Add(camera);

    public void Remove(Camera camera) => cameras.Remove(camera);

    /// <summary>Everything that a camera draws, back to front.</summary>
    public List<Renderer> DrawnBy(Camera camera)
    {
        Collect();
        camera.View.Sort(camera, shown.AsSpan(0, shownCount), version);
        var all = new List<Renderer>();
        foreach (ref readonly var item in camera.View.Items) all.Add(shown[item.Index].Renderer);
        return all;
    }

    /// <summary>Looks through the scene again when something has appeared, disappeared or changed places.</summary>
    void Collect()
    {
        var world = World.Current;
        if (version == world.OrderVersion) return;

        Forget();
        version = world.OrderVersion;
        foreach (var root in world.RootList) Collect(root, open, 0);
    }

    /// <summary>Lets go of all that was shown; the next frame looks through the scene again.</summary>
    public void Forget()
    {
        Array.Clear(shown, 0, shownCount);
        for (var i = 0; i < panelCount; i++) panels[i].Set(null, null);
        (shownCount, panelCount, version) = (0, 0, -1);
    }

    void Collect(SceneObject at, PanelState panel, int order)
    {
        if (!at.Active) return;

        var components = at.Components;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (!component.Running) continue;
            switch (component)
            {
                case Culling { IsOutside: true }:
                    return;
                case Panel own:
                    panel = Open(own, panel);
                    order += own.depth;
                    break;
                case Canvas canvas:
                    order += canvas.sortingOrder;
                    break;
            }
        }
        for (var i = 0; i < components.Count; i++)
            if (components[i] is Renderer { Running: true } renderer) Keep(new(renderer, panel, order, at.Layer));

        var children = at.Children;
        for (var i = 0; i < children.Count; i++) Collect(children[i], panel, order);
    }

    PanelState Open(Panel panel, PanelState above)
    {
        if (panelCount == panels.Count) panels.Add(new());
        var state = panels[panelCount++];
        state.Set(panel, above);
        return state;
    }

    void Keep(Shown what)
    {
        if (shownCount == shown.Length) Array.Resize(ref shown, shownCount * 2);
        shown[shownCount++] = what;
    }

    // few cameras and rarely out of order: an insertion keeps equal ones as they stand
    void SortCameras()
    {
        for (var i = 1; i < cameras.Count; i++)
        {
            var camera = cameras[i];
            var at = i;
            while (at > 0 && cameras[at - 1].depth > camera.depth)
            {
                cameras[at] = cameras[at - 1];
                at--;
            }
            cameras[at] = camera;
        }
    }
}
