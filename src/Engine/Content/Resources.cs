namespace Brightwin.Engine;

/// <summary>Everything that the game loads by path: built from content files or taken from the asset sources.</summary>
public static class Resources
{
    static readonly PerGame<ContentFolder?> folder = new((ContentFolder?)null);
    static readonly PerGame<string> gameRoot = new("");
    static readonly PerGame<List<AssetSource>> sources = new(() => [new ContentPictures()]);
    static readonly PerGame<Dictionary<(Type, string), object>> loaded = new(() => []);
    static readonly PerGame<List<Task>> running = new(() => []);
    static readonly PerGame<Dictionary<string, ContentNode>> mounted = new(() => []);

    /// <summary>Where the content files of this game lie.</summary>
    public static ContentFolder Folder
    {
        get => folder.Value ??= ContentFolder.Own;
        set => folder.Value = value;
    }

    /// <summary>Paths that begin so lead to the content folder itself, such as "game/NAME/".</summary>
    public static string GameRoot
    {
        get => gameRoot.Value;
        set => gameRoot.Value = value;
    }

    /// <summary>Asked in this order for pictures, atlases and sounds.</summary>
    public static List<AssetSource> Sources => sources.Value;

    /// <summary>The shared asset of that type at a path without extension, or null when there is none. A file with faults throws a <see cref="ContentError"/>.</summary>
    public static T? Load<T>(string path) where T : class => (T?)Load(typeof(T), path);

    public static object? Load(Type type, string path)
    {
        path = InFolder(path);
        if (FromContent(type, path) is { } own) return own;
        foreach (var source in Sources)
            if (source.Load(type, path) is { } found) return Keep(type, path, found);
        return null;
    }

    /// <summary>From now on the files of one owner's look come from a pack; whatever else it holds replaces nothing.</summary>
    public static void Mount(ContentPack pack, string owner)
    {
        foreach (var path in pack.Paths.Where(path => ContentPack.BelongsTo(path, owner)))
        {
            mounted.Value[path] = pack.Find(path)!;
            DataAssets.Forget(path);
            TemplateStore.Forget(path);
        }
    }

    /// <summary>The file of a template or a data asset.</summary>
    internal static ContentNode? Find(string path) => mounted.Value.GetValueOrDefault(path) ?? Folder.Find(path);

    /// <summary>What is already there or built from the content folder.</summary>
    static object? FromContent(Type type, string path)
    {
        if (type.IsAssignableTo(typeof(Template))) return TemplateStore.Find(type, path, out _);
        if (loaded.Value.GetValueOrDefault((type, path)) is { } known) return known;
        if (type == typeof(string)) return Folder.Plain(path);
        return DataAssets.Load(path) is { } data && type.IsInstanceOfType(data) ? data : null;
    }

    static string InFolder(string path) => GameRoot != "" && path.StartsWith(GameRoot, StringComparison.Ordinal) ? path[GameRoot.Length..] : path;

    static object Keep(Type type, string path, object asset) => loaded.Value[(type, path)] = asset;

    /// <summary>All templates or data assets of that type in a folder and the folders in it, ordered by path.</summary>
    public static List<T> LoadAll<T>(string folder) where T : class
    {
        folder = InFolder(folder);
        var start = folder == "" ? "" : folder.TrimEnd('/') + "/";
        return Folder.Paths.Where(p => p.StartsWith(start, StringComparison.Ordinal)).Select(Load<T>).OfType<T>().ToList();
    }

    /// <summary>Loads without holding up the game; done in a later frame.</summary>
    public static ResourceLoad<T> LoadAsync<T>(string path) where T : class
    {
        var content = Folder;
        path = InFolder(path);
        var task = Sources.Select(place => place.LoadAsync(typeof(T), path)).FirstOrDefault(found => found is not null);
        // what is built from content files needs the game's thread; only reading them is slow
        task ??= Task.Run(() =>
        {
            content.Find(path);
            return (object?)null;
        });
        Expect(task);
        return new(path, task);
    }

    /// <summary>Counts work on other threads as something that is still to arrive.</summary>
    public static void Expect(Task work)
    {
        running.Value.RemoveAll(t => t.IsCompleted);
        running.Value.Add(work);
    }

    /// <summary>Whether anything that was asked for is still to arrive.</summary>
    internal static bool IsWaiting => running.Value.Exists(static task => !task.IsCompleted);

    /// <summary>Ends when everything that was asked for until now has arrived; a host that owns the time waits for it between frames.</summary>
    public static Task Arrived => Task.WhenAll(running.Value.Where(t => !t.IsCompleted));

    /// <summary>Ends a load on the game's own thread, where content files are built.</summary>
    internal static object? Take(Type type, string path, object? found) => FromContent(type, path) ?? (found is null ? null : Keep(type, path, found));

    /// <summary>Makes the object tree of a scene file.</summary>
    public static SceneObject? BuildScene(string name) => Folder.Find("scenes/" + name) is { } node ? TreeBuilder.BuildScene(node, name) : null;

    /// <summary>Gets ready for a scene that is made in a moment, without holding up the game.</summary>
    public static void ExpectScene(string name) => ReadAhead.Follow(Folder, "scenes/" + name);

    /// <summary>
    /// Reads the content files anew for all that is built from now on; data assets stay, for the game may have written into
    /// them. What this game has used so far is tried first: when a fault is found, a <see cref="ContentError"/> tells it and
    /// the files count as they were read before.
    /// </summary>
    public static void ReadAnew()
    {
        var before = Folder;
        Folder = before.Anew();
        ForgetTemplates();
        if (ContentCheck.Run(before.HasRead.Intersect(Folder.Paths)) is { Count: > 0 } faults)
        {
            Folder = before;
            ForgetTemplates();
            throw new ContentError(faults);
        }
        Texts.ReadAnew();
    }

    /// <summary>Lets templates be built anew at their next use, as after a change of language.</summary>
    public static void ForgetTemplates() => TemplateStore.Forget();
}

/// <summary>An asset on its way.</summary>
public sealed class ResourceLoad<T>(string path, Task<object?> task) : Operation where T : class
{
    readonly long asked = World.Current.Frame;

    public string Path => path;

    /// <summary>The asset once the load is done; null when there is none.</summary>
    public T? Asset { get; private set; }

    /// <summary>True from a later frame on, when the asset is there.</summary>
    public override bool IsDone
    {
        get
        {
            if (base.IsDone || World.Current.Frame <= asked || !task.IsCompleted) return base.IsDone;
            (base.IsDone, Progress) = (true, 1);
            try
            {
                Asset = (T?)Resources.Take(typeof(T), path, task.GetAwaiter().GetResult());
            }
            catch (Exception e)
            {
                Error = e.Message;
                Log.Error($"{path} could not be loaded: {Error}");
            }
            return true;
        }
    }
}
