namespace Brightwin.Engine;

/// <summary>Thrown for a content file that says something wrong; each line of the message names a path and a line.</summary>
public sealed class ContentError(IReadOnlyList<string> faults) : Exception(string.Join("\n", faults))
{
    public IReadOnlyList<string> Faults => faults;
}

/// <summary>Gathers all that is wrong with a file, so that it can be put right in one go.</summary>
sealed class Faults
{
    readonly List<(ContentPlace Place, string Text)> all = [];

    public int Count => all.Count;

    public void Add(ContentPlace place, string text) => all.Add((place, text));

    /// <summary>Tells for all faults since a count, found inside a part, which line uses the part.</summary>
    public void NameUser(int since, ContentPlace user)
    {
        for (var i = since; i < all.Count; i++)
            if (all[i].Place.File != user.File) all[i] = (all[i].Place, $"{all[i].Text} (used at {user})");
    }

    public void ThrowIfAny()
    {
        if (all.Count > 0) throw new ContentError(all.Select(f => $"{f.Place}: {f.Text}").Distinct().ToArray());
    }

    /// <summary>A question about the name that was probably meant, or <paramref name="otherwise"/> when none is near.</summary>
    public static string Near(string word, IEnumerable<string> names, string otherwise = "")
    {
        var best = "";
        var least = Math.Max(2, word.Length / 3) + 1;
        foreach (var name in names)
        {
            var distance = Distance(word.ToLowerInvariant(), name.ToLowerInvariant());
            if (distance < least) (best, least) = (name, distance);
        }
        return best == "" ? otherwise : $"; did you mean {best}?";
    }

    /// <summary>How many letters have to change to make one word of the other.</summary>
    static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            var diagonal = row[0];
            row[0] = i;
            for (var j = 1; j <= b.Length; j++)
            {
                var above = row[j];
                row[j] = Math.Min(Math.Min(row[j], row[j - 1]) + 1, diagonal + (a[i - 1] == b[j - 1] ? 0 : 1));
                diagonal = above;
            }
        }
        return row[^1];
    }
}
