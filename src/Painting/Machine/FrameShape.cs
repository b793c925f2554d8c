using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>The outline of a board: columns of one width side by side, each of its own height and centred on the others.</summary>
/// <param name="Stacked">Reels that stand one above the other in a column.</param>
public sealed record FrameShape(int ColumnWidth, int Stacked, IReadOnlyList<int> Heights)
{
    /// <summary>What the frame's picture adds on each side of the board.</summary>
    public const int Margin = 64;

    public int PictureWidth => ColumnWidth * Heights.Count + 2 * Margin;

    public int PictureHeight => Heights.Max() + 2 * Margin;

    /// <summary>Reads "WIDTH-STACKED-HEIGHT-HEIGHT…", or gives nothing.</summary>
    public static FrameShape? Read(string text)
    {
        var numbers = text.Split('-').Select(word => int.TryParse(word, out var number) ? number : 0).ToArray();
        return numbers.Length > 2 && numbers.All(number => number > 0) ? new(numbers[0], numbers[1], numbers[2..]) : null;
    }

    public override string ToString() => $"{ColumnWidth}-{Stacked}-{string.Join('-', Heights)}";

    /// <summary>Where a column lies in the picture.</summary>
    public SKRect Column(int index) => SKRect.Create(Margin + index * ColumnWidth, (PictureHeight - Heights[index]) / 2f, ColumnWidth, Heights[index]);

    /// <summary>Where the reels lie, column after column.</summary>
    public IEnumerable<SKRect> Reels() =>
        from column in Enumerable.Range(0, Heights.Count).Select(Column)
        from line in Enumerable.Range(0, Stacked)
        select SKRect.Create(column.Left, column.Top + line * column.Height / Stacked, column.Width, column.Height / Stacked);

    /// <summary>The outline at a distance around the board, with round corners.</summary>
    public SKPath Ring(float grown)
    {
        var boxes = Enumerable.Range(0, Heights.Count).Select(WidestAround).Distinct()
            .Select(box => Shapes.Box(box.Left - grown, box.Top - grown, box.Width + 2 * grown, box.Height + 2 * grown, 14 + grown * 0.7f))
            .ToArray();
        return boxes[0].With(boxes[1..]);
    }

    /// <summary>The corners of that outline, clockwise from the upper left.</summary>
    public IReadOnlyList<SKPoint> Corners(float grown)
    {
        List<SKPoint> upper = [new(Column(0).Left - grown, Column(0).Top - grown)];
        for (var i = 1; i < Heights.Count; i++)
        {
            if (Heights[i] == Heights[i - 1]) continue;
            var x = Column(i).Left + (Heights[i] > Heights[i - 1] ? -grown : grown);
            upper.AddRange([new(x, Column(i - 1).Top - grown), new(x, Column(i).Top - grown)]);
        }
        upper.Add(new(PictureWidth - Margin + grown, upper[^1].Y));
        return [.. upper, .. upper.Select(corner => new SKPoint(corner.X, PictureHeight - corner.Y)).Reverse()];
    }

    /// <summary>The four corners at the board's left and right end.</summary>
    public IEnumerable<SKPoint> EndCorners(float grown) =>
        Corners(grown).Where(corner => corner.X <= Margin || corner.X >= PictureWidth - Margin);

    /// <summary>Points about a step apart on each straight piece of the outline, without its corners.</summary>
    public IEnumerable<SKPoint> Along(float grown, float step)
    {
        var corners = Corners(grown);
        for (var i = 0; i < corners.Count; i++)
        {
            var (from, way) = (corners[i], corners[(i + 1) % corners.Count] - corners[i]);
            var count = Math.Max(2, (int)(way.Length / step));
            for (var n = 1; n < count; n++) yield return from + new SKPoint(way.X * n / count, way.Y * n / count);
        }
    }

    // a column with the neighbours that are at least as high: boxes of single columns would leave notches where they meet
    SKRect WidestAround(int index)
    {
        var (first, last) = (index, index);
        while (first > 0 && Heights[first - 1] >= Heights[index]) first--;
        while (last < Heights.Count - 1 && Heights[last + 1] >= Heights[index]) last++;
        return Column(index) with { Left = Column(first).Left, Right = Column(last).Right };
    }
}
