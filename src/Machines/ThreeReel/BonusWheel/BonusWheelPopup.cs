using System.Collections;

namespace Brightwin.Machines;

/// <summary>A window whose wheel lands on the prize that a <see cref="ZadovivavIdedeSlotMachine"/> has drawn. It pays nothing: the spin does.</summary>
public abstract class BonusWheelPopup : Component, HasSample, DroppableWindow
{
    const float SecondsToClose = 0.7f;

    public SceneObject winGroup;
    public CountUpLabel winAmountLabel;

    /// <summary>Tells how the amount comes about.</summary>
    public Label reckoning;

    public Animator fading;

    /// <summary>The machine whose last spin has won the wheel.</summary>
    public ZadovivavIdedeSlotMachine? machine { get; set; }

    public bool SampleNeedsMachine => true;

    protected ZadovivavIdedeSlotMachine Machine => machine ?? throw new InvalidOperationException($"{GetType().Name} was opened without a machine.");

    protected decimal Prize => Machine.minigameHitCreditValue;

    /// <summary>The machine on the screen, while its wheel has still to tell what the spin has won.</summary>
    static ZadovivavIdedeSlotMachine? Untold => SlotMachine.Current is ZadovivavIdedeSlotMachine { hasUntoldWin: true } played ? played : null;

    public void FillWithSample()
    {
        machine = MakeSampleMachine();
        machine.sampling = true;
        machine.InsertToken(SpinType.NORMAL, SlotsEngine.betLevelSelection, 1);
        machine.RunMachineReelsSpinning();
        machine.AddMinigameScatter();
        machine.Tally();
    }

    /// <summary>However the window goes, the win is told once.</summary>
    public void OnDroppedFromQueue()
    {
        if (Quitting.HasBegun || Untold is not { } played) return;
        played.hasUntoldWin = false;
        TellWin(played);
    }

    protected abstract ZadovivavIdedeSlotMachine MakeSampleMachine();

    /// <summary>From the opening until the prize has been seen long enough.</summary>
    protected abstract IEnumerator Play();

    /// <summary>Lets the machine's screen tell of the win from now on.</summary>
    protected virtual void TellWin(ZadovivavIdedeSlotMachine played)
    {
        NameSum(played);
        if (!played.bigWin) Wallet.ShowBalance();
    }

    static void NameSum(ZadovivavIdedeSlotMachine played)
    {
        // what the lines have won besides is told by the big win, which counts up to the whole
        var told = played.bigWin ? played.minigameHitCreditValue : played.finalCreditPayout;
        if (!played.jackpotHit) WinValueDisplay.Instance?.UpdateWinLabel(WinValueDisplay.E_LABEL_TYPE.PRIMARY, told, "", "");
    }

    protected override void OnEnable()
    {
        winGroup.SetActive(false);
        StartRoutine(PlayAndClose());
    }

    protected override void OnDisable() => OnDroppedFromQueue();

    protected void ShowWinAmount(decimal amount)
    {
        winGroup.SetActive(true);
        winAmountLabel.SetText(amount, countFromValue: 0);
        reckoning.text = Localization.Format("prize_wheel_bets", (int)(amount / Machine.wheelValueMult));
    }

    IEnumerator PlayAndClose()
    {
        yield return StartRoutine(Play());
        // the balance counts as soon as the reels are back in sight, and the sum has to stand there by then
        if (Untold is { } played) NameSum(played);
        fading.SetTrigger("close");
        yield return Wait.Seconds(SecondsToClose);
        Object.SetActive(false);
    }
}
