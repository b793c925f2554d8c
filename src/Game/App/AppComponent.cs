namespace Brightwin;

/// <summary>A service that joins the app and hears of its start, of pauses and of the server's replies.</summary>
public abstract class AppComponent
{
    protected AppComponent(string gameName, string gameObjectName)
    {
        this.gameName = gameName;
        GAME_OBJECT_NAME = gameObjectName;
        App.components.Add(this);
    }

    /// <summary>Name of the object that receives what the platform has to say.</summary>
    public string GAME_OBJECT_NAME { get; }

    public string gameName { get; }

    public string componentName { get; protected init; } = "AppComponent";

    /// <summary>False for what has to be ready before the first frame; the others begin one after another.</summary>
    public virtual bool RunInMainThread => false;

    public virtual void initializeOnMainThread() { }

    public virtual void onStartApp() { }

    /// <summary>Called by whoever starts the services anew while the game runs.</summary>
    public virtual void onStartUpdate() { }

    public virtual void onInitialServerUpdate() { }

    public virtual void onServerUpdate() { }

    public virtual void onApplicationPause(bool pauseStatus) { }
}
