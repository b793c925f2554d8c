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

    internal void TakePlace(SceneObject from)
    {
        Tag = from.Tag;
        Layer = from.Layer;
        ActiveSelf = from.ActiveSelf;
        (localPosition, localRotation, localScale) = (from.localPosition, from.localRotation, from.localScale);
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
