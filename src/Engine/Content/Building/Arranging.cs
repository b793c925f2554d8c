/*
 * Arrange reads the numbers of a layout element, lets the method for its kind move the children,
 * and gives the piece the extent which that method returns, unless it has a size already. Each
 * layout is centred on the point 0, 0 with y upwards. Positions come from the children's sizes, so
 * these must be set before.
 */
using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Places the children of Row, Column, Grid and Ring side by side.</summary>
sealed class Arranging(ValueReader values, Faults faults)
{
    /// <summary>
    /// The fields that each element accepts. Arrange looks its node up here unchecked, so it may
    /// only get names that Knows confirms.
    /// </summary>
    static readonly Dictionary<string, string[]> layouts = new()
    {
        ["Row"] = ["gap"],
        ["Column"] = ["gap"],
        ["Grid"] = ["columns", "cell", "gap"],
        ["Ring"] = ["radius", "from"],
    };

    public static bool Knows(string element) => layouts.ContainsKey(element);

    public static IEnumerable<string> Names => layouts.Keys;

    public void Arrange(Piece piece, ContentNode node, Scope scope)
    {
        var numbers = new Dictionary<string, float[]>();
        foreach (var attribute in node.Attributes)
        {
            if (Placing.IsWord(attribute.Name)) continue;
            if (layouts[node.Name].Contains(attribute.Name))
                numbers[attribute.Name] = values.Floats(scope.Expand(attribute.Value, attribute.Place, faults), attribute.Place, 1, 2);
            else
                faults.Add(attribute.Place, $"{node.Name} has no field {attribute.Name}{Faults.Near(attribute.Name, layouts[node.Name])}");
        }
        // Comes after the attributes, so that an empty layout still reports wrong ones; Max would
        // throw without children.
        if (piece.Children.Count == 0) return;

        var gap = numbers.GetValueOrDefault("gap", [0]);
        var size = node.Name switch
        {
            "Row" => Row(piece.Children, gap[0]),
            "Column" => Column(piece.Children, gap[0]),
            "Grid" => Grid(piece.Children, (int)numbers.GetValueOrDefault("columns", [3])[0], numbers.GetValueOrDefault("cell"), gap),
            _ => Ring(piece.Children, numbers.GetValueOrDefault("radius", [100])[0], numbers.GetValueOrDefault("from", [0])[0]),
        };
        if (piece.Size == default) piece.Size = size;
    }

    Vector2 Row(IReadOnlyList<Piece> all, float gap)
    {
        var width = all.Sum(Width) + gap * (all.Count - 1);
        // Widths 100 and 50 with a gap of 10 make 160: x starts at -80, and the middles land at
        // -30 and 55.
        var x = -width / 2;
        foreach (var piece in all)
        {
            Put(piece, x + piece.Size.X / 2, 0);
            x += piece.Size.X + gap;
        }
        return new(width, all.Max(p => p.Size.Y));
    }

    static Vector2 Column(IReadOnlyList<Piece> all, float gap)
    {
        var height = all.Sum(p => p.Size.Y) + gap * (all.Count - 1);
        var y = height / 2;
        foreach (var piece in all)
        {
            Put(piece, 0, y - piece.Size.Y / 2);
            y -= piece.Size.Y + gap;
        }
        return new(all.Max(p => p.Size.X), height);
    }

    // A last line that is not full stands in the middle.
    Vector2 Grid(IReadOnlyList<Piece> all, int columns, float[]? cell, float[] gap)
    {
        columns = Math.Max(1, columns);
        var rows = (all.Count + columns - 1) / columns;
        // A single number serves for both directions, as [0] and [^1] are then the same; so it is
        // with the gap.
        var one = cell is null ? new Vector2(all.Max(Width), all.Max(p => p.Size.Y)) : new Vector2(cell[0], cell[^1]);
        var step = one + new Vector2(gap[0], gap[^1]);
        for (var i = 0; i < all.Count; i++)
        {
            var row = i / columns;
            var inRow = Math.Min(columns, all.Count - row * columns);
            // Five children in 3 columns: the last line has two, which stand half a step left and
            // right of the middle.
            Put(all[i], (i % columns - (inRow - 1) / 2f) * step.X, ((rows - 1) / 2f - row) * step.Y);
        }
        return new Vector2(Math.Min(columns, all.Count), rows) * step - new Vector2(gap[0], gap[^1]);
    }

    static Vector2 Ring(IReadOnlyList<Piece> all, float radius, float from)
    {
        for (var i = 0; i < all.Count; i++)
        {
            var degrees = from + i * 360f / all.Count;
            // Sine for x and cosine for y make 0 degrees the top and let the angle grow clockwise.
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            Put(all[i], sin * radius, cos * radius);
            all[i].Object.LocalRotation -= new Vector3(0, 0, degrees);
        }
        return new(radius * 2);
    }

    /// <summary>
    /// Moves by the difference, since a piece's middle needn't be where it stands.
    /// </summary>
    static void Put(Piece piece, float x, float y) => piece.MoveBy(x - piece.Middle.X, y - piece.Middle.Y);

    float Width(Piece piece)
    {
        // Puts the height in place of a missing width after reporting it, so that Row can read
        // Size.X afterwards. A piece without any size passes as 0 wide.
        if (piece.Size is { X: 0, Y: not 0 })
        {
            faults.Add(piece.Place, $"this needs a width to stand beside others: size=\"width {piece.Size.Y:G7}\"");
            piece.Size.X = piece.Size.Y;
        }
        return piece.Size.X;
    }
}
