namespace Brightwin.Engine;

/// <summary>For an entry of a long list: while it lies well outside the clipping panel above it, it runs on but costs no drawing.</summary>
public sealed class Culling : Component
{
    Panel? window;
    bool isFar;

    internal bool IsOutside { get; private set; }

    protected override void OnLateUpdate()
    {
        if (window is not { Running: true, Clips: true }) window = ClippingPanelAbove();
        var beyond = window is null ? 0 : Beyond(window);

        if (IsOutside != beyond > Texture.Near)
        {
            IsOutside = !IsOutside;
            World.Current.OrderVersion++;
        }

        if (beyond > Texture.Far && !isFar)
            foreach (var texture in Object.GetAllBelow<Texture>()) texture.Free();
        isFar = beyond > Texture.Far;
    }

    /// <summary>How far the entry's middle lies outside, in widths or heights of what the panel shows.</summary>
    float Beyond(Panel panel)
    {
        var (place, clip) = (panel.Object.ToLocal(Object.Position), panel.clip);
        return Math.Max(Math.Abs(place.X - clip.X) / clip.Z, Math.Abs(place.Y - clip.Y) / clip.W) - 0.5f;
    }

    Panel? ClippingPanelAbove()
    {
        for (var at = Object.Parent; at is not null; at = at.Parent)
            if (at.Get<Panel>() is { Running: true, Clips: true } panel) return panel;
        return null;
    }
}
