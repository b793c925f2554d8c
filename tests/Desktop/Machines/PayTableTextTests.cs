/*
 * Reads the reel numbers out of English pay-table sentences and compares them with the strips that
 * hold the symbol. RulesOf does the work for both tests: it finds a symbol's text, parses it with
 * Places and yields the named reels beside the actual ones. Rules without a recognised phrase are
 * skipped.
 */
using System.Text.RegularExpressions;
using Brightwin.Desktop;

namespace Brightwin.Tests;

/// <summary>Sentences of the pay tables that name reels, held against the strips.</summary>
public sealed partial class PayTableTextTests
{
    [Theory]
    [MemberData(nameof(TourTests.Machines), MemberType = typeof(TourTests))]
    public void A_symbol_lands_on_the_reels_that_its_rule_names(string machine)
    {
        using var world = new World();
        Assert.All(RulesOf(MachineNames.Level(machine)), rule => Assert.True(rule.Named.SequenceEqual(rule.Actual), $"{rule.Text}\n  It lands on {string.Join(", ", rule.Actual)}."));
    }

    [Fact]
    public void Most_ways_to_name_reels_are_understood()
    {
        using var world = new World();
        // A pattern that matched nothing would leave the other test with empty lists, which pass.
        // This total makes that visible.
        Assert.True(LevelManager.Instance!.AllMachines.Sum(level => RulesOf(level).Count()) > 30);
    }

    /// <summary>The rules that name reels, with those on which their symbols are.</summary>
    static IEnumerable<(string Text, int[] Named, int[] Actual)> RulesOf(LevelDefinition level)
    {
        var (texts, machine) = (TextTable.Of("en"), level.Kind.Create());
        foreach (var symbol in machine.reelsData.SelectMany(strip => strip).Distinct())
        {
            // A text for the level takes precedence over one for its machine type.
            var key = new[] { $"rule_{level.levelName}_{symbol}", $"rule_{level.machineType}_{symbol}" }.FirstOrDefault(texts.ContainsKey);
            if (key is null || Places().Match(texts[key]) is not { Success: true } match) continue;

            int[] named = [.. match.Groups["reel"].Captures.Select(reel => int.Parse(reel.Value))];
            // A range captures just its ends: "reels 2 to 5" gives 2 and 5, which become 2, 3, 4
            // and 5.
            if (match.Value.Contains(" to ")) named = [.. Enumerable.Range(named[0], named[^1] - named[0] + 1)];
            // Texts count reels from 1, strips from 0.
            yield return ($"{key} = {texts[key]}", named, [.. Enumerable.Range(1, machine.numberOfReels).Where(reel => machine.reelsData[reel - 1].Contains(symbol))]);
        }
    }

    // "3 on reels 1, 3 and 5", "One each on reels 1 and 5", "Lands on reel 5", "On reels 2 to 5"
    [GeneratedRegex(@"(?:(?:One each|\d|[Ll]ands|[Ll]ands in stacks) on|\| On|Fill) reels? (?:(?<reel>\d)(?:, | and | to )?)+")]
    private static partial Regex Places();
}
