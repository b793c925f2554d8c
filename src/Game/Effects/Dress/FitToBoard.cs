using System.Numerics;

namespace Brightwin;

/// <summary>
/// Lets one template serve every board: sizes the widget on its object, or the field that its particles start from,
/// by a cell, by the reel of the effect around it, or by the whole window.
/// </summary>
public sealed class FitToBoard : Component
{
    public enum Area { Reel, Cell, Board }

    public Area of;

    /// <summary>Part of the area's width and height that is taken, and what is added to that.</summary>
    public Vector2 share = Vector2.One, margin;

    /// <summary>The point of the area from which the object's place counts: "0 -1" is the middle of the lower edge.</summary>
    public Vector2 at;

    Vector3 offset;

    protected override void OnCreate() => offset = Object.LocalPosition;

    protected override void OnEnable()
    {
        var (size, middle) = Measure();
        Object.LocalPosition = offset + new Vector3(at * size / 2 + new Vector2(0, middle), 0);
        if (Get<ParticleSystem>() is { } particles) particles.OwnEffect.area = size * share + margin;
        else if (Get<Widget>() is { } widget) widget.Size = size * share + margin;
    }

    (Vector2 Size, float Middle) Measure()
    {
        if (of != Area.Reel) return (of == Area.Cell ? BoardSpace.Cell : BoardSpace.Window, 0);
        var effect = Object.GetAbove<ReelFXType>() ?? throw new InvalidOperationException("Only a part of a reel effect can be fitted to its reel.");
        return (BoardSpace.ReelSize(effect.reelNumber), BoardSpace.ReelMiddle(effect.reelNumber));
    }
}
