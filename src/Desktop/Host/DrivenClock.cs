using System.Globalization;
using System.Text;

namespace Brightwin.Desktop;

/// <summary>Remembers beside the player's files how far the time of driven runs has come, so that it never goes back for a player.</summary>
static class DrivenClock
{
    const string FileName = "clock.txt";

    public static DateTime? Read(string dataFolder)
    {
        var file = Path.Combine(dataFolder, FileName);
        if (dataFolder == "" || !File.Exists(file)) return null;
        return DateTime.TryParse(File.ReadAllText(file), CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var time) ? time : null;
    }

    public static void Write(string dataFolder, DateTime now)
    {
        if (dataFolder == "") return;
        SafeFile.Write(Path.Combine(dataFolder, FileName), Encoding.UTF8.GetBytes(now.ToString("O")));
    }
}
