namespace Brightwin.Tests;

/// <summary>
/// What strips and pay tables return in the long run, worked out from probabilities and with rules of its own:
/// nothing here is drawn, and nothing of the machines' tally is used.
/// </summary>
static class StripMath
{
    /// <summary>Chance of each symbol on one cell of a reel: every stop is equally likely.</summary>
    public static Dictionary<string, double> CellChances(string[] strip) =>
        strip.CountBy(symbol => symbol).ToDictionary(pair => pair.Key, pair => (double)pair.Value / strip.Length);

    /// <summary>Mean pay of one line, in bets, and its chance to pay at all.</summary>
    public static (double Pay, double Hit) Line(Dictionary<string, double>[] cells, IReadOnlyDictionary<string, int[]> pays, IReadOnlyDictionary<string, string> families)
    {
        var (pay, hit) = (0.0, 0.0);
        Go([], 1);
        return (pay, hit);

        void Go(string[] symbols, double chance)
        {
            if (symbols.Length < cells.Length)
            {
                foreach (var (symbol, part) in cells[symbols.Length]) Go([.. symbols, symbol], chance * part);
                return;
            }

            var won = LinePay(symbols, pays, families);
            pay += won * chance;
            if (won > 0) hit += chance;
        }
    }

    static int LinePay(string[] symbols, IReadOnlyDictionary<string, int[]> pays, IReadOnlyDictionary<string, string> families)
    {
        var run = symbols.TakeWhile(symbol => symbol == "wi" || char.IsDigit(symbol[0])).ToArray();

        for (var length = run.Length; length >= 2; length--)
        {
            var wilds = run[..length].Count(symbol => symbol == "wi");
            var kinds = run[..length].Where(symbol => symbol != "wi").Distinct().ToArray();
            if (kinds.Length > 1 && kinds.Select(kind => families[kind]).Distinct().Count() > 1) continue;

            var key = kinds.Length switch { 0 => "wi", 1 => kinds[0], _ => families[kinds[0]] };
            return (pays.GetValueOrDefault(key + string.Concat(Enumerable.Repeat("wi", wilds))) ?? pays[key])[length - 2];
        }

        return 0;
    }

    /// <summary>Mean pay of all ways, in bets.</summary>
    public static double Ways(string[][] strips, IReadOnlyDictionary<string, int[]> pays)
    {
        var total = 0.0;

        foreach (var (symbol, values) in pays.Where(pair => char.IsDigit(pair.Key[0])))
        {
            var ways = 1.0;

            for (var reel = 0; reel < strips.Length; reel++)
            {
                var counts = WindowCounts(strips[reel], symbol, "wi");
                if (reel >= 2) total += values[reel - 2] * ways * counts.GetValueOrDefault(0);
                ways *= counts.Sum(pair => pair.Key * pair.Value);
            }

            total += values[^1] * ways;
        }

        return total;
    }

    /// <summary>Chance of each number of such symbols on the whole board.</summary>
    public static Dictionary<int, double> BoardCounts(IEnumerable<string[]> strips, string symbol)
    {
        var board = new Dictionary<int, double> { [0] = 1 };

        foreach (var strip in strips)
        {
            board = (from a in board
                     from b in WindowCounts(strip, symbol)
                     group a.Value * b.Value by a.Key + b.Key).ToDictionary(sums => sums.Key, sums => sums.Sum());
        }

        return board;
    }

    static Dictionary<int, double> WindowCounts(string[] strip, params string[] symbols) => Enumerable.Range(0, strip.Length)
        .CountBy(stop => Enumerable.Range(stop, 3).Count(position => symbols.Contains(strip[position % strip.Length])))
        .ToDictionary(pair => pair.Key, pair => (double)pair.Value / strip.Length);
}
