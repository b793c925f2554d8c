using static Brightwin.MachineStateManager_03;

namespace Brightwin;

/// <summary>What the adventure shows on a machine's tile: its sign, and the challenge that will open the machine.</summary>
public sealed class MachineAdventureDisplay : MachineDisplay
{
    public SceneObject c_adventureMode, c_adventureModeLock;
    public Label challengeLabel;

    internal static MachineButtonState? OfTheAdventure(LevelDefinition level) =>
        AdventureModeManager.IsMachineLocked(level) ? MachineButtonState.adventureLocked
        : AdventureModeManager.IsAdventureMachine(level.levelName) ? MachineButtonState.adventureUnlocked : null;

    void ShowAdventureMap()
    {
        if (AdventureModeManager.Instance is { IsAvailable: true } adventure) adventure.OpenMapScene();
    }

    /// <summary>Explains the lock of a machine that is still closed.</summary>
    internal static bool AnswerTap(MachineButton button)
    {
        if (button.machineRoot.currentState != MachineButtonState.adventureLocked) return false;
        if (AdventureModeManager.Instance is { IsAdventureModeLocked: true }) AdventureModeLevelLockPopup.Show();
        else ConnectionlessPopupManager.EnableWindow<AdventureLockedMachinePopup>();
        return true;
    }

    public override void onUpdate(MachineButtonState state)
    {
        var isLocked = state == MachineButtonState.adventureLocked;
        c_adventureMode.SetActive(isLocked || state == MachineButtonState.adventureUnlocked);
        c_adventureModeLock.SetActive(isLocked);
        if (isLocked) challengeLabel.text = $"{AdventureModeManager.ChallengeIntroducing(machineName)}";
    }
}

/// <summary>Tells the level at which the adventure opens.</summary>
public sealed class AdventureModeLevelLockPopup : Component
{
    public Label unlockText;

    public static void Show() => ConnectionlessPopupManager.EnableWindow<AdventureModeLevelLockPopup>();

    protected override void OnEnable() =>
        unlockText.text = Localization.Format("unlock_adventure_at_level_x", AdventureModeManager.Instance?.unlockLevel);
}

/// <summary>Tells that a machine is opened by the adventure, and leads to the map.</summary>
public sealed class AdventureLockedMachinePopup : Component
{
    void OnClickPlay()
    {
        Object.SetActive(false);
        AdventureModeManager.Instance?.OpenMapScene();
    }
}

/// <summary>Shows one of the adventure's figures, drawn anew each time it appears.</summary>
public sealed class AdventureCharacter : Component
{
    const int Characters = 3;

    protected override void OnEnable() => Get<Sprite>()!.sprite = $"{AdventureChallenge.Theme}_char{Chance.Range(1, Characters + 1)}";
}
