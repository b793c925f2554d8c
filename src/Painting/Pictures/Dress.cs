using System.Globalization;

namespace Brightwin.Painting;

/// <summary>
/// The words in the brackets of a picture such as "seven(#1C5CF0,Silver,Stripes)". Each is known by its kind, so their order
/// counts only among those of one kind. Each call takes the next word of its kind.
/// </summary>
sealed class Dress(string picture, string words)
{
    readonly List<string> left = Split(words);

    public string Colour(string otherwise) => Take(word => word[0] == '#') ?? otherwise;

    public Ramp Metal(Ramp otherwise) => Take(Ramp.IsMetal) is { } name ? Ramp.Named(name) : otherwise;

    public float Number(float otherwise) => Take(word => word.All(sign => char.IsDigit(sign) || sign == '.')) is { } text ? float.Parse(text, CultureInfo.InvariantCulture) : otherwise;

    public T Choice<T>(T otherwise) where T : struct, Enum => Take(Enum.GetNames<T>().Contains) is { } name ? Enum.Parse<T>(name) : otherwise;

    /// <summary>Another picture, or nothing.</summary>
    public Form[] Picture() => Take(PictureBook.Has) is { } name ? PictureBook.Open(name) : [];

    /// <summary>The first word whatever it is, with "_" for a blank; ask for it before all others.</summary>
    public string Word() => (Take(_ => true) ?? throw new FormatException($"'{picture}' lacks its first word")).Replace('_', ' ');

    /// <summary>Complains about what nobody asked for.</summary>
    public void End()
    {
        if (left.Count > 0) throw new FormatException($"'{picture}' can't wear '{left[0]}'");
    }

    string? Take(Predicate<string> fits)
    {
        var word = left.Find(fits);
        if (word is not null) left.Remove(word);
        return word;
    }

    // commas in inner brackets belong to the inner picture
    static List<string> Split(string words)
    {
        var found = new List<string> { "" };
        var depth = 0;
        foreach (var sign in words)
        {
            depth += sign == '(' ? 1 : sign == ')' ? -1 : 0;
            if (sign == ',' && depth == 0) found.Add("");
            else found[^1] += sign;
        }
        return found.FindAll(word => word != "");
    }
}
