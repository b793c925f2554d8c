namespace Brightwin;

/// <summary>
/// Offers the bets above the present one that are high enough for a jackpot, in place of the bet control. It waits for its turn among
/// the windows and then stays as long as a bet can be chosen: it keeps no spin from starting, and a press beside it closes it.
/// </summary>
public sealed class JackpotBetPrompt : Component, HasSample
{
    const int FirstQualifying = 2, SpinsToOwn = 40;
    const float DimmedAlpha = 0.4f;

    public SceneObject betControls;
    public Panel panel;
    public Label title;
    public Label[] betLabels = [];

    /// <summary>The buttons of the bets.</summary>
    public UIGrid choices;

    List<decimal> prices = [];
    SlotMachine? offeredOn;

    static SlotsEngine Engine => SlotsEngine.Instance;

    /// <summary>Whether the player would have to raise the bet for a jackpot, and can.</summary>
    static bool HasOffer => GameLevelLoadLogic.InGame && UIJackpotInteractive.AreOffered && Engine.CanBetForJackpot
        && !ProgressiveJackpot.IsAvailableForTotalBet(Engine.machine.currentPlayPrice);

    /// <summary>Whether the player's choice has a say at present. In free time its place shows the clock.</summary>
    static bool BetIsFree => !BetLock.Holds(challengeCounts: true);

    static bool CanChangeBet => BetIsFree && Engine.IsIdle && Engine.machine.NextToken() == SpinType.NONE;

    public bool SampleNeedsMachine => true;

    /// <summary>To most players the bets would be a way to lose everything in a few spins.</summary>
    public static void OfferUnasked()
    {
        if (App.Player.credits >= (GameVariant.Current.jackpotBetsSuitBalance ? SpinsToOwn : 1) * Engine.GetPromptedBets()[FirstQualifying]) Offer();
    }

    public static void Offer()
    {
        if (!HasOffer || !BetIsFree || Engine.machine.currentPlayPrice >= Engine.GetPromptedBets()[FirstQualifying]) return;
        var machine = Engine.machine;
        QueuedWindowProxy.GenerateAndQueueProxy(nameof(JackpotBetPrompt), new()
        {
            ActivatedAction = () => OpenOn(machine),
            HoldsSpin = false,
            WaitsForWin = true,
        });
    }

    /// <summary>What the spin has won, such as free spins, is seen to its end first. Who goes on by auto-spin doesn't mean to raise his bet.</summary>
    static void OpenOn(SlotMachine machine)
    {
        var waits = (Attention.IsWinOpen || Engine.IsHeldBack) && !Engine.HasState(SlotsEngine.State.AUTOSPIN);
        if (!waits) ConnectionlessPopupManager.EnableWindow<JackpotBetPrompt>(queue: false);
        else Attention.WhenFree(isHeld: static () => Engine.IsHeldBack, then: () =>
        {
            if (Engine.machine == machine) Offer();
        });
    }

    public void ButtonPressed(int index)
    {
        if (!CanChangeBet || !CanPay(index)) return;
        Engine.SetPromptedBet(index);
        ExitOnClick();
    }

    public void ExitOnClick() => Object.SetActive(false);

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnDataReady);

    // the server may have changed the ladder of bets
    void OnDataReady()
    {
        if (Running) OnEnable();
    }

    protected override void OnEnable()
    {
        if (HasOffer && CanChangeBet) SetUpBets();
        else ExitOnClick();
    }

    protected override void OnUpdate()
    {
        // the player may have raised the bet by himself, begun a spin or gone to another machine
        var isPast = !HasOffer || !CanChangeBet || Engine.machine != offeredOn;
        if (isPast || (Pointer.WasPressed && Pointer.Over?.GetAbove<JackpotBetPrompt>() != this)) ExitOnClick();
        else Refresh();
    }

    void SetUpBets()
    {
        (offeredOn, prices) = (Engine.machine, Engine.GetPromptedBets());
        for (var i = 0; i < betLabels.Length; i++)
        {
            betLabels[i].text = JackpotLevelPanel.Abbreviated(prices[i]);
            var isFirstOfItsPrice = prices.IndexOf(prices[i]) == i;
            choices.Object.Children[i].SetActive(isFirstOfItsPrice && prices[i] > Engine.machine.currentPlayPrice && ProgressiveJackpot.IsAvailableForTotalBet(prices[i]));
        }
        choices.Reposition();
        Refresh();
    }

    void Refresh()
    {
        for (var i = 0; i < prices.Count; i++) choices.Object.Children[i].Get<Panel>()!.alpha = CanPay(i) ? 1 : DimmedAlpha;
        title.text = Localization.Localize(CanPay(FirstQualifying) ? "jackpot_prompt_title" : "jackpot_prompt_needs_credits");
        LieOnBetControl();
    }

    bool CanPay(int index) => prices[index] <= App.Player.credits;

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
