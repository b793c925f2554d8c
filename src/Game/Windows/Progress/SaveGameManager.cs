using System.Collections;

namespace Brightwin;

/// <summary>Whether the player still has to be advised to save the progress.</summary>
public sealed class SavingAdvice : StoredRecord<SavingAdvice>
{
    [Stored("save_advice_due")] public bool isDue;
}

/// <summary>Advises the player to save the progress, and tells how saving and restoring went.</summary>
public sealed class SaveGameManager : MonoSingletonSelfGenerating<SaveGameManager>
{
    const int LEVELUP_ADVICE = 30;
    const float DELAY_ADVICE = 4;

    bool observerServerFail;
    int restores;
    SpinHold? restoring;

    protected override void OnCreate()
    {
        Object.Keep();
        NotificationCenter.Observe(this, News.OnLobbyLoadingComplete);
    }

    // entering a machine ends all holds
    protected override void OnUpdate()
    {
        if (restores > 0) SlotsEngine.Instance.HoldSpin(ref restoring, "Restore");
    }

    /// <summary>To be called after a level-up.</summary>
    public void showSaveProgressAdvice()
    {
        if (App.Player.level != LEVELUP_ADVICE) return;
        SavingAdvice.Current.isDue = true;
        SavingAdvice.Current.Save();
        CallLater(nameof(ShowAdvice), DELAY_ADVICE);
    }

    void OnLobbyLoadingComplete()
    {
        if (SavingAdvice.Current.isDue) ShowAdvice();
    }

    // without a network the window could only say so; the advice then comes with a later start
    void ShowAdvice()
    {
        if (Network.IsReachable) ConnectionlessPopupManager.EnableWindow<SaveProgressPopUp>(QConsts.SaveProgressPopUp);
    }

    /// <summary>Shows the ids that the player has after a restore.</summary>
    public void showNewProgressInfo()
    {
        if (ConnectionlessPopupManager.EnableWindow<SaveProgressPopUp>(QConsts.SaveProgressPopUp) is { } popup) popup.IsNew = true;
    }

    /// <summary>Tells the player if the save that begins now fails.</summary>
    public void AddObserverServerFail()
    {
        observerServerFail = true;
        NotificationCenter.Observe(this, ServerHandler.ONSERVERFAILED, News.OnDataReady);
    }

    void OnServerFailed()
    {
        if (!observerServerFail) return;

        observerServerFail = false;
        Tell("error_save_message");
    }

    void OnDataReady() => observerServerFail = false;

    /// <summary>Asks for another progress after the spin in play, whose win belongs to this one; the next spin is the other's.</summary>
    public void Restore(string supportId, string linkCode) => StartRoutine(RestoreAfterSpin(supportId, linkCode));

    IEnumerator RestoreAfterSpin(string supportId, string linkCode)
    {
        while (Attention.IsWinOpen) yield return null;
        restores++;
        SlotsEngine.Instance.HoldSpin(ref restoring, "Restore");
        while (WinTelling.IsOn) yield return null;
        AddObserverImport();
        ServerHandler.Instance.importProgress(supportId, linkCode);
        // the machine is entered anew once the balance has counted to that of the other: until then it has the bet of this one
        while (ServerHandler.IsImporting || WinTelling.IsOn) yield return null;
        if (--restores > 0) yield break;
        restoring?.Dispose();
        restoring = null;
    }

    /// <summary>Tells the player how the restore ends that begins now.</summary>
    public void AddObserverImport() =>
        NotificationCenter.Observe(this, ServerHandler.ONSERVERIMPORTFAILED, ServerHandler.ONSERVERIMPORTRESPONDED);

    void OnServerImportResponded()
    {
        Log.Info("OnServerResponded: RestoreProgressPopUp");
        // a machine that is open is entered anew first
        Attention.WhenFree(static () => ConnectionlessPopupManager.EnableWindow<SuccessProgressPopup>());
    }

    void OnServerImportFailed()
    {
        Log.Info("RestoreProgressPopUp OnServerFailed");
        Tell("error_restore_message");
    }

    /// <summary>Shows a text by its key, with an OK button.</summary>
    public static void Tell(string key) => UpdateAppPrompt.Show(Localization.Localize(key), Localization.Localize("OK"));
}
