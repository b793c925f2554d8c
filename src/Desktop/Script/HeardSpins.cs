using System.Globalization;
using System.Text.RegularExpressions;

namespace Brightwin.Desktop;

/// <summary>What the spins of a recording sounded like, by what they have brought.</summary>
sealed partial class HeardSpins
{
    const string Loss = "loss";
    const double LongestFanfare = 9, BeforeLoudest = 1, Block = 0.4;

    /// <summary>The sound that says how much was won; the greatest counts.</summary>
    static readonly (string Size, string Sound)[] sizes =
        [(Loss, ""), ("tiny", "tinyWin"), ("small", "smallWin"), ("middle", "midWin"), ("middle", "fiveOfAKind"), ("big", "bigWin"), ("jackpot", "jackpotWin")];

    readonly List<(double At, string What, string Sound)> lines;
    readonly List<double> course;
    readonly Dictionary<string, List<double>> found = [];

    /// <param name="log">As <see cref="SoundRecording"/> writes it.</param>
    /// <param name="course">How loud each 0.4 seconds of its effects are, ten a second.</param>
    public HeardSpins(IEnumerable<string> log, List<double> course)
    {
        this.course = course;
        lines = [.. log.Select(line => line.Split(' ', 3)).Select(words => (double.Parse(words[0], CultureInfo.InvariantCulture), words[1], words.ElementAtOrDefault(2) ?? ""))];
        var begins = lines.Where(line => line.Sound == News.OnSlotsEngine_SpinStarted).Select(line => line.At).ToList();
        foreach (var (from, to) in begins.Zip(begins.Skip(1).Append(double.MaxValue))) Add(from, to);
        BySize = [.. found.OrderBy(size => Array.FindIndex(sizes, one => one.Size == size.Key))];

        var begun = lines.Where(line => line.What == "plays" && line.At < lines[^1].At - LongestFanfare && !line.Sound.EndsWith("Music")).CountBy(line => line.Sound);
        var over = lines.Where(line => line.What is "ended" or "stopped").CountBy(line => line.Sound).ToDictionary();
        Endless = [.. begun.Where(sound => sound.Value > over.GetValueOrDefault(sound.Key)).Select(sound => sound.Key)];
        Dropped = lines.Count(line => line.What == "drops");
    }

    /// <summary>The loudest moment of each spin, from losses to jackpots.</summary>
    public List<KeyValuePair<string, List<double>>> BySize { get; }

    /// <summary>The loudest moment of all losses: its level, its second, and what has begun shortly before.</summary>
    public (double Level, double At, string Sounds) LoudestLoss { get; private set; } = (double.MinValue, 0, "");

    /// <summary>Sounds that were begun more often than they have ended.</summary>
    public string[] Endless { get; }

    public int Dropped { get; }

    void Add(double from, double to)
    {
        var (played, rings) = (PlayedIn(from, to), FanfaresEnd(from));
        if (lines.Find(line => line.What == "loses" && line.At >= from && line.At < to) is { What: not null } loss)
        {
            // what still rings of the win before tells nothing of this spin, and neither does a new level, nor what its series has won before
            var after = loss.Sound == "respin" ? OfSeries() : NewLevel();
            var (begin, end) = (Math.Max(from, rings), played.Find(line => after.IsMatch(line.Sound)).At is > 0 and var told ? told : to);
            if (begin < end) KeepLoss(begin, end);
            return;
        }

        var size = Array.FindLast(sizes, size => played.Exists(line => line.Sound.Contains(size.Sound)));
        var stop = played.Find(line => line.Sound.EndsWith("reelStopSound"));
        if (size.Size == Loss || stop.At == 0 || rings > stop.At) return;
        var begins = played.Find(line => line.Sound.Contains(size.Sound)).At;
        var next = lines.Find(line => line.At > to && line.Sound.EndsWith("reelStopSound")).At;
        // such as that of free spins, which any win may bring
        if (played.Exists(line => line.At >= begins && Fanfare().IsMatch(line.Sound) && !line.Sound.Contains(size.Sound) && !line.Sound.EndsWith("cashBack"))) return;
        var isCutOff = lines.Exists(line => line.What == "stopped" && line.At > begins && line.At < begins + LongestFanfare && line.Sound.Contains(size.Sound));
        if (!isCutOff) Keep(size.Size, LoudestIn(begins, Math.Min(begins + LongestFanfare, next > 0 ? next : double.MaxValue)).Level);
    }

    void KeepLoss(double from, double to)
    {
        var (level, at) = LoudestIn(from, to);
        Keep(Loss, level);
        if (level > LoudestLoss.Level) LoudestLoss = (level, at, string.Join(' ', PlayedIn(Math.Max(from, at - BeforeLoudest), at + Block).Select(line => line.Sound.Split('/')[^1])));
    }

    void Keep(string size, double level)
    {
        if (!found.TryGetValue(size, out var levels)) found[size] = levels = [];
        levels.Add(level);
    }

    List<(double At, string What, string Sound)> PlayedIn(double from, double to) => lines.FindAll(line => line.What == "plays" && line.At >= from && line.At < to);

    /// <summary>When the last fanfare is over that had begun by then, with its coins; 0 = there was none.</summary>
    double FanfaresEnd(double by) => PlayedIn(by - LongestFanfare, by).Where(line => Fanfare().IsMatch(line.Sound) || line.Sound.Contains("/coin"))
        .Select(fanfare => lines.Find(line => line.At > fanfare.At && line.What is "ended" or "stopped" && line.Sound == fanfare.Sound).At).DefaultIfEmpty().Max();

    (double Level, double At) LoudestIn(double from, double to)
    {
        var first = Math.Min((int)(from * 10), course.Count - 1);
        var last = Math.Max(first, (int)Math.Min((to - Block) * 10, course.Count - 1));
        var level = course[first..(last + 1)].Max();
        return (level, course.IndexOf(level, first) / 10.0);
    }

    [GeneratedRegex("levelUp")]
    private static partial Regex NewLevel();

    [GeneratedRegex("levelUp|bigWin|/coin")]
    private static partial Regex OfSeries();

    [GeneratedRegex("Win|levelUp|fiveOfAKind|freeSpinsStart|cashBack")]
    private static partial Regex Fanfare();
}
