namespace Brightwin;

/// <summary>The machine screen's front for experience and levels. Credits go through the <see cref="Wallet"/>.</summary>
public sealed partial class PlayerScore : MonoSingleton<PlayerScore>
{
    /// <summary>For the buttons and clips of content files: lets the displays look at the balance.</summary>
    public void UpdateCreditsByEvent() => Wallet.ShowBalance();

    /// <summary>Pays the present level's bonus.</summary>
    public static decimal addRewardsToPlayer()
    {
        var bonus = Economy.levelCreditBonus * SpecialsManager.Times(2, SpecialsManager.double_levelup_reward);
        Wallet.Pay(bonus, CreditSource.Untracked("LevelBonus"));
        return bonus;
    }

    protected override void InitMonoSingleton() =>
        NotificationCenter.Observe(this, News.OnStoreClose, News.OnBetSelectionChange, "OnCollectBonus", "OnCollectMegaBonus", News.OnExperienceWon, News.OnSpinStarted);

    void OnStoreClose() => Wallet.ShowBalance();

    void OnBetSelectionChange()
    {
        if (SlotsEngine.SelectedBet != newBet.Value) ClearNewBetAvailable();
    }

    void OnExperienceWon(Notification news) => AddExp(new JsonDictionary(news.data).getDecimal("amount"));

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
