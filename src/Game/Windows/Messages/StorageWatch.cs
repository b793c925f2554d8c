namespace Brightwin;

/// <summary>Tells the player, once a run, that the stored progress was lost or that the present one can't be saved.</summary>
public sealed class StorageWatch : OnDataReadySubscriber
{
    readonly HashSet<string> confirmed = [];

    /// <summary>A change of the scene clears the queue of windows, so each scene offers again what wasn't confirmed.</summary>
    bool mayOffer;

    /// <summary>Key of the text that the player has yet to confirm.</summary>
    string? Untold
    {
        get
        {
            // the server may still have it
            if (App.Player.ProgressWasLost && ServerHandler.Instance.IsFlushing) return null;
            var loss = App.Player.ProgressCameBack ? "progress_restored" : App.Player.ProgressWasLost ? "progress_lost" : null;
            if (loss is not null && !confirmed.Contains(loss)) return loss;
            return Prefs.Store.IsFailing && !confirmed.Contains("progress_not_saved") ? "progress_not_saved" : null;
        }
    }

    protected override void DoOnDataReady() => mayOffer = true;

    protected override void OnUpdate()
    {
        if (!mayOffer || Untold is not { } trouble) return;
        mayOffer = false;
        ConnectionlessPopupManager.EnableWindow<StorageTroublePopup>()?.Tell(trouble, () => Confirm(trouble));
    }

    void Confirm(string trouble)
    {
        confirmed.Add(trouble);
        mayOffer = true;
    }
}
