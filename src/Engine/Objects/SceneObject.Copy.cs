namespace Brightwin.Engine;

public sealed partial class SceneObject
{
    /// <summary>Copies this object with all below it, keeping its local pose and its own active flag.</summary>
    public SceneObject Copy(SceneObject? parent = null)
    {
        MustLive();
        var copy = Copier.Copy(this, Name + "(Clone)");
        if (parent is not null) copy.SetLayer(parent.Layer);
        copy.Enter(parent);
        return copy;
    }

    /// <summary>Makes a stored tree of the same objects and components, whose values are still to come; the table leads from each to its twin.</summary>
    internal SceneObject Twin(Dictionary<object, object> twins)
    {
        var twin = Store(Name);
        twins[this] = twin;
        (twin.Tag, twin.Layer, twin.ActiveSelf) = (Tag, Layer, ActiveSelf);
        (twin.localPosition, twin.localRotation, twin.localScale) = (localPosition, localRotation, localScale);
        foreach (var component in components)
            if (!component.Destroyed) twins[component] = twin.Add(component.GetType());
        foreach (var child in children)
            if (!child.Destroyed) twin.Adopt(child.Twin(twins));
        return twin;
    }

    /// <summary>Hangs a stored tree below this stored object, pose and all.</summary>
    internal void Adopt(SceneObject child)
    {
        child.parent = this;
        children.Add(child);
    }

    /// <summary>Puts the objects of a scene file at the top level; all stand there before the first one wakes.</summary>
    internal void Spill()
    {
        var all = children.ToArray();
        children.Clear();
        foreach (var child in all)
        {
            child.parent = null;
            child.MarkStored(false);
            World.Current.AddRoot(child);
        }
        foreach (var child in all)
            if (child.ActiveSelf) child.Mark(true);
        foreach (var child in all)
            if (child.unsettled) child.Settle();
    }
}
