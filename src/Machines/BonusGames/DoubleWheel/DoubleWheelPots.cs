namespace Brightwin.Machines;

/// <summary>The four pots above the reels. During a spin that turns the wheels they stand still, so that none gives the prize away.</summary>
public sealed class DoubleWheelPots : Component
{
    /// <summary>From the Mini up.</summary>
    public List<Label> amounts = [];

    protected override void OnStart() => ProgressiveJackpot.IsInitialized();

    protected override void OnUpdate()
    {
        var engine = SlotsEngine.Instance;
        if (engine.machine is not RediruzUvazaZazuzSlotMachine machine) return;
        if (machine.wheelsHit && engine.HasState(SlotsEngine.State.SPINNING)) return;
        for (var tier = 0; tier < amounts.Count; tier++)
            if (machine.Pot(tier) is { } pot)
                amounts[tier].text = pot.TotalText;
    }
}
