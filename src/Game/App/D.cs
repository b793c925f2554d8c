namespace Brightwin;

/// <summary>The developers' log. Each line begins with its category and the developer concerned.</summary>
public static class D
{
    /// <summary>Tells that something happened that should not; always written. The values are joined as they stand.</summary>
    public static void LogClientError(string developer, string filter = "default", EngineObject? context = null, params object?[] strings)
    {
        var about = context == null ? "" : $" ({context})";
        Log.Error($"{filter} : {developer} : {string.Concat(strings.Select(Json.TextOf))}{about}");
    }
}
