namespace Brightwin;

/// <summary>Does something whenever the anchor of its object has anchored.</summary>
public abstract class AnchorMod : Component
{
    UIAnchor? anchor;

    protected UIAnchor? Anchor
    {
        get
        {
            if (anchor == null) anchor = Get<UIAnchor>();
            return anchor;
        }
    }

    protected override void OnCreate() => OnAwake();

    protected virtual void OnAwake()
    {
        if (Anchor != null) Anchor.onAnchor += OnAnchor;
    }

    protected virtual void OnAnchor() { }
}

/// <summary>Pins its object to the upper edge of the bar below the reels.</summary>
public class AnchorToFrameBottom : AnchorMod
{
    protected override void OnAwake()
    {
        if (Anchor == null || Find.Tagged("BottomBar")?.Get<Widget>() is not { } bar) return;

        Anchor.widgetContainer = bar;
        Anchor.side = Side.Top;
        base.OnAwake();
    }
}
