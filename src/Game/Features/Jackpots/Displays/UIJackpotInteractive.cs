using System.Collections;

namespace Brightwin;

/// <summary>The pots beside the reels. They are crossed out while the bet is too low to win one.</summary>
public sealed class UIJackpotInteractive : UIJackpotTierDisplay
{
    const int PromptsFromLevel = 13;
    const float SecondsToPrompt = 1;

    public SceneObject redXGraphic, raiseBetTooltip;

    /// <summary>Hidden during free spins, which win no pot.</summary>
    public SceneObject targetToDisable;

    /// <summary>Whether the machine that is being played draws for the main pots.</summary>
    public static bool AreOffered =>
        SlotsEngine.Instance.machine.supportsJackpot && FeatureLocker.IsGameFeatureUnlocked(GameFeatureLocker.GameFeature.PROGRESSIVE_JACKPOT);

    public void JackpotRedXOnClick() => JackpotBetPrompt.Offer();

    public void JackpotButtonOnClick() => ConnectionlessPopupManager.EnableWindow<JackpotLevelingPopUp>();

    protected override void OnStart()
    {
        if (!AreOffered)
        {
            Object.SetActive(false);
            return;
        }
        NotificationCenter.Observe(this, nameof(OnBetSelectionChange), nameof(OnGameSceneVisible), nameof(OnFreeSpinsStart), nameof(OnFreeSpinsEnd));
        OnBetSelectionChange();
    }

    protected override void UpdateLogic()
    {
        base.UpdateLogic();
        // the price also changes with the lines, and with a spin that comes back from the last visit
        OnBetSelectionChange();
    }

    void OnBetSelectionChange()
    {
        var isTooLow = !ProgressiveJackpot.IsAvailableForTotalBet(SlotsEngine.Instance.machine.currentPlayPrice);
        redXGraphic.SetActive(isTooLow);
        raiseBetTooltip.SetActive(isTooLow);
    }

    IEnumerator OnGameSceneVisible()
    {
        if (App.Player.level < PromptsFromLevel) yield break;
        var plays = App.Player.LifetimePlays;
        yield return Wait.Seconds(SecondsToPrompt);
        while (JackpotBetPrompt.IsScreenTaken) yield return null;
        if (App.Player.LifetimePlays == plays) JackpotBetPrompt.OfferUnasked();
    }

    void OnFreeSpinsStart() => targetToDisable.SetActive(false);

    void OnFreeSpinsEnd() => targetToDisable.SetActive(true);
}
