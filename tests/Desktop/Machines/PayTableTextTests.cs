using System.Text.RegularExpressions;

namespace Brightwin.Tests;

/// <summary>Sentences of the pay tables that name reels, held against the strips.</summary>
public sealed partial class PayTableTextTests
{
    [Fact]
    public void A_symbol_lands_on_the_reels_that_its_rule_names()
    {
        using var world = new World();
        var texts = TextTable.Of("en");
        var (wrong, read) = (new List<string>(), 0);

        foreach (var level in LevelManager.Instance!.AllMachines)
        {
            var machine = new MachineKind(level.machineType, level.factoryMode).Create();
            foreach (var symbol in machine.reelsData.SelectMany(strip => strip).Distinct())
            {
                var key = new[] { $"rule_{level.levelName}_{symbol}", $"rule_{level.machineType}_{symbol}" }.FirstOrDefault(texts.ContainsKey);
                if (key is null || Places().Match(texts[key]) is not { Success: true } match) continue;

                read++;
                var named = match.Groups["reel"].Captures.Select(reel => int.Parse(reel.Value)).ToList();
                if (match.Value.Contains(" to ")) named = [.. Enumerable.Range(named[0], named[^1] - named[0] + 1)];
                var actual = Enumerable.Range(1, machine.numberOfReels).Where(reel => machine.reelsData[reel - 1].Contains(symbol));
                if (!named.SequenceEqual(actual)) wrong.Add($"{key} = {texts[key]}\n  It lands on {string.Join(", ", actual)}.");
            }
        }

        Assert.True(read > 30);
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    // "3 on reels 1, 3 and 5", "One each on reels 1 and 5", "Lands on reel 5", "On reels 2 to 5"
    [GeneratedRegex(@"(?:(?:One each|\d|[Ll]ands|[Ll]ands in stacks) on|\| On|Fill) reels? (?:(?<reel>\d)(?:, | and | to )?)+")]
    private static partial Regex Places();
}
