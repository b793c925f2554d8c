using System.Numerics;

namespace Brightwin.Engine;

/// <summary>A coloured rectangle of the user interface. Its size is its object's local scale.</summary>
[FromContent(nameof(color01), nameof(alpha))]
public abstract class Widget : Renderer
{
    Color second = Color.White;

    public Color color = Color.White;

    /// <summary>Whether the widget runs from <see cref="color01"/> to its main colour.</summary>
    public E_Check BeGradient = E_Check.No;

    public E_Direction GradientDir;

    /// <summary>Scales the borders of sliced sprites and the offsets of what stretches over the widget.</summary>
    public float borderSizeMultiplier = 1;

    /// <summary>The point of the widget that lies at its object's place.</summary>
    public Pivot pivot = Pivot.Center;

    /// <summary>The second colour of the gradient; without one it is the main colour.</summary>
    public Color color01
    {
        get => BeGradient == E_Check.Yes ? second : color;
        set => second = value;
    }

    public float alpha
    {
        get => color.A;
        set => color.A = value;
    }

    /// <summary>Width and height in the parent's units.</summary>
    public virtual Vector2 Size
    {
        get => new(Object.LocalScale.X, Object.LocalScale.Y);
        set => Object.LocalScale = new(value.X, value.Y, Object.LocalScale.Z);
    }

    /// <summary>What the widget covers, as a part of its object's scale.</summary>
    public virtual Vector2 relativeSize => Vector2.One;

    /// <summary>Place of the left upper corner seen from the object, in parts of the size; y grows upwards.</summary>
    public Vector2 pivotOffset
    {
        get
        {
            var place = pivot.Place();
            return new(-place.X, 1 - place.Y);
        }
    }

    /// <summary>The rectangle that the widget fills in its object's space.</summary>
    public Extent Area
    {
        get
        {
            var place = pivot.Place();
            var size = relativeSize;
            return new(-place.X * size.X, -place.Y * size.Y, (1 - place.X) * size.X, (1 - place.Y) * size.Y);
        }
    }

    /// <summary>Gives the widget the size of its picture in pixels.</summary>
    public virtual void MakePixelPerfect() { }

    /// <summary>The colours of the widget's corners.</summary>
    protected internal Corners Tint(float alpha) =>
        BeGradient == E_Check.Yes ? Gradient.Corners(color.Fade(alpha), second.Fade(alpha), GradientDir) : color.Fade(alpha);
}
