using System.Collections;

namespace Brightwin;

/// <summary>The pots beside the reels. They are crossed out while the bet is too low to win one.</summary>
public sealed class UIJackpotInteractive : UIJackpotTierDisplay
{
    const int PromptsFromLevel = 13;
    const float SecondsToPrompt = 1;

    public SceneObject redXGraphic, raiseBetTooltip;

    /// <summary>The amount runs from one to the other until the pot grows again.</summary>
    decimal runsFrom, runsTo, running;
    double runsSince;

    /// <summary>The pot of the last draw as it was then. Until that spin has been told a win pays this, whatever has become of pot and perk.</summary>
    (decimal Value, int PerkFactor) drawn = (0, 1);

    /// <summary>Hidden during free spins, which win no pot.</summary>
    public SceneObject targetToDisable;

    /// <summary>Whether the machine that is being played draws for the main pots.</summary>
    public static bool AreOffered =>
        SlotMachine.Current.supportsJackpot && FeatureLocker.IsGameFeatureUnlocked(GameFeatureLocker.GameFeature.PROGRESSIVE_JACKPOT);

    public void JackpotRedXOnClick()
    {
        // no bet can be chosen while spins follow each other
        ButtonAutoSpin.Instance?.CancelAutoSpin();
        JackpotBetPrompt.Offer();
    }

    public void JackpotButtonOnClick() => ConnectionlessPopupManager.EnableWindow<JackpotLevelingPopUp>();

    protected override void OnStart()
    {
        if (!AreOffered)
        {
            Object.SetActive(false);
            return;
        }
        NotificationCenter.Observe(this, nameof(OnBetSelectionChange), nameof(OnGameSceneVisible), nameof(OnFreeSpinsStart), nameof(OnFreeSpinsEnd), News.OnSlotsEngine_SpinStarted);
        OnBetSelectionChange();
    }

    protected override string TextOf(ProgressiveJackpot pot)
    {
        var isPlaying = ReelsManager.Instance is { IsPlayingSpin: true };
        // a pot is won while the reels still turn, and starts anew with the payment: it neither grows nor falls before the player has been told
        var isWon = isPlaying && SlotMachine.Current is { jackpotHit: true } machine && machine.selectedJackpot == pot.Name;
        var total = isWon ? drawn.Value : pot.ShownValue;
        if (total != runsTo)
        {
            // another pot, or one that was won, doesn't run there
            const decimal mostGrowth = 1.01m;
            var grows = total > runsTo && total < runsTo * mostGrowth;
            (runsFrom, runsTo, runsSince) = (grows ? running : total, total, Time.Now);
        }
        var part = Math.Clamp((Time.Now - runsSince) / JackpotPots.UsualRate, 0, 1);
        running = Math.Round(runsFrom + (runsTo - runsFrom) * (decimal)part);
        return ProgressiveJackpot.TextOf(running, isPlaying ? drawn.PerkFactor : pot.PerkFactor);
    }

    protected override void UpdateLogic()
    {
        base.UpdateLogic();
        // the price also changes with the lines, and with a spin that comes back from the last visit
        OnBetSelectionChange();
    }

    void OnBetSelectionChange()
    {
        var isTooLow = !ProgressiveJackpot.IsAvailableForTotalBet(SlotMachine.Current.currentPlayPrice);
        redXGraphic.SetActive(isTooLow);
        raiseBetTooltip.SetActive(isTooLow && SlotsEngine.Instance.CanBetForJackpot && !BetLock.Holds(challengeCounts: true));
    }

    IEnumerator OnGameSceneVisible()
    {
        if (App.Player.level < PromptsFromLevel) yield break;
        var plays = App.Player.LifetimePlays;
        yield return Wait.Seconds(SecondsToPrompt);
        while (Attention.IsScreenTaken) yield return null;
        if (App.Player.LifetimePlays == plays) JackpotBetPrompt.OfferUnasked();
    }

    void OnSlotsEngine_SpinStarted()
    {
        var pot = ProgressiveJackpot.Jackpots[(int)SlotMachine.Current.selectedJackpot];
        drawn = (pot.ShownValue, pot.PerkFactor);
    }

    void OnFreeSpinsStart() => targetToDisable.SetActive(false);

    void OnFreeSpinsEnd() => targetToDisable.SetActive(true);
}
