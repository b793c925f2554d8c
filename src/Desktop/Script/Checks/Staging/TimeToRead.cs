/*
 * Finds texts that go or get covered before they could be read. Whenever a text goes, Judge adds
 * its time in sight to the tally of its place, and TooShort sums up the tallies at the end of the
 * run. Look follows the other way to lose a text, a new window over it: the text is first at risk,
 * then covered, and told if it goes while covered. A tap shortly before excuses both, as the
 * player himself has moved on.
 */
using System.Text.RegularExpressions;

namespace Brightwin.Desktop;

/// <summary>Whatever says something stays in sight for as long as it takes to read, and nothing comes over it before.</summary>
sealed partial class TimeToRead
{
    const double Shortest = 1, UntilCovered = 0.4, AfterTap = 1.2;
    const int FewestLetters = 5, MostLooked = 4;

    readonly DriveRun run;
    readonly ReadTexts texts;
    readonly Action<string> tell;
    readonly Dictionary<string, (int Times, int Short, double Least, string First)> all = [];
    readonly List<ReadTexts.Reading> covered = [];
    List<ReadTexts.Reading> atRisk = [];
    HashSet<SceneObject> windows = [];
    SceneObject? cover;
    double coveredAt, tappedAt = double.MinValue;

    public TimeToRead(DriveRun run, ReadTexts texts, Action<string> tell)
    {
        (this.run, this.texts, this.tell) = (run, texts, tell);
        texts.Gone += Judge;
        run.Await(atEnd => atEnd ? TooShort() : null);
    }

    // buttons and the field that names the win are there again afterwards
    static bool Speaks(ReadTexts.Reading text) =>
        !text.TakesTurns && Markup().Replace(text.Text, "").Count(char.IsLetter) >= FewestLetters && !text.Label.Destroyed && text.Label.Object.GetAbove<Button>() is null && text.Label.Object.GetAbove<SumField>() is null;

    void Judge(ReadTexts.Reading gone, double now)
    {
        if (!Speaks(gone) || now - tappedAt < AfterTap || MachineSteps.IsCovered) return;
        var seconds = now - gone.Since;
        var place = gone.Place;
        var known = all.TryGetValue(place, out var before) ? before : (Times: 0, Short: 0, Least: double.MaxValue, First: "");
        var isShort = seconds < Shortest;
        // The description stays that of the first short stay at this place, while the least time
        // may come from a later one.
        all[place] = (known.Times + 1, known.Short + (isShort ? 1 : 0), Math.Min(known.Least, seconds),
            isShort && known.First == "" ? FormattableString.Invariant($"{now:0.00} s {SlotMachine.Current.type} {SlotMachine.Current.spinType}: {gone}") : known.First);
    }

    /// <summary>
    /// A place is listed only if more than half of its stays were short: 2 of 4 pass, 3 of 5 are
    /// told.
    /// </summary>
    string? TooShort()
    {
        // what mostly stays long enough goes early only with the screen around it
        var found = all.Values.Where(text => text.Short * 2 > text.Times).Select(text => FormattableString.Invariant($"{text.First}, {text.Least:0.00} s, {text.Short} of {text.Times} times")).ToList();
        return found.Count == 0 ? null : "texts go before they can be read:\n  " + string.Join("\n  ", found);
    }

    public void Tap(double now) => tappedAt = now;

    public void Look(double now)
    {
        var before = windows;
        windows = [.. Find.All<QueuedWindow>().Select(static window => window.Object).Where(ListedWindow.IsOnScreen)];
        if (windows.FirstOrDefault(window => !before.Contains(window)) is { } come && now - tappedAt > AfterTap)
        {
            (cover, coveredAt) = (come, now);
            // With a window at 10.0 s, a text from 9.4 s is at risk, and one from 8.9 s isn't,
            // having had its second. The number is limited because Eye draws the whole screen
            // twice for a text.
            atRisk = texts.Shown.Where(text => Speaks(text) && now - text.Since < Shortest && !IsBelow(text.Label.Object, come)).Take(MostLooked).ToList();
        }
        if (atRisk.Count > 0 && now - coveredAt > UntilCovered)
        {
            covered.AddRange(atRisk.Where(text => !text.Label.Destroyed && ListedWindow.IsSeen(text.Label) && !Eye.Sees(run, text.Label)));
            atRisk = [];
        }
        if (covered.Count == 0) return;
        // whatever outlasts the window can be read after it
        foreach (var text in covered.Where(text => text.Label.Destroyed || !ListedWindow.IsSeen(text.Label)))
            tell(FormattableString.Invariant($"{cover!.Name} has covered {text}, which had been there for {coveredAt - text.Since:0.0} s"));
        // Texts just told leave the list here, so the next look doesn't tell them again; those
        // still in sight when the window has gone leave it untold.
        covered.RemoveAll(text => cover is not { Destroyed: false, Active: true } || text.Label.Destroyed || !ListedWindow.IsSeen(text.Label));
    }

    static bool IsBelow(SceneObject place, SceneObject top)
    {
        for (SceneObject? at = place; at is not null; at = at.Parent)
            if (at == top) return true;
        return false;
    }

    [GeneratedRegex(@"<[^>]*>|\[[^\]]*\]")]
    private static partial Regex Markup();
}
