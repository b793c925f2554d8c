namespace Brightwin;

/// <summary>What the player sees and hears of the symbols as soon as the reel has landed.</summary>
public sealed partial class Reel
{
    const string SoundChannel = "UI";

    bool IsFreeSpin => Machine.spinType == SpinType.FREESPIN;

    IEnumerable<int> RowsWith(string symbol)
    {
        for (var row = 0; row < Machine.numberOfRows; row++)
            if (Machine.GetSymbol(reelNumber, row) == symbol) yield return row;
    }

    /// <summary>Frames what may become a win, and sounds like the best of it.</summary>
    void PrehighlightSymbols()
    {
        var sound = Excite();

        if (IsFreeSpin && Machine.type == MachineType.VodavodArerivo)
        {
            foreach (var _ in RowsWith(SlotMachine.SYMBOL_WILD))
                NotificationCenter.Post("ShowVodavodArerivoMultiplier", this, new() { ["reelNumber"] = reelNumber });
            if (sound != "") sound = SlotMachine.SYMBOL_MINIGAME;
        }

        if (IsFreeSpin && Machine.type == MachineType.GoldenDragon)
            foreach (var row in RowsWith(SlotMachine.SYMBOL_WILD))
                NotificationCenter.Post("ShowGoldenDragonMultiplier", this, new() { ["reel"] = reelNumber, ["row"] = row });

        SlotsSoundManager.PlaySound(SlotsSoundManager.GetMachineSound(MachineSoundNormalType.reelStopSound), SoundChannel, false);
        if (sound != "") PlaySoundBasedOnSymbol(sound);
    }

    /// <summary>Puts a box on every exciting symbol and names the one that is heard: the first, but any before a wild.</summary>
    string Excite()
    {
        var heard = "";
        var (first, last) = Machine.type == MachineType.ZidazirSevens ? (1, 1) : (0, Machine.numberOfRows - 1);
        for (var row = first; row <= last; row++)
        {
            var symbol = Machine.GetSymbol(reelNumber, row);
            if (Machine.excitedSymbols[reelNumber, row])
            {
                if (!manager.spinCancelled) WinBoxes.Instance?.AddWinBox(reelNumber, row, 0, Color.White, false, -1, true, true);
                if (heard is "" or SlotMachine.SYMBOL_WILD) heard = symbol;
            }
            if (heard == "" && symbol == SlotMachine.SYMBOL_WILD) heard = symbol;
        }
        return heard;
    }

    void PlaySoundBasedOnSymbol(string symbolSound)
    {
        switch (symbolSound)
        {
            case "sp" or SlotMachine.SYMBOL_SCATTER:
                SlotsSoundManager.reels.scatterStop.PlayNext(SoundChannel, reelNumber);
                break;
            case SlotMachine.SYMBOL_FREESPIN:
                SlotsSoundManager.reels.bonusStop.PlayNext(SoundChannel, reelNumber);
                break;
            case SlotMachine.SYMBOL_MINIGAME or SlotMachine.SYMBOL_JACKPOT_STD or SlotMachine.SYMBOL_JACKPOT_EPIC or SlotMachine.SYMBOL_JACKPOT_MEGA:
                SlotsSoundManager.PlaySound(SlotsSoundManager.rewards.getStar, SoundChannel, false);
                break;
            default:
                SlotsSoundManager.PlaySound(SlotsSoundManager.rewards.getWild, SoundChannel, false);
                break;
        }
    }

    /// <summary>Lets bonus symbols send a star to where they are counted.</summary>
    void ShowFlyingSymbolEffects()
    {
        if (Machine.numFreespinSymbols <= 0 || !IsFreeSpin || FreeSpinUI.Instance is not { } round) return;

        var launched = 0;
        foreach (var row in RowsWith(SlotMachine.SYMBOL_FREESPIN))
        {
            var later = (launched + 1) * 0.15f;
            if (Machine.type == MachineType.Stacked && Machine.freespinsGained > 0 && round.freeSpinStatusBar != null)
                FlyStar(row, round.freeSpinStatusBar.spinsRemainingLabel.Object, "+" + Machine.freespinsGained, null, row / 3f + 0.5f + later);
            else if (Machine.type == MachineType.ReelsOne && round.bonusStarsBar != null)
                FlyStar(row, round.bonusStarsBar.GetNextBonusStar(), "", round.bonusStarsBar.Object, 0.5f + later);
            else continue;
            launched++;
        }
    }

    void FlyStar(int row, SceneObject target, string text, SceneObject? tellArrival, float seconds) =>
        WinBoxes.Instance?.CreateFlyingStarEffect(reelNumber, row, target.Position, text, tellArrival, seconds, true, Ease.QuadInOut);
}
