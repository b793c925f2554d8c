/*
 * Simulates months of play for each betting habit and prints the outcome as a Markdown table. Run
 * plays the months in parallel into one flat array, cuts it into a group for each habit, and hands
 * the groups to PrintTable. There each call of Print makes one row, whose cells come from a
 * function over a group's months, often by way of OnMilestones and Median. The command fails if a
 * player who isn't bold was ruined.
 */
using System.Globalization;

namespace Brightwin.Desktop;

/// <summary>Measures how players fare who collect what is free.</summary>
public static class MonthCommand
{
    const decimal Million = 1_000_000;

    /// <summary>
    /// Must stay ascending and start at 1 or later: the last entry is also the number of days
    /// played, and OnMilestones looks up each of these days.
    /// </summary>
    static readonly int[] milestones = [1, 3, 7, 14, 30];

    [Command("month [--players 12] [--spins 250] [--seed 1] [--jobs 2] [--variant NAME]", "how careful, ordinary and bold players fare over 30 days who spin so often in each of two sessions a day and collect what is free; fails when one who isn't bold is ruined")]
    public static CommandResult Run(Arguments arguments)
    {
        var players = arguments.Option("players", 12);
        var spins = arguments.Option("spins", 250);
        var seed = arguments.Option("seed", 1UL);
        var jobs = arguments.Option("jobs", 2);
        var variant = arguments.Variant();
        arguments.End();
        // Later steps rely on this: with no players the groups would be empty, and Median has no
        // middle to take.
        if (players < 1 || spins < 1 || jobs < 1) throw new ArgumentException("--players, --spins and --jobs must be at least 1.");

        var habits = Enum.GetValues<BetHabit>();
        // The habits lie in blocks, one after another: with 12 players, 0 to 11 belong to the
        // first habit and 12 to 23 to the second.
        var months = new PlayedMonth[habits.Length * players];
        // The quotient picks the habit and the remainder the seed. With 12 players and seed 1, i =
        // 14 is the second habit with seed 3. Each habit gets the same seeds, so the groups can be
        // compared, and the seed doesn't depend on which thread runs the month.
        Parallel.For(0, months.Length, new ParallelOptions { MaxDegreeOfParallelism = jobs }, i =>
            months[i] = new PlayerMonth(habits[i / players], spins, seed + (ulong)(i % players), variant).Play(milestones[^1]));

        var byHabit = habits.Select((habit, i) => (habit, Months: months[(i * players)..((i + 1) * players)])).ToArray();
        PrintTable(byHabit);
        var ruined = byHabit.ToDictionary(group => group.habit.ToString(), group => group.Months.Count(month => month.SpinsToRuin is not null));
        // Bold players may be ruined without making the command fail; they are still counted in
        // the result.
        return new(new { players, ruined }, byHabit.All(group => group.habit == BetHabit.Bold || ruined[group.habit.ToString()] == 0));
    }

    static void PrintTable((BetHabit Habit, PlayedMonth[] Months)[] groups)
    {
        var days = $"on day {string.Join(", ", milestones)}";
        // A cell function is given the months alone, so the heading finds its habit by asking
        // which group holds this very array. A copy of the array would not be found.
        Print("", groups, months => groups.First(group => group.Months == months).Habit.ToString());
        Console.WriteLine("|---|" + string.Concat(groups.Select(_ => "---|")));
        Print($"level {days} (median)", groups, months => OnMilestones(months, standing => Median(standing.Select(one => (decimal)one.Level))));
        Print("credits then, in millions (median)", groups, months => OnMilestones(months, standing => Median(standing.Select(one => one.Credits)) / Million));
        Print("the poorest player's then", groups, months => OnMilestones(months, standing => standing.Min(one => one.Credits) / Million));
        Print("a spin then, in millions (median)", groups, months => OnMilestones(months, standing => Median(standing.Select(one => one.Price)) / Million));
        Print("spins that a level's coins pay then (median)", groups, months => OnMilestones(months, standing => Median(standing.Select(one => one.LevelCoins / one.Price))));
        Print("challenge of the adventure then (median)", groups, months => OnMilestones(months, standing => Median(standing.Select(one => (decimal)one.Challenge))));
        Print("offers of the timed challenge until then (average)", groups, months => OnMilestones(months, standing => (decimal)standing.Average(one => one.Races)));
        // Pools the sessions of the group before dividing, so a player with more sessions weighs
        // more. The percent sign in the format multiplies by 100: 0.125 becomes "12.5 %".
        Print("sessions that end for want of credits", groups, months => (months.Sum(month => month.BrokeSessions) / (double)months.Sum(month => month.Sessions)).ToString("0.0 %", CultureInfo.InvariantCulture));
        Print("ruined at least once", groups, months => $"{months.Count(month => month.SpinsToRuin is not null)} of {months.Length}");
        // Min passes over the players without a ruin and gives null when none was ruined, which
        // prints "never".
        Print("spins until the first ruin", groups, months => months.Min(month => month.SpinsToRuin)?.ToString(CultureInfo.InvariantCulture) ?? "never");
        // Gathers the sources over all groups first, so that each gets a row even if one habit
        // never earned from it; a missing source counts as 0 in the average.
        foreach (var source in groups.SelectMany(group => group.Months).SelectMany(month => month.Income.Keys).Distinct().Order())
            Print($"{source}, in millions", groups, months => Text(months.Average(month => month.Income.GetValueOrDefault(source)) / Million));
    }

    static void Print(string title, (BetHabit Habit, PlayedMonth[] Months)[] groups, Func<PlayedMonth[], string> cell) =>
        Console.WriteLine($"| {title} | {string.Join(" | ", groups.Select(group => cell(group.Months)))} |");

    /// <summary>
    /// Takes the standing of all players of the group on one day and reduces it to one number, for
    /// each milestone in turn. Day 1 is at index 0.
    /// </summary>
    static string OnMilestones(PlayedMonth[] months, Func<List<DayOfPlay>, decimal> value) =>
        string.Join(", ", milestones.Select(day => Text(value([.. months.Select(month => month.Days[day - 1])]))));

    /// <summary>
    /// With an odd count both indices meet at the middle one. With four values they are 1 and 2, so
    /// 1, 2, 3, 10 gives 2.5. The values must not be empty.
    /// </summary>
    static decimal Median(IEnumerable<decimal> values)
    {
        var sorted = values.Order().ToArray();
        return (sorted[(sorted.Length - 1) / 2] + sorted[sorted.Length / 2]) / 2;
    }

    /// <summary>
    /// Small numbers keep up to two decimals and others none: 3.456 becomes "3.46" and 12.6 becomes
    /// "13".
    /// </summary>
    static string Text(decimal value) => value.ToString(value < 10 ? "0.##" : "0", CultureInfo.InvariantCulture);
}
