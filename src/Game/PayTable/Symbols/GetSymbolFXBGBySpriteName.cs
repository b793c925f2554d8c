namespace Brightwin;

/// <summary>Shows the background that belongs to a symbol's effect; one machine has others for its free spins.</summary>
public sealed class GetSymbolFXBGBySpriteName : GetAtlasByName
{
    public override void SetSprite()
    {
        var inFreeSpins = SlotsEngine.Instance.machine is { type: MachineType.RediruzUvazaZazuz, spinType: SpinType.FREESPIN };
        Show((inFreeSpins ? "f" : "") + spriteName, 0);
    }
}
