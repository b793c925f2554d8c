namespace Brightwin.Desktop;

/// <summary>The balance takes a win in sight, after its sum was named and when its coins have left.</summary>
sealed class BalanceInSight(DriveRun run, ReadTexts texts, Action<string> tell)
{
    const double SecondsToFind = 0.25, IntoCount = 0.3, AfterTap = 1.5;

    /// <summary>A count passes through many numbers; one that takes this part of it at once has jumped.</summary>
    const decimal Jump = 0.5m;

    List<CurrencyStatView> displays = [];
    double foundAt = double.MinValue, tappedAt = double.MinValue, lookedAt;
    decimal? read;
    decimal rest;
    bool isLookedAt;

    /// <summary>Null while the balance stands still.</summary>
    public double? CountsSince { get; private set; }

    public double CountedAt { get; private set; } = double.MinValue;

    public decimal Gain { get; private set; }

    /// <summary>What the player owns and hasn't seen in his balance yet.</summary>
    public decimal Untold => read is { } seen ? App.Player.credits - PlayerStatsUIDeductibles.credits - seen : 0;

    /// <summary>The same with what is still kept secret, and with what the balance counts up to just now.</summary>
    public decimal Missing => App.Player.credits - ((CountsSince is null ? read : rest) ?? 0);

    /// <summary>Another machine comes, with the balance as it is by then.</summary>
    public void Forget() => (read, CountsSince) = (null, null);

    public void Look(double now)
    {
        if (Pointer.WasPressed) tappedAt = now;
        if (now - foundAt > SecondsToFind) (displays, foundAt) = (Find.All<CurrencyStatView>().FindAll(static view => view.currency == VariableGameBasedSprite.VariableSpriteType.credits), now);
        // a window's own balance, or the one that slides in, counts before that of the screen
        var view = displays.Where(static view => !view.Destroyed && view.Running && view.Object.IsInSight()).MaxBy(static view => view.tickUpLabel.currentValue);
        if (view is null) return;

        var (shown, before) = (view.tickUpLabel.currentValue, read ?? view.tickUpLabel.currentValue);
        read = shown;
        // the price of the next spin goes off in the middle of a count
        if (shown < before) rest -= before - shown;
        if (shown > before) Follow(view, before, now);
        else if (CountsSince is not null && shown == view.tickUpLabel.targetValue) (CountsSince, CountedAt) = (null, now);
        if (CountsSince is { } since && !isLookedAt && now - since > IntoCount) LookAtIt();
        lookedAt = now;
    }

    void Follow(CurrencyStatView view, decimal before, double now)
    {
        if (CountsSince is null) Begin(view, before, now);
        if (view.tickUpLabel.currentValue - before > Gain * Jump) tell(now - lookedAt > 0.1 ? $"the balance has taken {view.tickUpLabel.currentValue - before:N0} out of sight" : $"the balance jumps from {before:N0} to {view.tickUpLabel.currentValue:N0}, and doesn't count");
    }

    void Begin(CurrencyStatView view, decimal before, double now)
    {
        (CountsSince, rest, Gain, isLookedAt) = (now, before, view.tickUpLabel.targetValue - before, false);
        // whoever collects before a window has counted doesn't want to know
        if (now - tappedAt > AfterTap && !IsNamed(Gain)) tell($"the balance takes {Gain:N0}, which nothing has named");
        if (Find.All<CoinStack>().Exists(static stack => stack is { canCashOut: true, CoinsShown: > 0 })) tell("the balance counts while the coins still stand");
    }

    // whoever spins on at once pays for that before the win has counted
    bool IsNamed(decimal sum) => texts.HasRead(Math.Round(sum)) || texts.HasRead(Math.Floor(sum)) || texts.HasRead(Math.Round(sum + SlotMachine.Current.currentPlayPrice));

    void LookAtIt()
    {
        isLookedAt = true;
        // only windows cover it, and to draw takes long
        if (AbstractWindowsManager.Instance is not { IsEmpty: false } && !StoreViewUI.IsOpen && MiniGameManager.Instance is not { IsOpen: true }) return;
        if (!displays.Exists(other => !other.Destroyed && other.Running && Eye.Sees(run, other.tickUpLabel.Label))) tell($"the balance counts from {rest:N0} to {rest + Gain:N0} out of sight");
    }
}
