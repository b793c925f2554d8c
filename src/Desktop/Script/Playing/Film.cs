/*
 * Hooks into the host's Stepped event and shoots the screen whenever the set interval of played
 * time has passed. The film step creates an instance, starts it with Roll and has the collected
 * pictures drawn on contact sheets when the run closes; Cut unhooks it earlier.
 */
namespace Brightwin.Desktop;

/// <summary>Takes a picture of the screen every so many seconds, called after the time since its first frame.</summary>
sealed class Film(DriveRun run, string folder, float seconds, string title = "")
{
    const float Usually = 2;

    readonly double began = run.Host.Played;
    double due = seconds;

    public List<string> Pictures { get; } = [];

    [Step("film FOLDER [SECONDS]", "from then on takes a picture every two seconds, or so many, and puts them on contact sheets at the end")]
    static string? Begin(DriveRun run, string rest)
    {
        var words = DriveScript.Words(rest);
        if (words.Length is 0 or > 2) throw new ArgumentException("film needs the name of a folder, and may have the seconds.");
        Directory.CreateDirectory(words[0]);
        var film = new Film(run, words[0], words.Length > 1 ? DriveScript.Number(words[1]) : Usually);
        run.UseDisplay();
        film.Roll();
        run.Closed += () => ContactSheets.Draw(film.Pictures, words[0]);
        return null;
    }

    public void Roll()
    {
        // whatever is answered has been in a picture
        run.Answers.Pause = Math.Max(run.Answers.Pause, seconds);
        run.Host.Stepped += Look;
    }

    public void Cut() => run.Host.Stepped -= Look;

    void Look()
    {
        var played = run.Host.Played - began;
        if (played < due) return;
        // Counts from this picture, not from the missed mark: with 2 seconds, one taken at 2.03
        // makes the next due at 4.03.
        due = played + seconds;
        Pictures.Add(Path.Combine(folder, FormattableString.Invariant($"{title}{played:000.00}.png")));
        run.Shoot(Pictures[^1]);
    }
}
