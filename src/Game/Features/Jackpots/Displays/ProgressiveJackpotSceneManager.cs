namespace Brightwin;

/// <summary>Asks the server for the pots now and then, in the lobby and on a machine.</summary>
public sealed class ProgressiveJackpotSceneManager : FrameSkipper
{
    const int UPDATE_SEC = 90, UPDATE_SEC_SHORT = 45;

    DateTime lastSync;
    bool awaitsRegistration;

    /// <summary>Seconds from sync to sync; -1 where there is none.</summary>
    public static int ChooseUpdateInterval(Game.GameScenes scene) => scene switch
    {
        Game.GameScenes.game => UPDATE_SEC,
        Game.GameScenes.mainMenu => UPDATE_SEC_SHORT,
        _ => -1,
    };

    protected override void OnCreate() => (lastSync, awaitsRegistration) = (Time.UtcNow, ServerSecret.MustRegister);

    protected override void UpdateLogic()
    {
        var interval = ChooseUpdateInterval(GameLevelLoadLogic.GetCurrentLoadedScene());
        if (interval < 0 || !ProgressiveJackpot.IsInitialized()) return;

        var hasJustRegistered = awaitsRegistration && !ServerSecret.MustRegister;
        if (!hasJustRegistered && (Time.UtcNow - lastSync).Duration().TotalSeconds <= interval) return;
        (lastSync, awaitsRegistration) = (Time.UtcNow, ServerSecret.MustRegister);
        JackpotSync.SyncJackpots();
    }
}
