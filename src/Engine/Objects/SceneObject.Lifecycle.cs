using System.Buffers;

namespace Brightwin.Engine;

public sealed partial class SceneObject
{
    /// <summary>Sets the object's own flag; the callbacks that follow from it run inside this call.</summary>
    public void SetActive(bool on)
    {
        MustLive();
        if (ActiveSelf == on) return;
        ActiveSelf = on;
        if (Stored || (parent is not null && !parent.Active)) return;
        Switch(on);
    }

    // set from the change of the flag until the callbacks that follow from it have run
    bool unsettled;

    void Switch(bool on)
    {
        Mark(on);
        Settle();
    }

    /// <summary>Sets the flag of the whole tree first, so that the callbacks find everything that is active.</summary>
    void Mark(bool on)
    {
        (Active, unsettled) = (on, true);
        World.Current.OrderVersion++;
        foreach (var child in children)
            if (on ? child.ActiveSelf : child.Active) child.Mark(on);
    }

    // Callbacks may switch, destroy or re-parent anything: each component looks again at what is true when its turn comes.
    void Settle()
    {
        unsettled = false;
        ForAllPresent(components, static component => component.Settle());
        ForAllPresent(children, static child =>
        {
            if (child.unsettled) child.Settle();
        });
    }

    /// <summary>The list may change meanwhile. Its copy is borrowed, for pools switch hundreds of objects in a frame.</summary>
    static void ForAllPresent<T>(List<T> list, Action<T> visit)
    {
        var count = list.Count;
        var present = ArrayPool<T>.Shared.Rent(count);
        list.CopyTo(present);
        for (var i = 0; i < count; i++) visit(present[i]);
        ArrayPool<T>.Shared.Return(present, clearArray: true);
    }

    /// <summary>Marks the object; it goes at the end of the frame and counts as alive until then.</summary>
    public void Destroy()
    {
        if (!Destroyed) World.Current.Doom(this);
    }

    /// <summary>Destroys the object and all below it inside this call.</summary>
    public void DestroyNow()
    {
        if (Destroyed || leaving) return;
        leaving = true;
        if (Active) Switch(false);
        Bury();
        if (parent is not null) parent.children.Remove(this);
        else if (!Stored) World.Current.RootList.Remove(this);
        World.Current.OrderVersion++;
    }

    bool leaving;

    void Bury()
    {
        leaving = true;
        foreach (var component in components.ToArray()) component.Bury();
        foreach (var child in children.ToArray()) child.Bury();
        Destroyed = true;
        // whoever still knows one object of a scene that was left would hold all of it
        components.Clear();
        children.Clear();
    }

    /// <summary>Puts a stored tree that was just built into the scene and wakes it.</summary>
    internal void Enter(SceneObject? under)
    {
        parent = under;
        if (under is null) World.Current.AddRoot(this);
        else under.children.Add(this);
        MarkStored(under is not null && under.Stored);
        MarkMoved();
        if (!Stored && ActiveSelf && (under is null || under.Active)) Switch(true);
    }
}
