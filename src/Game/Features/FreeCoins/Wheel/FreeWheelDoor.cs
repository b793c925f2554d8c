namespace Brightwin;

/// <summary>Leads a player who is out of credits back to the lobby, where a spin of the bonus wheel waits for him.</summary>
public sealed class FreeWheelDoor : Component
{
    public SceneObject door;

    /// <summary>The row in which it stands.</summary>
    public UIGrid doors;

    protected override void OnEnable()
    {
        door.SetActive(BonusWheelManager.NumberOfSpins > 0 && GameLevelLoadLogic.InGame && !LevelManager.IsChallengeRunning);
        doors.Reposition();
    }

    void GoToWheel()
    {
        BonusWheelManager.Instance?.isAwaited = true;
        OOCFlow.Instance?.CancelFlow();
        AbstractWindowsManager.Instance?.ClearQueueAndDisableCurrentWindow();
        Find.One<ButtonBackToMenu>()?.ButtonClick();
    }
}
