namespace Brightwin.Desktop;

/// <summary>Until the balance has taken a win, nobody speaks who has nothing to do with it.</summary>
sealed class OneSpeaker(BalanceInSight balance, Action<string> tell)
{
    HashSet<SceneObject> shown = [];

    static IEnumerable<SceneObject> Speakers =>
        Find.All<QueuedWindow>().Where(static window => !window.ofSpin).Select(static window => window.Object)
            .Concat(Find.All<UGUIMonolithWindow>().Where(static window => !window.ofSpin).Select(static window => window.Object))
            .Concat(Find.All<QueuedToast>().Select(static toast => toast.Object))
            .Where(ListedWindow.IsOnScreen);

    public void Look(double now)
    {
        var before = shown;
        shown = [.. Speakers];
        if (balance.Untold <= 0 && !Situation.ReelsTurn) return;
        foreach (var speaker in shown.Where(speaker => !before.Contains(speaker)))
            tell($"{speaker.Name} comes up while " + (Situation.ReelsTurn ? "the reels turn" : $"the balance has yet to take {balance.Untold:N0}"));
    }
}
