/*
 * Turns the machine's tallied stars and gems into lights, sounds and win windows. As each reel
 * stops, OnReelStop lights its stars and starts or ends the tension; after the tally,
 * PostspinAnimsAfterTallySymbols lights the cells of the gems that won, and PlayOwnWinEffects
 * opens a window for each kind of win. The class keeps no state of its own: it reads the current
 * machine, which must therefore be an AdsJackpotSlotMachine.
 */
using System.Collections;
using static Brightwin.Machines.AdsJackpotSlotMachine;

namespace Brightwin.Machines;

/// <summary>Lights the stars as they land, makes the last reels tense, and celebrates many stars and five gems.</summary>
public sealed class AdsJackpotReelsHandler : MachineReelsHandler
{
    /// <summary>
    /// One to five stars pay too, but they get no window, so such a win falls to the common win
    /// sound and its board isn't held.
    /// </summary>
    public override bool CountsWinItself => Machine.winningJackpots.Count > 0 || Machine.numScatterSymbols >= ScattersForWindow;

    static AdsJackpotSlotMachine Machine => (AdsJackpotSlotMachine)SlotMachine.Current;

    public override string ScatterKindOf(string symbol) => symbol == SYMBOL_HIGHEST ? SlotMachine.SYMBOL_SCATTER : symbol;

    /// <summary>
    /// Reels are numbered from 1 here and from 0 in the machine's arrays. The same number also
    /// tells how many reels have stopped: at 4, IsGemOnFirst looks for a gem of the first reel on
    /// reels 0 to 3.
    /// </summary>
    public override void OnReelStop(int reelNumber)
    {
        var reel = reelNumber - 1;
        var rows = Enumerable.Range(0, Machine.numberOfRows);
        foreach (var row in rows.Where(row => Machine.scatterWinningSymbols[reel, row])) Light(reel, row);
        if (Machine.HasSymbolInReel(SYMBOL_HIGHEST, reel)) PlayLanding("scatterSymbolObtained");

        var hasStars = GetNumberOfSymbolInReels(reel, SYMBOL_HIGHEST) >= ScattersForWindow;
        if (reel < LastReel)
        {
            if (hasStars) BeginTension("anticipationScatterSymbols");
            else if (reel == LastReel - 1 && rows.Any(row => Machine.IsGemOnFirst(reelNumber, Machine.GetSymbol(0, row)))) BeginTension("anticipationFiveOfAKind");
            return;
        }

        // without a jackpot the stars' run of notes leads to their win
        if (Machine.numScatterSymbols == maxScatters || Machine.winningJackpots.Count > 0) EndTension("winObtained");
        else if (hasStars) EndTension("anticipationScatterSymbols");
    }

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        // The pause lets the lit cells be seen before a window covers them; other spins wait for
        // null alone.
        const float secondsToSeeTheBoard = 1;
        for (var reel = 0; reel <= LastReel; reel++)
            for (var row = 0; row < Machine.numberOfRows; row++)
                if (Machine.winningJackpots.Contains(Machine.GetSymbol(reel, row))) Light(reel, row);

        yield return CountsWinItself ? Wait.Seconds(secondsToSeeTheBoard) : null;
    }

    /// <summary>
    /// Both windows can follow one spin. Each gets its own share: TallyWays leaves only gem awards
    /// in the line values, and the stars' pay is held apart.
    /// </summary>
    public override bool PlayOwnWinEffects()
    {
        if (!CountsWinItself) WinTelling.Instance!.PlaySoundOfWin();
        if (Machine.winningJackpots.Count > 0 && ConnectionlessPopupManager.GetWindow<BrightwinJackpotFiveOfAKind>() is { } gems)
        {
            gems.Setup(Machine.winningJackpots, Machine.lineCreditValues.Sum());
            gems.ShowFor(WinTelling.Instance!);
        }
        if (Machine.numScatterSymbols >= ScattersForWindow && ConnectionlessPopupManager.GetWindow<BrightwinJackpotWin>() is { } stars)
        {
            stars.ShowWin(Machine.numScatterSymbols, Machine.scatterCreditValue);
            stars.ShowFor(WinTelling.Instance!);
        }
        return true;
    }

    internal static Voice? Play(string sound) => SlotsSoundManager.PlaySFX(SlotsSoundManager.GetMachineSound(sound));

    static void Light(int reel, int row) =>
        WinBoxes.Instance?.AddWinBox(reel, row, 0, Color.Clear, playFullEffect: false, reelWinPropIndex: -1, cycleWithOthers: true, preHighlight: true);
}
