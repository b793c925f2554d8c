namespace Brightwin.Engine;

/// <summary>The four packed corner colours of a quad.</summary>
public readonly record struct Corners(uint TopLeft, uint TopRight, uint BottomLeft, uint BottomRight)
{
    public static Corners White { get; } = new(uint.MaxValue);

    public Corners(uint all) : this(all, all, all, all) { }

    public static implicit operator Corners(Color color) => new(color.Pack());

    public static Corners Vertical(Color top, Color bottom)
    {
        var (high, low) = (top.Pack(), bottom.Pack());
        return new(high, high, low, low);
    }

    public static Corners Horizontal(Color left, Color right)
    {
        var (first, last) = (left.Pack(), right.Pack());
        return new(first, last, first, last);
    }

    /// <summary>These colours as light that is added to what lies behind: premultiplied colours without alpha cover nothing.</summary>
    public Corners Additive() =>
        new(TopLeft & 0xffffff, TopRight & 0xffffff, BottomLeft & 0xffffff, BottomRight & 0xffffff);

    /// <summary>The colour at a point of the quad; x from left, y from bottom, both 0 to 1.</summary>
    public uint At(float x, float y)
    {
        if (TopLeft == TopRight && TopLeft == BottomLeft && TopLeft == BottomRight) return TopLeft;

        uint mixed = 0;
        for (var shift = 0; shift < 32; shift += 8)
        {
            var top = Part(TopLeft, shift) + (Part(TopRight, shift) - Part(TopLeft, shift)) * x;
            var bottom = Part(BottomLeft, shift) + (Part(BottomRight, shift) - Part(BottomLeft, shift)) * x;
            mixed |= (uint)Math.Clamp(bottom + (top - bottom) * y + 0.5f, 0, 255) << shift;
        }
        return mixed;
    }

    /// <summary>The corner colours of a part of the quad.</summary>
    public Corners Part(float left, float bottom, float right, float top) =>
        new(At(left, top), At(right, top), At(left, bottom), At(right, bottom));

    static float Part(uint color, int shift) => color >> shift & 255;
}
