/*
 * Keeps running totals of credits and keys, which callers raise and lower by amounts that must not
 * be negative. Each getter first compares its total with the player's balance; a total above it is
 * logged, and both totals are dropped. Adding and removing post no message, only ClearAll does.
 */
namespace Brightwin;

/// <summary>What the balance displays leave out for now: amounts that the player owns and has yet to see arrive.</summary>
public static class PlayerStatsUIDeductibles
{
    static readonly PerGame<(decimal Credits, int Keys)> held = new((0, 0));

    public static decimal credits
    {
        get
        {
            // With 500 held and a balance of 300 this logs and clears, so the return below reads
            // 0; a total equal to the balance stays.
            if (held.Value.Credits > 0 && App.Player.credits < held.Value.Credits) DropTooMuch("credits", held.Value.Credits, "Player Credits", App.Player.credits);
            return held.Value.Credits;
        }
    }

    public static int keys
    {
        get
        {
            if (held.Value.Keys > 0 && App.Player.Properties.keys < held.Value.Keys) DropTooMuch("keys", held.Value.Keys, "Player Keys", App.Player.Properties.keys);
            return held.Value.Keys;
        }
    }

    public static void AddCreditsDeduction(decimal amount)
    {
        if (amount < 0) Log.Error("Cannot add negative here.");
        else held.Value.Credits += amount;
    }

    public static void RemoveCreditsDeduction(decimal amount)
    {
        // Stops at zero: removing 150 from 100 held leaves 0, not -50.
        if (amount < 0) Log.Error("Cannot remove negative here.");
        else held.Value.Credits = Math.Max(held.Value.Credits - amount, 0);
    }

    public static void AddKeysDeduction(int amount)
    {
        if (amount < 0) Log.Error("Cannot add negative here.");
        else held.Value.Keys += amount;
    }

    public static void RemoveKeysDeduction(int amount)
    {
        if (amount < 0) Log.Error("Cannot remove negative here.");
        else held.Value.Keys = Math.Max(held.Value.Keys - amount, 0);
    }

    /// <summary>Leaves out nothing any more, and lets the displays catch up.</summary>
    public static void ClearAll()
    {
        // Reset before the message goes out, so an observer that reads the totals finds zeros and
        // doesn't set off DropTooMuch again.
        held.Value = (0, 0);
        NotificationCenter.Post("UpdatePlayerStats");
    }

    static void DropTooMuch(string what, decimal deducted, string owned, decimal balance)
    {
        Log.Error($"GUI Display Update: UI Deductible {what} ({deducted}) > {owned} ({balance})! Something probably messed up. Resetting Deductible.");
        ClearAll();
    }
}
