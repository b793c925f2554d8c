namespace Brightwin;

/// <summary>The endings of places: "st", "nd", "rd" and "th". On a label it shows that of a number which stands beside it.</summary>
public sealed class Ordinal : Component
{
    public Label label;

    public void SetOrdinalString(int n) => label.text = AddOrdinal(n);

    public static string AddOrdinal(int n) => (n % 100, n % 10) switch
    {
        (11 or 12 or 13, _) => "th",
        (_, 1) => "st",
        (_, 2) => "nd",
        (_, 3) => "rd",
        _ => "th",
    };

    /// <summary>The number with its ending, such as 1,021st.</summary>
    public static string GetOrdinalFormat(int n) => n.ToString("#,##0") + AddOrdinal(n);
}
