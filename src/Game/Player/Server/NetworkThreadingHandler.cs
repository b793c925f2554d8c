using System.Collections;

namespace Brightwin;

/// <summary>Brings one request's reply to the main thread: it looks every frame whether the request is done.</summary>
public sealed class NetworkThreadingHandler : Component
{
    string loadedScene = "";

    public JsonRequest? Request_ { get; private set; }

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
        StartRoutine(Run());
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    IEnumerator Run()
    {
        while (Request_ is null) yield return null;
        Request_.execute();
        // never in the frame of the request, however quick the server: scripts rely on the order
        do yield return null;
        while (!Request_.completed || OpenRequests.AreHeld);
        var request = Request_;
        Object.Destroy();
        App.ApiRequester?.Dequeue();
        request.fireCallback();
    }

    void OnSceneLoaded(LoadedScene scene)
    {
        if (Request_ is not { destroy: true } || World.Current.Scenes.Current == loadedScene) return;
        Request_.Cleanup();
        App.ApiRequester?.Dequeue();
        Object.Destroy();
        StopAllRoutines();
    }
}
