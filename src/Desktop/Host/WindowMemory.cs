/*
 * Stores the window's place as UTF-8 text in the data folder and reads it back, so what
 * WindowPlace writes as text its Parse must understand.
 */
using System.Text;

namespace Brightwin.Desktop;

/// <summary>Keeps beside the player's files where the window stood.</summary>
static class WindowMemory
{
    const string FileName = "window.txt";

    public static WindowPlace? Read(string dataFolder) =>
        SafeFile.Read(Path.Combine(dataFolder, FileName), bytes => WindowPlace.Parse(Encoding.UTF8.GetString(bytes)));

    public static void Write(string dataFolder, WindowPlace? place)
    {
        if (place is null) return;
        try
        {
            SafeFile.Write(Path.Combine(dataFolder, FileName), Encoding.UTF8.GetBytes(place.ToString()));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A place that can't be written costs only a warning; other exceptions reach the
            // caller.
            Log.Warn($"The window's place is not kept: {e.Message}");
        }
    }
}
