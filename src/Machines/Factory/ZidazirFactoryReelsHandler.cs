/*
 * Turns the state that the machine has already worked out into animations, signs and sounds; it
 * changes no result itself. When a spin stops, wilds expand first, then a multiplier flips, then
 * lines that started a feature without paying light up. The sign for won respins comes from
 * SpinEnded, except for Respin2x3x4xFeature, where Flip shows it before the multiplier turns.
 * RespinsEnded takes the sign away.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>Shows what the feature of a factory game does: the turned multiplier, wild reels, and the signs of its respins.</summary>
public sealed class ZidazirFactoryReelsHandler : MachineReelsHandler
{
    const float SecondsToExpand = 0.5f, SecondsBeforeFlip = 2, SecondsToFlip = 0.5f, SecondsOfSign = 1.3f;

    /// <summary>
    /// Read once, on construction, so Current must be a factory machine by then, or the cast
    /// throws.
    /// </summary>
    readonly ZidazirFactorySlotMachine machine = (ZidazirFactorySlotMachine)SlotMachine.Current;

    /// <summary>
    /// Stays null unless the feature is LibertyFreespinsFeature, hence the conditional calls below.
    /// </summary>
    ExpandingWildHandler? expandingWildHandler;

    public override bool SpinsBackward => machine.feature is RewindFeature { IsRunning: true };

    public override bool OffersReplay => false;

    bool RespinFollows => machine.NextToken() == SpinType.RESPIN;

    IEnumerable<int> Reels => Enumerable.Range(0, machine.numberOfReels);

    ZidazirFactoryFreeSpinEffect? RespinEffect => machine.mode switch
    {
        FactoryMode.RizOdodorav => Widget<RizOdodoravFreeSpinEffect>(),
        FactoryMode.VidavuzovOduror => Widget<VidavuzovOdurorFreeSpinEffect>(),
        FactoryMode.ZirEda => Widget<ZirEdaFreeSpinEffect>(),
        FactoryMode.DiroRavidUrado => Widget<DiroRavidUradoFreeSpinEffect>(),
        _ => null,
    };

    public override void Init()
    {
        if (machine.feature is LibertyFreespinsFeature) expandingWildHandler = ReelsEffectsManager.Instance!.SetupExpandingWildHandler();
    }

    /// <summary>
    /// With a single line only its row counts, read from the first reel, so that line has to be
    /// straight.
    /// </summary>
    public override bool IsRowInPlay(int row) => machine.numberOfLines > 1 || row == machine.lineStrings[0][0];

    public override IEnumerator OnSpinStart()
    {
        // A locked reel keeps its expanded wild through the next spin.
        foreach (var reel in Reels)
            if (!machine.reelsLocked[reel]) expandingWildHandler?.HideWithReel(reel);

        yield return null;
    }

    public override void OnReelLanded(Reel reel)
    {
        if (machine.feature is not Respin2x3x4xFeature { Trigger: { } cell } || cell.reel != reel.reelNumber) return;
        // The box is invisible, with a fully faded colour; Flip later fetches the highlighter of
        // this same cell to play the swap.
        WinBoxes.Instance?.AddWinBox(cell.reel, cell.row, 0, Color.White.Fade(0), false, -1, true, true);
        reelsManager.reelFX?.Play<ReelFXTypeColorOscilate>(cell.reel);
        SlotsSoundManager.reels.bonusStop.PlayNext(SoundCaps.Feature, cell.reel, reelsManager.Sound.LandingVolume);
    }

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        // Each step is awaited, so a flip doesn't start while wilds are still growing.
        if (machine.isAnyReelExpanding) yield return reelsManager.StartRoutine(ExpandWilds());
        if (machine.feature is Respin2x3x4xFeature turning && machine.anyFeatureHit) yield return reelsManager.StartRoutine(Flip(turning.featureCell));
        if (machine.feature.IsRunning) LightUnpaidLines();
    }

    IEnumerator ExpandWilds()
    {
        // The list is fixed before the wait, so that the reels whose strips are refreshed are the
        // ones that expanded.
        var expanding = Reels.Where(reel => machine.reelsExpanding[reel]).ToList();
        foreach (var reel in expanding) expandingWildHandler?.ExpandSymbol(reel, machine.rowToExpandFrom[reel]);
        yield return Wait.Seconds(SecondsToExpand);
        foreach (var reel in expanding) reelsManager.reels[reel].UpdateNextSymbolStripSprites();
    }

    IEnumerator Flip((int reel, int row) cell)
    {
        if (RespinFollows)
        {
            Announce();
            yield return reelsManager.LetBoardBeSeen(SecondsBeforeFlip);
        }

        // GetSymbol is read only now, so the machine must already hold the turned symbol.
        WinBoxes.Instance?.GetWinBoxHighlighter(cell.reel, cell.row)?.DoSwapAnimation(machine.GetSymbol(cell.reel, cell.row));
        SlotsSoundManager.PlaySound(SlotsSoundManager.rewards.getWild, SoundCaps.Feature, false);
        yield return Wait.Seconds(SecondsToFlip);
    }

    /// <summary>A line that starts a feature and pays nothing is no win to the reels, but the player must see it.</summary>
    void LightUnpaidLines()
    {
        for (var line = 0; line < machine.numberOfLines; line++)
        {
            // Passes only a line that matched a combination worth 0; a line without a match is
            // null and is skipped too.
            if (machine.linePayouts[line] is not { value: 0 }) continue;
            var cells = machine.lineStrings[line].Select((row, reel) => new SymbolCoordinates(reel, row))
                .Where(cell => !ReelSymbol.IsBlank(machine.GetSymbol(cell.column, cell.row)));
            ReelWinCycler.Instance?.AddWinProperty([.. cells], LevelManager.CurrentLevel.machineLevelColor, false, "", 0, true);
        }
    }

    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        if (machine.spinType == SpinType.FREESPIN)
            foreach (var reel in Reels.Where(reel => !machine.reelsLocked[reel])) expandingWildHandler?.HideEnergyBG(reel);

        yield return null;
    }

    // the turned multiplier has announced its respins before it flipped, and a nudge has no sign
    public override bool AnnouncesNextSpin => HasWonRespins && RespinEffect is not (null or RizOdodoravFreeSpinEffect);

    /// <summary>
    /// Respins still left over from an earlier win don't count. A normal spin followed by a respin
    /// gives true; a respin followed by another gives true only if it hit the feature again.
    /// </summary>
    bool HasWonRespins => RespinFollows && (machine.spinType != SpinType.RESPIN || machine.anyFeatureHit);

    public override void SpinEnded()
    {
        // Flip has already announced these, and a second call would repeat the sign and the sound.
        if (!HasWonRespins || machine.feature is Respin2x3x4xFeature) return;

        Announce();
        // Games without a sign still get the sound from Announce, but no extra wait.
        if (RespinEffect != null) reelsManager.AddExtraWaitTimeAfterResults(SecondsOfSign);
    }

    /// <summary>
    /// HideEffect also switches the announcement back on beneath the hidden root, ready for the
    /// next ShowEffect.
    /// </summary>
    public override void RespinsEnded() => RespinEffect?.HideEffect();

    void Announce()
    {
        RespinEffect?.ShowEffect();
        SlotsSoundManager.PlaySound(SlotsSoundManager.GetMachineSound(MachineSoundNormalType.respin), SoundCaps.Feature, false);
    }
}
