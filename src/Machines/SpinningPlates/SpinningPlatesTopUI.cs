namespace Brightwin.Machines;

/// <summary>The meters above the reels, and the plates that fly up to them.</summary>
public sealed class SpinningPlatesTopUI : BaseMachineReelsBorderAnimationEffects
{
    const float SecondsOfFlight = 0.8f, ScaleOnArrival = 0.45f;

    public Color EnergyBarHighlightColor = Color.White, EnergyBarDisableColor;

    /// <summary>One of each for every reel, which never counts more than one plate a spin.</summary>
    public SpinningPlatesEnergyBar[] energyBars;
    public SceneObject[] flySymbols;

    bool isInFreeSpins;

    static SpinningPlatesSlotMachine Plates => (SpinningPlatesSlotMachine)SlotMachine.Current;

    protected override void Init()
    {
        // a spin that has come back after the program was killed finds the plates of those before
        foreach (var (reel, bar) in energyBars.Index()) bar.Set(Plates.wildReelTokens[reel]);
        ShowForBet(Plates);
    }

    // a spin at another bet has emptied the machine's meters by now
    protected override void OnSlotsEngine_SpinStarted(Notification notification)
    {
        foreach (var (reel, bar) in energyBars.Index())
        {
            if (Plates.wildReelTokens[reel] == 0) bar.Set(0);
            else if (Plates.usesMeters && Plates.IsWildReel(reel)) bar.SubtractMgSymbo();
        }
    }

    protected override void OnEngineReelStopping(Notification notification)
    {
        var machine = SlotMachine.Current;
        if (!Plates.usesMeters) return;
        var reel = (int)notification.data!["reel"]! - 1;

        for (var row = 0; row < machine.numberOfRows; row++)
        {
            if (machine.GetSymbol(reel, row) != SlotMachine.SYMBOL_MINIGAME || Plates.IsWildReel(reel)) continue;
            SendPlate(reel, row);
            return;
        }
    }

    void SendPlate(int reel, int row)
    {
        var (plate, bar) = (flySymbols[reel], energyBars[reel]);
        plate.StopTweens();
        plate.SetActive(true);
        (plate.Position, plate.LocalScale) = (BoardSpace.Over(reel, row, plate), new(1));
        plate.MoveTo(bar.NextPlace with { Z = plate.Position.Z }, SecondsOfFlight).Ease(Ease.BackIn).Then(() => plate.SetActive(false));
        plate.ScaleTo(ScaleOnArrival, SecondsOfFlight).Ease(Ease.BackIn);
        bar.AddMgSymbol(SecondsOfFlight);
        WinBoxes.Instance?.AwaitArrival(SecondsOfFlight);
    }

    // it may have been the last bonus spin
    protected override void OnSpinEnded(Notification notification) => ColourBars();

    protected override void OnBetSelectionChange(Notification notification)
    {
        // the next machine sets its bet while this one's screen still stands
        if (SlotMachine.Current is SpinningPlatesSlotMachine plates) ShowForBet(plates);
    }

    void ShowForBet(SpinningPlatesSlotMachine plates)
    {
        var isTheirBet = SlotsEngine.betLevelSelection * plates.lineLevelSelection == plates.featureBet;

        foreach (var bar in energyBars)
        {
            if (isTheirBet) bar.UpdateUI();
            else bar.HideAll();
        }
        // free time has begun or ended
        ColourBars();
    }

    protected override void OnFreeSpinsStart(Notification notification)
    {
        isInFreeSpins = true;
        ColourBars();
    }

    protected override void OnFreeSpinsEnd(Notification notification)
    {
        isInFreeSpins = false;
        ColourBars();
    }

    /// <summary>The poles are dim while they take no plates.</summary>
    void ColourBars()
    {
        var takePlates = !isInFreeSpins && !SlotsEngine.IsSpinFree && SlotMachine.Current.NextToken() != SpinType.BONUS;
        var color = takePlates ? EnergyBarHighlightColor : EnergyBarDisableColor;
        foreach (var bar in energyBars) bar.SetColor(color);
    }
}
