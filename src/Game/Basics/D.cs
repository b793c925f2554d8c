namespace Brightwin;

/// <summary>The developer log: client errors are always written.</summary>
public static class D
{
    public static void LogClientError(string category, string text) => Log.Error($"{category} : NA : {text}");
}
