namespace Brightwin;

/// <summary>Follows the layout that fits the screen.</summary>
public abstract class UISavedLayout : Component
{
    bool firstEnable = true;

    protected override void OnEnable()
    {
        if (UISavedLayoutsManager.Instance is null) return;
        UISavedLayoutsManager.OnLayoutChanged.Add(OnLayoutChanged);
        if (firstEnable) OnLayoutChanged();
        firstEnable = false;
    }

    protected override void OnStart()
    {
        if (UISavedLayoutsManager.Instance is not null) OnLayoutChanged();
    }

    protected override void OnDisable() => UISavedLayoutsManager.OnLayoutChanged.Remove(OnLayoutChanged);

    protected virtual void OnLayoutChanged() => Reposition(UISavedLayoutsManager.currentLayoutType);

    /// <summary>Applies what is laid down for that layout.</summary>
    protected abstract void Reposition(UISavedLayoutType type);
}

/// <summary>Has one record for each layout and applies that of the present one.</summary>
public abstract class UISavedLayout<T> : UISavedLayout where T : class, new()
{
    public T portraitLayout = new();
    public T landscapeLayout = new();

    protected override void Reposition(UISavedLayoutType type) =>
        Apply(type == UISavedLayoutType.Portrait ? portraitLayout : landscapeLayout);

    protected abstract void Apply(T layout);
}
