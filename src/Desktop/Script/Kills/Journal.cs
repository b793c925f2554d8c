using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>
/// For a run that may be killed at any moment: prints each order ("sold"), win ("wins"), prize ("owes") and payment ("pays") at
/// once, each spin ("spins") and the board that it shows ("stands"), and the player's <see cref="Holdings"/> before each save ("saving") and after each frame that has changed them ("shown").
/// The next run reads that, and looks whether something is lost or comes twice. A run that ended before it "began" adds to the
/// journal of the one before it.
/// </summary>
sealed class Journal
{
    readonly GameHost host;
    readonly string dataFolder;
    readonly KilledRun killed;
    readonly HashSet<string> sold = [];
    readonly List<string> paidInFrame = [], findings = [];
    BillingStandIn billing = null!;
    string[] leftOpen = [];
    Holdings? last;
    DateTime clockOnDisk;
    int? purchasesDue;
    bool hasBegun, isAnswered;

    public Journal(GameHost host, string dataFolder, KilledRun killed)
    {
        (this.host, this.dataFolder, this.killed) = (host, dataFolder, killed);
        host.Stepped += EndFrame;
    }

    /// <summary>When to end the process by force, if at all.</summary>
    public KillMoment? End { get; set; }

    /// <summary>Follows the game that has just been opened.</summary>
    public void Listen()
    {
        billing = StandIn.Of<BillingStandIn>();
        if (last is null)
        {
            last = Holdings.Now();
            if (killed.Compare(last) is { } loss) Report(loss);
            purchasesDue = killed.PurchasesDue(leftOpen = [.. billing.OpenTokens]);
            Tell($"shown {last}");
        }

        Prefs.Store.Saving += () => Tell($"saving {Holdings.Now()}");
        Wallet.Booked += (amount, source) =>
        {
            if (amount <= 0) return;
            // what comes each day mostly pays the same
            paidInFrame.Add($"{Holdings.Text(amount)} {source} on {StoredText.Of(host.World.UtcNow.Date)}");
            Tell("pays " + paidInFrame[^1]);
        };
        NotificationCenter.DefaultCenter!.Posted += note =>
        {
            isAnswered |= note.name == ServerHandler.ONSERVERRESPONDED;
            if (note.name == News.TrustingServerData) Report($"the server was ahead of the disk, and has made it {Holdings.Now()}");
            if (note.name == News.OnSlotsEngine_SpinStarted) Tell("spins " + SlotMachine.Current.levelName);
            if (note.name == News.OnSlotsEngine_Postspin && SlotMachine.Current is { spinType: SpinType.NORMAL } machine) TellBoard(machine);
            if (note.name == News.OnSlotsEngine_SpinEnded && SlotMachine.Current.finalCreditPayout is > 0 and var win) Tell("wins " + Holdings.Text(win));
        };
    }

    [Step("expect-kept", "with --journal: lets the start finish and the server answer, looks whether the kill before it has lost or doubled something or changed the result of a spin, and begins the next journal")]
    static string? ExpectKept(DriveRun run, string rest)
    {
        const float secondsForOrders = 90, secondsForWindows = 5, secondsForReply = 10;
        var journal = run.Journal ?? throw new ArgumentException("expect-kept needs --journal.");
        if (PlayOn.Rest(run) is { } stuck) return stuck;
        run.Host.Run(secondsForWindows);
        if (!run.Until(() => journal.isAnswered, secondsForReply)) return "the server doesn't answer";
        if (!run.Until(() => journal.billing.OpenOrders == 0, secondsForOrders)) return "an order that was paid for stays open";
        return PlayOn.Rest(run) ?? journal.Begin() ?? journal.SeeSpinAgain(run);
    }

    /// <summary>Who was killed before a board that he had seen was paid must find the same one again.</summary>
    string? SeeSpinAgain(DriveRun run)
    {
        if (killed.StandingBoard is not var (machine, seen) || !UnfinishedSpin.Waits(machine)) return null;
        if (MachineSteps.Enter(run, machine) is { } closed) return closed;
        var again = KilledSpins.Await(run, News.OnSlotsEngine_Postspin, KilledSpins.Board);
        if (again != seen) Report($"{machine} has shown {seen}, and after the kill {again ?? "nothing"}");
        return again != seen ? findings[^1] : PlayOn.Rest(run);
    }

    string? Begin()
    {
        var purchases = App.Player.NumPurchase;
        if (purchasesDue + sold.Count is { } due && due != purchases) Report($"{due} purchases were paid for, and {purchases} are granted");
        hasBegun = true;
        Tell($"began {purchases}");
        Show(last!);
        return findings.Count == 0 ? null : string.Join("; ", findings);
    }

    void EndFrame()
    {
        var now = Holdings.Now();
        if (!hasBegun) JudgeStart(now, last!);
        foreach (var token in billing.OpenTokens.Except(leftOpen).Where(sold.Add)) Tell("sold " + token);
        if (!now.IsNoNewsAfter(last!)) Show(now);
        foreach (var name in last!.SettledSince(now)) Tell("owes " + name);
        last = now;
        paidInFrame.Clear();
    }

    /// <summary>Until the start is over, what has waited must be paid, and nothing else may be paid that just was.</summary>
    void JudgeStart(Holdings now, Holdings before)
    {
        var settled = now.SettledSince(before).ToList();
        if (paidInFrame.Count == 0) settled.ForEach(name => Report($"what waited in {name} is gone unpaid"));
        // two orders, levels or cards may well pay the same
        else if (settled.Count == 0 && now.Others == before.Others) paidInFrame.FindAll(killed.HasPaid).ForEach(payment => Report($"{payment} is paid a second time"));
    }

    /// <summary>Tells it at once too, for the run may be killed before the step that fails for it has ended.</summary>
    void Report(string finding)
    {
        findings.Add(finding);
        Tell("fault " + finding);
    }

    /// <summary>A frame off screen takes no time, so the disk gets that for the saves that the game has begun; none is added.</summary>
    void Show(Holdings holdings)
    {
        Prefs.Store.AwaitSaves();
        Tell($"shown {holdings}");
    }

    /// <summary>The same for a result: the game itself doesn't wait long for a busy disk.</summary>
    void TellBoard(SlotMachine machine)
    {
        Prefs.Store.AwaitSaves();
        Tell($"stands {machine.levelName} {KilledSpins.Board(machine)}");
    }

    void Tell(string line)
    {
        // a killed run can't leave its time behind, so the next one begins a little later
        if (host.World.UtcNow > clockOnDisk) DrivenClock.Write(dataFolder, clockOnDisk = host.World.UtcNow.AddMinutes(1));
        Console.WriteLine(line);
        End?.Hear(line);
    }
}
