namespace Brightwin.Machines;

/// <summary>Shows the four pots. During a spin that turns the wheels they stand still, so that none gives the prize away.</summary>
public sealed class DoubleWheelPots : Component
{
    /// <summary>From the Mini up.</summary>
    public List<Label> amounts = [];

    static RediruzUvazaZazuzSlotMachine? Machine => SlotMachine.Current as RediruzUvazaZazuzSlotMachine;

    static bool WheelsTurn => Machine is { wheelsHit: true } && SlotsEngine.Instance.HasState(SlotsEngine.State.SPINNING);

    protected override void OnEnable()
    {
        if (WheelsTurn && Find.All<DoubleWheelPots>().FirstOrDefault(other => other != this) is { } board)
        {
            // else they would shrink again when the wheels are gone
            for (var tier = 0; tier < amounts.Count; tier++) amounts[tier].text = board.amounts[tier].text;
        }
        else if (ProgressiveJackpot.IsInitialized()) ShowPots();
        // the pot that is won has grown on since the draw
        if (WheelsTurn && Machine!.wonPot >= 0) amounts[Machine.wonPot].ShowAmount(Machine.jackpotCreditValue);
    }

    protected override void OnUpdate()
    {
        if (!WheelsTurn) ShowPots();
    }

    void ShowPots()
    {
        if (Machine is not { } machine) return;
        for (var tier = 0; tier < amounts.Count; tier++) amounts[tier].text = machine.PotText(tier);
    }
}
