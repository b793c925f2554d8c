namespace Brightwin;

/// <summary>
/// The way of a win's coins: they pile up at both ends of the field that names the sum, and fly into the one that takes it,
/// the balance or the total of a round. While either is out of sight no coins come: the number counts alone.
/// </summary>
public static class WinCoins
{
    /// <summary>Lets them fall.</summary>
    public static void Fall(decimal worth)
    {
        if (TransformPositionManager.Instance?.GetPosition(TransformPositionManager.baseCoinStackCenter) is not { } center) return;
        if (SumField.InSight is not { } field || TransformPositionManager.CoinDestination?.IsInSight() != true) return;
        field.Gather(center);
        CoinStackManager.Instance?.FallStacks(worth, TransformPositionManager.CoinStackSpawns, TransformPositionManager.CoinDestination);
    }

    /// <summary>Sends off what has fallen. The displays hear of the balance as the first one arrives, or at once when there is none.</summary>
    public static void FlyHome() => CoinStackManager.Instance?.CashOutStacks(TransformPositionManager.CoinStackSpawns, TransformPositionManager.CoinDestination);
}

/// <summary>A field that names what a spin has won.</summary>
public sealed class SumField : Component
{
    static readonly PerGame<List<SumField>> all = new(() => []);

    /// <summary>Hangs on its right end, where the coins make room for it while it shows.</summary>
    public SceneObject? badge;

    public float badgeRoom = 84;

    /// <summary>The one that the player sees; a round of free spins has its own.</summary>
    public static SumField? InSight => all.Value.FindLast(static shown => shown.Object.IsInSight());

    /// <summary>Brings the places of the coins to its ends.</summary>
    public void Gather(SceneObject center)
    {
        center.Position = Object.SeenBeside(center);
        if (center.FindBelow("Right") is { } right) right.LocalPosition = new(badge is { Active: true } ? badgeRoom : 0, 0, 0);
    }

    protected override void OnEnable() => all.Value.Add(this);

    protected override void OnDisable() => all.Value.Remove(this);
}
