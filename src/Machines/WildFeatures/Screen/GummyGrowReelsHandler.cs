namespace Brightwin.Machines;

/// <summary>Each new wild is pulled over its reel, where it stays until the next paid spin.</summary>
public sealed class GummyGrowReelsHandler : ExpandingWildsReelsHandler
{
    protected override bool IsHeld(int reel) => machine.reelsLocked[reel];

    public override void RespinsEnded()
    {
        base.RespinsEnded();
        expandingWildHandler.HideAllEnergyBG();
    }
}
