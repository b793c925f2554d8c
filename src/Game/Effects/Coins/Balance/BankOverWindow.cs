namespace Brightwin;

/// <summary>On a window with a reward to collect: the balance stands over it from its opening, and goes with it unless coins are still on their way.</summary>
public sealed class BankOverWindow : Component
{
    protected override void OnEnable() => CoinsEffects.Instance.ShowBank();

    protected override void OnDisable()
    {
        if (!Quitting.HasBegun && !CoinsEffects.Instance.coinEffectsStart) CoinsEffects.Instance.HideBank();
    }
}
