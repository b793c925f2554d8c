namespace Brightwin;

/// <summary>What the overlay between lobby and machine tells of the machine.</summary>
public sealed class MachineStatsCluster : Component
{
    public SceneObject[] lineInfoObjects = [];

    /// <summary>Tells of a jackpot that grows, on machines that have one.</summary>
    public SceneObject? jackpotObject;

    public SceneObject? exitButton;
    public SceneObject? loadingGraphic;
    public SceneObject? HintSection;
    public SceneObject? ReleaseEventSection;

    protected override void OnEnable()
    {
        foreach (var line in lineInfoObjects) line.SetActive(true);
        jackpotObject?.SetActive(LevelManager.CurrentLevel.progressiveJackPot);
        HintSection?.SetActive(true);
    }

    public void SetupHintUI(bool on) => Switch(HintSection, ReleaseEventSection, on);

    public void SetupReleaseEventUI(bool on) => Switch(ReleaseEventSection, HintSection, on);

    /// <summary>Shows the way out in place of the sign that something loads, or the other way round.</summary>
    public void ShowExitButton(bool show)
    {
        if (exitButton == null) return;
        exitButton.SetActive(show);
        loadingGraphic?.SetActive(!show);
    }

    public void ExitOnClick() => TransitionUI.Instance?.DeactivateAllTransitions();

    static void Switch(SceneObject? section, SceneObject? other, bool on)
    {
        section?.SetActive(on);
        if (on) other?.SetActive(false);
    }
}
