using System.Globalization;

namespace Brightwin.Platform;

/// <summary>Where posts and letters end that a phone would send: text files in the data folder, which nobody receives.</summary>
public static class Outbox
{
    /// <param name="topic">Goes into the file's name, so it is a word of the caller's and never the player's.</param>
    public static void Put(string topic, string text)
    {
        if (World.Current.DataFolder == "") return;
        var folder = Directory.CreateDirectory(Path.Combine(World.Current.DataFolder, "outbox"));
        var time = World.Current.UtcNow.ToString("yyyy-MM-dd_HH-mm-ss", CultureInfo.InvariantCulture);
        File.WriteAllText(Path.Combine(folder.FullName, $"{time}_{topic}_{folder.GetFiles().Length + 1}.txt"), text);
    }
}
