namespace Brightwin;

/// <summary>
/// Shows what a designer has just changed: reads the content anew and enters the present scene again. While a file has a
/// fault, that is told and all stays as it was.
/// </summary>
static class ContentReload
{
    const int FaultsShown = 3;
    const float SecondsToReadFaults = 10;

    static bool MayRun => MainSceneLoaderWindow.hasLoadedMainMenuOnce && !World.Current.Scenes.IsChanging && !LevelManager.transitionStarted;

    public static void Run()
    {
        if (!MayRun || !DebugPanelInstantiator.MayChangeScene()) return;
        try
        {
            Resources.ReadAnew();
        }
        catch (ContentError e)
        {
            Log.Warn(e.Message);
            DebugMessageDisplay.DisplayMessage(string.Join('\n', e.Faults.Take(FaultsShown)), SecondsToReadFaults);
            return;
        }
        Localization.instance?.ReadAnew();
        if (GameLevelLoadLogic.InGame) LevelManager.Instance!.EnterAnew();
        else KSGWrapper.LoadLevel(GameLevelLoadLogic.InLobby ? App.GamePathName + "_MainMenu" : GameLevelLoadLogic.LoadedLevel);
    }
}
