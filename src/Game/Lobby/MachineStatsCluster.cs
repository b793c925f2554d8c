namespace Brightwin;

/// <summary>The panel about a machine that the overlay shows while the machine loads.</summary>
public sealed class MachineStatsCluster : Component
{
    public SceneObject? logoRoot;
    public SceneObject? exitButton;
    public SceneObject? loadingGraphic;
    public SceneObject? hintSection;

    public void ShowExitButton(bool show)
    {
        exitButton?.SetActive(show);
        loadingGraphic?.SetActive(!show);
    }

    public void SetupHintUI(bool show) => hintSection?.SetActive(show);

    public void SetupForMachineToMachine() => logoRoot?.SetActive(true);

    public void SetupForTweenedLogo() => logoRoot?.SetActive(false);
}
