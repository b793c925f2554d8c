namespace Brightwin;

/// <summary>The pots on the lobby's shelf. Those who win one slide over it, one after the other.</summary>
public sealed class UIJackpotLobby : UIJackpotTierDisplay
{
    public UIJackpotWinner winner;

    readonly Queue<ProgressiveJackpot> showTier = [];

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
        if (App.Knobs is not { showJackpotLobby: true }) Object.SetActive(false);
    }

    protected override void UpdateLogic()
    {
        base.UpdateLogic();
        if (!winner.isShowing && !ShowSceneManager.IsScreenTaken && !TransitionUI.CoversScreen && showTier.TryDequeue(out var pot)) winner.ShowWinner(pot, $"{pot.LastWin.Name} on {pot.LastWin.Machine}");
    }

    /// <summary>A pot knows its last winner only, who would be told of twice.</summary>
    void OnWinner(object? won)
    {
        if (won is ProgressiveJackpot pot && !showTier.Contains(pot)) showTier.Enqueue(pot);
    }
}
