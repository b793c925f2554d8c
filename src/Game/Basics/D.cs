using System.Diagnostics;
using System.Globalization;

namespace Brightwin;

/// <summary>
/// The developer log. Client errors are always written; any other line only while its category is enabled, and until then
/// its text isn't even put together.
/// </summary>
public static class D
{
    /// <summary>How serious a line is; anything else counts as information.</summary>
    public const string vLog = "log", vWarn = "warn", vError = "error";

    static readonly IReadOnlyList<string?> logs = [typeof(Log).FullName, typeof(D).FullName];

    static readonly PerGame<List<string>> enabled = new(() => []);

    /// <summary>The enabled categories. The staff choose them on the page "Console".</summary>
    public static List<string> typeList => enabled.Value;

    /// <summary>Something happened that never should.</summary>
    /// <param name="context">The scene object that it is about.</param>
    public static void LogClientError(string developer, string filter, SceneObject? context, params ReadOnlySpan<object?> strings) =>
        LogOut(Prefix(filter, developer) + string.Concat(strings), vError, context);

    /// <summary>Something happened that never should, and belongs to no category and no developer.</summary>
    public static void LogClientError(string text, SceneObject? context = null) => LogClientError(DFilters.dev.NA, DFilters.DEFAULT, context, text);

    public static void Log(string developer, string filter, string visualType, SceneObject? context, params ReadOnlySpan<object?> strings)
    {
        if (allow(filter)) LogOut(Prefix(filter, developer) + string.Concat(strings), visualType, context);
    }

    /// <param name="show">Off, the line is left out whatever is enabled.</param>
    public static void LogB(string developer, string filter, string visualType, bool show, SceneObject? context, params ReadOnlySpan<object?> strings)
    {
        if (show) Log(developer, filter, visualType, context, strings);
    }

    public static void LogF(string developer, string filter, string visualType, string formatString, SceneObject? context, params ReadOnlySpan<object?> strings)
    {
        if (allow(filter)) LogOut(Prefix(filter, developer) + string.Format(CultureInfo.InvariantCulture, formatString, strings), visualType, context);
    }

    /// <param name="callback">Makes the text; not called for a category that is off.</param>
    public static void LogC(Func<string> callback, string developer, string filter, string visualType, SceneObject? context = null) =>
        LogC("{0}", callback, developer, filter, visualType, context);

    public static void LogC(string formatString, Func<string> callback, string developer, string filter, string visualType, SceneObject? context = null)
    {
        if (allow(filter)) LogF(developer, filter, visualType, formatString, context, callback());
    }

    public static void LogS(params ReadOnlySpan<object?> strings) => Log(DFilters.dev.NA, DFilters.DEFAULT, vLog, null, strings);

    /// <summary>For whoever hears a line: who has written it, and his callers. What lies between them says nothing.</summary>
    public static string Writers()
    {
        var frames = new StackTrace(fNeedFileInfo: true).GetFrames().Select(frame => (Place: frame, Method: DiagnosticMethodInfo.Create(frame))).ToList();
        return string.Concat(
            from frame in frames.Skip(1 + frames.FindLastIndex(frame => logs.Contains(frame.Method?.DeclaringTypeName)))
            let line = frame.Place.GetFileLineNumber()
            select $"{Path.GetFileName(frame.Place.GetFileName()) ?? "(Unknown)"}: {frame.Method?.Name}{(line > 0 ? $":{line}" : "")}\n");
    }

    static bool allow(string filter) => World.Exists && (typeList.Contains(DFilters.ALL) || typeList.Contains(filter));

    static string Prefix(string filter, string developer) => $"{filter} : {developer} : ";

    static void LogOut(string text, string visualType, SceneObject? context) =>
        Engine.Log.Write(visualType switch { vWarn => LogKind.Warning, vError => LogKind.Error, _ => LogKind.Information }, text, context?.Path ?? "");
}
