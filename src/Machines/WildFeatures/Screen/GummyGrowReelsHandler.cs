using System.Collections;

namespace Brightwin.Machines;

/// <summary>Pulls each new wild over its reel, where it stays until the next paid spin.</summary>
public sealed class GummyGrowReelsHandler : MachineReelsHandler
{
    const float SecondsToStretch = 1;

    ExpandingWildHandler? wilds;

    static SlotMachine Machine => SlotsEngine.Instance.machine;

    public override void Init() => wilds = ReelsEffectsManager.Instance!.SetupExpandingWildHandler();

    public override IEnumerator DoWindUpSpecialAnimations()
    {
        if (Machine.spinType != SpinType.RESPIN) wilds?.HideAll();
        yield return null;
    }

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        if (!Machine.isAnyReelExpanding) yield break;

        var growing = reelsManager.reels.Where(reel => Machine.reelsExpanding[reel.reelNumber]).ToList();
        foreach (var reel in growing) wilds?.ExpandSymbol(reel.reelNumber, Machine.rowToExpandFrom[reel.reelNumber]);
        yield return Wait.Seconds(SecondsToStretch);
        foreach (var reel in growing) reel.UpdateNextSymbolStripSprites();
    }

    public override void SpinEnded()
    {
        if (Machine.NextToken() != SpinType.RESPIN) return;
        Widget<FeatureShout>().Show(Localization.Localize("streak_respin"), MachineSoundNormalType.respin);
        reelsManager.AddExtraWaitTimeAfterResults(FeatureShout.Seconds);
    }

    public override void RespinsEnded() => wilds?.HideAllEnergyBG();
}
