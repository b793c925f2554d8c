namespace Brightwin;

/// <summary>A game that is only measured.</summary>
static class UnwatchedGame
{
    /// <summary>Sets the present world up with the variant's economy and knobs, and without windows, analytics and saves.</summary>
    public static void Prepare(string variant, ulong seed)
    {
        GameVariant.Choose(variant);
        App.LoadStorage("");
        App.Player.IsOnlyMeasured = true;
        ConnectionlessPopupManager.Unwatched = true;
        Interruptions.Wanted &= ~Unasked.Goals;
        TrackerManager.Instance.IsMuted = true;
        RandomSet.Seed(seed);
    }
}
