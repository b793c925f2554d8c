/*
 * Formats the amount on the stack, between gaps left for prefix and suffix, and builds strings
 * only when the 96 characters don't suffice.
 */
namespace Brightwin;

/// <summary>Writes amounts into labels; numbers that run make no string a frame.</summary>
public static class AmountText
{
    public static void ShowAmount(this Label label, decimal amount, string format = Game.numberFormatInt, string prefix = "", string suffix = "")
    {
        Span<char> text = stackalloc char[96];
        var around = prefix.Length + suffix.Length;
        // The length test must come first: with too long a prefix and suffix the slice would
        // throw.
        if (around >= text.Length || !amount.TryFormat(text[prefix.Length..^suffix.Length], out var written, format))
        {
            label.text = prefix + amount.ToString(format) + suffix;
            return;
        }
        prefix.CopyTo(text);
        suffix.CopyTo(text[(prefix.Length + written)..]);
        label.SetText(text[..(around + written)]);
    }
}
