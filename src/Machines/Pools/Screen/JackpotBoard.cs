namespace Brightwin.Machines;

/// <summary>Shows what a machine's own jackpots pay at the selected bet: without their pools while that is too low for them.</summary>
public sealed class JackpotBoard : Component
{
    public JackpotPlaque[] plaques = [];

    /// <summary>Names the bet from which the pools grow.</summary>
    public SceneObject? request;
    public Label? requestLabel;

    /// <summary>What is left of the colours of the others while one is won.</summary>
    public float dimmed = 0.5f;

    public bool betIsEligible { get; private set; }

    /// <summary>The one for which the scene was made: the next machine sets its bet while this board still stands.</summary>
    OwnJackpotsSlotMachine? machine;

    /// <summary>The least bet for the pools, as it was when the jackpots were written.</summary>
    decimal toldBet;

    /// <summary>What the last spin has won, until the next begins or the bet changes.</summary>
    JackpotAward? won;

    public JackpotPlaque? PlaqueOf(int tier) => Array.Find(plaques, plaque => plaque.tier == tier);

    /// <summary>Shows the jackpots as they are now, none of them won.</summary>
    /// <param name="grows">What has grown is counted up.</param>
    public void UpdateUI(bool grows)
    {
        if (machine is null || machine != SlotMachine.Current) return;
        won = null;
        toldBet = machine.LeastBetInPlay;
        betIsEligible = machine.currentPlayPrice >= toldBet;
        request?.SetActive(!betIsEligible);
        if (!betIsEligible) Request("jackpots_grow_from_x");

        foreach (var plaque in plaques)
        {
            plaque.SetUp(betIsEligible ? machine.GetJackpotValue(plaque.tier) : machine.FixedBets(plaque.tier) * machine.currentPlayPrice, grows);
            plaque.SetLook(isLit: false, brightness: 1);
        }
    }

    /// <summary>Lights one jackpot and dims the others; soon it may be another one's turn.</summary>
    public void Light(int tier)
    {
        foreach (var plaque in plaques) plaque.SetLook(plaque.tier == tier, plaque.tier == tier ? 1 : dimmed);
    }

    /// <summary>Lights the jackpot that the spin has won. A bet that was too low for its pool is told what a higher one pays.</summary>
    public void Highlight(int tier)
    {
        Light(tier);
        if (betIsEligible || machine is null) return;
        // a prize as high as its bet tempts nobody
        if (machine.FixedBets(tier) is > 1 and var bets) Request("requires_x_bet_upper", Localization.Format("jackpot_prize_of_x", (bets * machine.LeastBetInPlay).InFull()) + " ");
        else Request("jackpots_grow_from_x");
    }

    /// <summary>Lights a jackpot with what it has paid: the others may already stand for a next spin at another bet.</summary>
    public void ShowWon(JackpotAward award)
    {
        won = award;
        Highlight(award.Tier);
        PlaqueOf(award.Tier)?.amountLabel.ShowAtOnce(award.Credits);
    }

    protected override void OnCreate()
    {
        machine = SlotMachine.Current as OwnJackpotsSlotMachine;
        NotificationCenter.Observe(this, nameof(OnBetSelectionChange), News.OnSpinEnded);
    }

    protected override void OnStart() => UpdateUI(grows: false);

    void OnBetSelectionChange() => UpdateUI(grows: false);

    // a new level may have raised the least bet
    void OnSpinEnded()
    {
        if (machine is not { HasWonSpins: false } || machine.LeastBetInPlay == toldBet) return;
        var stillLit = won;
        UpdateUI(grows: false);
        if (stillLit is { } award) ShowWon(award);
    }

    void Request(string key, string prize = "")
    {
        if (requestLabel == null) return;
        requestLabel.text = prize + Localization.Format(key, machine!.LeastBetInPlay.InFull());
    }
}

/// <summary>One jackpot of the board.</summary>
public sealed class JackpotPlaque : Component
{
    const float SecondsToSwell = 0.5f;

    public int tier;
    public TickUpLabel amountLabel;
    public SceneObject light;
    public SetChildColor setChildColor;

    /// <summary>Its size while it is lit.</summary>
    public float litScale = 1.3f;

    public void SetUp(decimal amount, bool grows)
    {
        if (grows) amountLabel.TickTo(amount);
        else amountLabel.ShowAtOnce(amount);
    }

    public void SetLook(bool isLit, float brightness)
    {
        setChildColor.MultiplyColor(new(brightness, brightness, brightness));
        if (isLit == light.ActiveSelf) return;
        light.SetActive(isLit);
        Object.StopTweens();
        Object.ScaleTo(isLit ? litScale : 1, SecondsToSwell).Ease(Ease.BackOut);
    }
}
