using System.Collections;

namespace Brightwin;

/// <summary>What the player sees and hears of the symbols as soon as the reel has landed.</summary>
public sealed partial class Reel
{
    static readonly Color experienceRed = new(1, 0, 0);

    /// <summary>The rows in which the reel shows a symbol.</summary>
    public IEnumerable<int> RowsWith(string symbol)
    {
        for (var row = 0; row < SlotMachine.Current.ReelHeight(reelNumber); row++)
            if (SlotMachine.Current.GetSymbol(reelNumber, row) == symbol) yield return row;
    }

    /// <summary>Frames what may become a win, and sounds like the best of it.</summary>
    void PrehighlightSymbols()
    {
        var sound = manager.currentmachineReelsHandler.LandingSymbol(Excite());
        manager.currentmachineReelsHandler.OnReelLanded(this);
        // nobody has seen it turn
        if (ReelsManager.IsStill(this)) return;
        manager.Sound.PlayStop(reelNumber);
        if (sound != "") PlaySoundBasedOnSymbol(sound);
    }

    /// <summary>Puts a box on every exciting symbol and names the one that is heard: the first, but any before a wild.</summary>
    string Excite()
    {
        var heard = "";
        var machine = SlotMachine.Current;
        for (var row = 0; row < machine.ReelHeight(reelNumber); row++)
        {
            if (!manager.currentmachineReelsHandler.IsRowInPlay(row)) continue;
            var symbol = machine.GetSymbol(reelNumber, row);
            if (machine.excitedSymbols[reelNumber, row])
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
                SlotsSoundManager.reels.scatterStop.PlayNext(SoundCaps.LandingOn(reelNumber), reelNumber, manager.Sound.LandingVolume);
                break;
            case SlotMachine.SYMBOL_FREESPIN:
                SlotsSoundManager.reels.bonusStop.PlayNext(SoundCaps.LandingOn(reelNumber), reelNumber, manager.Sound.LandingVolume);
                break;
            case SlotMachine.SYMBOL_MINIGAME or SlotMachine.SYMBOL_JACKPOT_STD or SlotMachine.SYMBOL_JACKPOT_EPIC or SlotMachine.SYMBOL_JACKPOT_MEGA:
                manager.Sound.PlayLanding(SlotsSoundManager.rewards.getStar, SoundCaps.LandingOn(reelNumber));
                break;
            default:
                manager.Sound.PlayLanding(SlotsSoundManager.rewards.getWild, SoundCaps.LandingOn(reelNumber));
                break;
        }
    }

    /// <summary>Lets symbols fly to where they are counted, once nothing covers them.</summary>
    IEnumerator ShowFlyingSymbolEffects()
    {
        while (manager.IsMissed) yield return ReelsManager.AwaitPlayer();
        manager.currentmachineReelsHandler.OnReelSettled(this);
        foreach (var row in RowsWith(SlotMachine.SYMBOL_XP))
        {
            WinBoxes.Instance?.AddWinBox(reelNumber, row, 0, experienceRed, true, -1, true, false);
            // it is no win: the reels would stay dark when its box has gone
            WinBoxes.Instance?.Undarken();
            FlyingExpSymbolHandler.Instance?.CreateFlyingEffect(reelNumber, row);
        }
    }
}
