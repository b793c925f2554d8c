namespace Brightwin;

/// <summary>
/// Offers four bets above the bet control, two of them high enough for a jackpot. It comes unasked, so it is never in the
/// way: it takes no turn in the window queue, and leaves when the player does anything else or a window opens.
/// </summary>
public sealed class JackpotBetPrompt : Component, HasSample
{
    const int FirstQualifying = 2, SpinsToOwn = 40;

    public SceneObject betControls;
    public Label[] betLabels = [];

    /// <summary>For each bet the sign that it can win a jackpot.</summary>
    public SceneObject[] marks = [];

    long openedInFrame;

    static SlotsEngine Engine => SlotsEngine.Instance;

    /// <summary>Whether a window shows or waits.</summary>
    public static bool IsScreenTaken => StoreViewUI.IsOpen || AbstractWindowsManager.Instance is { IsEmpty: false };

    /// <summary>Whether the player could raise the bet now, and would have to for a jackpot.</summary>
    static bool HasOffer => GameLevelLoadLogic.InGame && UIJackpotInteractive.AreOffered && Engine is { IsIdle: true, betSelectionLocked: false }
        && Engine.machine.NextToken() == SpinType.NONE
        && !ProgressiveJackpot.IsAvailableForTotalBet(Engine.machine.currentPlayPrice);

    public bool SampleNeedsMachine => true;

    /// <summary>To most players the bets would be a way to lose everything in a few spins.</summary>
    public static void OfferUnasked()
    {
        if (!GameVariant.Current.jackpotBetsSuitBalance || App.Player.credits >= SpinsToOwn * Engine.GetPromptedBets()[FirstQualifying]) Offer();
    }

    public static void Offer()
    {
        if (HasOffer && Engine.machine.currentPlayPrice < Engine.GetPromptedBets()[FirstQualifying])
            ConnectionlessPopupManager.EnableWindow<JackpotBetPrompt>(queue: false);
    }

    public void ButtonPressed(int index)
    {
        if (HasOffer) Engine.SetPromptedBet(index);
        ExitOnClick();
    }

    public void ExitOnClick() => Object.SetActive(false);

    protected override void OnEnable()
    {
        openedInFrame = Time.Frame;
        if (HasOffer) SetUpBets();
        else ExitOnClick();
    }

    protected override void OnUpdate()
    {
        var touchesElsewhere = Pointer.WasPressed && Time.Frame > openedInFrame && Pointer.Holder?.GetAbove<JackpotBetPrompt>() != this;
        var isCovered = IsScreenTaken && OtherWindowsManager.Instance?.CurrentActiveWindow != Object;
        if (touchesElsewhere || isCovered || !HasOffer) ExitOnClick();
    }

    void SetUpBets()
    {
        var prices = Engine.GetPromptedBets();
        for (var i = 0; i < betLabels.Length; i++)
        {
            betLabels[i].text = JackpotLevelPanel.Abbreviated(prices[i]);
            marks[i].SetActive(ProgressiveJackpot.IsAvailableForTotalBet(prices[i]));
        }

        if (TransformPositionManager.Instance?.GetPosition("BetButtonPos") is { } bet)
            betControls.Position = bet.SeenBeside(betControls) with { Z = betControls.Position.Z };
    }
}
