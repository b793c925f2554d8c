/*
 * Writes the attributes and inner elements of a content node into the fields of an object. Set
 * expands the parameters of a text first, then stores plain values at once through ValueReader.
 * References to objects and calls of events are only queued in References, since the objects they
 * name may not be built yet. Inner makes nested records through Record, which comes back to Fill,
 * so records can nest to any depth. CheckRecords runs last, when attributes and elements have both
 * had their turn. A null piece stands for a data file, which has no objects.
 */
namespace Brightwin.Engine;

/// <summary>Sets what the attributes and inner elements of a file say on components, records and data assets.</summary>
sealed class FieldReader(ValueReader values, References references, Faults faults)
{
    /// <summary>Fills a component. On an element of its own the words of the object are not meant for it, unless it has such a field too.</summary>
    public void Fill(Component component, ContentNode node, Piece at, Scope scope, bool ownObject)
    {
        var shape = Shape.Of(component.GetType());
        foreach (var attribute in node.Attributes)
        {
            // With an object of its own, the component leaves these words to Placing. Otherwise
            // only "if" and "each" are passed over, so a "layer" without such a field reaches Set
            // and is reported.
            if (Placing.IsWord(attribute.Name) && !shape.Slots.ContainsKey(attribute.Name) && (ownObject || attribute.Name is "if" or "each")) continue;
            if (attribute.Name == "name" && ownObject) continue;
            // a collider that makes its own object fills the object's box
            var isBox = ownObject && attribute.Name == "size" && attribute.Value.Contains("fill");
            // The box must have its size by now: with 300 by 80, "fill" becomes "300 80".
            // Invariant formatting keeps the decimal point readable for ValueReader.
            Set(component, shape, isBox ? attribute with { Value = FormattableString.Invariant($"{at.Size.X} {at.Size.Y}") } : attribute, at, scope);
        }
        Inner(component, shape, node, at, scope);
        // Links the file leaves out are queued with null, required or not, so that References can
        // look for an object named like the field.
        foreach (var slot in shape.Links)
            if (node[slot.Name] is null) references.Add(component, slot, null, at, node.Place);
        CheckRecords(component, shape, node.Place);
    }

    /// <summary>Makes a record, from another one if the element says like="path".</summary>
    public object Record(Type type, ContentNode node, Piece? at, Scope scope)
    {
        // The model comes first, so that the element's own values are laid over it.
        var record = Start(type, node, scope);
        Fill(record, node, at, scope);
        return record;
    }

    /// <summary>Fills a record or data asset; all its elements are fields.</summary>
    public void Fill(object record, ContentNode node, Piece? at, Scope scope)
    {
        var shape = Shape.Of(record.GetType());
        foreach (var attribute in node.Attributes)
            if (attribute.Name is not ("like" or "if" or "each") || shape.Slots.ContainsKey(attribute.Name)) Set(record, shape, attribute, at, scope);
        Inner(record, shape, node, at, scope);
        // Unlike components, records search by field name only for required links. Without a piece
        // there is nothing to search from.
        if (at is not null)
            foreach (var slot in shape.Links)
                if (node[slot.Name] is null && slot.Required) references.Add(record, slot, null, at, node.Place);
        CheckRecords(record, shape, node.Place);
    }

    /// <summary>
    /// "like" counts as a model only if the type has no field of that name. The model must be of
    /// exactly this type, as a derived one is refused too. After a fault an empty record is made,
    /// so reading can go on; the type therefore needs a constructor without parameters.
    /// </summary>
    public object Start(Type type, ContentNode node, Scope scope)
    {
        if (node["like"] is { } like && !Shape.Of(type).Slots.ContainsKey("like"))
        {
            var path = scope.Expand(like, node.Place, faults);
            var model = DataAssets.Load(path);
            if (model is not null && model.GetType() == type) return Copier.Record(model);
            faults.Add(node.Place, model is null ? $"like: there is no data file {path}.xml" : $"like: {path}.xml is a {model.GetType().Name}, not a {type.Name}");
        }
        return Activator.CreateInstance(type)!;
    }

    /// <summary>Sets one field from the text of an attribute.</summary>
    public void Set(object on, Shape shape, ContentAttribute attribute, Piece? at, Scope scope)
    {
        if (!shape.Slots.TryGetValue(attribute.Name, out var slot))
        {
            faults.Add(attribute.Place, $"{on.GetType().Name} has no field {attribute.Name}{Faults.Near(attribute.Name, shape.Slots.Keys)}");
            return;
        }
        var text = scope.Expand(attribute.Value, attribute.Place, faults);
        if (slot.IsScene || slot.Type == typeof(Event))
        {
            // Templates go by path and need no objects, so a data file may name them and gets them
            // at once. With a piece they wait in the queue like other references.
            if (at is null && slot.Item.IsAssignableTo(typeof(Template))) references.SetTemplates(on, slot, text, attribute.Place);
            else if (at is null) faults.Add(attribute.Place, $"{slot.Name}: a data file has no objects to refer to");
            else if (slot.IsScene) references.Add(on, slot, text, at, attribute.Place);
            else if (slot.Get(on) is Event announced) references.AddCalls(announced, slot.Name, text, at, attribute.Place);
            return;
        }
        slot.Set(on, values.Read(slot, text, attribute.Place));
    }

    /// <summary>Elements named after fields: records, repeated for lists, and long texts.</summary>
    void Inner(object on, Shape shape, ContentNode node, Piece? at, Scope scope)
    {
        // Items are gathered over all elements and set once at the end. Two elements of the same
        // name, one of them with each="0..2", give one list of four items in file order.
        Dictionary<Slot, List<object?>>? lists = null;
        foreach (var element in node.Children)
        {
            // On a component an element that is no field may be an object, so it is passed over in
            // silence; on a record it can only be a mistake.
            if (!IsField(on.GetType(), element.Name))
            {
                if (on is not Component) faults.Add(element.Place, $"{on.GetType().Name} has no field {element.Name}{Faults.Near(element.Name, shape.Slots.Keys)}");
                continue;
            }
            var slot = shape.Slots[element.Name];
            foreach (var turn in Turns(element, scope))
            {
                // A single field is set anew on each turn, so the last one stays.
                if (!slot.IsList)
                {
                    slot.Set(on, slot.IsRecord ? Record(slot.Type, element, at, turn) : values.Read(slot, Text(element, turn), element.Place));
                    continue;
                }
                // Made with the first turn, so an "if" that says no leaves the field's earlier
                // value instead of an empty list.
                lists ??= [];
                if (!lists.TryGetValue(slot, out var items)) lists[slot] = items = [];
                if (slot.IsRecord) items.Add(Record(slot.Item, element, at, turn));
                else items.AddRange(values.Items(slot, Text(element, turn), element.Place));
            }
        }
        if (lists is null) return;
        foreach (var (slot, items) in lists) slot.Set(on, slot.MakeList(items));
    }

    /// <summary>
    /// "if" is tested once, before "each", and so can't use {i} or {it}. No turns means the element
    /// is skipped; without "each" there is one turn in the given scope. each="a b" gives two
    /// scopes, with {i} 0 and 1.
    /// </summary>
    IEnumerable<Scope> Turns(ContentNode element, Scope scope)
    {
        if (element["if"] is { } test && !Scope.IsTrue(scope.Expand(test, element.Place, faults))) return [];
        return element["each"] is { } each
            ? Scope.Turns(scope.Expand(each, element.Place, faults)).Select((word, i) => scope.ForTurn(i, word))
            : [scope];
    }

    /// <summary>
    /// Trimmed after expanding, so that line breaks and indents around the text don't count.
    /// </summary>
    string Text(ContentNode element, Scope scope) => scope.Expand(element.Text, element.Place, faults).Trim();

    /// <summary>True for an inner element that is a field and no object: lower-case records of components, all fields of records.</summary>
    public static bool IsField(Type type, string element) =>
        Shape.Of(type).Slots.TryGetValue(element, out var slot) && (slot.IsRecord || !type.IsAssignableTo(typeof(Component)));

    /// <summary>
    /// A value the constructor or the model has set is enough. Lists are exempt, even when
    /// required.
    /// </summary>
    void CheckRecords(object on, Shape shape, ContentPlace place)
    {
        foreach (var slot in shape.All)
            if (slot is { IsRecord: true, Required: true, IsList: false } && slot.Get(on) is null)
                faults.Add(place, $"{on.GetType().Name}.{slot.Name} needs a {slot.Type.Name}: {slot.Name}=\"path\" or an element <{slot.Name}>");
    }
}
