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

    /// <summary>Writes the record and waits for the disk; false when that failed.</summary>
    public bool Save()
    {
        try
        {
            if (path != "") SafeFile.Write(path, Encoding.UTF8.GetBytes(RecordJson.Write(Value, indent: true)));
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(e, $"{path} can't be written");
            return false;
        }
    }
}
