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
            if (App.Player.ProgressWasLost && !confirmed.Contains("progress_lost")) return "progress_lost";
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
