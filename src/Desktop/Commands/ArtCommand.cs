/*
 * Paints one sheet off screen and saves it as a PNG. Run takes the two words and does the saving;
 * Paint decides what the first word means and paints it inside a world that ends with the
 * painting. Cause digs out the first real error, because drawings can fail inside an
 * AggregateException.
 */
using Brightwin.Painting;
using SkiaSharp;

namespace Brightwin.Desktop;

/// <summary>Draws a machine's art, the choices of an art file, or themes and pictures, large on one sheet.</summary>
public static class ArtCommand
{
    [Command("art WHAT FILE.png", "draws a machine's art, the \"choices\" of an art file, a theme class or pictures, large on one sheet, or the program's \"icon\"")]
    public static CommandResult Run(Arguments arguments)
    {
        var what = arguments.Word("What to draw");
        var file = arguments.Word("The file");
        arguments.End();

        using var sheet = Paint(what);
        using var png = sheet.Encode(SKEncodedImageFormat.Png, 100);
        // The path is made full first: a bare file name has an empty folder part, which
        // CreateDirectory refuses.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, png.ToArray());
        return new(new { what, file });
    }

    static SKBitmap Paint(string what)
    {
        using var world = new World();
        try
        {
            if (what == "choices") return Proofs.OfChoices();
            if (what == "icon") return AppIcon.Paint();
            // A lobby name is turned into its level name, and any other text stays as it is. If no
            // art is found under that name, the text is split at its spaces, so "A B" asks for two
            // drawings on one sheet.
            var machine = LevelManager.Instance!.AllMachines.Find(level => level.displayName == what)?.levelName ?? what;
            return Resources.Load<MachineArt>("art/" + machine) is { } art ? Proofs.OfMachine(art) : Proofs.Of(what.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        }
        catch (Exception e) when (Cause(e) is FormatException or KeyNotFoundException)
        {
            // CommandTable.Explain prints the message of this type alone. The bare FormatException
            // or KeyNotFoundException would be reported as a surprise, with a file of details.
            throw new InvalidDataException(Cause(e).Message, e);
        }
    }

    /// <summary>The drawings of a sheet are painted side by side, and several can fail.</summary>
    static Exception Cause(Exception e) => e is AggregateException all ? all.Flatten().InnerExceptions[0].GetBaseException() : e.GetBaseException();
}
