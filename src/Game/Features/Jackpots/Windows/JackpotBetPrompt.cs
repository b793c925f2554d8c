namespace Brightwin;

/// <summary>
/// Offers the bets above the present one that are high enough for a jackpot, in place of the bet control. It waits for its turn among
/// the windows and then stays until it is used or closed: the machine can be played beside it, and other windows come over it.
/// </summary>
public sealed class JackpotBetPrompt : Component, HasSample
{
    const int FirstQualifying = 2, SpinsToOwn = 40;

    public SceneObject betControls;
    public Panel panel;
    public Label[] betLabels = [];

    /// <summary>The buttons of the bets.</summary>
    public UIGrid choices;

    SlotMachine? offeredOn;

    static SlotsEngine Engine => SlotsEngine.Instance;

    /// <summary>Whether a window shows or waits.</summary>
    public static bool IsScreenTaken => StoreViewUI.IsOpen || AbstractWindowsManager.Instance is { IsEmpty: false };

    /// <summary>Whether the player would have to raise the bet for a jackpot.</summary>
    static bool HasOffer => GameLevelLoadLogic.InGame && UIJackpotInteractive.AreOffered
        && !ProgressiveJackpot.IsAvailableForTotalBet(Engine.machine.currentPlayPrice);

    /// <summary>Whether the player's choice has a say at present. In free time its place shows the clock.</summary>
    static bool BetIsFree => !Engine.betSelectionLocked && !RoroVazezorChallengeController.LocksBet && !FreeTimeBonusManager.CheckFreeSpin;

    static bool CanChangeBet => BetIsFree && Engine.IsIdle && Engine.machine.NextToken() == SpinType.NONE;

    public bool SampleNeedsMachine => true;

    /// <summary>To most players the bets would be a way to lose everything in a few spins.</summary>
    public static void OfferUnasked()
    {
        if (!GameVariant.Current.jackpotBetsSuitBalance || App.Player.credits >= SpinsToOwn * Engine.GetPromptedBets()[FirstQualifying]) Offer();
    }

    public static void Offer()
    {
        if (!HasOffer || !BetIsFree || Engine.machine.currentPlayPrice >= Engine.GetPromptedBets()[FirstQualifying]) return;
        QueuedWindowProxy.GenerateAndQueueProxy(nameof(JackpotBetPrompt), new()
        {
            ActivatedAction = static () => ConnectionlessPopupManager.EnableWindow<JackpotBetPrompt>(queue: false),
            HoldsSpin = false,
        });
    }

    public void ButtonPressed(int index)
    {
        // the next press after the spin still counts
        if (!CanChangeBet) return;
        Engine.SetPromptedBet(index);
        ExitOnClick();
    }

    public void ExitOnClick() => Object.SetActive(false);

    protected override void OnEnable()
    {
        if (HasOffer) SetUpBets();
        else ExitOnClick();
    }

    protected override void OnUpdate()
    {
        // the player may have raised the bet by himself, or gone to another machine
        if (!HasOffer || Engine.machine != offeredOn) ExitOnClick();
        else LieOnBetControl();
    }

    void SetUpBets()
    {
        offeredOn = Engine.machine;
        var prices = Engine.GetPromptedBets();
        for (var i = 0; i < betLabels.Length; i++)
        {
            betLabels[i].text = JackpotLevelPanel.Abbreviated(prices[i]);
            var isFirstOfItsPrice = prices.IndexOf(prices[i]) == i;
            choices.Object.Children[i].SetActive(isFirstOfItsPrice && prices[i] > Engine.machine.currentPlayPrice && ProgressiveJackpot.IsAvailableForTotalBet(prices[i]));
        }
        choices.Reposition();
        LieOnBetControl();
    }

    /// <summary>Where the bet control is, and only while that can be seen and used.</summary>
    void LieOnBetControl()
    {
        if (TransformPositionManager.Instance?.GetPosition("BetButtonPos") is not { } bet) return;
        betControls.Position = bet.SeenBeside(betControls) with { Z = betControls.Position.Z };
        var seen = bet.Active && BetIsFree ? 1f : 0;
        for (var above = bet; above is not null; above = above.Parent) seen *= above.Get<Panel>()?.alpha ?? 1;
        (panel.alpha, panel.interactable) = (seen, seen == 1);
    }
}
