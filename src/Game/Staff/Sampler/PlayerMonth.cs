namespace Brightwin;

/// <summary>How a simulated player treats his bet: takes what the game proposes, the lowest, or more whenever he can.</summary>
public enum BetHabit { Ordinary, Careful, Bold }

/// <summary>How a player stands at the end of a day.</summary>
/// <param name="Price">Of a spin.</param>
/// <param name="LevelCoins">What the last level has paid that brought coins.</param>
/// <param name="Challenge">Of the adventure; one more than there are when all are done.</param>
/// <param name="Races">How often the timed challenge has been offered.</param>
public sealed record DayOfPlay(int Level, decimal Credits, decimal Price, decimal LevelCoins, int Challenge, int Races);

/// <summary>What days of play have come to.</summary>
/// <param name="SpinsToRuin">Paid spins until the first session that ended for want of credits; none = that never happened.</param>
/// <param name="Income">What the player was given, by source.</param>
public sealed record PlayedMonth(IReadOnlyList<DayOfPlay> Days, int Sessions, int BrokeSessions, long? SpinsToRuin, IReadOnlyDictionary<string, decimal> Income);

/// <summary>
/// Days of a player who collects what is free: two sessions a day, half on random open machines and half in the adventure once it is
/// open, with the real spin controller and its steering, the levels and what they bring, missions, daily goals, the bonus wheel and
/// a few videos. Tournaments, clubs and events are left out, so the real game gives a little more; he declines the timed challenge.
/// </summary>
public sealed class PlayerMonth(BetHabit habit, int spinsOfSession, ulong seed, string variant = GameVariant.Shipped)
{
    const int SpinsOnMachine = 125, SecondsOfSpin = 5;
    const int VideosOfSession = 2, VideosWhenBroke = 3;

    /// <summary>A bold player raises his bet while he holds so many spins.</summary>
    const int SpinsThatEmbolden = 80;

    /// <summary>From there on every other day's first goal asks for a club, which this player doesn't want.</summary>
    const int LevelOfClubs = 11;

    static readonly int[] sessionHours = [9, 20];

    readonly SortedDictionary<string, decimal> income = new(StringComparer.Ordinal);
    int mission, brokeSessions, sessions, day, visits, races;
    long? spinsToRuin;
    decimal levelCoins;
    PlayerAdventure adventure;

    /// <summary>None in the adventure, where no race is offered.</summary>
    RoroVazezorOfferRule? race;

    static SlotsEngine Engine => SlotsEngine.Instance;

    static Player Player => App.Player;

    public PlayedMonth Play(int days)
    {
        using var world = new World { Epoch = World.FirstDay };
        UnwatchedGame.Prepare(variant, seed);
        Chance.Seed((int)seed);
        var scene = new SceneObject("scene");
        scene.Add<FeatureLocker>();
        scene.Add<PlayerScore>();
        scene.Add<MysteryBoxController>();
        adventure = new(scene);
        HearFromServer();
        Wallet.Booked += (amount, source) => income[source] = income.GetValueOrDefault(source) + amount;
        Wallet.Pay(BrightwinGame.WelcomeCredits, "Welcome");

        var played = new List<DayOfPlay>();
        for (day = 1; day <= days; day++)
        {
            foreach (var hour in sessionHours)
            {
                world.Epoch = World.FirstDay.Date.AddDays(day - 1).AddHours(hour).AddSeconds(-world.RealNow);
                PlaySession(world);
            }
            played.Add(new(Player.level, Player.credits, Engine.machine.currentPlayPrice, levelCoins, AdventureRecord.Current.adventureChallengeId, races));
        }
        return new(played, sessions, brokeSessions, spinsToRuin, income);
    }

    /// <summary>What the first reply would bring. There is no other, for this player has no account.</summary>
    static void HearFromServer()
    {
        foreach (var (section, values) in App.Knobs?.getPersistentData() ?? []) Prefs.SetString(section, Json.Serialize(values));
        Player.uuid = DeviceIdPlugin.UNIDENTIFIABLE_ANDROID_DEVICE;
        NotificationCenter.Post(News.OnDataReady);
    }

    void PlaySession(World world)
    {
        sessions++;
        PlaySpins(world);
        // a newcomer plays before he looks for what is free
        if (BonusWheelRecord.Current.next_wheel_spin <= DateTimeCheat.UtcNow) SpinBonusWheel();
        for (var video = 0; video < VideosOfSession; video++) WatchVideo();
    }

    void PlaySpins(World world)
    {
        var videosLeft = VideosWhenBroke;
        for (var spins = 0; spins < spinsOfSession;)
        {
            if (spins % SpinsOnMachine == 0) Visit(world);
            else if (adventure.TakeReward()) EnterForChallenge(world);
            ChooseBet();
            adventure.SupplyFreeSpin(Engine.machine, SecondsOfSpin);
            Engine.Spin();
            if (Engine.HasState(SlotsEngine.State.SPINNING))
            {
                PlaySequence();
                HearOfRace();
                TakeRewards();
                world.Epoch += TimeSpan.FromSeconds(SecondsOfSpin);
                spins++;
            }
            else if (videosLeft-- > 0)
            {
                WatchVideo();
            }
            else
            {
                brokeSessions++;
                spinsToRuin ??= (long)PlayStatistics.Current.PaidSpins;
                return;
            }
        }
    }

    /// <summary>Every second visit goes to the adventure.</summary>
    void Visit(World world)
    {
        race = null;
        if (++visits % 2 == 0)
        {
            adventure.TakeReward();
            EnterForChallenge(world);
            return;
        }
        adventure.Leave();
        EnterMachine(world, DailyGoalsManager.Instance.Day?.GoalInPlay is { NamesMachine: true, completed: false } goal ? goal.machine : GoalDraw.getRandomMachine());
        race = new(App.Knobs?.GetGameplayRules("rvc"));
    }

    void EnterForChallenge(World world)
    {
        if (!adventure.IsOpen) adventure.Leave();
        EnterMachine(world, adventure.IsOpen ? adventure.Begin() : GoalDraw.getRandomMachine());
    }

    static void EnterMachine(World world, string machine)
    {
        var level = LevelManager.getLevelDefinition(machine, true)!;

        Engine.SetMachine(level.machineType, level.factoryMode, (decimal)level.price, level.levelName);
        LevelManager.BoostFirstVisit(level.levelName);
        while (Engine.IsEntering) world.Step();
        PlayWaitingSpins();
    }

    void ChooseBet()
    {
        if (habit == BetHabit.Careful) Engine.SetBetLevel(Economy.getBet(0), autoadjust: true);
        if (habit != BetHabit.Bold) return;

        var dearer = Economy.getBet(Engine.betLevelIndex + 1);
        if (Engine.machine.PlayPriceForBetLevel(dearer) * SpinsThatEmbolden <= Player.credits) Engine.SetBetLevel(dearer, autoadjust: true);
    }

    static void PlaySequence()
    {
        EndSpin();
        PlayWaitingSpins();
    }

    static void PlayWaitingSpins()
    {
        while (Engine.machine.NextToken() != SpinType.NONE)
        {
            Engine.Spin();
            EndSpin();
        }
    }

    static void EndSpin()
    {
        Engine.ReelsStopped();
        Engine.machine.ChooseForPlayer();
        Engine.PostspinFinished();
        Engine.machine.ChooseForPlayer();
        Engine.CancelSpinInvoke();
    }

    void HearOfRace()
    {
        if (race is not { IsAvailable: true }) return;
        race.accumulatedTrigger += Engine.machine.finalCreditPayout;
        if (!race.Holds) return;
        races++;
        RoroVazezorOfferRule.NoteOffer();
        race = null;
    }

    void TakeRewards()
    {
        foreach (var level in PlayerLevelUpController.Instance.PendingRewards.ToArray()) TakeLevelReward(PlayerLevelUpEconomy.GetRewardForLevel(level));
        if (LevelStars.Current.IsWheelWaiting) SpinStarWheel();
        if (MysteryBoxController.IsBoxDue) PlayMysteryBox();
        TakeMissionReward();
        TakeGoalReward();
    }

    /// <summary>Gifts and perks are settled in windows of their own, which nobody sees here.</summary>
    void TakeLevelReward(PlayerLevelUpEconomy.LevelUpReward reward)
    {
        if (reward.levelUpRewardType == PlayerLevelUpEconomy.LevelUpRewardType.FREE_COINS) levelCoins = reward.amount;
        var levels = PlayerLevelUpController.Instance;
        levels.HandleCollectClicked(reward);
        if (!levels.PendingRewards.Contains(reward.level)) return;
        if (reward.levelUpRewardType == PlayerLevelUpEconomy.LevelUpRewardType.SECRET_GIFT) Wallet.PayOnce(reward.amount, "SecretGift", () => levels.HandleCollectedReward(reward));
        else levels.HandleCollectedReward(reward);
    }

    static void SpinStarWheel()
    {
        LevelStars.Current.SpinWheel();
        LevelStars.Current.SetRewardReady();
        LevelStars.Current.CollectStarJackpotReward();
    }

    static void PlayMysteryBox()
    {
        var picks = new RisingCards();
        foreach (var card in Enumerable.Range(1, RisingCards.Highest).OrderBy(_ => Chance.Value))
            if (!picks.IsOver) picks.ClickCard(card);
        MysteryBoxController.GetFinalMulti(picks.curMulti);
        MysteryBoxController.CollectReward();
    }

    void TakeMissionReward()
    {
        if (!GameVariant.Current.firstTimeMissions || mission == FtuxMissionsData.GoalSet.Count) return;
        var next = FtuxMissionsData.GoalSet[mission];
        if ((next.CountsSpins ? PlayStatistics.Current.PaidSpins : Player.level) < next.Condition) return;
        mission++;
        Wallet.Pay(next.Reward, "FTUX Missions");
    }

    void TakeGoalReward()
    {
        var goals = DailyGoalsManager.Instance;
        goals.RefreshDailyGoals();
        if (goals.Day is not { IsRewardReadyToCollect: true, GoalInPlay: { } goal } today || (Player.level >= LevelOfClubs && day % 2 == 0)) return;
        Wallet.Pay(goal.currentReward, DailyGoalsManager.Source, today.MoveOn);
    }

    static void SpinBonusWheel()
    {
        var layout = new BonusWheelLayout(BonusWheelManager.WheelVersion);
        Wallet.Pay(layout.bonusWheelValues[layout.spinBonusWheel()], "BonusCollect");
        BonusWheelRecord.Current.next_wheel_spin = DateTimeCheat.UtcNow.AddSeconds(HourPower.periodicIntervalSeconds);
    }

    static void WatchVideo() => Wallet.Pay(AdsManager.GetVideoAdRewardValue, "Video");
}
