using System.Globalization;
using System.Text;

namespace Brightwin.Desktop;

/// <summary>Remembers beside the player's files how far the time of driven runs has come, so that it never goes back for a player.</summary>
static class DrivenClock
{
    const string FileName = "clock.txt";

    public static DateTime? Read(string dataFolder)
    {
        if (dataFolder == "") return null;
        var text = SafeFile.Read(Path.Combine(dataFolder, FileName), Encoding.UTF8.GetString);
        return DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var time) ? time : null;
    }

    public static void Write(string dataFolder, DateTime now)
    {
        if (dataFolder == "") return;
        SafeFile.Write(Path.Combine(dataFolder, FileName), Encoding.UTF8.GetBytes(now.ToString("O")));
    }
}
