namespace Brightwin;

/// <summary>Finds the one living component of a class that makes itself when it is missing.</summary>
static class SelfMade
{
    /// <summary>The last of those found in the scene; more than one is reported.</summary>
    public static T? Search<T>() where T : Component
    {
        var found = Find.All<T>();
        if (found.Count > 1)
        {
            var lines = found.Select((one, i) => $"\n instances[{i}] = {one.Object.Name}");
            D.LogClientError($"{typeof(T).Name} found: {found.Count} (more details below){string.Concat(lines)}");
        }
        return found.Count == 0 ? null : found[^1];
    }
}
