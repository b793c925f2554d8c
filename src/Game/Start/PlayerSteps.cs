namespace Brightwin;

/// <summary>What changes of the player's record set off, and what features add to its exchange with the server.</summary>
static class PlayerSteps
{
    public static void Fill()
    {
        Wallet.gained.Fill(
            CountBalance);

        VipHandler.pointsAdded.Fill(
            CountVipPoints,
            RefreshLobby);

        PlayerProperties.told.Fill(
            BonusWheelRecord.TellServer,
            HousePrizeRecord.TellServer,
            AdventureRecord.TellServer,
            ReleaseEventRecord.EncodeReleaseEvent);

        PlayerProperties.taken.Fill(
            BonusWheelRecord.TakeFromServer,
            HousePrizeRecord.TakeFromServer,
            AdventureRecord.TakeFromServer,
            ReleaseEventRecord.UpdateReleaseEvent);

        ServerHandler.playerReplaced.Fill(
            UncollectedPrizes.Drop,
            ForgetRecords,
            AdventureModeManager.TakeRestored,
            ReleaseEventManager.TakeRestored,
            SimTournamentManager.ForgetPlayer,
            CloseWindows,
            EnterMachineAnew);

        ServerHandler.gifts.Add("chances", AddWheelSpins);
        ServerHandler.gifts.Add("tickets", AddTickets);
        ServerHandler.gifts.Add("double_up", GiveDoubleUps);
        ServerHandler.gifts.Add("respin", GiveReplays);
    }

    static void CountBalance(Player player, decimal gain) => ChallengeTracker.Instance.CreditBalance(player.credits);

    static void CountVipPoints(int points, int levelBefore)
    {
        ChallengeTracker.Instance.VIPPointsEarned(points);
        if (VipHandler.EarnedLevel > levelBefore) ChallengeTracker.Instance.VIPLeveledUp(VipHandler.EarnedLevel);
    }

    static void RefreshLobby(int points, int levelBefore) => MachineStateManager_03.Instance?.OnCheckMachineButtonStates();

    /// <summary>The server tells the best win and balance of the restored progress, and its achievement level, with its profile.</summary>
    static void ForgetRecords(ServerHandler server, Player player)
    {
        (player.Properties.best_balance, PlayStatistics.Current.biggest_win) = (player.credits, 0);
        ChallengeTracker.Instance.ForgetRecords();
        AchievementLevelingManager.Instance?.BeginAnew();
    }

    /// <summary>What they tell of belongs to the progress before. A spin keeps its own: without them it would never end.</summary>
    static void CloseWindows(ServerHandler server, Player player)
    {
        if (!Attention.IsPlayerBusy) AbstractWindowsManager.Instance?.ClearQueueAndDisableCurrentWindow();
    }

    /// <summary>The bet, and whatever the machine has locked or collected at it, belong to the progress before.</summary>
    static void EnterMachineAnew(ServerHandler server, Player player) => Attention.WhenFree(static () =>
    {
        if (!GameLevelLoadLogic.InGame && !GameLevelLoadLogic.InAdventureMap) return;
        if (GameLevelLoadLogic.InGame && !LevelManager.IsChallengeRunning) LevelManager.Instance?.EnterAnew();
        // the restored progress may have another challenge, on other machines, or be too young for the adventure
        else if (AdventureModeManager.Instance!.IsAdventureModeLocked) NavigationTracker.Instance!.BackToLobby();
        else AdventureModeManager.Instance.OpenMapScene();
    });

    static void AddWheelSpins(decimal amount) => BonusWheelManager.AddSpins((int)amount);

    static void AddTickets(decimal amount) => GameEventsManager.Instance?.allEventsPlusTickets((int)amount);

    static void GiveDoubleUps(decimal amount) => PerkGifts.Award(SaleType.TimedSale3_DoubleUp, amount);

    static void GiveReplays(decimal amount) => PerkGifts.Award(SaleType.TimedSale4_Respin, amount);
}
