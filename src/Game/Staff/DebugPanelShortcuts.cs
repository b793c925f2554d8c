namespace Brightwin;

/// <summary>The tab at the screen's edge, with the buttons beside it; F12 does what the tab does.</summary>
public sealed class DebugPanelShortcuts : Component
{
    public SceneObject pauseButton;

    static OptionsPanel Panel => DebugPanelInstantiator.Instance!.panel;

    public void ShowDebugPanel() => Panel.Toggle();

    public void ToggleAllReelCheats()
    {
        var cheats = SROptions_ReelCheats.Instance;
        if (Panel.Pinned.Any(cheats.Options.Contains))
        {
            cheats.Back();
            return;
        }
        Log.Info("Pinning All Reel Cheats");
        Panel.Open(cheats);
        Panel.TogglePins(SROptions_ReelCheats.Results);
    }

    protected override void OnUpdate()
    {
        if (Keys.WasPressed(Keys.F12)) ShowDebugPanel();
        if (Pointer.WasPressed && Pointer.Over is { } widget) D.Log(DFilters.dev.NA, DFilters.s.WIDGETS, D.vLog, widget, "Pressed");
    }
}

/// <summary>Takes the staff's buttons out of sight, as for a picture. The tab still answers where it was.</summary>
public sealed class KSGDebugButtonToggler : Component
{
    public Panel buttonImage;
    public SceneObject otherUIContainer;

    public void ToggleDebugButtons(bool active)
    {
        buttonImage.alpha = active ? 1 : 0;
        otherUIContainer.SetActive(active);
    }
}
