using System.Globalization;
using System.Text.RegularExpressions;

namespace Brightwin.Desktop;

/// <summary>All texts that a player can read now, each with the moment at which it came, and the numbers that he has read since a spin began.</summary>
sealed partial class ReadTexts
{
    /// <summary>A number that has grown so often counts up, and isn't one that has changed.</summary>
    const int StepsOfCount = 4;

    const double SecondsBetweenSteps = 0.12;

    const int NamesTold = 3;

    readonly Dictionary<Label, Reading> shown = [];
    readonly HashSet<decimal> numbers = [];

    /// <summary>A label has counted up to its number; it says when it began.</summary>
    public event Action<Reading>? Counted;

    /// <summary>A text has gone, or another one stands in its place.</summary>
    public event Action<Reading, double>? Gone;

    /// <summary>A text that is in sight.</summary>
    public sealed class Reading
    {
        public required Label Label { get; init; }

        /// <summary>The last names on the way to it.</summary>
        public required string Place { get; init; }

        public required string Text { get; set; }

        /// <summary>The first number in it.</summary>
        public decimal? Number { get; set; }

        /// <summary>When these words came, and when this number did.</summary>
        public double Since { get; set; }

        public double NumberSince { get; set; }

        /// <summary>How often the number has grown without a pause, from when and until when.</summary>
        public int Growth { get; set; }

        public double GrowsSince { get; set; }

        public double GrewAt { get; set; }

        /// <summary>It changes places with others by the clock, and tells of no spin: a sign of which the content says so.</summary>
        public bool TakesTurns { get; init; }

        public override string ToString() => $"\"{Text}\" of {Place}";
    }

    public IEnumerable<Reading> Shown => shown.Values;

    /// <summary>Whether a sum has been read, or two that make it.</summary>
    public bool HasRead(decimal sum) => numbers.Contains(sum) || numbers.Any(part => part > 0 && part < sum && numbers.Contains(sum - part));

    /// <summary>Another screen comes: what this one showed goes with it, and not by itself.</summary>
    public void Forget() => shown.Clear();

    public void Look(double now)
    {
        var present = Find.All<Label>().Where(static label => label.text != "" && ListedWindow.IsSeen(label)).ToHashSet();
        foreach (var (label, old) in shown.Where(entry => !present.Contains(entry.Key)).ToArray())
        {
            shown.Remove(label);
            Gone?.Invoke(old, now);
        }
        foreach (var label in present) Read(label, now);
    }

    void Read(Label label, double now)
    {
        if (!shown.TryGetValue(label, out var reading))
        {
            shown[label] = reading = new()
            {
                Label = label,
                Place = PlaceOf(label),
                Text = label.text,
                Number = NumberIn(label.text),
                Since = now,
                NumberSince = now,
                TakesTurns = IsTagged(label.Object, "TakesTurns"),
            };
        }
        else if (reading.Text != label.text) Change(reading, label.text, now);
        else if (reading.Growth >= StepsOfCount && now - reading.GrewAt > SecondsBetweenSteps)
        {
            Counted?.Invoke(reading);
            reading.Growth = 0;
        }
        // a sum that grows with each respin stands in between
        if (reading.Number is { } number && (reading.Growth == 0 || now - reading.GrewAt > SecondsBetweenSteps)) numbers.Add(number);
    }

    static bool IsTagged(SceneObject place, string tag) => place.Tag == tag || (place.Parent is { } above && IsTagged(above, tag));

    static string PlaceOf(Label label) => string.Join('/', label.Object.Path.Split('/').Where(name => name != "").TakeLast(NamesTold));

    void Change(Reading reading, string text, double now)
    {
        var number = NumberIn(text);
        if (number > reading.Number)
        {
            if (reading.Growth++ == 0) reading.GrowsSince = now;
            reading.GrewAt = now;
        }
        else if (Amount().Replace(text, "") != Amount().Replace(reading.Text, ""))
        {
            Gone?.Invoke(reading, now);
            reading.Since = now;
        }
        if (number != reading.Number) reading.NumberSince = now;
        if (!(number > reading.Number)) reading.Growth = 0;
        (reading.Text, reading.Number) = (text, number);
    }

    /// <summary>Whether a text names credits and nothing else.</summary>
    public static bool IsSum(string text) => Sum().IsMatch(text);

    static decimal? NumberIn(string text) =>
        Amount().Match(text) is { Success: true } found && decimal.TryParse(found.Value, NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var number) ? number : null;

    [GeneratedRegex(@"^\+?\d{1,3}(,\d{3})+$")]
    private static partial Regex Sum();

    [GeneratedRegex(@"\d{1,3}(,\d{3})+|\d+")]
    private static partial Regex Amount();
}
