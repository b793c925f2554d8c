/*
 * Keeps one running sum of credits and one of keys that the displays leave out. The Add and Remove
 * methods change them through shared helpers, which log and ignore a negative amount. Reading a
 * sum also checks it: when it exceeds what the player owns, both sums are dropped and the displays
 * are told to refresh.
 */
using System.Numerics;

namespace Brightwin;

/// <summary>What the balance displays leave out for now: amounts that the player owns and has yet to see arrive.</summary>
public static class PlayerStatsUIDeductibles
{
    static readonly PerGame<(decimal Credits, int Keys)> held = new((0, 0));

    public static decimal credits
    {
        get
        {
            // With 500 held and a balance of 300, this read logs an error, clears credits and keys
            // alike, and answers 0.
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

    public static void AddCreditsDeduction(decimal amount) => held.Value.Credits = Add(held.Value.Credits, amount);

    public static void RemoveCreditsDeduction(decimal amount) => held.Value.Credits = Remove(held.Value.Credits, amount);

    /// <summary>The player may spend what he has yet to see arrive.</summary>
    internal static void LeaveOutAtMost(decimal balance) => held.Value.Credits = Math.Min(held.Value.Credits, balance);

    public static void AddKeysDeduction(int amount) => held.Value.Keys = Add(held.Value.Keys, amount);

    public static void RemoveKeysDeduction(int amount) => held.Value.Keys = Remove(held.Value.Keys, amount);

    /// <summary>Leaves out nothing any more, and lets the displays catch up.</summary>
    public static void ClearAll()
    {
        // Both sums must be zero before the news goes out: a display that reads them in response
        // would otherwise set off the same check again.
        held.Value = (0, 0);
        NotificationCenter.Post(News.UpdatePlayerStats);
    }

    static T Add<T>(T sum, T amount) where T : INumber<T>
    {
        if (!T.IsNegative(amount)) return sum + amount;
        Log.Error("Cannot add negative here.");
        return sum;
    }

    static T Remove<T>(T sum, T amount) where T : INumber<T>
    {
        // Stops at zero: taking 150 from a sum of 100 leaves 0, not a negative deduction that
        // would inflate the display.
        if (!T.IsNegative(amount)) return T.Max(sum - amount, T.Zero);
        Log.Error("Cannot remove negative here.");
        return sum;
    }

    static void DropTooMuch(string what, decimal deducted, string owned, decimal balance)
    {
        Log.Error($"GUI Display Update: UI Deductible {what} ({deducted}) > {owned} ({balance})! Something probably messed up. Resetting Deductible.");
        ClearAll();
    }
}
