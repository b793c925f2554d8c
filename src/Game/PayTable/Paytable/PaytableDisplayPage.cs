namespace Brightwin;

/// <summary>The page that shows what each combination of the machine pays.</summary>
public sealed class PaytableDisplayPage : Component
{
    /// <summary>Entries above the others on a page in two blocks.</summary>
    const int EntriesInUpperBlock = 4;

    public Template<PaytableSprite>? videoStylePrefab, classicStylePrefab;

    public UIGrid? videoGrid, classicGrid, videoUpGrid, videoDownGrid;

    /// <summary>Machines whose entries stand in two blocks.</summary>
    public List<MachineType> twoSeparateVideoTypes = [];

    /// <summary>What all pays on the page are multiplied by.</summary>
    public float payoutMulti = 1;

    /// <summary>Tells for which bet the pays hold.</summary>
    public Label? betLabel;

    public string[] symbolCombo { get; private set; } = [];

    static SlotMachine Machine => SlotsEngine.Instance.machine;

    /// <summary>Whether the machine's pay table looks like that of an old three-reel machine.</summary>
    public static bool IsClassicStyle(MachineType type) => type is MachineType.ZidazirSevens or MachineType.ZadovivavIdede or MachineType.TwinGem
        or MachineType.ZizAdozi or MachineType.Racetrack or MachineType.ZidazirFactory or MachineType.DazizozavOreru2 or MachineType.ZozodaVazer;

    protected override void OnStart()
    {
        symbolCombo = [.. Machine.paytableOrder.Where(IsOnReels)];
        var isClassic = IsClassicStyle(LevelManager.CurrentLevel.machineType);
        var inTwoBlocks = twoSeparateVideoTypes.Contains(Machine.type);

        for (var i = 0; i < symbolCombo.Length; i++)
        {
            if (inTwoBlocks) Add(i, videoStylePrefab, i < EntriesInUpperBlock ? videoUpGrid : videoDownGrid);
            else if (isClassic) Add(i, classicStylePrefab, classicGrid);
            else Add(i, videoStylePrefab, videoGrid);
        }
        if (betLabel != null)
            betLabel.text = Localization.Localize("paytable_total_bet", "Prizes for a total bet of {0}").Replace("{0}", Machine.betBaseMult.ToString("0.##"));
    }

    // the common order names symbols that some machines don't have
    static bool IsOnReels(string combination) => combination.Contains(':') || Machine.payoutData.ContainsKey(combination) || Machine.IsSymbolAvailable(combination);

    void Add(int index, Template<PaytableSprite>? template, UIGrid? grid)
    {
        if (template is null || grid == null)
        {
            Log.Error($"{Object.Path} has no room for {symbolCombo[index]}.");
            return;
        }
        var entry = template.Copy(grid.Object);
        entry.Object.Name = $"{index:00}_symbol_{symbolCombo[index]}";
        entry.Init(symbolCombo[index], payoutMulti);
        grid.repositionNow = true;
    }
}
