namespace Brightwin.Engine;

public enum SceneMode { Single, Additive }

/// <summary>What is told when a scene has been loaded.</summary>
public sealed record LoadedScene(string Name, int Index, SceneMode Mode);

/// <summary>Loads scenes: one that replaces all, or another one beside it.</summary>
public sealed class Scenes
{
    readonly World world;
    readonly List<SceneLoad> loading = [];
    string? next;

    internal Scenes(World world) => this.world = world;

    /// <summary>All scenes of the game in order; the first is loaded at start.</summary>
    public IReadOnlyList<string> All { get; set; } = [];

    /// <summary>Makes the stored object tree of a scene, whose children become its top-level objects, or nothing when there is no such scene.</summary>
    public Func<string, SceneObject?> Source { get; set; } = Resources.BuildScene;

    /// <summary>Name of the latest scene that replaced all others.</summary>
    public string Current { get; private set; } = "";

    /// <summary>Whether another scene replaces the present one in the next frame.</summary>
    public bool IsChanging => next is not null;

    internal double LoadedAt { get; private set; }

    public event Action<LoadedScene>? Loaded;

    public event Action<string>? Unloaded;

    /// <summary>Replaces the scene in the next frame; the caller's next steps still run. Of several requests the last one counts.</summary>
    public void Load(string name) => next = name;

    /// <summary>Loads a scene beside the present one.</summary>
    public SceneLoad LoadAdditive(string name)
    {
        var load = new SceneLoad(name);
        loading.Add(load);
        return load;
    }

    internal void Change()
    {
        if (next is { } name)
        {
            next = null;
            Replace(name);
        }
        for (var i = 0; i < loading.Count; i++)
        {
            var load = loading[i];
            if (!load.Advance()) continue;
            loading.RemoveAt(i--);
            if (Source(load.Name) is { } tree) Enter(load.Name, tree, SceneMode.Additive);
            else Log.Error(load.Error = $"There is no scene {load.Name}.");
            load.Finish();
        }
    }

    void Replace(string name)
    {
        if (Source(name) is not { } tree)
        {
            Log.Error($"There is no scene {name}; the present one stays.");
            return;
        }
        var old = Current;
        foreach (var root in world.Roots.ToArray())
            if (!root.Kept) root.DestroyNow();
        foreach (var slot in world.Slots) slot?.ForgetDestroyed();
        Stage.Current.Forget();
        if (old != "") Raise(() => Unloaded?.Invoke(old));
        Current = name;
        Enter(name, tree, SceneMode.Single);
    }

    void Enter(string name, SceneObject tree, SceneMode mode)
    {
        LoadedAt = world.Now;
        tree.Spill();
        Raise(() => Loaded?.Invoke(new LoadedScene(name, All.ToList().IndexOf(name), mode)));
    }

    static void Raise(Action tell)
    {
        try
        {
            tell();
        }
        catch (Exception e)
        {
            Log.Exception(e, "scene event");
        }
    }
}

/// <summary>A scene on its way. It holds at 0.9 until it is allowed to open.</summary>
public sealed class SceneLoad(string name) : Operation
{
    public string Name => name;

    public bool AllowActivation { get; set; } = true;

    internal bool Advance()
    {
        Progress = 0.9f;
        return AllowActivation;
    }

    internal void Finish()
    {
        Progress = 1;
        IsDone = true;
    }
}
