using System.Collections;

namespace Brightwin;

/// <summary>Makes the player a new one under the same id, on the device and on the server, and ends the game.</summary>
public static class PlayerReset
{
    static readonly IReadOnlyList<string> folders = ["config_files", App.SCRAPBOOKS];

    public static IEnumerator Run(DebugRuns runs)
    {
        SlotsEngine.Instance.CancelAutoAndPending();
        // a reply on its way would bring the old record back, and the reset's own flush would be dropped
        yield return Wait.While(() => ServerHandler.Instance.IsFlushing);
        if (SocialManager.Instance.IsAvailable) SocialManager.Instance.ResetPlayer();
        if (LeaguesManager.Instance != null) LeaguesManager.DAO.ResetMembership();
        DeleteFolders();
        App.Player.BeginAnew();
        ServerHandler.Instance.RequestDataFlush(reset: true);
        Wallet.ShowBalance();
        runs.StartExitApp();
    }

    static void DeleteFolders()
    {
        if (World.Current.DataFolder is not { Length: > 0 } data) return;
        foreach (var folder in folders.Select(name => Path.Combine(data, name)).Where(Directory.Exists)) Directory.Delete(folder, recursive: true);
    }
}
