using System.Collections;

namespace Brightwin;

/// <summary>Brings one request's reply to the main thread: it looks every frame whether the request is done.</summary>
public sealed class NetworkThreadingHandler : Component
{
    /// <summary>All that wait for a reply, in the order of their requests.</summary>
    static readonly PerGame<List<NetworkThreadingHandler>> waiting = new(() => []);

    string loadedScene = "";
    double sent, way;

    public static int Unanswered => waiting.Value.Count;

    public JsonRequest? Request_ { get; private set; }

    /// <summary>In seconds.</summary>
    double Patience => Request_!.timeout / 1000.0;

    bool HasReply => Request_ is { completed: true } && World.Current.Now >= sent + Math.Min(way, Patience) && !OpenRequests.Hold(Request_);

    /// <summary>Starts the request on an object of its own, which outlives the scene.</summary>
    public static void Launch(JsonRequest request)
    {
        var carrier = new SceneObject(request.uri);
        carrier.Keep();
        carrier.Add<NetworkThreadingHandler>().Request_ = request;
    }

    protected override void OnCreate()
    {
        loadedScene = World.Current.Scenes.Current;
        World.Current.Scenes.Loaded += OnSceneLoaded;
        waiting.Value.Add(this);
        StartRoutine(Run());
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    IEnumerator Run()
    {
        while (Request_ is null) yield return null;
        Request_.execute();
        (sent, way) = (World.Current.Now, OpenRequests.TimeOnTheWay(Request_));
        // never in the frame of the request, however quick the server: scripts rely on the order
        do yield return null;
        while (!HasReply);

        try
        {
            // a long frame lets several come together, and the later one knows more
            foreach (var earlier in waiting.Value.TakeWhile(one => one != this).Where(one => one.HasReply).ToList()) earlier.Answer();
        }
        finally
        {
            Answer();
        }
    }

    void Answer()
    {
        if (!waiting.Value.Remove(this)) return;
        Object.Destroy();
        App.ApiRequester?.Dequeue();
        if (way > Patience) Request_!.GiveUp();
        Request_!.fireCallback();
    }

    void OnSceneLoaded(LoadedScene scene)
    {
        if (Request_ is not { destroy: true } || World.Current.Scenes.Current == loadedScene) return;
        waiting.Value.Remove(this);
        Request_.Cleanup();
        App.ApiRequester?.Dequeue();
        Object.Destroy();
        StopAllRoutines();
    }
}
