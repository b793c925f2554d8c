namespace Brightwin;

/// <summary>The shortcuts to a high bet.</summary>
public sealed partial class GameControlUI
{
    bool firstMaxBetEver = true;
    bool notCreditsMaxBetPromptAppeared;
    decimal toldPrice;

    /// <summary>Tells the player which bet he has got, as his credits don't cover the highest.</summary>
    public SceneObject? notCreditsMaxBetPrompt { get; private set; }

    public void OnDoubleBetPress() => SlotsEngine.Instance.DoubleBetLevel();

    public void OnMaxBetPress() => SetMaxBet(false);

    public void OnHighestAffordableBetPress() => SetMaxBet(true);

    public void OnHighestLastingBetPress() => SetMaxBet(static engine => engine.SetBetLevel(engine.HighestLastingBet(), false));

    /// <summary>All lines, at the highest bet that there is or that the player can pay.</summary>
    public void SetMaxBet(bool setHighestAffordable) => SetMaxBet(engine =>
    {
        if (setHighestAffordable) engine.SetHighestAffordableBet(false);
        else engine.SetMaxBetLevel();
    });

    void SetMaxBet(Action<SlotsEngine> select)
    {
        var machine = SlotMachine.Current;
        machine.lineLevelSelection = machine.numberOfLines;
        select(SlotsEngine.Instance);

        if (App.Player.isNew && firstMaxBetEver) TrackerManager.Instance.track("Max Bet", new() { ["Count"] = "1" });
        firstMaxBetEver = false;
    }

    /// <summary>Shows the prompt when the highest bet is too dear, once in this scene; a later call takes it away.</summary>
    public bool ShowNotCreditsMaxBetPrompt()
    {
        if (notCreditsMaxBetPrompt == null) return false;

        var price = SlotMachine.Current.PlayPriceForBetLevel(Economy.getBet(Economy.getBetCount() - 1));
        var shows = !notCreditsMaxBetPromptAppeared && App.Player.credits < price;
        notCreditsMaxBetPromptAppeared |= shows;
        if (shows) toldPrice = SlotMachine.Current.currentPlayPrice;
        if (shows && notCreditsMaxBetPrompt.GetBelow<Label>(withInactive: true) is { } label) label.text = Localization.Format("max_bet_is_now", toldPrice.InFull());
        notCreditsMaxBetPrompt.SetActive(shows);
        return shows;
    }

    /// <summary>The same at a tap for the highest bet: who taps twice can still read it.</summary>
    public void ExplainMaxBet()
    {
        if (notCreditsMaxBetPrompt is not { Active: true }) ShowNotCreditsMaxBetPrompt();
    }

    /// <summary>The prompt names a bet that is no longer the player's.</summary>
    void OnBetSelectionChange()
    {
        if (notCreditsMaxBetPrompt is { Active: true } && SlotMachine.Current.currentPlayPrice != toldPrice) notCreditsMaxBetPrompt.SetActive(false);
    }
}
