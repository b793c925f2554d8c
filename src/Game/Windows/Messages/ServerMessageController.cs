namespace Brightwin;

/// <summary>Brings up the server's notices when the game's data is there.</summary>
public sealed class ServerMessageController : OnDataReadySubscriber
{
    protected override void DoOnDataReady()
    {
        ServerHandler.ForgetWordlessMessages();
        if (ServerHandler.ParsedMessages.Count > 0) ConnectionlessPopupManager.EnableWindow<MessagePopup>();
    }
}
