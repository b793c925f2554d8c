namespace Brightwin;

/// <summary>Wins of machines that pay equal symbols on neighbouring reels, wherever they stand.</summary>
public abstract partial class SlotMachine
{
    protected virtual void TallyWays()
    {
        lineCreditValues.Clear();
        for (var i = 0; i < lineCreditValues.Count && i < waysWinningSymbols.Count; i++) Array.Clear(waysWinningSymbols[i]);

        Span<byte> candidates = stackalloc byte[numberOfRows];
        var count = FirstReelSymbols(candidates);
        var wins = 0;

        for (var i = 0; i < count; i++)
        {
            var symbol = candidates[i];
            var reels = FollowWays(symbol, numberOfReels, out var ways);
            if (reels < 2) continue;

            var pay = pays.OfRun(symbol, 0, reels);

            if (pay > 0)
            {
                lineCreditValues[wins] = pay * ways * spinBetLevel;
                MarkWays(symbol, reels, waysWinningSymbols[wins]);
                wins++;
            }

            if (reels == numberOfReels) fullWinningLines.Add(i);
        }
    }

    /// <summary>The distinct line symbols of the first reel, from the top; returns how many.</summary>
    int FirstReelSymbols(Span<byte> found)
    {
        var count = 0;

        foreach (var symbol in CellsInPlay(0))
            if (pays.IsLineSymbol(symbol) && !found[..count].Contains(symbol))
                found[count++] = symbol;

        return count;
    }

    /// <summary>Reels in a row, of at most so many, that show the symbol or a wild, and the product of how often.</summary>
    int FollowWays(byte symbol, int reels, out long ways)
    {
        ways = 1;

        for (var reel = 0; reel < reels; reel++)
        {
            var count = 0;

            foreach (var cell in CellsInPlay(reel))
                if (cell == symbol || pays.IsWild(cell))
                    count++;

            if (count == 0) return reel;
            ways *= count;
        }

        return reels;
    }

    void MarkWays(byte symbol, int reels, bool[,] winning)
    {
        for (var reel = 0; reel < reels; reel++)
        {
            for (var row = 0; row < ReelHeight(reel); row++)
            {
                var cell = slotResults.Cells[reel * numberOfRows + row];
                if (cell != symbol && !pays.IsWild(cell)) continue;
                slotWinningSymbols[reel, row] = true;
                winning[reel, row] = true;
            }
        }
    }

    /// <summary>
    /// What the ways would pay if every one that can go on with a reel went on to the last one, in credits; 0 when none can.
    /// </summary>
    protected decimal PromisedWays(int beforeReel)
    {
        if (beforeReel < 1) return 0;
        pays.JudgeSymbols();
        Span<byte> candidates = stackalloc byte[numberOfRows];
        var count = FirstReelSymbols(candidates);
        var total = 0L;
        var alive = false;

        foreach (var symbol in candidates[..count])
        {
            var reels = FollowWays(symbol, beforeReel, out var ways);

            if (reels == beforeReel && pays.GoesOn(symbol, StripOf(beforeReel)))
            {
                alive = true;
                reels = numberOfReels;
            }

            if (reels >= 2) total += pays.OfRun(symbol, 0, reels) * ways;
        }

        return alive ? total * spinBetLevel : 0;
    }
}
