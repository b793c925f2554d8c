namespace Brightwin;

/// <summary>Has one setting for screens that are wider than high and one for those that are higher than wide, and keeps to the right one.</summary>
public abstract class UISavedLayout : Component
{
    bool firstEnable = true;
    UISavedLayoutType lastSeen;

    static bool IsWatched => UISavedLayoutsManager.Instance != null;

    protected abstract void Reposition(UISavedLayoutType type);

    protected virtual void OnLayoutChanged() => Reposition(UISavedLayoutsManager.currentLayoutType);

    protected override void OnEnable()
    {
        if (!IsWatched) return;
        UISavedLayoutsManager.OnLayoutChanged.Add(OnLayoutChanged);
        // the window may have taken another shape while this was away
        if (firstEnable || lastSeen != UISavedLayoutsManager.currentLayoutType) OnLayoutChanged();
        firstEnable = false;
    }

    protected override void OnStart()
    {
        if (IsWatched) Reposition(UISavedLayoutsManager.currentLayoutType);
    }

    protected override void OnDisable()
    {
        UISavedLayoutsManager.OnLayoutChanged.Remove(OnLayoutChanged);
        lastSeen = UISavedLayoutsManager.currentLayoutType;
    }
}

/// <summary>One whose settings are records. A record that the file leaves out is how the object stands there.</summary>
public abstract class UISavedLayout<TRecord> : UISavedLayout where TRecord : class, new()
{
    public TRecord? portraitLayout, landscapeLayout;

    protected TRecord? currentLayout { get; private set; }

    /// <summary>Copies what the object has now into a record.</summary>
    protected abstract void saveNow(TRecord record);

    protected abstract void Apply(TRecord record);

    protected override void OnCreate()
    {
        portraitLayout ??= Captured();
        landscapeLayout ??= Captured();
    }

    protected TRecord Captured()
    {
        var record = new TRecord();
        saveNow(record);
        return record;
    }

    protected override void Reposition(UISavedLayoutType type) => Take(type == UISavedLayoutType.Portrait ? portraitLayout! : landscapeLayout!);

    protected void Take(TRecord record) => Apply(currentLayout = record);
}
