using static Brightwin.Desktop.Situation;

namespace Brightwin.Desktop;

/// <summary>
/// Kills the game while the player looks at the result of his spin. The next start must bring that spin back with the same board and the
/// same win as it has had without the kill.
/// </summary>
static class KilledSpins
{
    const float LongestSpin = 120, SecondsToAnswer = 5;

    [Step("kill-spins MACHINE [TIMES]", "kills the game so many times as all reels stand, every second time on a feature, and looks whether the spin that comes back is the one that the player has seen")]
    static string? KillAll(DriveRun run, string rest)
    {
        var words = DriveScript.Words(rest);
        if (words.Length is 0 or > 2) throw new ArgumentException("kill-spins needs a machine, and may have a number.");
        var times = words.Length == 2 ? (int)DriveScript.Number(words[1]) : 1;
        for (var turn = 0; turn < times; turn++)
            if (Kill(run, words[0], turn) is { } failure) return failure;
        return null;
    }

    /// <summary>What is written into a board by force wouldn't be there again; what was only waited for is.</summary>
    static string[] FeaturesByChance => [.. SlotMachine.Current.Features
        .Where(one => one is { Switch: DebugSwitch.None, Change: null, Before: null, Inside: "", Spins: 1, Taps: [] }).Select(one => one.Name), "big-win"];

    static string? Kill(DriveRun run, string name, int turn)
    {
        // what the spins before have left belongs to the visit
        if ((!GameLevelLoadLogic.InGame || LevelManager.currentLevelName != name) && MachineSteps.Enter(run, name) is { } closed) return closed;
        if (PlayOn.Rest(run) is { } restless) return restless;
        var features = FeaturesByChance;
        var feature = turn % 2 == 0 ? "" : features[turn / 2 % features.Length];
        if (feature != "") SlotMachine.Current.ForceFeature(feature);
        PlayOn.AffordSpin();
        byte[] settings = [];
        run.Heard.Posted += Keep;
        PressSpin();
        var seen = Await(run, News.OnSlotsEngine_SpinEnded, Result);
        run.Heard.Posted -= Keep;
        if (seen is null) return "the spin doesn't end: " + Describe();

        run.Kill(settings);
        if (MachineSteps.Enter(run, name) is { } gone) return gone;
        var again = Await(run, News.OnSlotsEngine_SpinEnded, Result);
        if (again != seen) return again is null ? $"the spin {feature} doesn't come back: {Describe()}" : $"the spin {feature} was {seen}, and has come back as {again}";
        return PlayOn.Rest(run);

        void Keep(string note)
        {
            if (note != News.OnSlotsEngine_Postspin || settings.Length > 0) return;
            Prefs.Store.AwaitSaves();
            settings = File.ReadAllBytes(run.SettingsFile);
        }
    }

    /// <summary>What the next spin tells of itself at that moment, whatever the player has to answer until then.</summary>
    internal static string? Await(DriveRun run, string moment, Func<SlotMachine, string> tell)
    {
        string? told = null;
        run.Heard.Posted += Listen;
        for (var end = run.Host.Played + LongestSpin; told is null && run.Host.Played < end;)
            if (!run.Until(() => told is not null, SecondsToAnswer)) run.Answers.Give();
        run.Heard.Posted -= Listen;
        return told;

        void Listen(string note)
        {
            if (note == moment) told ??= tell(SlotMachine.Current);
        }
    }

    /// <summary>The board, reel by reel.</summary>
    internal static string Board(SlotMachine machine) => string.Join(" ", Enumerable.Range(0, machine.reelsInPlay)
        .Select(reel => string.Join("/", Enumerable.Range(0, machine.ReelHeight(reel)).Select(row => machine.GetSymbol(reel, row)))));

    static string Result(SlotMachine machine) =>
        $"{Board(machine)} for {machine.finalCreditPayout}, {machine.GetTokenCount(SpinType.FREESPIN)} free spins and {machine.GetTokenCount(SpinType.RESPIN)} respins";
}
