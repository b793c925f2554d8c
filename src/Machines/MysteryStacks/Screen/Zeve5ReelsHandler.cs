using System.Collections;

namespace Brightwin.Machines;

/// <summary>Announces Mega Reels, and frames the clusters as they grow from reel to reel.</summary>
public sealed class Zeve5ReelsHandler : MachineReelsHandler
{
    const int FirstHighSymbol = 5, LastHighSymbol = 10;

    bool isLastMegaReels;

    /// <summary>The clusters that pay stay lit.</summary>
    public override bool KeepsBoxesAtSpinEnd => true;

    static Zeve5SlotMachine Machine => (Zeve5SlotMachine)SlotMachine.Current;

    static IEnumerable<(int Reel, int Row)> Cells =>
        from reel in Enumerable.Range(0, Clusters.Side)
        from row in Enumerable.Range(0, Clusters.Side)
        select (reel, row);

    public override IEnumerator DoWindUpSpecialAnimations()
    {
        if (Machine.usingMegaReels == isLastMegaReels) yield break;
        isLastMegaReels = !isLastMegaReels;
        NotificationCenter.Post(isLastMegaReels ? "start_Zeve5MegaReel" : "finish_Zeve5MegaReel", reelsManager);
        if (!isLastMegaReels) yield break;

        foreach (var (reel, row) in Cells)
            if (IsLowSymbol(reelsManager.GetSymbolObject(reel, row).sprite.sprite))
                reelsManager.SwapSymbol(reel, row, GetRandomHighSymbolName(), animated: true);

        Widget<WildReSpinPopup>().ShowEffect();
        yield return AbstractWindowsManager.PassInSight(1);
        BeginTension("megaStackReelspin");
    }

    static bool IsLowSymbol(string sprite) => sprite is "01" or "02" or "03" or "04";

    static string GetRandomHighSymbolName() => Chance.Range(FirstHighSymbol, LastHighSymbol + 1).ToString("00");

    public override void OnReelStop(int reelNumber)
    {
        var isLast = reelNumber == Machine.numberOfReels;
        // after an early stop nobody hopes for more, but what was hoped for before goes dark
        if ((reelsManager.spinCancelled && !isLast) || WinBoxes.Instance is not { } boxes) return;
        var grids = isLast ? Machine.clusterWinningSymbols : Machine.potentialWinningSymbols[reelNumber - 1];
        var shown = Cells.Where(cell => Array.Exists(grids, grid => grid[cell.Reel, cell.Row])).ToList();
        if (shown.Count > 0) PlayLanding("basic6SymbolCombo");

        // hiding a box calls off what the others are about to do, so it comes first
        foreach (var (reel, row) in Cells.Except(shown))
            if (boxes.IsWinboxShowing(reel, row))
                boxes.HideWinBox(reel, row, finalClear: true);

        foreach (var (reel, row) in shown)
            if (!boxes.IsWinboxShowing(reel, row))
                boxes.AddWinBox(reel, row, 0, Color.White, playFullEffect: true, -1, cycleWithOthers: true, preHighlight: true);
    }

    public override void DoStandardLineWinEffects() => Find.One<ClusterWinsPanel>()?.Show(Machine.clusterWins);
}
