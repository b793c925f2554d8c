using System.Diagnostics;

namespace Brightwin.Desktop;

/// <summary>
/// Ends the process by force at a moment of its journal. A kill from outside comes too late: the game plays on between two
/// lines, and its next save covers what the one before has missed.
/// </summary>
/// <param name="word">The kind of lines that are counted.</param>
/// <param name="seconds">Real time that passes between the moment and the end.</param>
/// <param name="untilShown">The moment is only when the state after that is shown.</param>
sealed class KillMoment(string word, int count, float seconds, bool untilShown)
{
    int left = count;

    [Step("kill-at wins 3 0 [shown]", "with --journal: ends the process by force at the third such line from here, or so many seconds later; `shown` waits for the state that is shown next")]
    static string? Set(DriveRun run, string rest)
    {
        var journal = run.Journal ?? throw new ArgumentException("kill-at needs --journal.");
        if (DriveScript.Words(rest) is not [var word, var count, var seconds, .. var wait] || wait is not ([] or ["shown"]))
            throw new ArgumentException("kill-at needs a kind of line, their number and the seconds, and may have \"shown\".");
        journal.End = new(word, (int)DriveScript.Number(count), DriveScript.Number(seconds), wait is ["shown"]);
        return null;
    }

    public void Hear(string line)
    {
        if (left > 0 && line.StartsWith(word + " ", StringComparison.Ordinal)) left--;
        if (left > 0 || (untilShown && !line.StartsWith("shown ", StringComparison.Ordinal))) return;
        if (seconds == 0) Kill();
        else new Thread(() => { Thread.Sleep(TimeSpan.FromSeconds(seconds)); Kill(); }) { IsBackground = true }.Start();
    }

    static void Kill() => Process.GetCurrentProcess().Kill();
}
