namespace Brightwin;

/// <summary>Tells that the progress has come back.</summary>
public sealed class SuccessProgressPopup : Component
{
    void onClickOK()
    {
        Object.SetActive(false);
        SaveGameManager.Instance.showNewProgressInfo();
    }
}
