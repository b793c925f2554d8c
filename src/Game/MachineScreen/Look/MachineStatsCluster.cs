using System.Numerics;

namespace Brightwin;

/// <summary>What the overlay between lobby and machine tells of the machine.</summary>
public sealed class MachineStatsCluster : Component
{
    /// <summary>Also one that is over, as long as its results are of interest.</summary>
    internal static readonly QuestionTable<string> hostsEvent = new("a machine hosts an event");

    const float LogoFlightSeconds = 0.35f, LogoSmallAtFirst = 0.4f;

    /// <summary>The machine's logo. On the way from the lobby it comes flying from where the machine was tapped.</summary>
    public SceneObject? machineLogoRoot;

    /// <summary>Shows the machine's background.</summary>
    public MachineScenery? scenery;

    /// <summary>Says by what the machine multiplies all bets, if it does.</summary>
    public SceneObject machineInfoPanel;
    public Label machineInfoPriceLabel;

    /// <summary>The machine's name in the player's language, for its logo is in English.</summary>
    public Label gameTitleLabel;

    /// <summary>What the machine's special symbols do; only for who has come to read.</summary>
    public SceneObject symbolInfo;

    /// <summary>Tells of a jackpot that grows, on machines that have one; no challenge is played for it.</summary>
    public SceneObject? jackpotObject;

    public SceneObject? exitButton;
    public SceneObject? loadingGraphic;
    public SceneObject? HintSection;
    public SceneObject? ReleaseEventSection;

    Vector3 logoPlace;

    protected override void OnCreate() => logoPlace = machineLogoRoot == null ? default : machineLogoRoot.LocalPosition;

    protected override void OnEnable()
    {
        scenery?.Show(LevelManager.CurrentLevel.backgroundSetName);
        // the engine has it only some frames after the machine was chosen
        var price = (decimal)LevelManager.CurrentLevel.price;
        machineInfoPanel.SetActive(price > 1);
        machineInfoPriceLabel.text = price.InFull() + "X";
        ShowGameTitleSubtitle();
        jackpotObject?.SetActive(LevelManager.CurrentLevel.progressiveJackPot && !LevelManager.IsChallengeRunning);
        HintSection?.SetActive(true);
    }

    public void ShowGameTitleSubtitle() => gameTitleLabel.text = LevelManager.CurrentLevel.TranslatedName ?? "";

    public void SetupForTweenedLogo() => machineLogoRoot?.SetActive(false);

    /// <summary>Brings the logo in from a place of the world.</summary>
    public void FlyLogoFrom(Vector3 place)
    {
        if (machineLogoRoot == null) return;
        machineLogoRoot.SetActive(true);
        machineLogoRoot.Position = place;
        machineLogoRoot.LocalScale = new(LogoSmallAtFirst);
        machineLogoRoot.MoveLocalTo(logoPlace, LogoFlightSeconds).Ease(Ease.CubicOut);
        machineLogoRoot.ScaleTo(1, LogoFlightSeconds).Ease(Ease.BackOut);
    }

    public void SetupForMachineToMachine() => machineLogoRoot?.SetActive(true);

    public void SetupHintUI(bool on) => Switch(HintSection, ReleaseEventSection, on);

    public void SetupReleaseEventUI(bool on) => Switch(ReleaseEventSection, HintSection, on);

    /// <summary>Shows the way out in place of the sign that something loads, or the other way round.</summary>
    public void ShowExitButton(bool show)
    {
        symbolInfo.SetActive(show);
        // who has come to read wants to know about this machine only
        if (show) HintSection?.SetActive(false);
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
