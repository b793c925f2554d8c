namespace Brightwin;

/// <summary>A page of the machine's rules; the book has as many of them as the rules need.</summary>
public sealed class PaytableFocusPage : Component
{
    decimal? toldBet;

    public UIGrid grid;

    public Template<PaytableFocusedItem> sectionPrefab;

    public int rulesPerPage = 5;

    /// <summary>The height that all rules of a page share; few of them stand as far apart as the grid says.</summary>
    public float room = 760;

    /// <summary>Which of the pages this one is, from 0.</summary>
    public int number { get; set; }

    public int PagesNeeded => Math.Max(1, (MachineRules.All().Count + rulesPerPage - 1) / rulesPerPage);

    /// <summary>A weekend may open the jackpots to every bet, and the rules say from which one on they can be won.</summary>
    protected override void OnUpdate()
    {
        if (toldBet == ProgressiveJackpot.HighestBetWithout) return;
        toldBet = ProgressiveJackpot.HighestBetWithout;
        Fill();
    }

    void Fill()
    {
        grid.Object.DestroyChildrenImmediate();
        var rules = MachineRules.All();
        // spread evenly, so that no rule is left alone on the last page
        var share = (rules.Count + PagesNeeded - 1) / PagesNeeded;
        foreach (var rule in rules.Skip(number * share).Take(share)) sectionPrefab.Copy(grid.Object).SetInfo(rule);
        grid.cellHeight = Math.Min(grid.cellHeight, room / share);
        grid.repositionNow = true;
    }
}
