namespace Brightwin;

/// <summary>
/// What one feature keeps about the player, as fields marked <see cref="Stored"/>. It is loaded at its first use and goes
/// with every payment of the <see cref="Wallet"/>, and with whatever else a frame saves.
/// </summary>
public abstract class StoredRecord<T> where T : StoredRecord<T>, new()
{
    static readonly PerGame<T> current = new(() => StoredRecords.Open(new T()));

    public static T Current => current.Value;

    /// <summary>Saves a change that comes with no payment.</summary>
    public void Save()
    {
        StoredFields.Save(this);
        PrefsSerializationManager.SavePlayerPrefs();
    }
}

/// <summary>The features' records that this game has loaded.</summary>
static class StoredRecords
{
    static readonly PerGame<List<object>> open = new(() => []);

    public static IReadOnlyList<object> All => open.Value;

    public static T Open<T>(T record) where T : class
    {
        StoredFields.Load(record);
        open.Value.Add(record);
        return record;
    }

    /// <summary>Sets all of them back, for the server is told what they say of the new player.</summary>
    public static void Forget()
    {
        foreach (var record in open.Value) StoredFields.Copy(Activator.CreateInstance(record.GetType())!, record);
    }

    public static void WriteAll()
    {
        foreach (var record in open.Value) StoredFields.Save(record);
    }
}
