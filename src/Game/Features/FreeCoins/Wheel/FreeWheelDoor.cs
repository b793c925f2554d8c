namespace Brightwin;

/// <summary>Leads a player who is out of credits back to the lobby, where a free spin of the bonus wheel waits for him.</summary>
public sealed class FreeWheelDoor : Component
{
    const float PlaceWithoutDoor = 236;

    public SceneObject door, besideDoor;

    float? placeBesideDoor;

    protected override void OnEnable()
    {
        var isOpen = BonusWheelManager.FreeSpinAvailable && GameLevelLoadLogic.InGame && !AdventureModeManager.MachineRunning;
        door.SetActive(isOpen);
        var place = placeBesideDoor ??= besideDoor.LocalPosition.X;
        besideDoor.LocalPosition = besideDoor.LocalPosition with { X = isOpen ? place : PlaceWithoutDoor };
    }

    void GoToWheel()
    {
        OOCFlow.Instance?.CancelFlow();
        AbstractWindowsManager.Instance?.ClearQueueAndDisableCurrentWindow();
        NotificationCenter.Post("LeaveGameScene");
    }
}
