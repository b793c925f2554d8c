namespace Brightwin.Machines;

/// <summary>The page of the pay table that lists a machine's own jackpots, the largest first.</summary>
public sealed class JackpotsPaytablePage : Component
{
    const int MostInOneColumn = 7, MostEnlarged = 4;
    const float Enlarged = 1.6f;

    public UIGrid grid;
    public Template<JackpotsPaytableRow> rowPrefab;
    public Label title;

    /// <summary>Tells how they grow, and from which bet on they pay that.</summary>
    public Label growth, minimumBet;

    decimal? toldBet;

    protected override void OnStart()
    {
        if (SlotMachine.Current is not OwnJackpotsSlotMachine machine) return;
        var tiers = machine.Tiers.Reverse().ToList();
        title.text = Localization.Localize("jackpots_page_title", useSingularKey: tiers.Count == 1);
        foreach (var tier in tiers)
        {
            var row = rowPrefab.Copy(grid.Object);
            row.title.text = machine.JackpotName(tier);
            row.prize.text = Localization.Format("jackpot_from_x_bets", machine.FixedBets(tier).ToString("0.##"));
        }
        grid.maxPerLine = tiers.Count > MostInOneColumn ? 2 : 1;
        if (tiers.Count <= MostEnlarged) grid.Object.LocalScale = new(Enlarged);
        grid.repositionNow = true;

        growth.text = Localization.Localize($"jackpot_growth_{machine.type}");
    }

    // a new level may raise it
    protected override void OnUpdate()
    {
        if (SlotMachine.Current is not OwnJackpotsSlotMachine { MinJackpotBet: var bet } || bet == toldBet) return;
        toldBet = bet;
        var least = MetricSystem.Abbreviate(bet, useColor: false, maxValueWithoutAbbr: 1000);
        minimumBet.text = bet > 0 ? Localization.Format("paytable_jackpot_stacks_pg1_info_3", least) : "";
    }
}

/// <summary>The page of the stacks, on the machine's own reels.</summary>
public sealed class VudovevIrirorPaytablePage3 : Component
{
    /// <summary>All of them are one picture.</summary>
    public Texture columnBGs;

    protected override void OnStart() => columnBGs.picture = LevelManager.CurrentLevel.framePicture;
}

/// <summary>One jackpot on that page.</summary>
public sealed class JackpotsPaytableRow : Component
{
    public Label title, prize;
}
