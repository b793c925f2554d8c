namespace Brightwin;

/// <summary>
/// The machine screen's front for credits and experience. Spins, wins and bonuses change them through it, so that
/// displays and reports follow.
/// </summary>
public sealed partial class PlayerScore : MonoSingleton<PlayerScore>
{
    public const string NotTracked = "Not Tracked";

    static readonly PerGame<decimal> creditsBefore = new(0);

    /// <summary>The balance before the latest gain; displays count up from it.</summary>
    public static decimal displayCredits
    {
        get => creditsBefore.Value;
        private set => creditsBefore.Value = value;
    }

    public void SetDisplayCredits(decimal amount) => displayCredits = amount;

    /// <summary>Adds credits, which count as score during a tournament.</summary>
    /// <param name="updateDelay">Seconds until the displays are told.</param>
    public void AddCredits(decimal num, float updateDelay, bool tournamentMode = false, bool postNotification = true, string sourceOfCredits = NotTracked)
    {
        if (tournamentMode)
        {
            Game.tournamentPlayer.score += num;
            return;
        }
        displayCredits = App.Player.credits;
        App.Player.AddCredits(num, sourceOfCredits);
        if (updateDelay > 0) StartRoutine(FinishLater(updateDelay, postNotification));
        else Finish(postNotification);
    }

    /// <summary>Adds credits that nothing counts as a gift and no display hears of.</summary>
    public void AddCredits(decimal num)
    {
        App.Player.AddCredits(num, NotTracked);
        ReportBalance();
    }

    public void RemoveCredits(decimal num)
    {
        App.Player.AddCredits(-num);
        UpdateCreditsDisplays();
        TrackerManager.Instance.track("credits_value", new() { ["Consumable Used"] = "Credits", ["Count"] = StoredText.Of(num) });
        ReportBalance();
    }

    public void SetCredits(decimal num)
    {
        App.Player.SetCredits(num);
        UpdateCreditsDisplays();
    }

    /// <summary>Tells all displays of credits to look at the balance.</summary>
    public void UpdateCreditsDisplays() => NotificationCenter.Post("UpdatePlayerStats", this);

    protected override void InitMonoSingleton() =>
        NotificationCenter.Observe(this, "OnCollectBonus", "OnCollectMegaBonus", "OnStoreClose", "FirstCoinHasReachedDestination");

    void OnCollectBonus(Notification notification) =>
        CollectBonus(notification.data is null ? Economy.periodicCreditBonus : notification.Get<int>("amount"), postNotification: false);

    void OnCollectMegaBonus(Notification notification) => CollectBonus(notification.Get<int>("amount"), postNotification: true);

    void OnStoreClose() => UpdateCreditsDisplays();

    void FirstCoinHasReachedDestination() => UpdateCreditsDisplays();

    /// <summary>A collected bonus also rests the player: as much of the next experience counts more.</summary>
    void CollectBonus(int amount, bool postNotification)
    {
        Log.Info($"adding bonus credits {amount}");
        AddCredits(amount, 0.6f, postNotification: postNotification);
        restedExp += amount;
    }

    System.Collections.IEnumerator FinishLater(float delay, bool postNotification)
    {
        yield return Wait.Seconds(delay);
        Finish(postNotification);
    }

    void Finish(bool postNotification)
    {
        if (postNotification) UpdateCreditsDisplays();
        ReportBalance();
    }

    static void ReportBalance() => TrackerManager.Instance.superProperty("Current Credits", StoredText.Of(App.Player.credits));
}
