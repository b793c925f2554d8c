namespace Brightwin;

/// <summary>Asks at the start whether the platform's own leaderboards are wanted. The game has its rankings from its server.</summary>
public class NativeLeaderboardsComponent : AppComponent
{
    public NativeLeaderboardsComponent(string gameName, string gameObjectName) : base(gameName, gameObjectName) => componentName = GetType().Name;

    public virtual bool ShouldInitializeLeaderboards => true;

    public override void onStartApp() => _ = ShouldInitializeLeaderboards;
}

/// <summary>The leaderboards of this game.</summary>
public sealed class SlotsNativeLeaderboardsComponent(string gameName, string gameObjectName) : NativeLeaderboardsComponent(gameName, gameObjectName);
