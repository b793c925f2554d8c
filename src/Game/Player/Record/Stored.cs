namespace Brightwin;

/// <summary>
/// Names the settings key of a field. Whole numbers and floats are stored as such, everything else as text:
/// decimals, flags and dates in the forms of <see cref="StoredText"/>, lists, maps, arrays and records as JSON.
/// In the key of a machine's field "{machine}" stands for its name in the catalogue, for several may share a type.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class Stored(string key) : Attribute
{
    public string Key => key;

    /// <summary>A whole number that is stored as text.</summary>
    public bool AsText { get; init; }

    /// <summary>A date in UTC on which something has happened, so it can't lie ahead (<see cref="Moments"/>).</summary>
    public bool IsPast { get; init; }

    /// <summary>A machine keeps it for whoever plays on this device.</summary>
    public bool StaysOnDevice { get; init; }
}
