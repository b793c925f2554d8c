/*
 * Measures what the adventure's machines bring in, then redraws the adventure's challenges from
 * those figures and overwrites both data files. Run starts a game in a world of its own, measures
 * one level for each machine type and hands the resulting table to the challenge set, which
 * changes in place. The two Written overloads turn figures and challenges into XML elements, and
 * Write saves each list. The order matters: the game must run and RandomSet be seeded before the
 * measuring, and Chance be seeded before the draw.
 */
using System.Xml.Linq;

namespace Brightwin.Desktop;

/// <summary>The designer's tool for the adventure: he writes the kinds of the challenges and their empty slots, it fills them.</summary>
public static class AdventureCommand
{
    const string SetPath = "data/Adventure/AdventureChallengeSet", FiguresPath = "data/Adventure/AdventureMathTypeDataSet";

    [Command("adventure [--deal] [--spins 200000] [--seed 1]", "measures the adventure's machines and draws its tasks anew, with --deal also who offers them; writes into content/data/Adventure")]
    public static CommandResult Run(Arguments arguments)
    {
        var deals = arguments.Flag("deal");
        var spins = arguments.Option("spins", 200_000);
        var seed = arguments.Option("seed", 1);
        arguments.End();

        using var world = new World();
        BrightwinGame.Start(world);
        RandomSet.Seed((ulong)seed);
        SlotsEngine.Instance.AdjustBetLevel(Economy.getBet(0));
        // OfType drops the names for which no level definition comes back. They aren't measured,
        // and the result lists them as unmeasured.
        var levels = AdventureChallengeSet.machineList.Select(name => LevelManager.getLevelDefinition(name, false)).OfType<LevelDefinition>().ToList();
        // Machines that share a type are measured once: the first level of that type in the list
        // stands for the others.
        var figures = new AdventureMathTypeDataSet { mathTypeDataList = [.. levels.DistinctBy(level => level.machineType).Select(level => AdventureMeasuring.Measure(level, spins))] };

        var set = Resources.Load<AdventureChallengeSet>(SetPath)!;
        // Seeded after the measuring and right before the draw, so the number of spins measured
        // doesn't shift where the draw starts.
        Chance.Seed(seed);
        if (deals) set.SetupMachines(figures.CreateMathTypeDataTable());
        else set.RerollChallengeSetGoals(figures.CreateMathTypeDataTable());

        Write(FiguresPath, "What the adventure's machines bring in an average spin, as ./play adventure has measured it.", figures.mathTypeDataList.Select(Written));
        Write(SetPath, "The challenges of the adventure. Their kinds are set by hand; ./play adventure draws machines and tasks.", set.challenges.Select(Written));
        return new(new { challenges = set.challenges.Count, unmeasured = AdventureChallengeSet.machineList.Except(levels.Select(level => level.levelName)).ToArray() });
    }

    /// <summary>
    /// Takes the public fields by reflection, so a new field of the data reaches the file without a
    /// change here. A field that is null makes XAttribute throw.
    /// </summary>
    static XElement Written(AdventureMathTypeData data) =>
        new(nameof(AdventureMathTypeDataSet.mathTypeDataList), typeof(AdventureMathTypeData).GetFields().Select(field => new XAttribute(field.Name, field.GetValue(data)!)));

    /// <summary>
    /// The attributes are named one by one here, so a new field of a challenge or slot is lost on
    /// writing until it is added. An empty symbol gives null, which XElement leaves out.
    /// </summary>
    static XElement Written(AdventureChallengeDefinition challenge) => new(
        nameof(AdventureChallengeSet.challenges),
        new XAttribute(nameof(challenge.challengeID), challenge.challengeID),
        new XAttribute(nameof(challenge.type), challenge.type),
        new XAttribute(nameof(challenge.subType), challenge.subType),
        challenge.machines.Select(slot => new XElement(
            nameof(challenge.machines),
            new XAttribute(nameof(slot.name), slot.name),
            new XAttribute(nameof(slot.goalType), slot.goalType),
            slot.symbol == "" ? null : new XAttribute(nameof(slot.symbol), slot.symbol))));

    /// <summary>
    /// The last part of the path names the root element: data/Adventure/AdventureChallengeSet gives
    /// AdventureChallengeSet. The old file is replaced whole, with whatever was noted in it by
    /// hand.
    /// </summary>
    static void Write(string path, string remark, IEnumerable<XElement> entries) =>
        File.WriteAllText(Resources.Folder.File(path, ".xml")!, $"<!-- {remark} -->\n{new XElement(Path.GetFileName(path), entries)}\n".Replace(" />", "/>"));
}
