using System.Globalization;
using System.Text.RegularExpressions;

namespace Brightwin.Desktop;

/// <summary>What the spins of a recording sounded like, by what they have brought.</summary>
sealed partial class HeardSpins
{
    const string Loss = "loss";
    const double LongestFanfare = 9, LastBounce = 0.5;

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

    /// <summary>Sounds that were begun more often than they have ended.</summary>
    public string[] Endless { get; }

    public int Dropped { get; }

    void Add(double from, double to)
    {
        var played = lines.FindAll(line => line.What == "plays" && line.At >= from && line.At < to);
        var stops = played.FindAll(line => line.Sound.EndsWith("reelStopSound"));
        // what still rings of the win before tells nothing of this spin
        if (stops.Count == 0 || lines.FindAll(line => line.At > from - LongestFanfare && line.At < stops[0].At && Fanfare().IsMatch(line.Sound)).Sum(line => line.What == "plays" ? 1 : -1) > 0) return;

        var size = Array.FindLast(sizes, size => played.Exists(line => line.Sound.Contains(size.Sound)));
        if (size.Size == Loss)
        {
            // a feature has its say, too
            if (played.TrueForAll(line => EverySpin().IsMatch(line.Sound))) Keep(Loss, stops[0].At, stops[^1].At + LastBounce);
            return;
        }
        var begins = played.Find(line => line.Sound.Contains(size.Sound)).At;
        var next = lines.Find(line => line.At > to && line.Sound.EndsWith("reelStopSound")).At;
        // such as that of free spins, which any win may bring
        if (played.Exists(line => line.At >= begins && Fanfare().IsMatch(line.Sound) && !line.Sound.Contains(size.Sound) && !line.Sound.EndsWith("cashBack"))) return;
        var isCutOff = lines.Exists(line => line.What == "stopped" && line.At > begins && line.At < begins + LongestFanfare && line.Sound.Contains(size.Sound));
        if (!isCutOff) Keep(size.Size, begins, Math.Min(begins + LongestFanfare, next > 0 ? next : double.MaxValue));
    }

    void Keep(string size, double from, double to)
    {
        if (!found.TryGetValue(size, out var levels)) found[size] = levels = [];
        levels.Add(course[Math.Min(course.Count - 1, (int)(from * 10))..Math.Min(course.Count, (int)(to * 10) + 1)].Max());
    }

    [GeneratedRegex("reelStop|spinButton|spinningSounds|spinLonger|SoundOverride|getWild|getStar|buttonClick|coin")]
    private static partial Regex EverySpin();

    [GeneratedRegex("Win|levelUp|fiveOfAKind|freeSpinsStart|cashBack")]
    private static partial Regex Fanfare();
}
