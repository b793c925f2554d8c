namespace Brightwin;

/// <summary>The machine screen's front for experience and levels. Credits go through the <see cref="Wallet"/>.</summary>
public sealed partial class PlayerScore : MonoSingleton<PlayerScore>
{
    const float SecondsToShowBonus = 0.6f;

    protected override void InitMonoSingleton() =>
        NotificationCenter.Observe(this, "OnCollectBonus", "OnCollectMegaBonus", "OnStoreClose", "FirstCoinHasReachedDestination");

    void OnCollectBonus(Notification notification) =>
        CollectBonus(notification.data is null ? Economy.periodicCreditBonus : AmountOf(notification), Wallet.ShownByCaller);

    static decimal AmountOf(Notification notification) => new JsonDictionary(notification.data).getDecimal("amount");

    void OnCollectMegaBonus(Notification notification) => CollectBonus(AmountOf(notification), SecondsToShowBonus);

    void OnStoreClose() => Wallet.ShowBalance();

    void FirstCoinHasReachedDestination() => Wallet.ShowBalance();

    /// <summary>A collected bonus also rests the player: as much of the next experience counts more.</summary>
    static void CollectBonus(decimal amount, float showIn)
    {
        Log.Info($"adding bonus credits {amount}");
        Wallet.Pay(amount, CreditSource.Untracked("RestedBonus"), showIn: showIn);
        restedExp += amount;
    }
}
