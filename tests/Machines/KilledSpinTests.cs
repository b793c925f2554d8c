/*
 * Plays spins on each machine and proves that killing the program before the payout changes
 * nothing. Turn lands a spin, OnDisk copies the preferences as a kill would leave them, PayOut
 * ends the spin and tells its outcome, and PlayOn plays further to expose what the machine
 * remembers. Enter then builds a second world from the copy, with a richer player and another
 * seed, and both tellings must agree. The helpers work on static state such as
 * SlotsEngine.Instance, App.Player, Prefs and RandomSet, so their order matters.
 */
using System.Reflection;

namespace Brightwin.Tests;

/// <summary>The program is killed while its player looks at a result. Whoever could get another one by that would never lose.</summary>
public class KilledSpinTests
{
    const int Spins = 100, SpinsUnforced = 50;
    /// <summary>
    /// The default passed when a key is read as text. A key that holds a number comes back with it,
    /// which tells Enter to store a number again.
    /// </summary>
    const string NoText = "\0";

    /// <summary>What each spin has brought that was played out as the game closed, or after a kill.</summary>
    internal static readonly PerGame<List<string>> unseen = new(() => []);

    /// <summary>
    /// Types without a class are left out. The factory comes once for each of its modes, the others
    /// once with the default mode.
    /// </summary>
    public static IEnumerable<object[]> Machines =>
        from type in Enum.GetValues<MachineType>()
        where Classes.Find(SlotMachine.ClassNameOf(type)) is not null
        from mode in type == MachineType.ZidazirFactory ? Enum.GetValues<FactoryMode>() : [default]
        select new object[] { type, mode };

    [Theory]
    [MemberData(nameof(Machines))]
    public void A_spin_comes_back_with_the_result_that_was_seen(MachineType type, FactoryMode mode)
    {
        // Collects the distinct outcomes. Were they nearly all alike, the comparison below would
        // prove little, so at least 50 of the 100 must differ.
        var results = new HashSet<string>();
        using var world = Enter(type, mode, level: 4, credits: 2_000_000, []);
        for (ulong spin = 1; spin <= Spins; spin++)
        {
            // a new player is helped, and the other one isn't
            (App.Player.level, App.Player.credits) = (4, 2_000_000);
            // The second world is entered with spin + 1, so equal outcomes can't come from equal
            // seeds.
            RandomSet.Seed(spin);
            Turn();
            // The moment of the kill: the reels have stopped, but the spin isn't paid out yet.
            var onDisk = OnDisk();
            var seen = PayOut();
            results.Add(seen);
            var after = PlayOn(world, (int)spin);

            // Level and credits differ widely from the first player's, so a result that was drawn
            // again with other help would show. The block disposes this world before the outer one
            // spins on.
            using (var entered = Enter(type, mode, level: 30, credits: 900_000_000, onDisk, seed: spin + 1))
            {
                Turn();
                // The parts are evaluated from left to right, so the spin is paid out before
                // anything else is played.
                var (again, afterwards) = (PayOut(), PlayOn(entered, (int)spin));
                Assert.True((again, afterwards) == (seen, after), $"Spin {spin} and what came after it was and became:\n{seen}\n{after}\n\n{again}\n{afterwards}\nMark with [Remembered] what the machine knows of the spins before.");
            }
        }
        Assert.InRange(results.Count, Spins / 2, Spins);
    }

    /// <summary>Once drawn from, it fills up again in another order: coins that the player has seen would be worth something else.</summary>
    [Fact]
    public void A_bag_that_lasts_from_spin_to_spin_is_remembered()
    {
        using var world = new World();
        // Reports a bag drawn without replacement that still holds something and lacks the
        // Remembered mark. A bag that is empty on a new machine passes.
        Assert.Empty(
            from kind in Machines
            let machine = new MachineKind((MachineType)kind[0], (FactoryMode)kind[1]).Create()
            from field in machine.GetType().GetFields(BindingFlags.Instance | BindingFlags.NonPublic)
            where field.GetValue(machine) is RandomSet { replacement: false, count: > 0 } && !field.IsDefined(typeof(Remembered))
            select $"{machine.type}: {field.Name}");
    }

    /// <summary>
    /// The cases are a spin stored under another machine's name, text that isn't complete JSON, an
    /// origin without a memory, and a memory whose values have the wrong form.
    /// </summary>
    [Theory]
    [InlineData("ClockMice", "Dynamite", "")]
    [InlineData("ClockMice", "ClockMice", "{")]
    [InlineData("ClockMice", "ClockMice", """{"Numbers":7,"Draws":3}""")]
    [InlineData("ClockMice", "ClockMice", """{"Numbers":7,"Draws":3,"Memory":{"fuseProgress":"x","symbolsLocked":"[true]"}}""")]
    public void A_paid_spin_of_an_older_or_damaged_file_is_played(string machine, string storedUnder, string origin)
    {
        List<(string, string, int)> stored = [(storedUnder + "_betLevel", "5", 0), (storedUnder + "_lineLevel", "1", 0)];
        if (origin != "") stored.Add((storedUnder + "_drawnFrom", origin, 0));
        // The player has no credits, so the bet of 5 expected below has to come from the stored
        // values.
        using var world = Enter(MachineType.Dynamite, default, level: 20, credits: 0, stored, levelName: machine);
        Turn();
        PayOut();
        Assert.Equal((5, SpinType.NONE), (SlotMachine.Current.spinBetLevel, SlotMachine.Current.NextToken()));
    }

    /// <summary>
    /// Each key is read both as text and as number, and Enter decides which one counts. The list is
    /// filled at once, so later writes don't reach it.
    /// </summary>
    internal static List<(string Key, string Text, int Number)> OnDisk() => [.. Prefs.Store.Keys.Select(key => (key, Prefs.GetString(key, NoText), Prefs.GetInt(key)))];

    /// <summary>
    /// Builds a world as if the game had just started on these preferences. They are written before
    /// SetMachine, which has to find them, and the seed is set before it too.
    /// </summary>
    internal static World Enter(MachineType type, FactoryMode mode, int level, decimal credits, List<(string Key, string Text, int Number)> stored, ulong seed = 1, string levelName = "")
    {
        var world = new World();
        foreach (var (key, text, number) in stored)
        {
            if (text == NoText) Prefs.SetInt(key, number);
            else Prefs.SetString(key, text);
        }
        // Keeps the outcome of a spin that ended unseen, in the list of the current game.
        NotificationCenter.DefaultCenter!.Posted += told =>
        {
            if (told.name == News.OnSlotsEngine_SpinEndedUnseen) unseen.Value.Add(Outcome());
        };
        _ = ProgressiveJackpot.IsInitialized();
        RandomSet.Seed(seed);
        // a bonus may ask for the catalogue, which starts the app: it must find this player
        (App.Player.level, App.Player.credits, App.Player.AdsSpins, App.Player.clientCreated) = (level, credits, Spins, 1);
        SlotsEngine.Instance.SetMachine(type, mode, 1, levelName);
        // Turn presses the button only once and expects the reels to spin, so the engine has to be
        // ready after these frames.
        for (var i = 0; i < 8; i++) world.Step();
        return world;
    }

    /// <summary>
    /// Presses and stops the reels but leaves out PostspinFinished, which PayOut calls. OnDisk is
    /// read between the two.
    /// </summary>
    static void Turn()
    {
        SlotsEngine.Instance.PlayerPressSpinButton();
        Assert.True(SlotsEngine.Instance.HasState(SlotsEngine.State.SPINNING));
        // others draw meanwhile
        RandomSet.singleInRange(0, 9);
        SlotsEngine.Instance.ReelsStopped();
    }

    /// <summary>
    /// A locked bet is told as well, so a lock that is lost or gained by the kill counts as a
    /// difference.
    /// </summary>
    static string PayOut()
    {
        SlotsEngine.Instance.PostspinFinished();
        return Outcome() + (SlotsEngine.Instance.betSelectionLocked ? $", held at {SlotsEngine.SelectedBet}" : "");
    }

    /// <summary>
    /// Puts into one text all that is compared. Reels are parted by spaces and rows by slashes, so
    /// a reel showing 03, 04 and 05 reads "03/04/05".
    /// </summary>
    static string Outcome()
    {
        var machine = SlotMachine.Current;
        var board = Enumerable.Range(0, machine.reelsInPlay).Select(reel => string.Join("/", Enumerable.Range(0, machine.ReelHeight(reel)).Select(row => machine.GetSymbol(reel, row))));
        var facts = new Dictionary<string, object?>();
        machine.AddSessionFacts(facts);
        // a pot has grown meanwhile
        var won = $"{machine.finalCreditPayout - machine.jackpotCreditValue:0.####}{(machine.bigWin ? ", big" : "")}{(machine.countsWithRound ? $" of {machine.roundWinnings:0.####}" : "")}";
        return $"{string.Join(" ", board)} for {won}, then {machine.NextToken()}, {string.Join(", ", facts)}";
    }

    /// <summary>
    /// What one of the machine's features brings next, or spins that nobody forces, at another bet: what was collected for them must count as
    /// if nothing had happened.
    /// </summary>
    static string PlayOn(World world, int cut)
    {
        var machine = SlotMachine.Current;
        (App.Player.level, App.Player.credits, ProgressiveJackpot.ClaimedTotalValue) = (30, 900_000_000, 0);
        // Both sources of chance start from the same number in both worlds, so a difference can
        // only come from what the machine carried over.
        RandomSet.Seed((ulong)cut);
        Chance.Seed(cut);
        // Spins still owed are played first, so that they don't mix with the forced feature.
        PlayRound(world);

        // The null stands for no forcing. With three features, cut 4 forces none and cut 5 the
        // first one.
        MachineFeature?[] features = [null, .. machine.Features];
        var forced = features[cut % features.Length] is { Name: var feature } ? machine.ForceFeature(feature) : null;
        for (var spin = 0; forced is null ? spin < SpinsUnforced : !forced.IsOver; spin++)
        {
            // the screen has told the spin before: a bet that was lent for it goes back
            NotificationCenter.Post(News.OnSpinEnded);
            SlotsEngine.Instance.SetBetLevel(cut % 2 == 0 ? 100 : 250, autoadjust: true);
            PlaySpin(world);
            // A forced feature is played spin by spin, with IsOver asked after each. Without one,
            // the round that a spin has won is played to its end here.
            if (forced is null) PlayRound(world);
        }
        PlayRound(world);

        // The size of a pot may differ between the worlds, so a claimed one is told without
        // numbers. The total was set to 0 above and counts only this call.
        return ProgressiveJackpot.ClaimedTotalValue > 0 ? "a pot" : $"{Outcome()}, {App.Player.credits:0.##} credits";
    }

    static void PlayRound(World world)
    {
        const int longest = 5000;
        var machine = SlotMachine.Current;
        // Choices are made before HasWonSpins is read, here and after each spin, as a choice can
        // decide what is played next.
        machine.ChooseForPlayer();
        for (var spins = 0; machine.HasWonSpins; spins++)
        {
            Assert.True(spins < longest, $"The round doesn't end: {SlotsEngine.Instance.state}, {machine.NextToken()}");
            PlaySpin(world);
            machine.ChooseForPlayer();
        }
    }

    internal static void PlaySpin(World world)
    {
        BeginSpin(world);
        SlotsEngine.Instance.ReelsStopped();
        SlotsEngine.Instance.PostspinFinished();
    }

    /// <summary>The player starts it, unless it comes by itself.</summary>
    internal static void BeginSpin(World world)
    {
        const int longest = 100;
        var engine = SlotsEngine.Instance;
        for (var frames = 0; !engine.HasState(SlotsEngine.State.SPINNING); frames++)
        {
            Assert.True(frames < longest, $"No spin begins: {engine.state}, {engine.machine.NextToken()}");
            // Pressing is only for an idle engine. Otherwise time passes until the spin begins by
            // itself, and after 100 rounds of this the test fails.
            if (engine.IsIdle) engine.PlayerPressSpinButton();
            else world.Step(0.5f);
        }
    }
}
