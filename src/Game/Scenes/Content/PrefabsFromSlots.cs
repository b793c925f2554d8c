namespace Brightwin;

/// <summary>
/// A place for windows and the like, each a template in one folder that is named like its class. They are made below
/// this object, all at once or when somebody asks for one.
/// </summary>
public class PrefabsFromSlots : Component, SceneInitComponent
{
    public enum FilterMode { None = 0, Include = 10, Exclude = 20 }

    const string CanvasWindows = "UGUIMonoliths";

    /// <summary>Makes all templates of the folder as soon as the object wakes.</summary>
    public bool loadAllOnAwake = true;

    /// <summary>Puts what is made below this object instead of at the top of the scene.</summary>
    public bool attachAsChild = true;

    /// <summary>Folder of the templates.</summary>
    public string folder = "";

    /// <summary>Lets the tags of the templates decide what is made at the start.</summary>
    public FilterMode tagFilterMode;

    public List<string> tagFilter = [];

    bool initalized;

    public bool IsComplete => initalized;

    protected override void OnCreate()
    {
        if (loadAllOnAwake)
        {
            StaticSceneLoadProgress.AddInitComponent(this);
            Init();
        }
        else SkipLoading();
    }

    // the list would keep a machine's whole scene alive
    protected override void OnDestroy() => StaticSceneLoadProgress.RemoveInitComponent(this);

    public virtual void Init()
    {
        if (!initalized) LoadAll();
        initalized = true;
    }

    /// <summary>Counts as complete without having made anything.</summary>
    protected void SkipLoading() => initalized = true;

    public void LoadAll()
    {
        foreach (var template in SlotsResources.LoadAll<Template>(folder))
        {
            if (!ShouldLoadAsset(template)) continue;
            if (!attachAsChild) template.Copy();
            else if (Object.Child(template.Name) == null) Make(template);
        }
    }

    public bool ShouldLoadAsset(Template template) => tagFilterMode switch
    {
        FilterMode.Include => tagFilter.Contains(template.Original.Tag),
        FilterMode.Exclude => !tagFilter.Contains(template.Original.Tag),
        _ => true,
    };

    SceneObject Make(Template template)
    {
        var made = template.Copy(Object);
        made.Name = template.Name;
        if (folder.Contains(CanvasWindows)) made.GetOrAdd<UGUIMonolithWindow>();
        return made;
    }

    /// <summary>The component of that class that is here already, hidden ones included, or null.</summary>
    public Component? FindStricklyTypeNamedPrefab(Type type) => Object.GetAllBelow<Component>(withInactive: true).Find(c => Is(type, c) && !c.Object.Doomed);

    // one of a derived class that has a template of its own is another thing
    bool Is(Type type, Component it) => it.GetType() == type || (type.IsInstanceOfType(it) && TemplateOf(it.GetType().Name) is null);

    /// <summary>Whether there is one, or a template for it.</summary>
    public bool ExistStrictlyTypeNamedPrefab(string typeName) =>
        (Classes.Find(typeName) is { } type && FindStricklyTypeNamedPrefab(type) is not null) || TemplateOf(typeName) is not null;

    /// <summary>The component of that class that is here, or a new one from its template.</summary>
    public Component? LoadStrictlyTypeNamedPrefab(string typeName) => LoadStrictlyTypeNamedPrefab(TemplateOf(typeName), typeName);

    /// <summary>The component of that class that is here, or a new one from a template of the caller's.</summary>
    public Component? LoadStrictlyTypeNamedPrefab(Template? template, string typeName)
    {
        var type = Classes.Find(typeName);
        if (type is not null && FindStricklyTypeNamedPrefab(type) is { } found) return found;
        if (template is not null) return type is null ? null : Make(template).Get(type);
        ReportMissing(typeName);
        return null;
    }

    /// <summary>The component of a class that is here, or a new one from its template.</summary>
    /// <param name="allowMultiple">Always makes a new one.</param>
    public T? LoadStrictlyTypeNamedPrefab<T>(bool allowMultiple = false) where T : Component
    {
        if (!allowMultiple && FindStricklyTypeNamedPrefab(typeof(T)) is T found) return found;
        if (TemplateOf(typeof(T).Name) is { } template) return Make(template).Get<T>();
        ReportMissing(typeof(T).Name);
        return null;
    }

    /// <summary>The template of that name in the folder or a folder in it, or null.</summary>
    public Template? TemplateOf(string typeName) => SlotsResources.Load<Template>(Resources.Folder.PathBelow(folder, typeName) ?? $"{folder}/{typeName}".TrimStart('/'));

    /// <summary>Whether the folder has a template of that name, which isn't loaded for it.</summary>
    public bool Holds(string typeName) => Resources.Folder.PathBelow(folder, typeName) is not null;

    static void ReportMissing(string typeName) => D.LogClientError(
        $"PrefabFromSlots :: No prefab found for type {typeName}. Skipping LoadPrefab and hoping it exists within some other window root. Check for other errors relating to type {typeName}");
}

/// <summary>A place for windows, which are made from the templates of its folder.</summary>
public sealed class PrefabsFromFolder : PrefabsFromSlots;
