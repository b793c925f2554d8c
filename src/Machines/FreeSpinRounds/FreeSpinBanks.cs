namespace Brightwin.Machines;

public enum FreeSpinType { None = -1, Mini, Major, Mega }

/// <summary>Free spins that wait for their round: for each bet, a count of each kind.</summary>
public sealed class FreeSpinBanks
{
    const int GroupSize = 4;

    /// <summary>No play banks so many; a stored count beyond it is damaged.</summary>
    const int MostSpins = 10_000;

    /// <summary>Groups of bet, Mini, Major and Mega, in the order in which the bets were met.</summary>
    readonly List<decimal> freeSpinCounts = [];

    public int this[decimal bet, FreeSpinType kind]
    {
        get => (int)freeSpinCounts[getIndexForBet(bet) + 1 + (int)kind];
        set => freeSpinCounts[getIndexForBet(bet) + 1 + (int)kind] = value;
    }

    public List<string> ToTexts() => [.. freeSpinCounts.Select(StoredText.Of)];

    /// <summary>Of damaged texts the whole groups are kept.</summary>
    public void Load(IEnumerable<string> texts)
    {
        freeSpinCounts.Clear();

        foreach (var group in texts.Chunk(GroupSize))
        {
            var numbers = Array.ConvertAll(group, text => StoredText.TryDecimal(text, out var number) ? number : -1);
            if (numbers is [>= 0, _, _, _] && numbers.Skip(1).All(count => count is >= 0 and <= MostSpins)) freeSpinCounts.AddRange(numbers);
            else Log.Warn($"The banked free spins \"{string.Join(' ', group)}\" can't be read, and are dropped.");
        }
    }

    int getIndexForBet(decimal bet)
    {
        for (var index = 0; index < freeSpinCounts.Count; index += GroupSize)
            if (freeSpinCounts[index] == bet)
                return index;

        freeSpinCounts.AddRange([bet, 0, 0, 0]);
        return freeSpinCounts.Count - GroupSize;
    }
}
