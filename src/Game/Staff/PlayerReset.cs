using System.Collections;

namespace Brightwin;

/// <summary>Makes the player a new one under the same id, on the device and on the server, and ends the game.</summary>
public static class PlayerReset
{
    public static IEnumerator Run(DebugRuns runs)
    {
        SlotsEngine.Instance.CancelAutoAndPending();
        // a reply on its way would bring the old record back, and the reset's own flush would be dropped
        yield return Wait.While(() => ServerHandler.Instance.IsFlushing);
        // the server would hear of the old achievement level again, and give it back at the next start
        AchievementLevelingManager.Instance!.ResetLevel();
        if (SocialManager.Instance.IsAvailable) SocialManager.Instance.ResetPlayer();
        if (LeaguesManager.Instance != null && LeaguesManager.DAO.MyId != GuildMember.None) LeaguesManager.DAO.ResetMembership();
        new DataStoring().DeleteBaseDirectory();
        ImageRequest.DeleteImages();
        // the new record holds as much, but the displays would take it for a gain
        Wallet.Set(Economy.initialCredits, "Staff");
        App.Player.BeginAnew();
        ServerHandler.Instance.RequestDataFlush(reset: true);
        Wallet.ShowBalance();
        runs.StartExitApp();
    }

    /// <summary>Back to the first level with its credits, on the server as well. All else that the player has stays.</summary>
    public static IEnumerator ResetToDefaultLevel()
    {
        yield return Wait.While(() => ServerHandler.Instance.IsFlushing);
        var player = App.Player;
        player.level = 1;
        player.experience = 0;
        player.TotalPurchase = 0;
        foreach (var forced in (ReadOnlySpan<string>)["forcedScatter", "forcedMinigame", "forcedStairway", "forcedBigwin"]) player.PLAYER_STATS.Remove(forced);
        Economy.setLevel(1);
        BonusPerk.Refresh();
        HousePrizeManager.ResetTheHousePrize();
        SetInitialCredits();
        ServerHandler.Instance.RequestDataFlush(reset: true);
        PlayerScore.Instance?.UpdatePlayerLevelText();
        MachineStateManager_03.Instance?.OnCheckMachineButtonStates();
        NotificationCenter.Post(News.OnLevelUp);
    }

    /// <summary>A beginner's credits, with a bet that suits them.</summary>
    public static void SetInitialCredits()
    {
        Wallet.Set(Economy.initialCredits, "Staff");
        // else he passes for one who has lost what he held before, or goes on with a bet that takes it all at once
        SlotsEngine.ForgetBets();
        if (GameLevelLoadLogic.InGame) SlotsEngine.Instance.SuitBet();
    }

    /// <summary>As if the player had never bought anything.</summary>
    public static void ResetPurchaseStatus()
    {
        var player = App.Player;
        (player.MaxItemPurchased, player.TotalPurchase, player.no_ads) = (" ", 0, 0);
        player.SaveState(true);
    }
}
