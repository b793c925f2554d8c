namespace Brightwin;

/// <summary>Drops small stacks of coins at its points as soon as it appears.</summary>
public sealed class CoinstackSelfSpawner : Component
{
    public SceneObject[] spawnPoints = [];

    protected override void OnStart() =>
        CoinStackManager.Instance?.FallStacks(spawnPoints, new CoinStack.CoinStackProperties { cashOutTarget = TransformPositionManager.CoinDestination });
}
