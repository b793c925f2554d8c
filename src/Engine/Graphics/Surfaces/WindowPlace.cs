using System.Globalization;

namespace Brightwin.Engine;

/// <summary>Where a window stands, in the units in which the desktop measures.</summary>
/// <param name="Look">How it fills the screen; the rest then says where it stands when it doesn't.</param>
public sealed record WindowPlace(int X, int Y, int Width, int Height, WindowLook Look = WindowLook.Normal)
{
    public const int UsualWidth = 1280, UsualHeight = 720;

    /// <summary>Reads what <see cref="ToString"/> has written.</summary>
    public static WindowPlace Parse(string text)
    {
        var words = text.Split(' ');
        if (words.Length != 5 || !Enum.TryParse<WindowLook>(words[4], out var look)) throw new FormatException("It holds no place of a window.");
        var numbers = Array.ConvertAll(words[..4], word => int.Parse(word, CultureInfo.InvariantCulture));
        return new(numbers[0], numbers[1], numbers[2], numbers[3], look);
    }

    public override string ToString() => FormattableString.Invariant($"{X} {Y} {Width} {Height} {Look}");
}

public enum WindowLook
{
    Normal,
    Maximised,
    FullScreen,
}
