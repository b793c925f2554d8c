using System.Collections;

namespace Brightwin.Machines;

/// <summary>Turns the selector with each spin of the main game, brings the stickers to their banks, and names the kind of a round that is won.</summary>
public sealed class ProgressiveFreeSpinsReelsHandler : MachineReelsHandler
{
    /// <summary>So that one on the last reel can be read, too.</summary>
    const float SecondsToSeeStickers = 0.8f;

    readonly ProgressiveFreeSpinsSlotMachine machine = (ProgressiveFreeSpinsSlotMachine)SlotMachine.Current;

    SelectorWheel? wheel;
    FreeSpinBankDisplay[]? banks;

    SelectorWheel Wheel => wheel ??= Find.One<SelectorWheel>() ?? throw new InvalidOperationException("The machine's screen has no SelectorWheel.");

    FreeSpinBankDisplay[] Banks => banks ??= [.. Find.All<FreeSpinBankDisplay>()];

    /// <summary>The round has emptied its bank: what it has beyond a plain one came from there.</summary>
    public override string StartText(int spins) =>
        spins > machine.GetFreespinCount(machine.currentFreeSpinType, machine.spinBetLevel) ? base.StartText(spins) : CountOnly(spins);

    public override void SpinStarted()
    {
        if (!machine.isMainSpin) return;
        foreach (var bank in Banks) bank.wheelLight.SetActive(false);
        Wheel.SpinTo(machine.selectorSegment, ShowRound);
    }

    void ShowRound()
    {
        var kind = machine.currentFreeSpinType;
        Wheel.result.text = Localization.Localize("bank_" + kind);
        foreach (var bank in Banks) bank.wheelLight.SetActive(bank.kind == kind);
    }

    public override void OnReelSettled(Reel reel)
    {
        // one that was drawn below a short reel is shown on its last cell
        foreach (var bank in Banks)
            if (machine.freeSpinStickers[(int)bank.kind] is { } cell && cell.column == reel.reelNumber)
                bank.Stick(cell.column, machine.IsOnBoard(cell.column, cell.row) ? cell.row : machine.ReelHeight(cell.column) - 1);
    }

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        if (!Array.Exists(Banks, static bank => bank.sticker.Active)) yield break;
        yield return reelsManager.LetBoardBeSeen(SecondsToSeeStickers);
        foreach (var bank in Banks) bank.Collect();
        while (Array.Exists(Banks, static bank => bank.flyingSticker.IsFlying)) yield return null;
    }

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (!machine.freespinFeatureTriggered) yield break;
        while (Wheel.IsTurning) yield return null;
        Wheel.cheer.Replay();

        var kind = machine.currentFreeSpinType;
        foreach (var bank in Banks) bank.chosenLight.SetActive(bank.kind == kind);
        var words = Localization.Localize("bank_round").Replace("{0}", Localization.Localize("bank_" + kind));
        yield return Widget<FeatureShout>().Tell(words, MachineSoundNormalType.specialFeatureWin);
    }
}

/// <summary>The wheel that tells which kind of free spins a trigger would bring.</summary>
public sealed class SelectorWheel : Component
{
    const int Segments = 6, Turns = 2;
    const float Seconds = 1.6f;

    /// <summary>Its segments follow each other clockwise from the top.</summary>
    public SceneObject disc;

    /// <summary>The round on which it has stopped.</summary>
    public Label result;

    /// <summary>Lets the wheel jump when that round is won.</summary>
    public TweenScale cheer;

    float degrees;

    public bool IsTurning => this.IsTweening();

    public void SpinTo(int segment, Action stopped)
    {
        this.StopTweens();
        result.text = "";
        Tweens.Value(degrees % 360, 360f * (Turns + (float)segment / Segments), Seconds, Show).Ease(Ease.CubicOut).For(this).Then(stopped);
    }

    void Show(float turned) => disc.LocalRotation = new(0, 0, degrees = turned);
}

/// <summary>The spins that a round of one kind would have at the selected bet, and the sticker that adds to them.</summary>
public sealed class FreeSpinBankDisplay : Component
{
    public FreeSpinType kind;
    public Label countLabel, multiplierLabel;
    public TweenScale pop;
    public SceneObject chosenLight, sticker;

    /// <summary>Shines while the wheel stands on this kind.</summary>
    public SceneObject wheelLight;
    public FlyingSticker flyingSticker;
    public Waveform? stickSound, bankSound;

    ProgressiveFreeSpinsSlotMachine machine;

    protected override void OnStart()
    {
        machine = (ProgressiveFreeSpinsSlotMachine)SlotMachine.Current;
        multiplierLabel.text = Localization.Localize("bank_wins_x").Replace("{0}", machine.multForFreeSpins(kind).ToString());
        NotificationCenter.Observe(this, News.OnBetSelectionChange, News.StartFreeSpin, News.OnCloseFreeSpinResults);
        OnBetSelectionChange();
    }

    public void Stick(int reel, int row)
    {
        sticker.StayOver(reel, row);
        sticker.SetActive(true);
        ReelsManager.Instance!.Sound.PlayLanding(stickSound, SoundCaps.Feature);
    }

    public void Collect()
    {
        if (!sticker.Active) return;
        sticker.SetActive(false);
        flyingSticker.FlyTo(sticker.Position, countLabel.Object.Position, () =>
        {
            ShowCountAt(machine.spinBetLevel);
            pop.Replay();
            SlotsSoundManager.PlaySound(bankSound, SoundCaps.Feature, false);
        });
    }

    void OnBetSelectionChange() => ShowCountAt(SlotsEngine.betLevelSelection);

    // a replay begins after the results have put the light out and shown the bank empty
    void StartFreeSpin()
    {
        var isPlayed = kind == machine.currentFreeSpinType;
        chosenLight.SetActive(isPlayed);
        if (isPlayed) countLabel.text = machine.startingFreespinCount.ToString();
    }

    void OnCloseFreeSpinResults()
    {
        chosenLight.SetActive(false);
        OnBetSelectionChange();
    }

    void ShowCountAt(decimal bet) => countLabel.text = machine.GetFreespinCount(kind, bet).ToString();
}
