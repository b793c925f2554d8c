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
        if (on) Wake();
        else Sleep();
    }

    // Callbacks may switch, destroy or re-parent anything, so every step looks again at what is still true.
    void Wake()
    {
        Active = true;
        World.Current.OrderVersion++;
        foreach (var component in components.ToArray())
        {
            if (!Active) return;
            component.Settle();
        }
        foreach (var child in children.ToArray())
        {
            if (!Active) return;
            if (child.ActiveSelf && !child.Active && !child.Destroyed && ReferenceEquals(child.parent, this)) child.Wake();
        }
    }

    void Sleep()
    {
        Active = false;
        World.Current.OrderVersion++;
        foreach (var component in components.ToArray())
        {
            if (Active) return;
            component.Settle();
        }
        foreach (var child in children.ToArray())
        {
            if (Active) return;
            if (child.Active && ReferenceEquals(child.parent, this)) child.Sleep();
        }
    }

    /// <summary>Marks the object; it goes at the end of the frame and counts as alive until then.</summary>
    public void Destroy()
    {
        if (!Destroyed) World.Current.Doom(this);
    }

    /// <summary>Destroys the object after some seconds of game time.</summary>
    public void DestroyIn(float seconds)
    {
        if (!Destroyed) World.Current.DoomLater(this, seconds);
    }

    /// <summary>Destroys the object and all below it inside this call.</summary>
    public void DestroyNow()
    {
        if (Destroyed || leaving) return;
        leaving = true;
        if (Active) Sleep();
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
    }

    /// <summary>Puts a stored tree that was just built into the scene and wakes it.</summary>
    internal void Enter(SceneObject? under)
    {
        parent = under;
        if (under is null) World.Current.AddRoot(this);
        else under.children.Add(this);
        MarkStored(under is not null && under.Stored);
        MarkMoved();
        if (!Stored && ActiveSelf && (under is null || under.Active)) Wake();
    }
}
