/*
 * Runs the checks on how a win is told and reports what they find. Begin hooks Look onto the
 * host's Stepped event; Look passes the time on to the checks, and they report back through Tell.
 * The button and the balance are looked at on each frame that gets that far, the rest at most once
 * in 0.1 s. Several checks share one ReadTexts, whose events call them while it is still looking.
 */
namespace Brightwin.Desktop;

/// <summary>Looks at every frame whether a win is told as players expect it: first its reason, then the sum, the coins and the balance, in sight, and nobody else speaks meanwhile.</summary>
sealed class Staging
{
    /// <summary>Looking through all texts takes longer than a frame of the game.</summary>
    const double BetweenLooks = 0.1;

    readonly DriveRun run;
    readonly string folder;
    readonly ReadTexts texts = new();
    readonly List<string> pictures = [];
    readonly BalanceInSight balance;
    readonly OneSpeaker speaker;
    readonly OnePlaceFirst place;
    readonly NothingTwice once;
    readonly NothingStale stale;
    readonly TimeToRead time;
    readonly HonestButton button;
    double lookedAt;

    Staging(DriveRun run, string folder)
    {
        (this.run, this.folder) = (run, folder);
        balance = new(run, texts, Tell);
        speaker = new(balance, Tell);
        place = new(texts, balance, Tell);
        once = new(texts, balance, Tell);
        stale = new(texts, Tell);
        time = new(run, texts, Tell);
        button = new(Tell);
    }

    [Step("watch-staging [FOLDER]", "from then on looks at each frame whether wins are told in order and in sight; a folder gets a picture of each breach")]
    static string? Begin(DriveRun run, string folder)
    {
        var staging = new Staging(run, folder);
        run.Host.Stepped += staging.Look;
        if (folder != "") run.Closed += () => ContactSheets.Draw(staging.pictures, folder);
        return null;
    }

    void Look()
    {
        if (run.Host.World.QuitAsked || !GameLevelLoadLogic.InGame || Situation.IsGoingOver || MachineSteps.IsCovered)
        {
            // Without this, the way back would look like a jump of the balance, or like texts that
            // have gone by themselves.
            balance.Forget();
            texts.Forget();
            return;
        }
        var now = run.Host.Played;
        // A press is noted on its own frame, before the limit below can swallow it.
        if (Pointer.WasPressed)
        {
            time.Tap(now);
            speaker.Tap(Pointer.Over, now);
        }
        button.Look(now);
        balance.Look(now);
        if (now - lookedAt < BetweenLooks) return;
        lookedAt = now;
        // The texts go first, as the checks after them read what is in sight now.
        texts.Look(now);
        once.Look(now);
        stale.Look(now);
        speaker.Look(now);
        time.Look(now);
    }

    void Tell(string breach)
    {
        var window = Situation.Window?.Name;
        var told = FormattableString.Invariant($"{run.Host.Played:0.00} s, {SlotMachine.Current.type} {SlotMachine.Current.spinType}{(window is null ? "" : ", " + window)}: {breach}");
        // The function ignores its argument and gives the breach whenever it is asked.
        run.Await(_ => told);
        if (folder == "") return;
        pictures.Add(Path.Combine(folder, FormattableString.Invariant($"{run.Host.Played:000.00} {SlotMachine.Current.type}.png")));
        run.Shoot(pictures[^1]);
    }
}
