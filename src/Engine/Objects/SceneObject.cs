namespace Brightwin.Engine;

/// <summary>A named place in the scene that carries components and child objects.</summary>
public sealed partial class SceneObject : EngineObject
{
    readonly List<SceneObject> children = [];
    readonly List<Component> components = [];
    SceneObject? parent;

    /// <summary>Makes an object in the running scene, below a parent or at the top level.</summary>
    public SceneObject(string name = "", SceneObject? parent = null) : this(name, stored: false)
    {
        if (parent == null) World.Current.AddRoot(this);
        else
        {
            this.parent = parent;
            parent.children.Add(this);
            Layer = parent.Layer;
            Stored = parent.Stored;
        }
        Active = !Stored && (parent == null || parent.Active);
    }

    SceneObject(string name, bool stored)
    {
        Name = name;
        Stored = stored;
    }

    /// <summary>Makes the root of a stored tree: no callback of it runs until a copy of it stands in the scene.</summary>
    public static SceneObject Store(string name) => new(name, stored: true);

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>The name of the group of cameras that draws the object.</summary>
    public string Layer { get; set; } = "Default";

    /// <summary>True for the objects of a template.</summary>
    public bool Stored { get; private set; }

    /// <summary>The object's own flag.</summary>
    public bool ActiveSelf { get; private set; } = true;

    /// <summary>True when the object's flag and those of all its ancestors are set.</summary>
    public bool Active { get; private set; }

    /// <summary>True for top-level objects that stay when the scene is replaced.</summary>
    public bool Kept { get; private set; }

    public IReadOnlyList<SceneObject> Children => children;

    public IReadOnlyList<Component> Components => components;

    public SceneObject? Parent => parent;

    public SceneObject Root => parent is null ? this : parent.Root;

    /// <summary>The names from the top level down to this object, for log lines.</summary>
    public string Path => parent is null ? Name : parent.Path + "/" + Name;

    /// <summary>Place among the siblings; the last is drawn in front.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var all = Siblings;
            all.Remove(this);
            all.Insert(Math.Clamp(value, 0, all.Count), this);
            World.Current.OrderVersion++;
        }
    }

    List<SceneObject> Siblings => parent is null ? (Stored ? [this] : World.Current.RootList) : parent.children;

    public void Keep() => Root.Kept = true;

    public void SetLayer(string layer, bool withChildren = true)
    {
        Layer = layer;
        World.Current.OrderVersion++;
        if (!withChildren) return;
        foreach (var child in children) child.SetLayer(layer);
    }

    /// <summary>Moves the object below another one, or to the top level. A new child starts at its parent's origin unless a pose is kept.</summary>
    public void SetParent(SceneObject? to, Pose keep = Pose.None)
    {
        MustLive();
        if (to is not null) to.MustLive();
        for (var o = to; o is not null; o = o.parent)
            if (ReferenceEquals(o, this)) throw new ArgumentException($"{Path} cannot become a child of itself or of {to!.Path}.");
        var world = WorldPose;
        var (wasActive, wasKept) = (Active, Root.Kept);
        if (parent is not null) parent.children.Remove(this);
        else if (!Stored) World.Current.RootList.Remove(this);
        parent = to;
        Kept = wasKept && to is null;
        if (to is null)
        {
            MarkStored(false);
            World.Current.AddRoot(this);
        }
        else
        {
            to.children.Add(this);
            MarkStored(to.Stored);
        }
        if (keep == Pose.None)
        {
            ResetPose();
            if (to is not null) SetLayer(to.Layer);
        }
        else if (keep == Pose.World) WorldPose = world;
        MarkMoved();
        World.Current.OrderVersion++;
        var nowActive = !Stored && ActiveSelf && (parent is null || parent.Active);
        if (nowActive != wasActive) Mark(nowActive);
        if (unsettled) Settle();
    }

    void MarkStored(bool stored)
    {
        if (Stored == stored) return;
        Stored = stored;
        foreach (var child in children) child.MarkStored(stored);
    }

    public override string ToString() => Destroyed ? "null" : Name;
}

/// <summary>What stays the same when an object gets another parent.</summary>
public enum Pose { None, Local, World }
