namespace Brightwin;

/// <summary>The machine screen's front for experience and levels. Credits go through the <see cref="Wallet"/>.</summary>
public sealed partial class PlayerScore : MonoSingleton<PlayerScore>
{
    protected override void InitMonoSingleton() => NotificationCenter.Observe(this, "OnStoreClose", "OnBetSelectionChange");

    void OnStoreClose() => Wallet.ShowBalance();

    void OnBetSelectionChange() => ClearNewBetAvailable();
}
