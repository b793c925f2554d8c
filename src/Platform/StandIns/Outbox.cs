using System.Globalization;

namespace Brightwin.Platform;

/// <summary>Where posts and letters end that a phone would send: text files in the data folder, which nobody receives.</summary>
public static class Outbox
{
    /// <summary>False when it can't be written, which the player is told.</summary>
    /// <param name="topic">Goes into the file's name, so it is a word of the caller's and never the player's.</param>
    public static bool Put(string topic, string text)
    {
        if (World.Current.DataFolder == "") return true;
        try
        {
            var folder = Directory.CreateDirectory(Path.Combine(World.Current.DataFolder, "outbox"));
            var time = World.Current.UtcNow.ToString("yyyy-MM-dd_HH-mm-ss", CultureInfo.InvariantCulture);
            File.WriteAllText(Path.Combine(folder.FullName, $"{time}_{topic}_{folder.GetFiles().Length + 1}.txt"), text);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The outbox can't be written: {e.Message}");
            StandInSheet.Show("NOT SENT", "The outbox in the data folder can't be written. Perhaps the disk is full.", new("Copy", () => Clipboard.Text = text), new("Close"));
            return false;
        }
    }
}
