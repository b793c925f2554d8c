using System.Text.RegularExpressions;

namespace Brightwin.Tests;

/// <summary>Notes how many free spins the paid spins of a machine win, and holds them against the numbers in its pay table.</summary>
sealed partial class PromisedFreeSpins
{
    readonly SortedSet<int> won = [];
    SpinType spunLast;

    public PromisedFreeSpins() => NotificationCenter.DefaultCenter!.Posted += note =>
    {
        if (note.name == News.OnSlotsEngine_SpinStarted) Follow(SlotMachine.Current);
    };

    /// <summary>A rule that names no number before "free spins" promises none.</summary>
    public void Check(string machine)
    {
        var promises = MachineRules.All().Where(rule => Numbers().IsMatch(TextOf(rule))).ToList();
        if (promises.Count == 0) return;
        foreach (var spins in won)
            Assert.True(promises.Exists(rule => Allows(TextOf(rule), spins)), $"{machine} gave {spins} free spins, but its pay table says:\n{string.Join('\n', promises.Select(KeyAndText))}");
    }

    void Follow(SlotMachine machine)
    {
        if (machine.spinType == SpinType.FREESPIN && spunLast == SpinType.NORMAL) won.Add(machine.GetTokenCount(SpinType.FREESPIN) + 1);
        spunLast = machine.spinType;
    }

    static bool Allows(string text, int spins) => Numbers().Matches(text).Any(match =>
    {
        var numbers = match.Groups["number"].Captures.Select(number => int.Parse(number.Value)).ToList();
        return numbers.Contains(spins)
            || (match.Value.Contains(" to ") && spins > numbers[0] && spins < numbers[^1])
            || (text[..match.Index].EndsWith("at least ") && spins > numbers[0]);
    });

    static string TextOf(MachineRule rule) => $"{rule.Header} | {rule.Text}";

    static string KeyAndText(MachineRule rule) => $"{TextTable.Of("en").First(entry => entry.Value.EndsWith(rule.Text)).Key} = {TextOf(rule)}";

    // "7 free spins", "10, 15 or 20 free spins", "8 to 50 free spins", but not "5 free spins each"
    [GeneratedRegex(@"(?:(?<number>\d+)(?:, | or | to | ))+free spins(?! each)", RegexOptions.IgnoreCase)]
    private static partial Regex Numbers();
}
