namespace Brightwin;

/// <summary>On the page about a machine: leads into it or, while the player's level or VIP level is too low, says which one opens it.</summary>
public sealed class MachineInfoPlay : FrameSkipper
{
    public SceneObject playButton;
    public Label opensAtLabel;

    static MachineButton? Tile => MachineStateManager_03.Instance?.TileOf(LevelManager.currentLevelName);

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        var level = LevelManager.CurrentLevel;
        var opensAt = MachineStateManager_03.StateFor(level) switch
        {
            MachineStateManager_03.MachineButtonState.lockedLevel => Localization.Format("opens_at_level", level.unlockLevel),
            MachineStateManager_03.MachineButtonState.lockedVipLevel => Localization.Format("opens_at_vip_level", level.vipReqLevel),
            _ => "",
        };
        playButton.SetActive(opensAt == "" && Tile is not null);
        opensAtLabel.Object.SetActive(opensAt != "");
        opensAtLabel.text = opensAt;
    }

    /// <summary>Does what a tap on the machine's tile does.</summary>
    void Play()
    {
        var tile = Tile;
        TransitionUI.Instance?.DeactivateAllTransitions();
        tile?.FireAction(ignoreAccidentalDragClick: false);
    }
}
