/*
 * Builds one object where an element names a part: the part's root gives defaults and children,
 * the using element changes them. Use keeps two scopes apart, a new one for texts written in the
 * part and the caller's for texts written at the place of use. Take sorts the using element's
 * attributes before anything is built, and SetOnComponent hands out the leftovers once the
 * components exist.
 */
using System.Globalization;

namespace Brightwin.Engine;

sealed partial class TreeBuilder
{
    /// <summary>Makes the object of a part. Its attributes are parameters, words of the object, changes to inner pieces, or fields of its components.</summary>
    Piece Use(ContentNode part, ContentNode node, Piece parent, Scope outer)
    {
        var before = faults.Count;
        node = Adapted(node, outer);
        var use = new PartUse(node, outer);
        var scope = new Scope(use: use);
        // Has to come before Take, which knows a parameter by its being in the scope already.
        foreach (var parameter in part.Attributes)
            if (!Placing.IsWord(parameter.Name)) scope[parameter.Name] = parameter.Value;
        var left = Take(node, use, scope, outer);

        var piece = parent.Add(node["name"] is null ? part["name"] ?? "" : Name(node, outer), node.Place);
        placing.Prepare(piece, part, scope);
        placing.Prepare(piece, node, outer);
        // Set after both Prepare calls and before the children, whose texts may use them; the
        // invariant culture writes 12.5 with a dot, as ValueReader expects it.
        scope["w"] = piece.Size.X.ToString("G7", CultureInfo.InvariantCulture);
        scope["h"] = piece.Size.Y.ToString("G7", CultureInfo.InvariantCulture);

        foreach (var child in part.Children) Add(child, piece, scope, insideWidget: false);
        // Follows the part's children, because adding their Content element is what sets
        // HasContentPlace.
        foreach (var child in node.Children)
        {
            if (SitsOnParent(child)) Add(child, piece, outer, insideWidget: false);
            else if (!use.HasContentPlace) faults.Add(child.Place, $"{node.Name} takes no content");
        }
        // Both loops above can attach components to this piece, so leftovers wait until here.
        foreach (var attribute in left) SetOnComponent(attribute, node, piece, scope, outer);
        foreach (var unknown in use.UnknownPieces) faults.Add(node.Place, $"{node.Name} has no piece called {unknown}");

        placing.Settle(piece, node["pos"] is null ? part : node, node["pos"] is null ? scope : outer);
        faults.NameUser(before, node.Place);
        return piece;
    }

    /// <summary>Sorts the attributes of a use; what belongs to none of its kinds comes back.</summary>
    List<ContentAttribute> Take(ContentNode node, PartUse use, Scope scope, Scope outer)
    {
        var left = new List<ContentAttribute>();
        foreach (var raw in node.Attributes)
        {
            var attribute = raw with { Value = outer.Expand(raw.Value, raw.Place, faults) };
            var dot = attribute.Name.IndexOf('.');
            // In "title.text" the dot is at 5, so it changes an inner piece; a leading dot, at 0,
            // doesn't count.
            if (dot > 0) use.Change(attribute, dot);
            else if (scope.Has(attribute.Name)) scope[attribute.Name] = attribute.Value;
            else if (!Placing.IsWord(attribute.Name)) left.Add(attribute);
        }
        return left;
    }

    void SetOnComponent(ContentAttribute attribute, ContentNode node, Piece piece, Scope scope, Scope outer)
    {
        // The first component with such a slot takes the value; later ones with the same slot stay
        // as they are.
        foreach (var component in piece.Object.Components)
        {
            var shape = Shape.Of(component.GetType());
            if (!shape.Slots.ContainsKey(attribute.Name)) continue;
            fields.Set(component, shape, attribute, piece, outer);
            return;
        }
        var known = scope.Names.Concat(piece.Object.Components.SelectMany(c => Shape.Of(c.GetType()).Slots.Keys));
        faults.Add(attribute.Place, $"{node.Name} takes no {attribute.Name}{Faults.Near(attribute.Name, known)}");
    }
}
