using System.Numerics;

namespace Brightwin;

/// <summary>Moves or shrinks its object while the banner shows.</summary>
public sealed class UIReactToBanner : Component
{
    const float SecondsToScale = 0.1f;

    /// <summary>The height that <see cref="yOffsetPercentage"/> is a part of, whatever the screen's is.</summary>
    const int VirtualHeight = 1024;

    float initialScale;
    bool isShrunk;
    Vector2 moved;
    AdsUIController? banner;

    public enum ComponentMode
    {
        None,

        /// <summary>Gives the root on the object more units, so that all below it is drawn smaller.</summary>
        UIRoot,

        AnchoredUI,
        YOffset,
        ScaleDown,
        XOffset,

        /// <summary>Like <see cref="ScaleDown"/>, but at once.</summary>
        UGUIScaler,

        /// <summary>Takes a part of the height away from the top.</summary>
        UGUIOffsetTop,
    }

    public ComponentMode currentMode = ComponentMode.ScaleDown;

    /// <summary>How far an anchored object moves, in parts of the reference area: on a higher screen the banner is no higher.</summary>
    public Vector2 offset;

    /// <summary>The object moves or shrinks only on screens that are narrower than this for their height.</summary>
    public float mostAspect = float.MaxValue;

    /// <summary>How far the modes with an offset move an object, down and to the left.</summary>
    public float yOffsetPercentage, xOffsetPercentage;

    /// <summary>The share of its size that an object loses.</summary>
    public float scalingFactor = 0.15f;

    /// <summary>On screens that are narrower than this for their height there is room for the banner, and the object keeps its size.</summary>
    public float leastAspect;

    bool IsBannerShown => banner is { BannerShowing: true };

    Vector2 WantedMove => currentMode switch
    {
        _ when !IsBannerShown || Screen.Aspect >= mostAspect => Vector2.Zero,
        ComponentMode.AnchoredUI => offset * ScreenEdge.Reference,
        ComponentMode.YOffset => -new Vector2((int)(xOffsetPercentage * Screen.Width), (int)(yOffsetPercentage * VirtualHeight)),
        ComponentMode.XOffset => -new Vector2((int)(xOffsetPercentage * Screen.Width), 0),
        _ => Vector2.Zero,
    };

    /// <summary>What the former mode has done is taken back first.</summary>
    public void SetMode(ComponentMode mode)
    {
        if (isShrunk) Shrink(false);
        currentMode = mode;
        if (IsBannerShown) OnBannerChangedState(true);
    }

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
        if (IsBannerShown) OnBannerChangedState(true);
        var wanted = WantedMove;
        if (wanted == moved) return;
        Object.LocalPosition += new Vector3(wanted - moved, 0);
        moved = wanted;
    }

    void OnBannerChangedState(bool isShown)
    {
        var shrinks = isShown && Screen.Aspect >= leastAspect && Screen.Aspect < mostAspect;
        if (shrinks != isShrunk) Shrink(shrinks);
    }

    void Shrink(bool shrinks)
    {
        isShrunk = shrinks;
        var share = shrinks ? 1 - scalingFactor : 1;
        switch (currentMode)
        {
            case ComponentMode.UIRoot:
                Get<UISavedLayoutUIRoot>()?.AdjustSize(shrinks ? scalingFactor : 0);
                break;
            case ComponentMode.ScaleDown:
                Object.ScaleTo(new Vector3(initialScale * share, initialScale * share, 1), SecondsToScale);
                break;
            case ComponentMode.UGUIScaler:
                Object.LocalScale = new(share, share, 1);
                break;
            case ComponentMode.UGUIOffsetTop when Get<Widget>() is { } rectangle:
                LowerTop(rectangle, shrinks);
                break;
        }
    }

    void LowerTop(Widget rectangle, bool lowers)
    {
        var share = 1 - yOffsetPercentage;
        var full = lowers ? rectangle.Size.Y : rectangle.Size.Y / share;
        rectangle.Size = new(rectangle.Size.X, lowers ? full * share : full);
        Object.LocalPosition += new Vector3(0, full * yOffsetPercentage / 2 * (lowers ? -1 : 1), 0);
    }
}
