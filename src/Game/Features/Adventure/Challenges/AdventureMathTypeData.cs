namespace Brightwin;

/// <summary>What a type of machine brings in an average spin. Tasks are scaled by it, so that they take equally long everywhere.</summary>
public sealed record AdventureMathTypeData
{
    public MachineType machineType = MachineType.VaveRid;

    /// <summary>Credits returned for each one played, in all and by free spins.</summary>
    public float normalRTP = 0.95f, freeSpinRTP = 0.3f;

    public float triggerFreeSpins = 0.043f;

    /// <summary>Free spins of one trigger; 0 = it has none.</summary>
    public int freeSpinQty = 8;

    public float fiveOfAKindChance = 0.04f;

    /// <summary>How often "10", "09", "08", "07", "wi" and "bo" stand on a board.</summary>
    public float high1Chance, high2Chance, high3Chance, high4Chance, wildChance, bonusChance;

    /// <summary>Of the next lower symbols; no task collects them.</summary>
    public float high5Chance, high6Chance;

    public float GetSymbolOccurrence(string symbol) => symbol switch
    {
        "10" => high1Chance,
        "09" => high2Chance,
        "08" => high3Chance,
        "07" => high4Chance,
        "wi" => wildChance,
        "bo" => bonusChance,
        _ => 0,
    };
}

/// <summary>The figures of the adventure's machines, as measured by "./play adventure".</summary>
public sealed class AdventureMathTypeDataSet
{
    public List<AdventureMathTypeData> mathTypeDataList = [];

    public Dictionary<MachineType, AdventureMathTypeData> CreateMathTypeDataTable() => mathTypeDataList.ToDictionary(data => data.machineType, data => data with { });
}
