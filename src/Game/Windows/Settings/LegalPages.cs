namespace Brightwin;

/// <summary>Opens the game's legal pages.</summary>
public static class LegalPages
{
    public static void ShowTOS() => Browser.Open(App.Configuration?.gameConfig.termsOfServiceUrl ?? "");

    /// <summary>The server may name a newer page than the game knows.</summary>
    public static void ShowPP() =>
        Browser.Open(App.Knobs?.GetPrivacyPolicyURL() is { Length: > 0 } newer ? newer : App.Configuration?.gameConfig.privacyPolicyUrl ?? "");
}
