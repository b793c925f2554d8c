namespace Brightwin;

/// <summary>The spins of simulated tournament opponents, on a board of their own.</summary>
public abstract partial class SlotMachine
{
    /// <summary>What one opponent wins with one spin at the player's bet and lines.</summary>
    public virtual decimal RunOpponentTournamentSpin()
    {
        var scatters = DrawOpponentBoard();
        JudgeSymbols();
        var won = 0m;

        for (var line = 0; line < spinLineLevel; line++)
        {
            var run = FollowLine(opponentResults.Cells, lineStrings[line], numberOfReels, out var key, out var wilds);
            if (run >= 2) won += PayOfRun(key, wilds, run) * spinBetLevel;
        }

        if (scatters >= 2) won += PayFor(SYMBOL_SCATTER, scatters) * spinBetLevel * scatterPayoutMult;
        return won;
    }

    /// <summary>Fills the board, without anything that would start a feature; returns how many scatters it shows.</summary>
    protected virtual int DrawOpponentBoard()
    {
        var scatters = 0;

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            var strip = reelsData[reel];
            var stop = RandomSet.singleInRange(0, strip.Length - 1);

            for (var row = 0; row < numberOfRows; row++)
            {
                var symbol = strip[(stop + row) % strip.Length];
                if (symbol == SYMBOL_SCATTER) scatters++;
                opponentResults[reel, row] = symbol is SYMBOL_FREESPIN or SYMBOL_MINIGAME ? RandomLineSymbol() : symbol;
            }
        }

        return scatters;
    }
}
