using System.Collections;

namespace Brightwin;

public abstract partial class App
{
    bool sentLowMemoryWarning;

    /// <summary>Classes of the services, in the order in which they begin.</summary>
    protected abstract IEnumerable<Type> GameComponents { get; }

    protected abstract object[] GameComponentArguments { get; }

    /// <summary>Runs at the start and again after each scene that was loaded.</summary>
    protected abstract void startApp();

    protected abstract void OnServerUpdatedData();

    /// <summary>For a game with a server of its own kind; it comes after the services' common part.</summary>
    protected virtual void initCustomBackend() { }

    /// <summary>True in a second app object, which does nothing.</summary>
    bool IsSpare => state.Value.app != this;

    protected override void OnCreate()
    {
        if (state.Value.app != null)
        {
            Object.Destroy();
            return;
        }
        state.Value.app = this;
        Object.SetParent(null, Pose.World);
        Object.Keep();
        Player.Load();
        NotificationCenter.Observe(this, ServerHandler.ONSERVERRESPONDED, ServerHandler.ONSERVERIMPORTRESPONDED);
        SetUpServices();
        SetUpComponents();
        World.Current.Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    protected override void OnStart()
    {
        if (IsSpare) return;
        startApp();
        ServerHandler.Instance.RequestDataFlush();
    }

    void OnSceneLoaded(LoadedScene scene)
    {
        ServerHandler.Instance.RequestDataFlush();
        startApp();
        WarnOfLowMemory();
    }

    void WarnOfLowMemory()
    {
        if (sentLowMemoryWarning || !CompanyDevices.isRunningOutOfMemory()) return;
        sentLowMemoryWarning = true;
        Log.Error("App. Low Memory Warning on Android.");
    }

    void SetUpServices()
    {
        var config = appConfigs.appConfig;
        ApiRequester ??= new JsonApiRequester(App.ServerAddress is { Length: > 0 } given ? given : config.GetServerURL());
        if (Storage is null) LoadStorage(config.ResourcesDataPath);
        initCustomBackend();
    }

    void SetUpComponents()
    {
        var later = new List<AppComponent>();
        foreach (var type in GameComponents)
        {
            try
            {
                var component = (AppComponent)Activator.CreateInstance(type, GameComponentArguments)!;
                if (component.RunInMainThread) later.Add(component);
                else component.onStartApp();
            }
            catch (Exception e)
            {
                Log.Exception(e, type.Name);
            }
        }
        var begun = new ServicesBegun();
        StaticSceneLoadProgress.AddInitComponent(begun);
        StartRoutine(Begin(later, begun));
    }

    /// <summary>The lobby waits for the services: its first tap may need any of them.</summary>
    sealed class ServicesBegun : SceneInitComponent
    {
        public bool IsComplete { get; set; }
    }

    IEnumerator Begin(List<AppComponent> later, ServicesBegun begun)
    {
        foreach (var component in later)
        {
            Guard(component, component.initializeOnMainThread);
            if (!initComponentsImmediately) yield return Wait.FrameEnd;
        }
        begun.IsComplete = true;
    }

    /// <summary>A service that fails holds up none of the others.</summary>
    static void Guard(AppComponent component, Action hook)
    {
        try
        {
            hook();
        }
        catch (Exception e)
        {
            Log.Exception(e, component.GetType().Name);
        }
    }
}
