namespace Brightwin.Desktop;

/// <summary>Until the balance has taken a win, nobody speaks who has nothing to do with it.</summary>
sealed class OneSpeaker(BalanceInSight balance, Action<string> tell)
{
    const double UntilOpen = 1;

    HashSet<SceneObject> shown = [];
    bool tellsOfSpins;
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
        LookAtSpinsToCome();
        var before = shown;
        shown = [.. Speakers];
        if ((balance.Untold <= 0 && !Situation.ReelsTurn) || now - wishedAt < UntilOpen) return;
        // a toast may slide over turning reels
        foreach (var speaker in shown.Where(speaker => !before.Contains(speaker) && !(Situation.ReelsTurn && speaker.Get<QueuedToast>() is not null)))
            tell($"{speaker.Name} comes up while " + (Situation.ReelsTurn ? "the reels turn" : $"the balance has yet to take {balance.Untold:N0}"));
    }

    // within a round the balance waits, and only the coins say whether a win is still being told
    void LookAtSpinsToCome()
    {
        var told = tellsOfSpins;
        tellsOfSpins = FreeSpinUI.Instance?.additionalSpinsMessage is { Running: true, messageLabel.Enabled: true }
            || (SlotMachine.Current.spinType == SpinType.FREESPIN && Find.All<WildReSpinPopup>().Exists(static sign => sign.Object.GetBelow<Label>() is { } word && ListedWindow.IsSeen(word)));
        if (tellsOfSpins && !told && CoinStackManager.Instance is { HasUntoldCoins: true }) tell("a sign tells of the spins to come while coins of the win are still on their way");
    }
}
