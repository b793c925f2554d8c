namespace Brightwin;

/// <summary>The calls into the device's loading dialog, which offers coins to tap until the lobby stands.</summary>
public static class LoadingDialogPlugin
{
    const string Plugin = "LoadingDialogPlugin";

    public static void ShowOnlyLoadAnim() => Native.Call(Plugin, "ShowOnlyLoadAnim");

    public static void HideView() => Native.Call(Plugin, "HideView");

    public static void RemoveView() => Native.Call(Plugin, "RemoveView");

    /// <summary>Takes away what can be tapped, and leaves the rest.</summary>
    public static void HideTapItemView() => Native.Call(Plugin, "HideTapItemView");

    public static void HideHelpView() => Native.Call(Plugin, "HideHelpView");

    public static void HideImageView() => Native.Call(Plugin, "HideImageView");

    /// <summary>The dialog offers nothing to tap to this player.</summary>
    public static bool isLocked() => Native.AskFlag(Plugin, "isLocked");

    /// <summary>How many coins were tapped.</summary>
    public static int getTaps() => int.TryParse(Native.AskText(Plugin, "getTaps"), out var taps) ? taps : 0;
}
