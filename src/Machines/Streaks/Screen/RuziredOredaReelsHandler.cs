/*
 * Shows on the reels what the machine has already worked out: blocks in free spins, and sparks
 * between scatters while respins run. After a spin the blocks or links go up before the wins are
 * tallied, and added free spins are called out afterwards. Whether respins go on is read from the
 * machine's token queue, while reelsManager.remainFreespin carries the count of one free spin over
 * to the next.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>Links the held scatters with sparks through their respins, and shows the blocks and further spins of the free spins.</summary>
public sealed class RuziredOredaReelsHandler : MachineReelsHandler
{
    const int LinkReel = 1;
    const float SecondsForBlocks = 1, SecondsForFirstLinks = 1.4f, SecondsForMoreLinks = 1, SecondsWithoutLinks = 0.4f;

    readonly RuziredOredaSlotMachine machine = (RuziredOredaSlotMachine)SlotMachine.Current;
    MergingSameSymbolHandler mergingSameSymbolHandler = null!;

    // the reels draw their symbols next
    public RuziredOredaReelsHandler()
    {
        // Only before the first spin: later the scatters' credits may already be part of the held
        // sum, which a newly selected bet must not change.
        if (machine.spinType == SpinType.NONE) machine.TakeSelectedBet();
    }

    public override void Init()
    {
        mergingSameSymbolHandler = ReelsEffectsManager.Instance!.SetupEffects<MergingSameSymbolHandler>();
        reelsManager.reelFX?.LoadOnDemand("ScatterLinks (ReelFX)");
    }

    public override IEnumerator OnSpinStart()
    {
        mergingSameSymbolHandler.HideAllWithReels();
        yield return null;
    }

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        if (machine.spinType == SpinType.FREESPIN && machine.ExistMergingSymbol())
        {
            mergingSameSymbolHandler.Show(machine.oversizedBlocks);
            SlotsSoundManager.PlaySFX(MachineSoundNormalType.expandingWildOverride);
            yield return Wait.Seconds(SecondsForBlocks);
        }

        var isRespin = machine.spinType == SpinType.RESPIN;
        // Goes on for a respin, and for the spin that has just queued the first ones.
        if (!isRespin && machine.NextToken() != SpinType.RESPIN) yield break;

        reelsManager.reelFX?.Play<ReelFXTypeScatterLinkElectricityConnection>(LinkReel);
        // the frames of the lit symbols cover the links between neighbours
        yield return Wait.Seconds(!isRespin ? SecondsForFirstLinks : machine.holdsMore ? SecondsForMoreLinks : SecondsWithoutLinks);
        if (!machine.isBoardFull) yield break;

        yield return Widget<FeatureShout>().Tell(Localization.Localize("full_board_upper"), MachineSoundNormalType.specialFeatureWin);
    }

    // the symbols that add the spins are lit by then
    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (machine.spinType != SpinType.FREESPIN) yield break;
        var (queued, before) = (machine.GetTokenCount(SpinType.FREESPIN), reelsManager.remainFreespin);
        reelsManager.remainFreespin = queued;
        // An earlier count of 0 gives nothing to compare with. After a count of 6 this spin leaves
        // 5, and five more make 10, so 4 is posted; ten more would post 9.
        if (before <= 0 || before >= queued) yield break;

        NotificationCenter.Post("OnFreeSpin_ScatterLink_Retrigger", null, new() { ["count"] = queued - before });
        yield return Wait.Seconds(SecondsToTell);
    }

    // the panel names what the lit scatters pay, and the celebration counts up to both
    public override IEnumerator? AnnounceWin()
    {
        // What the spins before this one paid: a total of 60 with 48 from this spin leaves 12 to
        // name.
        var wonBefore = machine.totalRespinPayout - machine.finalCreditPayout;
        return machine.spinType == SpinType.RESPIN && wonBefore > 0
            ? Widget<FeatureShout>().Tell(Localization.Format("first_spin_joins", wonBefore.InFull()), MachineSoundNormalType.specialFeatureWin)
            : null;
    }

    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        yield return null;
        // A full board stops the links too, as the machine has dropped its remaining respins by
        // then.
        if (machine.spinType == SpinType.RESPIN && machine.NextToken() != SpinType.RESPIN)
            reelsManager.reelFX?.Stop<ReelFXTypeScatterLinkElectricityConnection>(LinkReel);
    }

    public override bool AnnouncesNextSpin => RespinsBegin;

    public override void RespinsBegan() => Widget<FreeRespinIndicator>().Show();

    public override void RespinsEnded() => Widget<FreeRespinIndicator>().Hide();
}
