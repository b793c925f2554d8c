using System.Numerics;

namespace Brightwin;

/// <summary>Shows a picture at its own size, but never larger than the limits.</summary>
public class LimitWidgetSize : Component
{
    const float Tolerance = 0.01f;

    public Vector2 sizeLimits = new(200);

    /// <summary>Watches the size all the time, not only at the start.</summary>
    public bool limitAlways;

    /// <summary>Enlarges small pictures as well.</summary>
    public bool alsoLimitMinimumSize;

    protected override void OnStart() => LimitWidget();

    protected override void OnUpdate()
    {
        if (!limitAlways || !Object.Moved) return;
        LimitWidget();
        Object.Moved = false;
    }

    public void LimitWidget()
    {
        if (Get<Widget>() is not { } widget) return;

        widget.MakePixelPerfect();
        var size = new Vector2(Object.LocalScale.X, Object.LocalScale.Y);
        var excess = size - sizeLimits;
        if (excess.X > 0 || excess.Y > 0)
            Object.LocalScale = new(size * (excess.X > excess.Y ? sizeLimits.X / size.X : sizeLimits.Y / size.Y), 0);

        if (!alsoLimitMinimumSize || (excess.X >= -Tolerance && excess.Y >= -Tolerance)) return;
        Object.LocalScale = size.X > size.Y
            ? new(sizeLimits.X, size.Y / size.X * sizeLimits.Y, 0)
            : new(size.X / size.Y * sizeLimits.X, sizeLimits.Y, 0);
    }
}
