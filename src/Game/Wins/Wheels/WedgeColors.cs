namespace Brightwin;

/// <summary>Rich colours for the wedges of a wheel; gold is left to its best one.</summary>
public static class WedgeColors
{
    /// <summary>Once round the hues.</summary>
    static readonly IReadOnlyList<Color> ring = [.. new[] { 0xF81828, 0xFF7A14, 0x22D040, 0x18B8FF, 0x2A50FF, 0xA830FF, 0xFF2A8A }.Select(rgb => Color.Rgb(rgb))];

    /// <summary>Places on the ring, counted from the theme's, in an order that lets neighbours stand apart.</summary>
    static readonly IReadOnlyList<int> steps = [0, 3, 1, 2];

    /// <summary>One of four colours that go with a theme, never that of a neighbour.</summary>
    public static Color Of(int wedge, int wedges, Color theme)
    {
        var meetsTheFirst = wedge == wedges - 1 && wedge > 0 && wedge % steps.Count == 0;
        var step = steps[meetsTheFirst ? 1 : wedge % steps.Count];
        var nearest = Enumerable.Range(0, ring.Count).MinBy(i => HueDistance(ring[i], theme));
        return ring[(nearest + step) % ring.Count];
    }

    static float HueDistance(Color one, Color other)
    {
        var apart = Math.Abs(HSBColor.FromColor(one).h - HSBColor.FromColor(other).h);
        return Math.Min(apart, 1 - apart);
    }
}
