namespace Brightwin.Engine;

public sealed partial class SceneObject
{
    /// <summary>Adds a component; on an active object its created and enabled callbacks run inside this call.</summary>
    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type)!);

    public Component Add(Component component)
    {
        MustLive();
        if (component.HasObject) throw new InvalidOperationException($"{component.GetType().Name} already sits on {component.Object.Path}.");
        component.Object = this;
        components.Add(component);
        World.Current.OrderVersion++;
        if (Active) component.Settle();
        return component;
    }

    internal void Drop(Component component) => components.Remove(component);

    public T? Get<T>() where T : class
    {
        MustLive();
        foreach (var c in components)
            if (c is T found && !c.Destroyed) return found;
        return null;
    }

    public Component? Get(Type type)
    {
        MustLive();
        foreach (var c in components)
            if (type.IsInstanceOfType(c) && !c.Destroyed) return c;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public List<T> GetAll<T>() where T : class
    {
        MustLive();
        return components.Where(c => !c.Destroyed).OfType<T>().ToList();
    }

    /// <summary>The first component of that kind on this object or below it, depth first.</summary>
    public T? GetBelow<T>(bool withInactive = false) where T : class
    {
        if (!withInactive && !ActiveForSearch) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if (child.GetBelow<T>(withInactive) is { } found) return found;
        return null;
    }

    /// <summary>All components of that kind on this object and below it, depth first.</summary>
    public List<T> GetAllBelow<T>(bool withInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, withInactive);
        return found;
    }

    void Collect<T>(List<T> found, bool withInactive) where T : class
    {
        if (!withInactive && !ActiveForSearch) return;
        foreach (var c in components)
            if (c is T wanted && !c.Destroyed) found.Add(wanted);
        foreach (var child in children) child.Collect(found, withInactive);
    }

    bool ActiveForSearch => Stored ? ActiveSelf : Active;

    /// <summary>The nearest component of that kind upwards, this object first.</summary>
    public T? GetAbove<T>(bool withInactive = true) where T : class
    {
        for (var o = this; o is not null; o = o.parent)
            if ((withInactive || o.Active) && o.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>A direct child, or one further down by a path of names with slashes.</summary>
    public SceneObject? Child(string path)
    {
        MustLive();
        var at = this;
        foreach (var name in path.Split('/'))
        {
            at = at.children.Find(c => c.Name == name && !c.Destroyed);
            if (at is null) return null;
        }
        return at;
    }

    /// <summary>The first object of that name below this one at any depth.</summary>
    public SceneObject? FindBelow(string name)
    {
        foreach (var child in children)
        {
            if (child.Name == name) return child;
            if (child.FindBelow(name) is { } found) return found;
        }
        return null;
    }
}
