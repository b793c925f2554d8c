using System.Text;

namespace Brightwin.Platform;

/// <summary>What the device remembers apart from the game's settings: one record in one file of the data folder.</summary>
public sealed class DeviceFile<T> where T : new()
{
    readonly string path;

    public DeviceFile(string name)
    {
        path = World.Current.DataFolder == "" ? "" : Path.Combine(World.Current.DataFolder, "device", name + ".json");
        Value = Read();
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

    T Read()
    {
        try
        {
            return File.Exists(path) ? RecordJson.Read<T>(File.ReadAllText(path)) : new();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException)
        {
            Log.Exception(e, $"{path} can't be read and begins anew");
            return new();
        }
    }
}
