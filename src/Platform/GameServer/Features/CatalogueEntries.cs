namespace Brightwin.Platform;

/// <summary>What the server reads of the game's catalogue.</summary>
static class CatalogueEntries
{
    /// <summary>The names of the machines in the lobby's order.</summary>
    public static string[] MachineOrder(this ContentFolder content) =>
        content.Find("LevelManager_Brightwin")!["order"]!.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>A value of a catalogue entry, or of the one that it is like.</summary>
    public static string? FieldOf(this ContentFolder content, string path, string name) =>
        content.Find(path) is { } entry ? entry[name] ?? (entry["like"] is { } model ? content.FieldOf(model, name) : null) : null;
}
