using static Brightwin.Desktop.Situation;

namespace Brightwin.Desktop;

/// <summary>Takes a machine through one of its features, from the spin that brings it until all is at rest again.</summary>
sealed class Tour(DriveRun run, string feature, Tour.Manner manner, Tour.Company company = Tour.Company.None)
{
    const float Beat = 0.25f, LongestRound = 900, LongestSpin = 30, SecondsAway = 6;
    const decimal AnyWin = 0.01m;

    readonly SlotMachine machine = SlotMachine.Current;
    double turnedAt;

    /// <summary>How the player treats the spin button.</summary>
    public enum Manner { Watching, StoppingEarly, AutoSpin }

    /// <summary>What else comes in the spin that brings the feature, or lies over it.</summary>
    public enum Company { None, NewLevel, BigWin, Settings }

    /// <summary>The features of the open machine; one without any has its wins.</summary>
    public static IEnumerable<string> Features => SlotMachine.Current.Features.Select(one => one.Name).DefaultIfEmpty("win");

    [Step("tour MACHINE [FEATURE]", "enters it and plays each of its features to the end: watching, stopping early and under auto-spin")]
    static string? PlayAll(DriveRun run, string rest)
    {
        var words = DriveScript.Words(rest);
        if (words.Length is 0 or > 2) throw new ArgumentException("tour needs a machine, and may have one of its features.");
        if (MachineSteps.Enter(run, words[0]) is { } closed) return closed;

        foreach (var feature in words.Length > 1 ? words[1..] : Features)
            foreach (var manner in Enum.GetValues<Manner>())
                if (new Tour(run, feature, manner).Play() is { } failure) return $"{feature}, {manner}: {failure}";
        return PlayOn.Prove(run);
    }

    [Step("tour-in-company MACHINE [FEATURE]", "the same as tour, watching only: with a new level in each spin that may bring the feature, with every win a big one, and with the settings open as the reels stop")]
    static string? PlayInCompany(DriveRun run, string rest)
    {
        var words = DriveScript.Words(rest);
        if (words.Length is 0 or > 2) throw new ArgumentException("tour-in-company needs a machine, and may have one of its features.");
        if (MachineSteps.Enter(run, words[0]) is { } closed) return closed;

        foreach (var feature in words.Length > 1 ? words[1..] : Features)
            foreach (var company in (Company[])[Company.NewLevel, Company.BigWin, Company.Settings])
                if (new Tour(run, feature == "win" && company == Company.BigWin ? "big-win" : feature, Manner.Watching, company).Play() is { } failure) return $"{feature}, {company}: {failure}";
        return null;
    }

    /// <summary>What went wrong, or nothing.</summary>
    public string? Play() => PlayOn.Rest(run) ?? Bring(machine.ForceFeature(feature)) ?? PlayOn.Rest(run) ?? LookAtBoard() ?? LookAtButtons() ?? Listen() ?? ListenToMusic() ?? run.Ledger.Failure() ?? run.Errors.Failure();

    /// <summary>Only beside what has won is the board dark.</summary>
    string? LookAtBoard() => WinBoxes.Instance is not { darkened: true } boxes || AnyLit(boxes) ? null : "the board stays dark, and nothing on it is lit";

    bool AnyLit(WinBoxes boxes) => Enumerable.Range(0, machine.numberOfReels).Any(reel => Enumerable.Range(0, machine.numberOfRows).Any(row => boxes.IsWinboxShowing(reel, row)));

    /// <summary>Whatever the feature has switched off must be usable again as soon as nothing holds it.</summary>
    string? LookAtButtons()
    {
        SceneObject? stale = null;
        return run.Until(() => (stale = Find.All<DisableButtonDuringSpins>().FirstOrDefault(IsStale)?.Object) is null, Beat) ? null : $"{stale!.Name} doesn't know that it can be used, or that it can't";

        static bool IsStale(DisableButtonDuringSpins guard) => guard.Running && guard.Get<Button>() is { } button && button.interactable == guard.ShouldIDisableNow();
    }

    /// <summary>Nothing turns or is waited for any more.</summary>
    string? Listen() => run.Until(() => run.Host.World.Speaker.Loops.Count == 0, Beat) ? null : $"{run.Host.World.Speaker.Loops[0]} never ends";

    /// <summary>A feature's own music gives way to that of the machine.</summary>
    string? ListenToMusic()
    {
        var its = SlotsSoundManager.GetMachineSound(MachineSoundNormalType.backgroundMusic);
        return run.Until(() => SlotsSoundManager.GetCurrentSong() == its, Beat) ? null : $"{SlotsSoundManager.GetCurrentSong()?.Name ?? "no music"} plays afterwards";
    }

    string? Bring(ForcedFeature forced)
    {
        var taps = new Queue<string>(forced.Taps);
        var end = run.Host.World.RealNow + LongestRound + forced.Spins * LongestSpin;
        var paidBeforeItCame = PaidSpins;
        var leastBigWin = machine.bigWinSmallFactor;
        if (company == Company.BigWin && feature != "big-win") machine.bigWinSmallFactor = AnyWin;

        // an auto-spin that the feature has left on must go on by itself
        while (!forced.HasCome || !(IsAtRest || PaidSpins > paidBeforeItCame))
        {
            if (forced.HasFailed) return forced.Failure + (taps.Count > 0 ? $", and {taps.Peek()} was never offered" : "");
            if (SlotMachine.Current != machine || !GameLevelLoadLogic.InGame) return "the machine was left";
            if (run.Host.World.RealNow > end) return "it doesn't go on: " + Describe();

            PlayOn.AffordSpin();
            if (company == Company.NewLevel && IsAtRest && !forced.HasCome) App.Player.experience = Economy.xpNeeded - 1;
            Act(taps);
            InputSteps.Finish(run);
            if (!forced.HasCome) paidBeforeItCame = PaidSpins;
            run.Host.Run(Beat);
        }
        machine.bigWinSmallFactor = leastBigWin;
        return taps.Count > 0 ? $"{taps.Peek()} was never offered" : null;
    }

    static decimal PaidSpins => PlayStatistics.Current.PaidSpins;

    void Act(Queue<string> taps)
    {
        if (company == Company.Settings && LooksAway()) return;
        if (taps.TryPeek(out var wanted) && Taps.Find(wanted) is { } offered)
        {
            taps.Dequeue();
            Taps.Touch(offered.At);
        }
        else if (IsAtRest && manner == Manner.AutoSpin) Taps.Touch(SpinButton!.Value.At, ButtonAutoSpin.Instance!.activateTime + Beat);
        else if (IsAtRest || (manner == Manner.StoppingEarly && ReelsTurn && Window == null)) PressSpin();
        else run.Answers.Give();
    }

    /// <summary>The player opens the settings while the reels turn, and closes them some seconds after they have stopped.</summary>
    bool LooksAway()
    {
        if (ReelsTurn) turnedAt = run.Host.Played;
        if (Find.One<SettingsWindow>() is { Running: true })
        {
            if (run.Host.Played - turnedAt > SecondsAway) Answers.PressEscape();
            return true;
        }
        if (!ReelsTurn || Window != null || Taps.Find("SettingsButton") is not { } button) return false;
        Taps.Touch(button.At);
        return true;
    }
}
