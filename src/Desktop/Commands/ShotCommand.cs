namespace Brightwin.Desktop;

/// <summary>shot WHAT FILE.png [--size 1280x720] [--seconds 2] [--variant NAME]: draws a screen off screen.</summary>
public static class ShotCommand
{
    public static CommandResult Run(Arguments arguments)
    {
        var (width, height) = arguments.Size();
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
}
