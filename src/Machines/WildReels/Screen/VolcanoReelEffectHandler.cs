using System.Collections;
using System.Numerics;

namespace Brightwin.Machines;

/// <summary>The volcano beside the reels: it swallows the stickers, erupts, and throws the wilds onto their cells.</summary>
public sealed class VolcanoReelEffectHandler : BaseMachineAnimationEffects
{
    const float SecondsBeforeFreeEruption = 0.7f, SecondsToPop = 0.4f;

    /// <summary>Where stickers land and wilds take off.</summary>
    public SceneObject volcanoCenterTransform;

    public CellFlights normalStickerEffect, wildStickerEffect;
    public VolcanoAnticipationEffect anticipationEffect;
    public VolcanoEruptionEffect eruptionEffect;

    /// <summary>The pause after each sticker that leaves for the volcano.</summary>
    public float normalDelayPerStickerMin, normalDelayPerStickerMax = 0.01f;

    /// <summary>The pause after each reel that gets wilds.</summary>
    public float wildDelayPerStickerMin = 0.05f, wildDelayPerStickerMax = 0.1f;

    /// <summary>Tells how long the eruption goes on.</summary>
    public SceneObject spinsSign;

    public Label spinsLabel;

    VolcanoSlotMachine machine;
    Routine? eruption;

    static ReelsManager Reels => ReelsManager.Instance!;

    List<SymbolCoordinates> Wilds => [.. ReelsManager.CellsOf(machine.wildSymbols)];

    protected override void OnCreate()
    {
        base.OnCreate();
        machine = (VolcanoSlotMachine)SlotMachine.Current;
    }

    protected override void Init() => Reels.preReelStoppedAnims = OnTriggerEruptionSequence;

    protected override void OnSpinStarted(Notification notification)
    {
        EndEruption();
        spinsSign.SetActive(false);
        if (machine.volcanoFeatureActive && !machine.minigameFeatureTriggered)
            eruption = StartRoutine(WildStickerSequence(Wilds.FindAll(cell => !CoversPrize(cell))));

        if (machine.volcanoFeatureActive || !anticipationEffect.VolcanoActive) return;
        anticipationEffect.Deactivate();
        anticipationEffect.ClearStickers();
    }

    protected override void OnSpinEnded(Notification notification)
    {
        // beside the last free spins it would promise more of those
        if (machine.spinType == SpinType.FREESPIN || machine.NextToken() == SpinType.FREESPIN) spinsSign.SetActive(false);
        else OnBetSelectionChange(notification);
        if (machine.minigameFeatureTriggered || machine.volcanoFeatureActive) return;
        StartRoutine(NormalStickerSequence());
    }

    // a replayed round follows its results, and no spin
    protected override void OnFreeSpinsStart(Notification notification) => spinsSign.SetActive(false);

    // an eruption that free spins have interrupted goes on after them
    protected override void OnFreeSpinsEnd(Notification notification) => OnBetSelectionChange(notification);

    // a spin at a higher bet would end the eruption, so the sign promises nothing for it
    protected override void OnBetSelectionChange(Notification notification)
    {
        var isEndedByBet = SlotsEngine.betLevelSelection * machine.lineLevelSelection > machine.volcanoFeatureTrigBet;
        if (isEndedByBet || machine.volcanoFeatureDuration < 1) spinsSign.SetActive(false);
        else ShowSpinsLeft(machine.volcanoFeatureDuration);
    }

    /// <summary>The last reel has stopped, and the spin waits for this.</summary>
    IEnumerator OnTriggerEruptionSequence()
    {
        yield return StartRoutine(BringWilds());
        // on top of a box they would stay bright beside what wins, as if they had won it too
        foreach (var cell in Wilds) WinBoxes.Instance?.HideWinBox(cell.column, cell.row, true);
    }

    IEnumerator BringWilds()
    {
        if (machine.minigameFeatureTriggered)
        {
            yield return StartRoutine(SendStickers());
            yield return StartRoutine(normalStickerEffect.AwaitArrivals());
            anticipationEffect.Activate();
            yield return StartRoutine(WildStickerSequence(Wilds));
            yield break;
        }

        if (machine.freespinFeatureTriggered) anticipationEffect.Activate();
        EndEruption();
        foreach (var cell in Wilds.Where(cell => !CoversPrize(cell) && !ShowsWild(cell))) ShowWild(cell);

        var heldBack = Wilds.FindAll(CoversPrize);
        if (heldBack.Count > 0) yield return StartRoutine(Throw(heldBack));
    }

    /// <summary>A bonus or jackpot symbol must be seen before a wild takes its place.</summary>
    bool CoversPrize(SymbolCoordinates cell) => machine.excitedSymbols[cell.column, cell.row] || machine.scatterWinningSymbols[cell.column, cell.row];

    static bool ShowsWild(SymbolCoordinates cell) => Reels.GetSymbolObject(cell.column, cell.row).sprite.sprite == SlotMachine.SYMBOL_WILD;

    IEnumerator NormalStickerSequence()
    {
        anticipationEffect.AddStickers(ReelsManager.CellsOf(machine.symbolStickers).Count());
        return SendStickers();
    }

    IEnumerator SendStickers()
    {
        // the next spin may have stickers of its own before the last one has left
        foreach (var cell in ReelsManager.CellsOf(machine.symbolStickers).ToList())
        {
            var decorations = VolcanoSymbolDecoration.Of(cell).ToList();
            foreach (var decoration in decorations) decoration.ToggleSticker(false);
            normalStickerEffect.FlyOut(cell, volcanoCenterTransform.Position, anticipationEffect.OnNormalStickerHit, decorations.FirstOrDefault()?.stickerObj);
            yield return Wait.Seconds(Chance.Range(normalDelayPerStickerMin, normalDelayPerStickerMax));
        }
    }

    IEnumerator WildStickerSequence(List<SymbolCoordinates> wilds)
    {
        if (!anticipationEffect.VolcanoActive) anticipationEffect.Activate();
        if (machine.spinType == SpinType.FREESPIN) yield return Wait.Seconds(SecondsBeforeFreeEruption);
        else ShowSpinsLeft(machine.volcanoFeatureDuration - 1);

        eruptionEffect.Play(Wilds.Count);

        // step by step in this routine, so that stopping it stops the throws
        for (var steps = Throw(wilds); steps.MoveNext();) yield return steps.Current;
    }

    IEnumerator Throw(List<SymbolCoordinates> wilds)
    {
        foreach (var ofReel in wilds.GroupBy(cell => cell.column))
        {
            foreach (var cell in ofReel) wildStickerEffect.FlyIn(volcanoCenterTransform.Position, cell, () => ShowWild(cell));
            yield return Wait.Seconds(Chance.Range(wildDelayPerStickerMin, wildDelayPerStickerMax));
        }

        while (wildStickerEffect.IsFlying) yield return null;
        // what they win is told once the last one stands there
        yield return Wait.Seconds(SecondsToPop);
    }

    /// <summary>Wilds that are still to come belong to a spin that is over, or whose reels stand.</summary>
    void EndEruption()
    {
        StopRoutine(eruption);
        wildStickerEffect.CallOff();
    }

    void ShowSpinsLeft(int spins)
    {
        spinsSign.SetActive(true);
        spinsLabel.text = Localization.Localize(spins switch { 0 => "eruption_last", 1 => "eruption_one_more", _ => "eruption_x_more" }).Replace("{0}", spins.ToString());
    }

    // the copy on top stands before a reel that still turns
    static void ShowWild(SymbolCoordinates cell)
    {
        Reels.ShowSymbol(cell.column, cell.row, SlotMachine.SYMBOL_WILD);
        foreach (var decoration in VolcanoSymbolDecoration.Of(cell)) decoration.ToggleScrolling(true);
        Pop(Reels.GetSymbolObject(cell.column, cell.row).Object);
        if (WinBoxes.Instance?.GetWinBoxHighlighter(cell.column, cell.row) is { } box) Pop(box.GetTopReelSymbol().Object);
    }

    static void Pop(SceneObject symbol)
    {
        symbol.StopTweens();
        symbol.SetActive(true);
        symbol.LocalScale = Vector3.Zero;
        symbol.ScaleTo(1, SecondsToPop).Ease(Ease.BackOut);
    }
}
