namespace Brightwin.Engine;

/// <summary>A component that makes its object answer the pointer. While one of an object's controls is switched off, the object takes no taps but still covers what is behind.</summary>
[FromContent(nameof(interactable))]
public abstract class Control : Component
{
    bool allowed = true;

    /// <summary>Whether the player may use it.</summary>
    public bool interactable
    {
        get => allowed;
        set
        {
            if (allowed == value) return;
            allowed = value;
            if (Running) OnUsableChange();
        }
    }

    internal bool Usable => allowed && Enabled;

    protected virtual void OnUsableChange() { }

    /// <summary>Gives the object a collider around its widgets when the content file brings none.</summary>
    protected void NeedCollider()
    {
        if (Object.GetBelow<BoxCollider>(withInactive: true) is not null) return;
        Object.Add<BoxCollider>().Fit();
    }
}
