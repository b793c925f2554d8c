/*
 * Collects references and event calls while a file is being built, and resolves them when its tree
 * is complete. FieldReader fills the two queues through Add and AddCalls; Connect then builds one
 * PieceIndex and works through them, references first and event calls last. A reference goes one
 * of three ways: templates by path, a written text through ByText, and a field left out through
 * ByFieldName. What can't be found is reported to Faults, and the rest goes on. SetTemplates needs
 * no index and may also be called directly, as for data files.
 */
namespace Brightwin.Engine;

/// <summary>Connects fields with the objects they name, once the whole file stands.</summary>
sealed class References(Faults faults)
{
    readonly List<Wanted> all = [];
    readonly List<(Event Event, string Name, string Calls, Piece At, ContentPlace Place)> calls = [];

    /// <summary>A reference to find. Without a text it goes by the field's own name.</summary>
    sealed record Wanted(object On, Slot Slot, string? Text, Piece At, ContentPlace Place)
    {
        public string Field => $"{On.GetType().Name}.{Slot.Name}";
    }

    public void Add(object on, Slot slot, string? text, Piece at, ContentPlace place)
    {
        // A written text replaces what was queued before for the same field, so the later one
        // counts and no search by name competes with it. Objects are compared by reference, since
        // two records with equal values are still two targets.
        if (text is not null) all.RemoveAll(w => ReferenceEquals(w.On, on) && w.Slot == slot);
        all.Add(new(on, slot, text, at, place));
    }

    public void AddCalls(Event on, string name, string text, Piece at, ContentPlace place) => calls.Add((on, name, text, at, place));

    /// <summary>
    /// Call it once, after the last piece is added: the index is numbered here and doesn't follow
    /// later changes, and the queues are not emptied.
    /// </summary>
    public void Connect(Piece root)
    {
        if (all.Count == 0 && calls.Count == 0) return;
        var tree = new PieceIndex(root);
        foreach (var wanted in all)
        {
            // Templates come first because their text may be null too, and a search among the
            // objects of the file would be wrong for them.
            if (wanted.Slot.Item.IsAssignableTo(typeof(Template))) SetTemplates(wanted.On, wanted.Slot, wanted.Text, wanted.Place);
            else if (wanted.Text is null) ByFieldName(wanted, tree);
            else ByText(wanted, wanted.Text, tree);
        }
        var binder = new EventBinder(tree, faults);
        foreach (var (on, name, text, at, place) in calls) binder.Bind(on, name, text, at, place);
    }

    /// <summary>Templates go by path, so they can be found at once.</summary>
    public void SetTemplates(object on, Slot slot, string? text, ContentPlace place)
    {
        var found = new List<object?>();
        foreach (var path in text?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [])
        {
            // "none" adds nothing: a list becomes empty, a single field keeps what it has, and no
            // fault arises even if it is required.
            if (path == "none") continue;
            if (TemplateStore.Find(slot.Item, path, out var fault) is { } template) found.Add(template);
            else faults.Add(place, $"{slot.Name}: {fault}");
        }
        if (slot.IsList)
        {
            // Null means the file is silent, so the list keeps its value.
            if (text is not null) slot.Set(on, slot.MakeList(found));
        }
        else if (found.Count > 0) slot.Set(on, found[0]);
        else if (slot.Required && text is null) faults.Add(place, $"{on.GetType().Name}.{slot.Name} needs a template: {slot.Name}=\"path\"");
    }

    /// <summary>Left out in the file: the object below that is named like the field, else that component on the same object.</summary>
    void ByFieldName(Wanted wanted, PieceIndex tree)
    {
        var slot = wanted.Slot;
        if (slot.IsList)
        {
            var found = Numbered(wanted, tree);
            // A list that already holds a value is not reported, even when nothing numbered is
            // found.
            if (found.Count > 0) slot.Set(wanted.On, slot.MakeList(found));
            else if (slot.Required && slot.Get(wanted.On) is null) faults.Add(wanted.Place, $"{wanted.Field}: there is no object {slot.Name}0 below");
            return;
        }
        var named = tree.Below(wanted.At, slot.Name);
        var fitting = named.Select(p => Taken(slot, p)).Where(t => t is not null).ToList();
        // The neighbour counts only when no named object fits. A field for a SceneObject is left
        // out, since a component can't fill it.
        if (fitting.Count == 0 && slot.Item != typeof(SceneObject) && OnSameObject(wanted) is { } neighbour) fitting.Add(neighbour);

        // Only a single fit is taken; among several nothing is set, as a guess could be wrong.
        // Finding nothing is reported for required fields alone.
        if (fitting.Count == 1) slot.Set(wanted.On, fitting[0]);
        else if (fitting.Count > 1) Ambiguous(wanted, slot.Name, fitting.Count);
        else if (named.Count > 0 && slot.Required) Lacking(wanted, named[0]);
        else if (slot.Required) faults.Add(wanted.Place, $"{wanted.Field}: there is no object {slot.Name} below{Faults.Near(slot.Name, tree.Names, $"; say which: {slot.Name}=\"#Name\"")}");
    }

    /// <summary>
    /// A field "Item" takes Item0, Item1 and so on below the piece, and the first gap ends the
    /// list: with Item0 and Item2 only Item0 is found.
    /// </summary>
    List<object?> Numbered(Wanted wanted, PieceIndex tree)
    {
        var found = new List<object?>();
        while (tree.Below(wanted.At, wanted.Slot.Name + found.Count) is { Count: > 0 } named)
        {
            // The first in file order is used, and the report points to the second.
            if (named.Count > 1) faults.Add(named[1].Place, $"{wanted.Field}: this is a second {wanted.Slot.Name}{found.Count}");
            var item = Taken(wanted.Slot, named[0]);
            if (item is null) Lacking(wanted, named[0]);
            // Added even when null: the count makes the next name, so without it the loop would
            // look for the same one forever.
            found.Add(item);
        }
        return found;
    }

    /// <summary>
    /// The component itself is passed over, or a field of its own type would end up referring to
    /// itself.
    /// </summary>
    static object? OnSameObject(Wanted wanted) =>
        wanted.At.Object.Components.FirstOrDefault(c => !ReferenceEquals(c, wanted.On) && wanted.Slot.Item.IsInstanceOfType(c));

    /// <summary>"#Name" below, then outwards; "#A/B"; "#" for itself; "#*" for all of that type below; "none".</summary>
    void ByText(Wanted wanted, string text, PieceIndex tree)
    {
        var slot = wanted.Slot;
        var found = new List<object?>();
        foreach (var name in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (name == "none") continue;
            if (name[0] != '#')
            {
                faults.Add(wanted.Place, $"{wanted.Field}: write #{name} for an object");
                continue;
            }
            if (name == "#*")
            {
                // Takes what fits in file order and passes over the rest; finding none is no fault
                // here.
                found.AddRange(tree.Below(wanted.At).Select(p => Taken(slot, p)).Where(t => t is not null));
                continue;
            }
            // "#" alone is the piece itself. Other names go through Find, which stops at the
            // nearest surroundings with a match, so farther objects of the same name don't count.
            var named = name == "#" ? [wanted.At] : tree.Find(wanted.At, name[1..]);
            var fitting = named.Select(p => Taken(slot, p)).Where(t => t is not null).ToList();
            if (fitting.Count > 0) found.AddRange(fitting);
            else if (named.Count > 0) Lacking(wanted, named[0]);
            else faults.Add(wanted.Place, $"{wanted.Field}: there is no object {name[1..]}{Faults.Near(name[1..], tree.Names)}");
            // For a list several fits are welcome. A single field gets this report and still takes
            // the first one below.
            if (!slot.IsList && fitting.Count > 1) Ambiguous(wanted, name[1..], fitting.Count);
        }
        // A list is set even when empty, so "none" clears it, while a single field without a find
        // keeps its value.
        if (slot.IsList) slot.Set(wanted.On, slot.MakeList(found));
        else if (found.Count > 0) slot.Set(wanted.On, found[0]);
    }

    /// <summary>
    /// An object can stand for itself, anything else is looked up on it by type; callers treat null
    /// as "doesn't fit".
    /// </summary>
    static object? Taken(Slot slot, Piece from) => slot.Item == typeof(SceneObject) ? from.Object : from.Object.Get(slot.Item);

    void Ambiguous(Wanted wanted, string name, int count) =>
        faults.Add(wanted.Place, $"{wanted.Field}: {count} objects are called {name}; say which: {wanted.Slot.Name}=\"#Parent/{name}\"");

    void Lacking(Wanted wanted, Piece found) =>
        faults.Add(wanted.Place, $"{wanted.Field}: {found.Object.Name} (line {found.Place.Line}) has no {wanted.Slot.Item.Name}");
}
