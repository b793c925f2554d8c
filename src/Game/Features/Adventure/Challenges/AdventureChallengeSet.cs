using MathTable = System.Collections.Generic.IReadOnlyDictionary<Brightwin.MachineType, Brightwin.AdventureMathTypeData>;

namespace Brightwin;

/// <summary>All challenges in their order, and the designer's ways to fill them with machines and tasks.</summary>
public sealed class AdventureChallengeSet
{
    /// <summary>The fantasy machines in the order in which they are introduced.</summary>
    public static readonly IReadOnlyList<string> machineList =
    [
        "MountainInn", "SeaSong", "DragonCourt", "HorseRealm", "ForestFantasy", "PhoenixWings", "SunkenLegends", "DragonHunt", "NightBlades",
        "YoungMage", "MageScatters", "GardenHideout", "MageGift", "FourElements", "LordOfSpells", "MistForest", "PixieSpell", "SnowTiger",
        "MoonWolf", "BrewQueen", "DuroduvaZedazez", "FateHero", "ShieldMaiden", "GreenArcher", "StormWitch", "OpalDreams", "WoodFolk",
    ];

    /// <summary>An older machine is passed over once in so many times.</summary>
    const int PassedOverOnceIn = 5;

    public List<AdventureChallengeDefinition> challenges = [];

    /// <summary>Gives each challenge the newest machine and then older ones, as many as it has slots, and draws their tasks.</summary>
    public void SetupMachines(MathTable table)
    {
        var introduced = 0;
        foreach (var challenge in challenges)
        {
            if (challenge.type == AdventureModeEconomy.ChallengeType.NEW_MACHINE) introduced++;
            var slots = challenge.machines;
            if (slots.Length == 0 || slots.Length > introduced || introduced > machineList.Count)
                throw new InvalidDataException($"Challenge {challenge.challengeID} has {slots.Length} slots, and {introduced} machines are introduced by then.");

            slots[0].name = machineList[introduced - 1];
            for (int filled = 1, pool = introduced - 1; filled < slots.Length; pool--)
                if (pool <= slots.Length - filled || Chance.Range(0, PassedOverOnceIn) > 0) slots[filled++].name = machineList[pool - 1];
        }
        RerollChallengeSetGoals(table);
    }

    /// <summary>Draws all tasks anew; the machines stay.</summary>
    public void RerollChallengeSetGoals(MathTable table)
    {
        CheckNoEmptyMachine();
        foreach (var challenge in challenges)
            foreach (var machine in challenge.machines) machine.PickChallengeGoal(challenge.subType, table);
    }

    void CheckNoEmptyMachine()
    {
        if (challenges.Count == 0) throw new InvalidDataException("AdventureChallengeSet.challenges is empty.");
        var empty = challenges.FindIndex(challenge => challenge.machines.Any(machine => machine.name == ""));
        if (empty >= 0) throw new InvalidDataException("Detected empty machine name in challenge # " + empty);
    }
}
