using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>Gives its widget the size of its picture.</summary>
public class MakePixelPerfectOnStart : Component
{
    public bool doOnEnable;
    public bool doOnStart = true;

    /// <summary>Waits a frame, until others have chosen the picture.</summary>
    public bool yieldFrame;

    /// <summary>Hears when the size is right, after such a wait.</summary>
    public SceneObject? eventReceiver;

    public string callWhenFinished = "";

    protected override void OnStart()
    {
        if (doOnStart) DoPixelPerfect(yieldFrame);
    }

    protected override void OnEnable()
    {
        if (doOnEnable) DoPixelPerfect(yieldFrame);
    }

    public void DoPixelPerfect(bool waitFrame)
    {
        if (waitFrame) StartRoutine(Later());
        else Fit();
    }

    IEnumerator Later()
    {
        yield return null;
        Fit();
        yield return null;
        if (eventReceiver != null && callWhenFinished != "") eventReceiver.Send(callWhenFinished);
    }

    void Fit()
    {
        if (Get<Widget>() is { } widget) widget.MakePixelPerfect();
        else Log.Warn("No widget found to make pixel perfect");
    }
}

/// <summary>Keeps the area that takes taps as large as another object.</summary>
public class BoxColliderSetSizeToTransform : Component
{
    /// <summary>Takes the size at the start only.</summary>
    public bool runOnce;

    public SceneObject? transformToMatch;
    public bool centerOffset;
    public Vector3 centerOffsetMultiplier = Vector3.One;

    BoxCollider? boxCollider;

    protected override void OnStart()
    {
        boxCollider = Get<BoxCollider>();
        if (boxCollider == null) Enabled = false;
        else Match();
    }

    protected override void OnUpdate()
    {
        if (!runOnce) Match();
    }

    void Match()
    {
        if (boxCollider == null || transformToMatch == null) return;
        var scale = transformToMatch.LocalScale;
        boxCollider.size = scale;
        if (centerOffset) boxCollider.center = scale * centerOffsetMultiplier with { Z = 0 };
    }
}
