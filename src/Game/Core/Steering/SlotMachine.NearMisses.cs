namespace Brightwin;

/// <summary>Boards that nearly won. Machines show them after the draw.</summary>
public abstract partial class SlotMachine
{
    /// <summary>Shows the near miss on a losing paid spin of a player who may see one.</summary>
    protected void AddFreespinNearMissToLoss()
    {
        if (sampling || spinType != SpinType.NORMAL || freespinFeatureTriggered) return;
        if (Array.Exists(lineCreditValues, credits => credits > 0)) return;
        if (NearMissPolicy.TakeNearMiss(lowestPlayPrice)) SetFreespinNearMiss();
    }

    protected virtual void SetFreespinNearMiss() => SpreadOverReels(SYMBOL_FREESPIN, freespinSymbolsToTrigger - 1);

    protected virtual void SetMinigameNearMiss() => SpreadOverReels(SYMBOL_MINIGAME, minigameSymbolsToTrigger - 1);

    protected virtual void SetScatterNearMiss() => SpreadOverReels(SYMBOL_SCATTER, 2);

    /// <summary>Lets a line show one symbol on all reels but the first or the second, mostly one that pays well.</summary>
    protected virtual void SetLineNearMiss()
    {
        var set = new RandomSet();
        for (var symbol = 0; symbol < lineSymbols.Count; symbol++) set.add(symbol, symbol);
        UseUp(set, 0);
        UseUp(set, 1);

        var missed = lineSymbols[set.roll()];
        var skipped = RandomSet.singleInRange(0, 1);
        var line = DrawPlayedLine();
        for (var reel = 0; reel < numberOfReels; reel++)
            if (reel != skipped) SetSymbol(reel, line[reel], missed);
    }

    /// <summary>
    /// Adds a symbol to reels that show none, until the board shows the wanted number. The walk starts anywhere and
    /// goes in strides; it visits every reel once.
    /// </summary>
    void SpreadOverReels(string symbol, int wanted)
    {
        if (!IsSymbolAvailable(symbol) || spinType == SpinType.FREESPIN) return;

        var stride = RandomSet.singleInRange(1, 4);
        var reel = RandomSet.singleInRange(0, numberOfReels - 1);
        var visited = new bool[numberOfReels];

        for (var visits = 0; visits < numberOfReels && CounterOf(symbol) < wanted; visits++)
        {
            while (visited[reel]) reel = (reel + 1) % numberOfReels;
            visited[reel] = true;
            if (!HasSymbolInReel(symbol, reel)) SetSymbol(reel, RandomRow(reel), symbol);
            reel = (reel + stride) % numberOfReels;
        }
    }
}
