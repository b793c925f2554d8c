using System.Text;

namespace Brightwin.Platform;

/// <summary>What the device remembers apart from the game's settings: one record in one file of the data folder.</summary>
public sealed class DeviceFile<T> where T : class, new()
{
    readonly string path;

    public DeviceFile(string name)
    {
        path = World.Current.DataFolder == "" ? "" : Path.Combine(World.Current.DataFolder, "device", name + ".json");
        Value = SafeFile.Read(path, content => RecordJson.Read<T>(Encoding.UTF8.GetString(content))) ?? new();
    }

    public T Value { get; }

    byte[] Content => Encoding.UTF8.GetBytes(RecordJson.Write(Value, indent: true));

    /// <summary>Writes the record and waits for the disk; false when that failed.</summary>
    public bool Save()
    {
        // an older state that is still on its way would replace this one
        LateWrites.Await();
        return path == "" || TryToWrite(Content);
    }

    /// <summary>Writes the record as it is now, and goes on at once.</summary>
    public void SaveInBackground()
    {
        if (path == "") return;
        var content = Content;
        LateWrites.Begin(() => TryToWrite(content));
    }

    bool TryToWrite(byte[] content)
    {
        try
        {
            SafeFile.Write(path, content);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(e, $"{path} can't be written");
            return false;
        }
    }
}
