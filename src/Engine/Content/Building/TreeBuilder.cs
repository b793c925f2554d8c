/*
 * Turns a tree of content nodes into stored objects, with a new builder for each run. Make creates
 * the object of one element and passes the inner ones to Add, which repeats, skips or attaches
 * them, or calls Make again; an element that names a part goes through Use instead. All helpers
 * write to one shared list of faults, so building goes on after a mistake and a single
 * ContentError at the end tells everything. References are connected only when the whole tree
 * stands, because they may lead to objects made later.
 */
namespace Brightwin.Engine;

/// <summary>Makes the stored objects that a content file describes.</summary>
sealed partial class TreeBuilder
{
    readonly Faults faults = new();
    readonly ValueReader values;
    readonly References references;
    readonly FieldReader fields;
    readonly Placing placing;
    readonly Arranging arranging;

    TreeBuilder()
    {
        // The order matters: the field reader takes the value reader and the references made
        // before it.
        values = new(faults);
        references = new(faults);
        fields = new(values, references, faults);
        placing = new(values, faults);
        arranging = new(values, faults);
    }

    /// <summary>Makes the one object of a window, prefab or part.</summary>
    public static SceneObject Build(ContentNode root, string name) => new TreeBuilder().Root(root, name);

    SceneObject Root(ContentNode node, string name)
    {
        // Every piece is added to a parent, so the screen serves as one for the root; only the
        // made object is handed out.
        var screen = Piece.Screen(node.Place);
        var made = Make(node, screen, new Scope());
        if (made is not null)
        {
            // The given name is a fallback for when neither the element nor its part has named the
            // object.
            if (made.Object.Name == "") made.Object.Name = name;
            // Any "active" on the root, whatever its value, keeps this default from applying.
            if (node["active"] is null && made.Object.Components.Any(c => c.GetType().IsDefined(typeof(StartsInactiveAttribute), inherit: true)))
                made.Object.SetActive(false);
            // Comes before ThrowIfAny, so that faults found while connecting are told too.
            references.Connect(made);
        }
        faults.ThrowIfAny();
        return made?.Object ?? throw new ContentError([$"{node.Place}: an 'if' leaves nothing of this file"]);
    }

    /// <summary>Makes an object whose children are the top-level objects of a scene.</summary>
    public static SceneObject BuildScene(ContentNode root, string name)
    {
        // Any other root, such as a window, is built by itself and becomes the only child of an
        // empty scene object.
        if (root.Name == "Scene") return new TreeBuilder().Scene(root, name);
        var scene = SceneObject.Store(name);
        scene.Adopt(Build(root, name));
        return scene;
    }

    SceneObject Scene(ContentNode node, string name)
    {
        var scene = Piece.Screen(node.Place).Add(name, node.Place);
        scene.Size = scene.Parent!.Size;
        // Children of the other scene come first, then this one's own. Only its children are
        // taken: its attributes, a further "like" among them, are not read.
        var common = node["like"] is { } other ? SceneFile(other, node.Place)?.Children : null;
        foreach (var child in (common ?? []).Concat(node.Children)) Add(child, scene, new Scope(), insideWidget: false);
        references.Connect(scene);
        faults.ThrowIfAny();
        return scene.Object;
    }

    ContentNode? SceneFile(string name, ContentPlace place)
    {
        var found = Resources.Folder.Find("scenes/" + name);
        if (found is null) faults.Add(place, $"there is no scene {name} to be like");
        return found;
    }

    /// <summary>Makes the object of one element with all that lies in it.</summary>
    Piece? Make(ContentNode node, Piece parent, Scope scope)
    {
        // Classes are looked up first, so a component class hides a part of the same name.
        var type = ComponentType(node.Name);
        if (type is null && node.Name != "Object" && !Arranging.Knows(node.Name))
        {
            if (Resources.Folder.Part(node.Name) is { } part) return Use(part, node, parent, scope);
            faults.Add(node.Place, $"there is no class or part {node.Name}{Faults.Near(node.Name, KnownElements())}");
            return null;
        }
        // Changes that a part's user made to this piece must be in the node before its name, place
        // and fields are read.
        node = Adapted(node, scope);
        var piece = parent.Add(Name(node, scope), node.Place);
        // Has to precede Attach, which gives a widget the size of the piece.
        placing.Prepare(piece, node, scope);
        if (type is not null) Attach(type, node, piece, scope, ownObject: true);

        var isWidget = type is not null && type.IsAssignableTo(typeof(Widget));
        // A child named like a field of the component belongs to that field and makes no object.
        foreach (var child in node.Children)
            if (type is null || !FieldReader.IsField(type, child.Name)) Add(child, piece, scope, isWidget);

        if (Arranging.Knows(node.Name)) arranging.Arrange(piece, node, scope);
        placing.Settle(piece, node, scope);
        return piece;
    }

    /// <summary>Adds what an inner element stands for: the children of a part's user, a component, or an object.</summary>
    void Add(ContentNode node, Piece parent, Scope scope, bool insideWidget)
    {
        // The given children get the outer scope, as their texts were written by the part's user.
        // Components among them are left out, since Use puts them on the part's own object.
        if (node.Name == "Content" && scope.Use is { } use)
        {
            use.HasContentPlace = true;
            foreach (var given in use.Node.Children)
                if (!SitsOnParent(given)) Add(given, parent, use.Outer, insideWidget);
            return;
        }
        // Comes before "if", which is thus tested anew in each turn with that turn's scope. The
        // copy without "each" keeps Add from repeating forever.
        if (node["each"] is { } each)
        {
            var index = 0;
            var one = node.Without("each");
            foreach (var word in Scope.Turns(scope.Expand(each, node.Place, faults))) Add(one, parent, scope.ForTurn(index++, word), insideWidget);
            return;
        }
        if (node["if"] is { } test && !Scope.IsTrue(scope.Expand(test, node.Place, faults))) return;
        if (SitsOnParent(node)) Attach(ComponentType(node.Name)!, node, parent, scope, ownObject: false);
        else if (insideWidget) faults.Add(node.Place, $"{node.Name} inside a widget would be stretched with it: put both into an Object");
        else Make(node, parent, scope);
    }

    void Attach(Type type, ContentNode node, Piece piece, Scope scope, bool ownObject)
    {
        var component = piece.Object.Add(type);
        if (component is Widget widget)
        {
            if (node["size"] is null) faults.Add(node.Place, $"{node.Name} needs a size");
            if (node["scale"] is not null) faults.Add(node.Place, $"{node.Name} has its size as scale: put it into an Object to scale it");
            // With only a height, as in 0 by 40, the widget becomes a 40 by 40 square; a Label
            // keeps the width 0. This has to happen before the size is copied to the widget.
            if (widget is not Label && piece.Size.X == 0) piece.Size.X = piece.Size.Y;
            widget.Size = piece.Size;
        }
        fields.Fill(component, node, piece, scope, ownObject);
    }

    /// <summary>
    /// Only a named node inside a part can be adapted, because changes find their piece by its
    /// expanded name.
    /// </summary>
    ContentNode Adapted(ContentNode node, Scope scope) => scope.Use is { } use && node["name"] is not null ? use.Adapt(node, Name(node, scope)) : node;

    string Name(ContentNode node, Scope scope) => node["name"] is { } name ? scope.Expand(name, node.Place, faults) : "";

    /// <summary>True for a component that makes no object of its own: it has no name, or "name" is a field of it.</summary>
    static bool SitsOnParent(ContentNode node) =>
        ComponentType(node.Name) is { } type && !type.IsAssignableTo(typeof(Widget)) && (node["name"] is null || Shape.Of(type).Slots.ContainsKey("name"));

    /// <summary>
    /// An abstract class or one that is no component gives null, so Make goes on to look for a part
    /// of that name.
    /// </summary>
    static Type? ComponentType(string name) =>
        Classes.Find(name) is { IsAbstract: false } type && type.IsAssignableTo(typeof(Component)) ? type : null;

    static IEnumerable<string> KnownElements() =>
        Classes.All.Where(c => c.Value.IsAssignableTo(typeof(Component))).Select(c => c.Key)
            .Concat(Resources.Folder.Paths.Where(ContentFolder.IsPart).Select(ContentFolder.NameOf))
            .Concat(Arranging.Names)
            .Append("Object");
}
