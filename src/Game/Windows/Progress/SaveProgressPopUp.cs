namespace Brightwin;

/// <summary>Shows the two codes with which the player finds the progress again on another device, copies them and sends them by e-mail.</summary>
public sealed class SaveProgressPopUp : FrameSkipper
{
    const float SecondsToClose = 0.2f;

    public Label linkCodeInfoLabel;
    public Button SendSaveProgressButton;

    /// <summary>The codes have just changed.</summary>
    public bool IsNew
    {
        get;
        set
        {
            field = value;
            if (Running) Describe();
        }
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, ServerHandler.ONSERVERFAILED);

    protected override void OnEnable()
    {
        if (!Network.IsReachable)
        {
            SaveGameManager.Tell("connected_internet");
            Object.SetActive(false);
            return;
        }
        SavingAdvice.Current.isDue = false;
        SavingAdvice.Current.Save();
        SaveGameManager.Instance.AddObserverServerFail();
        ServerHandler.Instance.RequestDataFlush();
        Describe();
    }

    protected override void OnDisable()
    {
        CancelCalls();
        IsNew = false;
    }

    protected override void UpdateLogic() => Describe();

    /// <summary>A new player has no codes until the server's first answer.</summary>
    void Describe()
    {
        SendSaveProgressButton.interactable = App.Player.id != Player.Unregistered;
        if (!SendSaveProgressButton.interactable)
        {
            linkCodeInfoLabel.text = Localization.Localize("connecting");
            return;
        }
        var isNew = IsNew ? Localization.Localize("new_lower") + " " : "";
        var (support, link) = (Localization.Localize("support_id"), Localization.Localize("link_code"));
        linkCodeInfoLabel.text = $"{isNew}{support}: {App.Player.support}\n{isNew}{link}: {App.Player.linkCode}";
    }

    /// <summary>Without codes there is only the failure to tell, which waits for this window to close.</summary>
    void OnServerFailed()
    {
        if (App.Player.id == Player.Unregistered) Close();
    }

    void sendSaveProgressInfo()
    {
        var subject = FormatText.Fill(Localization.Localize("save_progress_mail_subject"), [App.Configuration?.appConfig.gameName ?? ""]);
        var body = FormatText.Fill(Localization.Localize("save_progress_mail_body"), [App.Player.support, App.Player.linkCode]);
        Log.Info("SaveProgressPopUp : sendSaveProgressInfo " + subject);
        SharePlugin.CopyToClipBoard(body, subject);
        SharePlugin.SendEmail(subject, body, "");
        CallLater(nameof(Close), SecondsToClose);
    }

    void Close() => Object.SetActive(false);
}
