using System.Globalization;

namespace Brightwin.Desktop;

/// <summary>shot WHAT FILE.png [--size 1280x720] [--seconds 2] [--variant NAME]: draws a screen off screen.</summary>
public static class ShotCommand
{
    public static CommandResult Run(Arguments arguments)
    {
        var (width, height) = Size(arguments.Option("size", "1280x720"));
        var seconds = arguments.Option("seconds", 2f);
        var variant = arguments.Variant();
        var what = arguments.Word("What to draw");
        var file = arguments.Word("The file");
        arguments.End();

        using var display = Display.OffScreen(width, height);
        using var host = new GameHost(new() { Seed = 1, Variant = variant });
        Screens.Open(host, what, display);
        host.Run(seconds);
        host.Shoot(file);
        return new(new { what, file });
    }

    static (int Width, int Height) Size(string text)
    {
        var words = text.Split('x');
        if (words.Length == 2 && Pixels(words[0]) is { } width && Pixels(words[1]) is { } height) return (width, height);
        throw new ArgumentException($"--size can't be \"{text}\": it is two numbers from 16 to 8192, such as 1280x720.");
    }

    static int? Pixels(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var pixels) && pixels is >= 16 and <= 8192 ? pixels : null;
}
