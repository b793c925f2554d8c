namespace Brightwin;

/// <summary>The machine screen's front for experience and levels. Credits go through the <see cref="Wallet"/>.</summary>
public sealed partial class PlayerScore : MonoSingleton<PlayerScore>
{
    /// <summary>For the buttons and clips of content files: lets the displays look at the balance.</summary>
    public void UpdateCreditsByEvent() => Wallet.ShowBalance();

    /// <summary>A bet that costs this share of the balance, within these limits, in its two first digits.</summary>
    public static decimal GetBetFromPercentage(decimal percent, decimal minCreds, decimal maxCreds)
    {
        var bet = Math.Max(Math.Min(App.Player.credits, maxCreds), minCreds) * percent / SlotsEngine.Instance.machine.betBaseMult;
        var scale = 1m;
        for (; bet >= 100; bet /= 10) scale *= 10;
        return decimal.Truncate(bet) * scale;
    }

    /// <summary>Pays the present level's bonus.</summary>
    public static decimal addRewardsToPlayer()
    {
        var bonus = Economy.levelCreditBonus * SpecialsManager.Times(2, SpecialsManager.double_levelup_reward);
        Wallet.Pay(bonus, CreditSource.Untracked("LevelBonus"));
        return bonus;
    }

    protected override void InitMonoSingleton() =>
        NotificationCenter.Observe(this, "OnStoreClose", "OnBetSelectionChange", "OnCollectBonus", "OnCollectMegaBonus");

    void OnStoreClose() => Wallet.ShowBalance();

    void OnBetSelectionChange() => ClearNewBetAvailable();

    /// <summary>The bonus shows its credits by itself.</summary>
    void OnCollectBonus(Notification news)
    {
        Log.Info("OnCollectBonus notification");
        Collect(news, Wallet.ShownByCaller);
    }

    void OnCollectMegaBonus(Notification news) => Collect(news, showIn: 0.6f);

    static void Collect(Notification news, float showIn)
    {
        var amount = news.data is { } data ? new JsonDictionary(data).getInt("amount") : Economy.periodicCreditBonus;
        Log.Info($"adding bonus credits {amount}");
        Wallet.Pay(amount, CreditSource.Untracked("CollectedBonus"), showIn: showIn);
        RestedExperience.restedExp += amount;
    }
}
