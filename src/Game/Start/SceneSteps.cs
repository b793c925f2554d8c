namespace Brightwin;

/// <summary>What changes of the scene set off.</summary>
static class SceneSteps
{
    public static void Fill()
    {
        GameLevelLoadLogic.changing.Fill(
            StopLobby,
            ForgetCachedMachines,
            CloseSale);

        GameLevelLoadLogic.chosen.Fill(
            BeginVisit,
            ShowAd);

        GameLevelLoadLogic.stands.Fill(
            FreeLeftMachines,
            SlotsEngine.KeepLeftRound,
            PayKilledRound);

        LevelManager.machineChosen.Fill(
            AdventureModeManager.EndOtherChallenge);

        GameLevelLoadLogic.machineLeft.Fill(
            ReportVisit);
    }

    static void StopLobby(string before, string target) => MachineStateManager_03.Instance?.HandleSceneTransitionStarted();

    static void ForgetCachedMachines(string before, string target) => LevelManager.ClearCachedLevels();

    static void CloseSale(string before, string target) => SaleWindowManager.Instance?.CloseCurrentWindow();

    static void BeginVisit(string before, string target)
    {
        if (GameLevelLoadLogic.InGame) SlotsGameSessionEventTracker.SessionStarted();
    }

    static void ShowAd(string before, string target) => InterstitialAdsManager.ShowAtSceneChange();

    static void FreeLeftMachines(string before, string loaded) => LevelAtlasLoader.FreeLeftMachines(loaded);

    /// <summary>Not before the lobby itself is there: by then the server has told of the player's club and donations, which count what he wins.</summary>
    static void PayKilledRound(string before, string loaded)
    {
        if (MachineStateManager_03.Instance is null || SlotsEngine.Instance.KilledRound is not { } round) return;
        if (round.IsForChallenge) AdventureModeManager.Instance?.BeginChallenge(round.LevelName);
        // the lobby would resume them a little later
        SimTournamentManager.Instance?.init();
        SlotsEngine.Instance.PlayOutKilledRound();
        AdventureModeManager.Instance?.UnloadChallengeMachine();
        // it stands as after closing, and the lobby tells what was won
        foreach (var balance in Find.All<CurrencyStatView>()) balance.ForceUpdate();
    }

    static void ReportVisit(string left, string present) => SlotsGameSessionEventTracker.SessionComplete();
}
