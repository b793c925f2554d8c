namespace Brightwin;

/// <summary>A bridge to an outside service that can say how it fares.</summary>
public interface PluginObserver
{
    PluginObserverManager.ObserverType getType();

    string pluginName { get; }

    /// <summary>The state in words, also when all is well; empty for a bridge that has nothing to say.</summary>
    string errorMessage { get; }

    bool isWorking { get; }

    bool isInitialized { get; }
}

/// <summary>Collects the state of the outside services for the staff.</summary>
public sealed class PluginObserverManager : MonoSingletonSelfGenerating<PluginObserverManager>
{
    readonly List<PluginObserver> pluginObservers = [];

    public enum ObserverType { Tracker, AdNetwork, TrackerAndAdNetwork, PurchaseBridge }

    public void AddObserver(PluginObserver observer) => pluginObservers.Add(observer);

    /// <summary>What each service of that kind says, by its name.</summary>
    public Dictionary<string, string> Status(ObserverType type) => pluginObservers
        .FindAll(one => one.getType() == type || (one.getType() == ObserverType.TrackerAndAdNetwork && type is ObserverType.Tracker or ObserverType.AdNetwork))
        .ToDictionary(one => one.pluginName, one => one.errorMessage);

    protected override void OnCreate() => Object.Keep();
}
