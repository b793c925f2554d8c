using System.Globalization;

namespace Brightwin;

public sealed partial class PlayerProperties
{
    /// <summary>Stands among the favourites once their window has explained them.</summary>
    public const string FG_INFO_DISPLAYED = "fg_info_displayed";

    public void AddFavoriteMachine(string name) => favorite_machines.Add(name);

    public void RemoveFavoriteMachine(string name)
    {
        favorite_machines.Remove(name);
        if (favorite_machines is [FG_INFO_DISPLAYED]) favorite_machines.Clear();
    }

    /// <summary>Adds to what the player has won on a machine.</summary>
    public void AddWinningToMachine(string machine, decimal amount) => MachineTotals[machine] = MachineTotals.GetValueOrDefault(machine) + amount;

    /// <summary>Takes over what an early version kept of each machine in a place of its own.</summary>
    public void MoveMachineTotals(IEnumerable<string> machines)
    {
        const string before = "totalwon_";

        foreach (var machine in machines.Where(name => Prefs.HasKey(before + name)))
        {
            MachineTotals.TryAdd(machine, (decimal)Prefs.GetFloat(before + machine));
            Prefs.DeleteKey(before + machine);
        }
    }

    public int GetPowerupTotalQuantity() => powerups.Values.Sum();

    public int GetPowerupQuantity(string id) => powerups.GetValueOrDefault(id);

    /// <summary>Draws that many power-ups and adds them.</summary>
    public void AddPowerUps(int amount)
    {
        foreach (var id in PowerItemsModel.GetSample(amount)) powerups[id] = Bounds.Sum(GetPowerupQuantity(id), 1);
    }

    public void RemovePowerup(string id)
    {
        if (GetPowerupQuantity(id) is var count and > 0) powerups[id] = count - 1;
    }

    /// <summary>Takes over counts that came as texts.</summary>
    public void ParsePowerups(Dictionary<string, string> counts) =>
        powerups = counts.ToDictionary(one => one.Key, one => int.Parse(one.Value, CultureInfo.InvariantCulture));

    public void PurchasedPowerups(int amount) => AddPowerUps(amount);
}
