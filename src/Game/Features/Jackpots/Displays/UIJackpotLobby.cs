/*
 * Queues the wins that JackpotSync reports, by pot, and from UpdateLogic hands the pot that has
 * waited longest to the card once the card is hidden and nothing else takes the screen.
 */
namespace Brightwin;

/// <summary>The pots on the lobby's shelf. Those who win one slide over it, one after the other.</summary>
public sealed class UIJackpotLobby : UIJackpotTierDisplay
{
    public UIJackpotWinner winner;

    readonly OrderedDictionary<ProgressiveJackpot, JackpotWinner> showTier = [];

    public void JackpotButtonOnClick() => ConnectionlessPopupManager.EnableWindow<JackpotLevelingPopUp>();

    protected override void OnCreate()
    {
        base.OnCreate();
        JackpotSync.OnWinner.Add(OnWinner);
    }

    protected override void OnDestroy() => JackpotSync.OnWinner.Remove(OnWinner);

    protected override void OnEnable()
    {
        base.OnEnable();
        // Knobs that are null hide the shelf too.
        if (App.Knobs is not { showJackpotLobby: true }) Object.SetActive(false);
    }

    protected override void UpdateLogic()
    {
        base.UpdateLogic();
        if (showTier.Count == 0 || winner.isShowing || Attention.IsScreenTaken || TransitionUI.CoversScreen) return;
        var (pot, won) = showTier.GetAt(0);
        showTier.RemoveAt(0);
        winner.ShowWinner(pot, won, $"{won.Name} on {won.Machine}");
    }

    void OnWinner(object? won)
    {
        var pot = (ProgressiveJackpot)won!;
        // A pot won again while it waits keeps its place in the queue, but the newer win replaces
        // the older.
        showTier[pot] = pot.LastWin;
    }
}
