using System.Numerics;

namespace Brightwin;

/// <summary>The page that shows what each combination of the machine pays at the selected bet.</summary>
public sealed class PaytableDisplayPage : Component
{
    const int EntriesAbove = 4;

    /// <summary>For single symbols, and for the rows of three of a classic machine.</summary>
    public Template<PaytableSprite> videoStylePrefab, classicStylePrefab;

    public UIGrid videoGrid, classicGrid;

    /// <summary>On these machines the first four entries stand above the others, in grids of their own.</summary>
    public List<MachineType> twoSeparateVideoTypes = [];
    public UIGrid? videoUpGrid, videoDownGrid;

    /// <summary>What the entries must fit into.</summary>
    public Vector2 room = new(1540, 690);

    /// <summary>What all pays on the page are multiplied by.</summary>
    public float payoutMulti = 1;

    /// <summary>Tells for which bet the pays hold, where spins cost one.</summary>
    public Label? betLabel;

    public string[] symbolCombo { get; private set; } = [];

    bool IsClassicStyle => symbolCombo.Any(combination => combination.Contains(':'));

    protected override void OnEnable() => OnBetSelectionChange();

    void OnBetSelectionChange()
    {
        if (betLabel != null && !SlotMachine.Current.noCharge)
            betLabel.text = Localization.Localize("paytable_total_bet").Replace("{0}", SlotMachine.Current.currentPlayPrice.ToString("#,##0.##"));
    }

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, News.OnBetSelectionChange);
        symbolCombo = Combinations();
        if (twoSeparateVideoTypes.Contains(SlotMachine.Current.type))
        {
            Fill(videoUpGrid!, videoStylePrefab, 0, EntriesAbove);
            Fill(videoDownGrid!, videoStylePrefab, EntriesAbove, symbolCombo.Length);
            return;
        }

        var (template, grid) = IsClassicStyle ? (classicStylePrefab, classicGrid) : (videoStylePrefab, videoGrid);
        Fill(grid, template, 0, symbolCombo.Length);
        Fit(grid);
    }

    void Fill(UIGrid grid, Template<PaytableSprite> template, int from, int to)
    {
        for (var i = from; i < Math.Min(to, symbolCombo.Length); i++)
        {
            var entry = template.Copy(grid.Object);
            entry.Object.Name = $"{i:00}_symbol_{symbolCombo[i]}";
            entry.Init(symbolCombo[i], payoutMulti);
        }
        grid.Reposition();
    }

    /// <summary>The machine's own order, with the special symbols that pay: the wild before it, the others after it.</summary>
    static string[] Combinations()
    {
        var machine = SlotMachine.Current;
        // the common order names symbols that some machines don't have
        var listed = machine.paytableOrder.Where(combination => combination.Contains(':') || Pays(combination)).ToList();
        var named = listed.SelectMany(combination => combination.Split(':')).ToHashSet();
        var special = MachineRules.SpecialSymbols().Where(symbol => Pays(symbol) && !named.Contains(symbol)).ToList();
        return [.. special.Where(machine.IsWild), .. listed, .. special.Where(symbol => !machine.IsWild(symbol))];
    }

    static bool Pays(string key) => SlotMachine.Current.PayRowsOf(key).Any();

    /// <summary>Takes the number of columns with which the entries are largest.</summary>
    void Fit(UIGrid grid)
    {
        const float largest = 1.1f;
        float ScaleWith(int columns)
        {
            var rows = Math.Max(1, (symbolCombo.Length + columns - 1) / columns);
            return Math.Min(largest, Math.Min(room.X / (columns * grid.cellWidth), room.Y / (rows * grid.cellHeight)));
        }

        grid.maxPerLine = Enumerable.Range(1, Math.Max(1, symbolCombo.Length)).MaxBy(ScaleWith);
        var scale = ScaleWith(grid.maxPerLine);
        grid.Object.LocalScale = new(scale, scale, 1);
        grid.Reposition();
    }
}
