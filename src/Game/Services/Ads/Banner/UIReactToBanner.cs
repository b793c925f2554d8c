using System.Numerics;

namespace Brightwin;

/// <summary>Moves or shrinks its object while the banner shows.</summary>
public sealed class UIReactToBanner : Component
{
    const float SecondsToScale = 0.1f;

    float initialScale;
    bool isShrunk;
    Vector2 moved;
    AdsUIController? banner;

    public enum ComponentMode { None = 0, AnchoredUI = 2, ScaleDown = 4 }

    public ComponentMode currentMode = ComponentMode.ScaleDown;

    /// <summary>How far an anchored object moves, in parts of the screen's width and height.</summary>
    public Vector2 offset;

    /// <summary>The share of its size that an object loses.</summary>
    public float scalingFactor = 0.15f;

    /// <summary>On screens that are narrower than this for their height there is room for the banner, and the object keeps its size.</summary>
    public float leastAspect;

    protected override void OnStart()
    {
        initialScale = Object.LocalScale.X;
        banner = AdsUIController.Instance;
        if (banner is null) return;
        banner.OnBannerChanged += OnBannerChangedState;
        if (banner.BannerShowing) OnBannerChangedState(true);
    }

    protected override void OnDestroy()
    {
        if (banner is not null) banner.OnBannerChanged -= OnBannerChangedState;
    }

    // in every frame, for the screen may change its shape
    protected override void OnLateUpdate()
    {
        if (currentMode != ComponentMode.AnchoredUI)
        {
            if (leastAspect > 0 && banner is { BannerShowing: true }) OnBannerChangedState(true);
            return;
        }
        var wanted = banner is { BannerShowing: true } ? offset * ScreenEdge.Shown : Vector2.Zero;
        if (wanted == moved) return;
        Object.LocalPosition += new Vector3(wanted - moved, 0);
        moved = wanted;
    }

    void OnBannerChangedState(bool isShown)
    {
        var shrinks = isShown && Screen.Aspect >= leastAspect;
        if (currentMode != ComponentMode.ScaleDown || shrinks == isShrunk) return;
        isShrunk = shrinks;
        var scale = shrinks ? initialScale * (1 - scalingFactor) : initialScale;
        Object.ScaleTo(new Vector3(scale, scale, 1), SecondsToScale);
    }
}
