namespace Brightwin;

/// <summary>
/// Visits to a machine, each by another player of the same kind. The real spin controller runs them: spins are paid,
/// steered and paid out as in the game, only without reels.
/// </summary>
sealed class PlayerVisits(MachineKind visited, PlayerKind kind, string variant, MachineSample sample)
{
    public const int LongestVisit = 100;

    const int experiencedLevel = 30, firstVisitBoost = 15, purchaseBoost = 30, earlySpins = 20, spinsLeftWhenLosing = 20;

    static readonly DateTime noon = new(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>Plays one visit of at most so many paid spins; returns how many it took.</summary>
    public long Play(long spins, ulong seed)
    {
        using var world = new World { Epoch = noon };
        UnwatchedGame.Prepare(variant, seed);
        new SceneObject("scene").Add<PlayerScore>();

        var engine = SlotsEngine.Instance;
        engine.SetMachine(visited.Type, visited.Mode, 1);
        Prepare(engine.machine);
        while (engine.IsEntering) world.Step();
        // the bonus spins that a variant gives on entering have no price to measure them against
        PlayWaitingSpins(engine);

        for (var played = 0; played < Math.Min(spins, LongestVisit); played++)
        {
            engine.Spin();
            if (!engine.HasState(SlotsEngine.State.SPINNING)) return EndWithoutCredits(played);
            PlaySequence(engine);
        }

        sample.CountVisit(withoutCredits: false);
        return Math.Min(spins, LongestVisit);
    }

    /// <summary>A paid spin that has started, and every spin that it leads to.</summary>
    void PlaySequence(SlotsEngine engine)
    {
        var machine = engine.machine;
        var price = engine.creditsSpentThisSpin;
        EndSpin(engine);
        sample.CountPaidSpin(machine);
        var won = machine.finalCreditPayout;
        sample.CountSequence(won + PlayWaitingSpins(engine), price);
    }

    /// <summary>Answers what they have won.</summary>
    static decimal PlayWaitingSpins(SlotsEngine engine)
    {
        var won = 0m;

        while (engine.machine.NextToken() != SpinType.NONE)
        {
            engine.Spin();
            EndSpin(engine);
            won += engine.machine.finalCreditPayout;
        }

        return won;
    }

    static void EndSpin(SlotsEngine engine)
    {
        engine.ReelsStopped();
        engine.machine.ChooseForPlayer();
        engine.PostspinFinished();
        engine.machine.ChooseForPlayer();
        engine.CancelSpinInvoke();
    }

    long EndWithoutCredits(int played)
    {
        if (played == 0) throw new InvalidOperationException($"A {kind} player can't afford a single spin on {visited.Type}.");
        sample.CountVisit(withoutCredits: true);
        return played;
    }

    void Prepare(SlotMachine machine)
    {
        var player = App.Player;
        Economy.setLevel(player.level);

        if (kind == PlayerKind.New)
        {
            SlotsRNGGod.firstVisitSpins = firstVisitBoost;
            return;
        }

        player.level = experiencedLevel;
        Economy.setLevel(player.level);
        PlayerEngagement.earlySessionSpins = earlySpins;
        LuckyDay.loadLuckyDay();

        player.credits = kind switch
        {
            PlayerKind.Losing => spinsLeftWhenLosing * machine.lowestPlayPrice,
            PlayerKind.Winning => CreditPacks.UpTo(99.99f) * 0.99m,
            _ => CreditPacks.First,
        };

        if (kind != PlayerKind.Paying) return;
        player.NumPurchase = 1;
        SlotsRNGGod.boostedSpins = purchaseBoost;
    }
}
