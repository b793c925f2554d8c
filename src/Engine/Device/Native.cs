using System.Reflection;

namespace Brightwin.Engine;

/// <summary>
/// The way to the device's own services: a plugin by its name, a method by its name, texts in, a text or a flag out.
/// What takes longer comes back in a later frame, as a message to a scene object.
/// </summary>
public static class Native
{
    static readonly PerGame<Dictionary<string, object>> plugins = new(() => []);
    static readonly PerGame<bool> covered = new(false);

    /// <summary>A dialog of the device lies over the game and has the keys.</summary>
    public static ref bool CoversGame => ref covered.Value;

    /// <summary>Lets the public methods of an object answer for a plugin, in place of whoever did before.</summary>
    public static void Register(string plugin, object answerer) => plugins.Value[plugin] = answerer;

    /// <summary>Does nothing on a device that lacks the plugin.</summary>
    public static void Call(string plugin, string method, params List<object> arguments) => Invoke(plugin, method, arguments);

    public static string AskText(string plugin, string method, string whenMissing = "", params List<object> arguments) =>
        Invoke(plugin, method, arguments) as string ?? whenMissing;

    /// <summary>False on a device that lacks the plugin.</summary>
    public static bool AskFlag(string plugin, string method, params List<object> arguments) => Invoke(plugin, method, arguments) is true;

    static object? Invoke(string plugin, string method, List<object> arguments)
    {
        if (!plugins.Value.TryGetValue(plugin, out var answerer)) return null;
        var found = answerer.GetType().GetMethod(method, BindingFlags.Public | BindingFlags.Instance)
            ?? throw new MissingMethodException($"The plugin {plugin} has no method \"{method}\".");
        return found.Invoke(answerer, BindingFlags.DoNotWrapExceptions, null, [.. arguments], null);
    }
}
