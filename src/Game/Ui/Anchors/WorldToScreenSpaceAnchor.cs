namespace Brightwin;

/// <summary>Keeps an object of the screen over an object of the world that another camera shows.</summary>
public class WorldToScreenSpaceAnchor : Component
{
    const float LateDelay = 0.2f;

    public SceneObject? anchorTo;

    /// <summary>Anchors once; without it in every frame.</summary>
    public bool doOnce = true;

    /// <summary>Set when a single anchoring is over: clear it to anchor in every frame.</summary>
    public bool done;

    /// <summary>Anchors once more a little later, when everything has come to rest.</summary>
    public bool lateUpdateOnce;

    public Camera? screenCamera;
    public Camera? worldCamera;

    /// <summary>Leaves the object's own local z as it is.</summary>
    public bool ignoreZ;

    /// <summary>Anchors again at an interval.</summary>
    public bool repeat;

    public float repeatInterval = 0.5f;

    float lastAnchorTime;

    /// <summary>The camera that shows this object.</summary>
    public Camera? ScreenCamera
    {
        get
        {
            if (screenCamera == null) screenCamera = Camera.Showing(Object);
            if (screenCamera == null) Log.Error($"{Object.Path}: screenCamera is null");
            return screenCamera;
        }
    }

    /// <summary>The camera that shows the other one.</summary>
    public Camera? WorldCamera
    {
        get
        {
            if (worldCamera == null && anchorTo != null) worldCamera = Camera.Showing(anchorTo);
            if (worldCamera == null) Log.Error($"{Object.Path}: worldCamera is null");
            return worldCamera;
        }
    }

    protected override void OnStart() => Init();

    /// <summary>Finds the cameras that the file left out.</summary>
    public void Init()
    {
        if (anchorTo == null) return;
        if (screenCamera == null) screenCamera = Camera.Showing(Object);
        if (worldCamera == null) worldCamera = Camera.Showing(anchorTo);
        if (screenCamera == null || worldCamera == null) Log.Error($"{Object.Path}: Could not find camera");
    }

    protected override void OnLateUpdate()
    {
        if (doOnce)
        {
            doOnce = false;
            done = true;
            Anchor();
        }
        else if (!done) Anchor();

        if (lateUpdateOnce)
        {
            lateUpdateOnce = false;
            CallLater(nameof(Anchor), LateDelay);
        }
        if (repeat && Time.Now - lastAnchorTime > repeatInterval) Anchor();
    }

    /// <summary>Goes over the other object now.</summary>
    public void Anchor()
    {
        lastAnchorTime = Time.Now;
        if (anchorTo == null || WorldCamera is not { } from || ScreenCamera is not { } on) return;

        var world = on.ScreenToWorld(from.WorldToScreen(anchorTo.Position));
        var local = Object.Parent == null ? world : Object.Parent.ToLocal(world);
        Object.Place(ignoreZ ? local with { Z = Object.LocalPosition.Z } : local);
    }
}
