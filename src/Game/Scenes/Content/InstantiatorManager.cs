using System.Collections;
using System.Text;

namespace Brightwin;

/// <summary>
/// Knows components by the name of their class, so that whoever needs one needn't wait for it to wake. On request it also makes
/// one, or loads its template. What it has made can live on below its own object, which outlives the scenes.
/// </summary>
public sealed class InstantiatorManager : PersistentGameObject
{
    static readonly PerGame<State> state = new(() => new());

    sealed class State
    {
        /// <summary>Null while a template is on its way, and for good when there is none.</summary>
        public readonly Dictionary<string, Component?> known = [];

        public readonly Dictionary<string, List<Action<Component>>> waiting = [];
        public readonly List<Component> toAdopt = [];

        /// <summary>What is to be loaded, and whether it is to outlive the scene.</summary>
        public readonly Dictionary<string, bool> toLoad = [];
    }

    /// <summary>Makes a component known, and tells everybody who waits for it. Of two the first stays.</summary>
    /// <param name="destroyDuplicates">The second goes, with its object.</param>
    /// <param name="parentToInstantiatorRoot">It outlives the scene.</param>
    public static void RegisterInstance(string typeId, Component component, bool destroyDuplicates = true, bool parentToInstantiatorRoot = false)
    {
        if (Living(typeId) is not null)
        {
            Log.Warn($"InstantiatorManager: Tried to Register Instance of {typeId} , but instance is already registered !");
            if (!destroyDuplicates) return;
            Log.Warn($"InstantiatorManager: Deleting duplicate of {typeId} !");
            component.Object.Destroy();
            return;
        }
        Take(typeId, component, parentToInstantiatorRoot);
    }

    /// <summary>The component, if there is one or it may be made; otherwise the callback gets it as soon as it registers.</summary>
    public static Component? GetInstanceOfType(string typeId, bool createIfDoesntExist, Action<Component>? callback, bool parentToInstantiatorRoot = true)
    {
        if (Living(typeId) is { } living) return living;
        if (!createIfDoesntExist)
        {
            Await(typeId, callback);
            return null;
        }
        if (Classes.Find(typeId) is not { } type)
        {
            Log.Error($"InstantiatorManager: there is no class {typeId}.");
            return null;
        }

        var made = new SceneObject(typeId + "(InstantiatorManager Createad)").Add(type);
        Take(typeId, made, parentToInstantiatorRoot);
        return made;
    }

    /// <summary>The component if it is there; otherwise its template is looked for, and the callback gets it when it wakes.</summary>
    public static Component? GetInstanceOfTypeFromResources(string typeId, bool createIfDoesntExist, Action<Component>? callback, bool parentToInstantiatorRoot = true)
    {
        if (Living(typeId) is { } living) return living;
        Await(typeId, callback);
        if (createIfDoesntExist && state.Value.known.TryAdd(typeId, null)) state.Value.toLoad[typeId] = parentToInstantiatorRoot;
        return null;
    }

    public static void RemoveCallback(string typeId, Action<Component> callback)
    {
        if (state.Value.waiting.TryGetValue(typeId, out var callbacks)) callbacks.Remove(callback);
    }

    /// <summary>Where a template of that name may lie.</summary>
    public static string[] GetLoadPaths(string typeId)
    {
        var game = App.GamePathName;
        return [$"game/{game}/{typeId}", $"game/{game}/{typeId}_{game}", typeId, $"{typeId}_{game}", "prefabs/" + typeId, $"prefabs/{typeId}{game}"];
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        World.Current.Scenes.Loaded += ForgetDestroyed;
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= ForgetDestroyed;

    // they would keep the scene that they stood in
    static void ForgetDestroyed(LoadedScene scene)
    {
        foreach (var (typeId, component) in state.Value.known)
            if (component is not null && component == null) state.Value.known.Remove(typeId);
    }

    protected override void OnUpdate()
    {
        foreach (var (typeId, outlivesScene) in state.Value.toLoad) StartRoutine(DoAttemptAsynchLoadFromPaths(typeId, outlivesScene));
        state.Value.toLoad.Clear();

        foreach (var component in state.Value.toAdopt)
        {
            if (component == null) Log.Warn("InstantiatorManager: component was deleted before GameObject could be parented!");
            else component.Object.SetParent(Object);
        }
        state.Value.toAdopt.Clear();
    }

    // one path a frame
    static IEnumerator DoAttemptAsynchLoadFromPaths(string typeId, bool outlivesScene)
    {
        var failures = new StringBuilder();
        foreach (var path in GetLoadPaths(typeId))
        {
            var load = Resources.LoadAsync<Template>(path);
            yield return load;
            if (load.Asset is not { } template)
            {
                failures.Append($"InstantiatorManager: Could not find resource at path: {path}\n");
                continue;
            }

            var made = template.Copy();
            made.Name += "(InstantiatorManager Loaded)";
            if (Classes.Find(typeId) is not { } type || made.Get(type) is not { } component) Log.Error($"InstantiatorManager: {path} has no {typeId}.");
            else Take(typeId, component, outlivesScene);
            yield break;
        }
        Log.Warn($"{failures}\n InstantiatorManager: Could not find resource: {typeId} from paths given!");
    }

    static Component? Living(string typeId) => state.Value.known.GetValueOrDefault(typeId) is { } known && known != null ? known : null;

    static void Await(string typeId, Action<Component>? callback)
    {
        if (callback is null) return;
        if (!state.Value.waiting.TryGetValue(typeId, out var callbacks)) state.Value.waiting[typeId] = callbacks = [];
        callbacks.Add(callback);
    }

    static void Take(string typeId, Component component, bool outlivesScene)
    {
        if (outlivesScene) state.Value.toAdopt.Add(component);
        // what is made here may have registered itself as it woke
        if (Living(typeId) is not null) return;
        state.Value.known[typeId] = component;
        if (!state.Value.waiting.Remove(typeId, out var callbacks)) return;
        foreach (var callback in callbacks.ToArray()) callback(component);
    }
}
