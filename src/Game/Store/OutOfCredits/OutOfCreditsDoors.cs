namespace Brightwin;

/// <summary>Lets a player who is out of credits choose between a video and the store, which otherwise come one after the other.</summary>
public sealed class OutOfCreditsDoors : Component
{
    /// <summary>Closes the message, for the video's window is the next.</summary>
    public SceneObject videoDoor;

    public UIGrid doors;

    protected override void OnEnable()
    {
        videoDoor.SetActive(OOCFlow.Instance is { OffersVideoFirst: true });
        doors.Reposition();
    }

    void GoToStore()
    {
        OOCFlow.GoToStore();
        Get<OutOfCreditsMessage>()!.DisableSelf();
    }
}
