namespace Brightwin;

/// <summary>Base of records that the game keeps as JSON text in its settings.</summary>
public abstract class JsonSerializable<T> where T : JsonSerializable<T>, new()
{
    public string Serialize(bool indented = false) => RecordJson.Write(this, indented);

    /// <summary>A new record filled from the text; throws a <see cref="FormatException"/> for bad text.</summary>
    public static T Deserialize(string text) => RecordJson.Read<T>(text);
}
