namespace Brightwin.Desktop;

/// <summary>Until the balance has taken a win, nobody speaks who has nothing to do with it.</summary>
sealed class OneSpeaker(BalanceInSight balance, Action<string> tell)
{
    const double UntilOpen = 1;

    HashSet<SceneObject> shown = [];
    double wishedAt = double.MinValue;

    static IEnumerable<SceneObject> Speakers =>
        Find.All<QueuedWindow>().Where(static window => !window.ofSpin).Select(static window => window.Object)
            .Concat(Find.All<UGUIMonolithWindow>().Where(static window => !window.ofSpin).Select(static window => window.Object))
            .Concat(Find.All<QueuedToast>().Select(static toast => toast.Object))
            .Where(ListedWindow.IsOnScreen);

    /// <summary>A button of the screen opens what the player wants to see; that of a window only closes it.</summary>
    public void Tap(SceneObject? target, double now)
    {
        if (target is not null && target.GetAbove<QueuedWindow>() is null && target.Get<ButtonAutoSpin>() is null) wishedAt = now;
    }

    public void Look(double now)
    {
        var before = shown;
        shown = [.. Speakers];
        if ((balance.Untold <= 0 && !Situation.ReelsTurn) || now - wishedAt < UntilOpen) return;
        // a toast may slide over turning reels
        foreach (var speaker in shown.Where(speaker => !before.Contains(speaker) && !(Situation.ReelsTurn && speaker.Get<QueuedToast>() is not null)))
            tell($"{speaker.Name} comes up while " + (Situation.ReelsTurn ? "the reels turn" : $"the balance has yet to take {balance.Untold:N0}"));
    }
}
