namespace Brightwin.Machines;

/// <summary>Shows a machine's own jackpots at the selected bet. They are dimmed while that is too low for their pools.</summary>
public sealed class JackpotBoard : Component
{
    public JackpotPlaque[] plaques = [];

    /// <summary>Names the bet that the pools require.</summary>
    public SceneObject? request;
    public Label? requestLabel;

    /// <summary>What is left of the colours of a dimmed plaque.</summary>
    public float dimmed = 0.5f;

    /// <summary>A bet that is too low isn't shown dimmed pools, but what it can win without them.</summary>
    public bool showsFixedParts;

    /// <summary>The jackpot that was won last stays lit, if dimmed, until the bet is high enough again.</summary>
    public bool keepsLight;

    public bool betIsEligible { get; private set; }

    bool IsDimmed => !betIsEligible && !showsFixedParts;

    /// <summary>The one for which the scene was made: the next machine sets its bet while this board still stands.</summary>
    OwnJackpotsSlotMachine? machine;

    public JackpotPlaque? PlaqueOf(int tier) => Array.Find(plaques, plaque => plaque.tier == tier);

    /// <summary>Shows the jackpots as they are now, none of them won.</summary>
    /// <param name="grows">What has grown is counted up.</param>
    public void UpdateUI(bool grows)
    {
        if (machine is null || machine != SlotsEngine.Instance.machine) return;
        betIsEligible = machine.ShownBet >= machine.MinJackpotBet;
        request?.SetActive(!betIsEligible);
        if (!betIsEligible && requestLabel != null)
        {
            var text = Localization.Localize(showsFixedParts ? "jackpots_grow_from_x" : "requires_x_bet_upper");
            requestLabel.text = string.Format(text, machine.MinJackpotBet.ToString(Game.numberFormatInt));
        }

        foreach (var plaque in plaques)
        {
            plaque.SetUp(betIsEligible || IsDimmed ? machine.GetJackpotValue(plaque.tier) : machine.FixedBets(plaque.tier) * machine.ShownBet, grows);
            plaque.SetLook(isLit: keepsLight && IsDimmed && plaque.light.ActiveSelf, IsDimmed ? dimmed : 1);
        }
    }

    /// <summary>Lights one jackpot and dims the others, unless the bet is too low for it.</summary>
    public void Highlight(int tier)
    {
        if (IsDimmed) return;
        foreach (var plaque in plaques) plaque.SetLook(plaque.tier == tier, plaque.tier == tier ? 1 : dimmed);
    }

    protected override void OnCreate()
    {
        machine = SlotsEngine.Instance.machine as OwnJackpotsSlotMachine;
        NotificationCenter.Observe(this, nameof(OnBetSelectionChange));
    }

    protected override void OnStart() => UpdateUI(grows: false);

    void OnBetSelectionChange() => UpdateUI(grows: false);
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
