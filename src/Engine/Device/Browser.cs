using SDL;

namespace Brightwin.Engine;

/// <summary>Hands addresses to the desktop. Without a window nothing leaves the game.</summary>
public static class Browser
{
    static readonly PerGame<string> latest = new("");

    /// <summary>The address that was handed over last.</summary>
    public static string Latest => latest.Value;

    /// <summary>Opens a page. Only web addresses are let through, since others can start programs.</summary>
    public static void Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var page) && (page.Scheme == Uri.UriSchemeHttp || page.Scheme == Uri.UriSchemeHttps)) HandOver(page.AbsoluteUri);
        else Log.Error($"\"{address}\" is no web address and is not opened.");
    }

    /// <summary>Begins a letter in the player's mail program.</summary>
    /// <param name="to">Empty = the player chooses.</param>
    public static void WriteMail(string subject, string body, string to = "") =>
        HandOver($"mailto:{Uri.EscapeDataString(to)}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}");

    static void HandOver(string address)
    {
        latest.Value = address;
        if (Screen.Display is { HasWindow: true } && !SDL3.SDL_OpenURL(address)) Log.Error($"The desktop can't open {address}: {SDL3.SDL_GetError()}");
    }
}
