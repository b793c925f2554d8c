namespace Brightwin;

public sealed partial class PlayerProperties
{
    public void AddFavoriteMachine(string name) => favorite_machines.Add(name);

    public void RemoveFavoriteMachine(string name)
    {
        favorite_machines.Remove(name);
        if (favorite_machines is [FavoriteGamesManager.FG_INFO_DISPLAYED]) favorite_machines.Clear();
    }

    /// <summary>Adds to what the player has won on a machine; true when it is the machine's first entry.</summary>
    public bool AddWinningToMachine(string machine, decimal amount)
    {
        var known = MachineTotals.TryGetValue(machine, out var total);
        MachineTotals[machine] = total + amount;
        return !known;
    }

    public int GetPowerupQuantity(string id) => powerups.GetValueOrDefault(id);

    /// <summary>Draws that many power-ups and adds them.</summary>
    public void AddPowerUps(int amount)
    {
        foreach (var id in PowerItemsModel.GetSample(amount)) powerups[id] = Bounds.Sum(GetPowerupQuantity(id), 1);
    }

    public void PurchasedPowerups(int amount) => AddPowerUps(amount);
}
