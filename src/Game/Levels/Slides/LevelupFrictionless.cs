using System.Collections;

namespace Brightwin;

/// <summary>
/// Base of the slides that count an amount up and pay it. Their clip ends with <see cref="RewardAndClose"/>; one that is cut
/// short, or never gets its turn, pays as well.
/// </summary>
public abstract class LevelupFrictionless : Component, DroppableWindow
{
    public Label amountLabel;

    /// <summary>Seconds in which the amount counts up.</summary>
    public float countDuration = 2;

    /// <summary>What is still to be paid.</summary>
    protected abstract ref decimal rewardAmount { get; }

    protected abstract string Source { get; }

    public void RewardAndClose() => Object.SetActive(false);

    public void OnDroppedFromQueue() => RewardPlayer();

    protected override void OnEnable() => StartRoutine(CountUp(rewardAmount));

    protected override void OnDisable()
    {
        StopAllRoutines();
        RewardPlayer();
    }

    // closing the game begins with a pause; after it nothing can be paid
    protected override void OnPause(bool paused) => RewardPlayer();

    void RewardPlayer()
    {
        if (rewardAmount > 0 && !Quitting.HasBegun) Wallet.Pay(rewardAmount, Source, () => rewardAmount = 0);
    }

    IEnumerator CountUp(decimal target)
    {
        for (var seconds = 0f; seconds < countDuration; seconds += Time.Delta)
        {
            amountLabel.ShowAmount(target * (decimal)(seconds / countDuration), prefix: "+");
            yield return null;
        }
        amountLabel.ShowAmount(target, prefix: "+");
    }
}

/// <summary>The credits that were tapped on the loading screen, until their slide has paid them.</summary>
public sealed class TapCredits : StoredRecord<TapCredits>
{
    [Stored("tap_credits_unpaid")] public decimal unpaid;
}

/// <summary>Drops from the balance with the credits that were tapped on the loading screen.</summary>
public sealed class CreditsGainedFrictionless : LevelupFrictionless, HasSample
{
    public Label descriptionLabel;

    protected override ref decimal rewardAmount => ref TapCredits.Current.unpaid;

    protected override string Source => "TapTapMinigame";

    public static void Show(string text, decimal credits, int priority) =>
        ConnectionlessPopupManager.EnableWindow<CreditsGainedFrictionless>(priority)?.SetUp(text, credits);

    public void FillWithSample() => SetUp(Localization.Localize("tap_for_chips"), 14);

    void SetUp(string text, decimal credits)
    {
        descriptionLabel.text = text;
        rewardAmount += credits;
        TapCredits.Current.Save();
    }
}
