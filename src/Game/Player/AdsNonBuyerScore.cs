namespace Brightwin;

/// <summary>Rises with what makes a purchase less likely and falls with what makes it more so. It goes into the reports.</summary>
public sealed class AdsNonBuyerScore : StoredRecord<AdsNonBuyerScore>
{
    const int threshold = 200;

    [Stored("score")] int score = 100;
    [Stored("currentAction")] int currentAction;
    [Stored("showPopup")] string showPopup = bool.TrueString;

    /// <summary>Each action is worth its value.</summary>
    public enum Actions { Visit_Store = -30, Increasing_Bet = -5, Decreasing_Bet = 2, Close_Sale = Decreasing_Bet, Tap_4_Credits_Locked = 50 }

    public static AdsNonBuyerScore Instance => Current;

    /// <summary>For staff: lets the score be written.</summary>
    public bool HackEnabled { get; set; }

    public int Score
    {
        get => score;
        set
        {
            if (!HackEnabled) return;
            score = value;
            Save();
        }
    }

    /// <summary>Whether this player is so unlikely to buy that ads cost nothing.</summary>
    public bool ShowAnAd => score > threshold;

    public Actions CurrentAction => (Actions)currentAction;

    /// <summary>The bet that the next spin's is compared with; 0 until one has been played or changed.</summary>
    public decimal CurrentBet { get; set; }

    public void Call(Actions action)
    {
        currentAction = (int)action;
        score = unchecked(score + currentAction);
        Save();
    }

    internal static void CompareBet(SlotsEngine engine, SlotMachine machine)
    {
        var before = Instance.CurrentBet;
        // a spin that is given to the player has a bet of its own
        if (machine.spinBetLevel == before || machine.spinBetLevel != SlotsEngine.SelectedBet) return;
        Instance.CurrentBet = machine.spinBetLevel;
        Instance.Call(machine.spinBetLevel < before ? Actions.Decreasing_Bet : Actions.Increasing_Bet);
    }
}

/// <summary>On the close button of a sale.</summary>
public sealed class CloseSalesPopupListener : Component
{
    void OnClick() => AdsNonBuyerScore.Instance.Call(AdsNonBuyerScore.Actions.Close_Sale);
}
