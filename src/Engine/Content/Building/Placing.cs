/*
 * Applies the common words of an element to its object in two steps, because a position needs
 * sizes that are not known at first. Prepare sets size, scale, turn and the rest, and only notes
 * that there is a "pos". Settle works out the position later from the sizes of the piece and its
 * parent. A parent must be prepared before its children, for "fill" is measured against its box.
 * FieldReader asks IsWord which attributes belong here and not to a component.
 */
using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Reads the words that every object takes: size, pos, scale, turn, active, layer, tag.</summary>
sealed class Placing(ValueReader values, Faults faults)
{
    /// <summary>
    /// "name", "if" and "each" are listed so that components leave them alone; Prepare does nothing
    /// with them.
    /// </summary>
    static readonly HashSet<string> words = ["name", "pos", "size", "scale", "turn", "active", "layer", "tag", "if", "each"];
    static readonly string[] edges = ["Center", "Top", "Bottom", "Left", "Right", "TopLeft", "TopRight", "BottomLeft", "BottomRight"];

    public static bool IsWord(string attribute) => words.Contains(attribute);

    /// <summary>Everything but the position, which needs the sizes of what lies inside.</summary>
    public void Prepare(Piece piece, ContentNode node, Scope scope)
    {
        foreach (var attribute in node.Attributes)
        {
            if (!IsWord(attribute.Name)) continue;
            var value = scope.Expand(attribute.Value, attribute.Place, faults);
            var made = piece.Object;
            switch (attribute.Name)
            {
                case "pos":
                    // Piece.IsScreen reads this: a piece with a place of its own no longer counts
                    // as the screen.
                    piece.IsPlaced = true;
                    break;
                case "size":
                    // Needs a parent, so the screen piece must not come here. Box goes outwards to
                    // the nearest piece that has a size.
                    piece.Size = Size(value, piece.Parent!.Box, attribute.Place);
                    break;
                case "scale":
                    var scale = values.Floats(value, attribute.Place, 1, 3);
                    // One number scales width and height alike and leaves depth at 1: "2" gives
                    // (2, 2, 1), "2 3" gives (2, 3, 1).
                    made.LocalScale = scale.Length == 1 ? new(scale[0], scale[0], 1) : new(scale[0], scale[1], scale.Length > 2 ? scale[2] : 1);
                    break;
                case "turn":
                    var turn = values.Floats(value, attribute.Place, 1, 3);
                    // One number turns around z, in the plane of the screen: "90" gives (0, 0,
                    // 90), while "10 20" gives (10, 20, 0).
                    made.LocalRotation = turn.Length == 1 ? new(0, 0, turn[0]) : new(turn[0], turn[1], turn.Length > 2 ? turn[2] : 0);
                    break;
                case "active":
                    made.SetActive(Scope.IsTrue(value));
                    break;
                case "layer":
                    made.Layer = value;
                    break;
                case "tag":
                    made.Tag = value;
                    break;
            }
        }
    }

    /// <summary>"300 80", "fill", "fill-40 60", or one number: the height of a font.</summary>
    Vector2 Size(string value, Vector2 around, ContentPlace place)
    {
        var parts = value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length is 0 or > 2)
        {
            faults.Add(place, $"size: '{value}' is not \"width height\"");
            return default;
        }
        // In a box of 300 by 80, "fill-40 60" gives 260 by 60 and "fill-40" alone 260 by 40. A
        // lone "24" gives width 0 and height 24.
        if (parts.Length == 2) return new(Length(parts[0], around.X, place), Length(parts[1], around.Y, place));
        return parts[0].StartsWith("fill", StringComparison.Ordinal)
            ? new(Length(parts[0], around.X, place), Length(parts[0], around.Y, place))
            : new(0, values.Float(parts[0], place));
    }

    /// <summary>
    /// What follows "fill" is read with its sign and added: "fill-40" in 300 is 300 + -40 = 260.
    /// </summary>
    float Length(string value, float around, ContentPlace place)
    {
        if (!value.StartsWith("fill", StringComparison.Ordinal)) return values.Float(value, place);
        return value.Length == 4 ? around : around + values.Float(value[4..], place);
    }

    /// <summary>"10 20", or "TopRight -28 -28": the own edge lies on the parent's, then comes the offset.</summary>
    public void Settle(Piece piece, ContentNode node, Scope scope)
    {
        if (node["pos"] is not { } raw) return;
        var place = node.Attributes.First(a => a.Name == "pos").Place;
        var parts = scope.Expand(raw, place, faults).Split(' ', StringSplitOptions.RemoveEmptyEntries).AsSpan();
        var pos = Vector3.Zero;
        // A letter at the start means an edge, which is cut off so that only numbers remain.
        if (parts.Length > 0 && char.IsLetter(parts[0][0]))
        {
            var edge = parts[0];
            parts = parts[1..];
            if (!edges.Contains(edge)) faults.Add(place, $"pos: there is no edge {edge}{Faults.Near(edge, edges)}");
            var side = SideOf(edge);
            // TopRight is (1, 1): 200 by 100 in 1920 by 1080 gives (860, 490), and an offset of
            // "-28 -28" makes it (832, 462). Middle is subtracted because the pivot needn't lie in
            // the centre of the box.
            pos = new((piece.Parent!.Box - piece.Size) / 2 * side - piece.Middle, 0);
            if (piece.Parent.IsScreen && side != Vector2.Zero)
            {
                // The product is not zero where both act on the same axis: (-1, 0) and (1, 1)
                // clash in x, (0, 1) and (1, 0) don't. It is checked before the new ScreenEdge is
                // added, so that Get can't meet that one.
                if (piece.Object.Get<ScreenEdge>() is { } own && own.side * side != Vector2.Zero) faults.Add(place, $"pos: {edge} follows the screen by itself; with this ScreenEdge it moves twice");
                piece.Object.Add<ScreenEdge>().side = side;
            }
        }
        // No numbers at all is fine, as in "TopRight" alone.
        if (parts.Length is 1 or > 3) faults.Add(place, $"pos: '{raw}' is not \"x y\", \"x y z\" or \"Edge x y\"");
        for (var i = 0; i < Math.Min(3, parts.Length); i++) pos[i] += values.Float(parts[i], place);
        // Added and not set, so that an earlier move of the object is kept.
        piece.Object.LocalPosition += pos;
    }

    /// <summary>
    /// Y points up: "TopLeft" gives (-1, 1), "Top" (0, 1) and "Center" (0, 0).
    /// </summary>
    static Vector2 SideOf(string edge) => new(
        edge.EndsWith("Left", StringComparison.Ordinal) ? -1 : edge.EndsWith("Right", StringComparison.Ordinal) ? 1 : 0,
        edge.StartsWith("Bottom", StringComparison.Ordinal) ? -1 : edge.StartsWith("Top", StringComparison.Ordinal) ? 1 : 0);
}
