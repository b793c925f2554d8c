/*
 * Turns the first word into either a single picture or a set of them, drawn by one Photographer.
 * Sets are filtered by --only and get contact sheets in the same folder; a single picture goes
 * straight to the named file. Failures gather in the photographer, so they are read after the
 * drawing, and one is enough to make the command fail.
 */
namespace Brightwin.Desktop;

/// <summary>Draws screens off screen.</summary>
public static class ShotCommand
{
    const string TourPrefix = "tour:";

    [Command(
        "shot WHAT FILE.png | shot windows|machines|tour:MACHINE DIR [--only A,B] [--size 1280x720] [--seconds 2] [--variant NAME] [--staff]",
        "draws lobby, store, clubs, adventure, machine:NAME, gallery or a window by its class; or all windows, all machines or a machine's features, with contact sheets")]
    public static CommandResult Run(Arguments arguments)
    {
        var (width, height) = arguments.Size();
        var photographer = new Photographer(new() { Seed = 1, Variant = arguments.Variant(), Staff = arguments.Flag("staff") }, width, height, arguments.Option("seconds", 2f));
        var only = arguments.Option("only", "").Split(',');
        var what = arguments.Word("What to draw");
        var place = arguments.Word("The file or folder");
        arguments.End();

        // Without --only the list holds one empty word, which every title contains, so nothing is
        // left out.
        bool IsWanted(string title) => only.Any(word => title.Contains(word, StringComparison.OrdinalIgnoreCase));
        var pictures = what switch
        {
            "windows" => photographer.TakeAll(ListedWindow.All.Where(window => IsWanted(window.Title)).Select(window => window.Name), place),
            "machines" => photographer.TakeAll(MachineNames.All().Where(IsWanted).Select(name => Screens.MachinePrefix + name), place),
            _ when what.StartsWith(TourPrefix) => photographer.Film(what[TourPrefix.Length..], IsWanted, place),
            _ => null,
        };
        if (pictures is null) photographer.Take(what, place);

        var failed = photographer.Failures.Count;
        foreach (var failure in photographer.Failures) Console.Error.WriteLine(failure);
        if (pictures is null) return new(new { what, file = place, failed }, failed == 0);
        // An empty set counts as a wrong --only only when nothing failed; otherwise the failures
        // explain it and are reported.
        if (pictures.Count == 0 && failed == 0) throw new ArgumentException("--only leaves nothing to draw.");
        return new(new { what, pictures = pictures.Count, sheets = ContactSheets.Draw(pictures, place), failed }, failed == 0);
    }
}
