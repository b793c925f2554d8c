using System.Globalization;
using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>
/// Lets something happen in the middle of a script, at a moment that a seed chooses, also within a step. Afterwards the game
/// must still play, owe nothing for good, and be the same once it is closed and opened again.
/// </summary>
sealed class Meanwhile
{
    /// <summary>For long runs: steps and the seed, such as "server gone; sleep 8; server normal; 17".</summary>
    const string Setting = "BRIGHTWIN_MEANWHILE";

    const float LatestInStep = 4, BetweenTries = 0.5f, LongestLateness = 60, SecondsForOrders = 90;

    const int MostRefusals = 30;

    static readonly string[] allWellAgain = ["network on", "server normal", "replies normal", "billing normal", "expect-agreed"];

    readonly DriveRun run;
    readonly Queue<DriveStep> events;
    readonly int atStep;
    readonly float after;
    double due = double.PositiveInfinity, latest;
    Holdings? last;
    int refusals;
    bool isBusy, isPaid;

    Meanwhile(DriveRun run, string setting, int steps)
    {
        var words = setting.Split(';', StringSplitOptions.TrimEntries);
        var chance = new Random(int.Parse(words[^1], CultureInfo.InvariantCulture));
        this.run = run;
        events = new(DriveScript.Read(words[..^1]));
        (atStep, after) = (chance.Next(steps), LatestInStep * MathF.Pow(chance.NextSingle(), 2));
        run.Host.Stepped += Look;
        run.Host.Stepped += LookAtDebts;
        run.Answers.Stalled += () =>
        {
            // at rest it is only the script that waits
            if (!Situation.IsAtRest) Console.Error.WriteLine($"SUSPECT in {run.Present}: nothing moves on: {Situation.Describe()}");
        };
        Listen();
    }

    /// <summary>The first of it has happened.</summary>
    public bool HasCome { get; private set; }

    /// <summary>Seconds played since the latest of it.</summary>
    public double SecondsSince => HasCome ? run.Host.Played - latest : 0;

    public static Meanwhile? Of(DriveRun run, int steps) =>
        Environment.GetEnvironmentVariable(Setting) is { Length: > 0 } setting ? new(run, setting, steps) : null;

    /// <summary>To be told before each step of the script.</summary>
    public void Begin(int step)
    {
        if (step == atStep) due = run.Host.Played + after;
    }

    /// <summary>Follows the game that has just been opened.</summary>
    public void Listen()
    {
        Wallet.Booked += (amount, source) =>
        {
            if (amount <= 0) return;
            isPaid = true;
            Console.Error.WriteLine($"pays {Holdings.Text(amount)} {source} in {run.Present}");
        };
        // another progress has other prizes
        NotificationCenter.DefaultCenter!.Posted += note =>
        {
            isPaid |= note.name == ServerHandler.ONSERVERIMPORTRESPONDED;
            // as after a script that has lowered the level
            if (note.name == News.TrustingServerData) Console.Error.WriteLine($"the server was ahead, and has made it {Holdings.Now()}");
        };
    }

    /// <summary>What waited to be collected must be paid as it goes.</summary>
    void LookAtDebts()
    {
        var now = Holdings.Now();
        if (last is not null && !isPaid)
            foreach (var name in now.SettledSince(last)) Console.Error.WriteLine($"SUSPECT in {run.Present}: what waited in {name} is gone unpaid: {last} -> {now}");
        (last, isPaid) = (now, false);
    }

    void Look()
    {
        if (isBusy || run.Host.Played < due || !events.TryPeek(out var next)) return;
        isBusy = true;
        Happen(next);
        isBusy = false;
    }

    void Happen(DriveStep next)
    {
        if (next.Name == "sleep")
        {
            // the script goes on meanwhile
            due = run.Host.Played + DriveScript.Number(next.Rest);
            events.Dequeue();
        }
        else if (run.DoBeside(next) is { } refusal)
        {
            // the player may not be there yet, or may lack the level for it
            due = run.Host.Played + BetweenTries;
            if (++refusals < MostRefusals) return;
            Console.Error.WriteLine($"meanwhile, {next.Name} {next.Rest} never comes: {refusal}");
            events.Dequeue();
            refusals = 0;
        }
        else
        {
            events.Dequeue();
            refusals = 0;
            (HasCome, latest) = (true, run.Host.Played);
            Console.Error.WriteLine($"meanwhile, in {run.Present}: {next.Name} {next.Rest}");
        }
    }

    /// <summary>What the player finds wrong after the script, or nothing.</summary>
    public IEnumerable<string?> Afterwards()
    {
        due = Math.Min(due, run.Host.Played);
        run.Until(() => events.Count == 0, LongestLateness);
        foreach (var step in DriveScript.Read(allWellAgain)) yield return run.DoBeside(step);
        yield return PlayOn.Prove(run);

        var unkept = (string?)null;
        yield return View.FindLeftovers(run, () =>
        {
            var before = Holdings.Now();
            run.Restart();
            var after = Holdings.Now();
            if (after.ToString() != before.ToString()) unkept = $"the next start has {after}, but before there was {before}";
        });
        yield return unkept;
        yield return PlayOn.Prove(run);
        if (!run.Until(() => StandIn.Of<BillingStandIn>().OpenOrders == 0, SecondsForOrders)) yield return "an order that was paid for stays open";
        yield return PlayOn.Rest(run);
    }
}
