using System.Globalization;

namespace Brightwin;

/// <summary>
/// Play settings that all machines share. Its object lives as long as the game: it announces each loaded scene and
/// sends the player's record to the server from time to time.
/// </summary>
public sealed class Game : MonoSingleton<Game>
{
    public const string SCENE_LOADED = "OnCurrentSceneDetected";

    /// <summary>The kinds of scenes that the game is made of.</summary>
    public enum GameScenes
    {
        mainMenu,
        game,
        clubs,
        adventure,
        unknown,
    }

    /// <summary>Of amounts in full, and of those that may have a fraction.</summary>
    public const string numberFormatInt = "#,##0", numberFormat = "#,##0.00";

    static readonly PerGame<int> doubleXpSpins = new(0);
    static readonly PerGame<decimal> averageBet = new(0);

    /// <summary>Seconds of play after which the next timed flush is due.</summary>
    float nextServerFlushSeconds = 60;

    /// <summary>Seconds between timed flushes; 0 or less = none.</summary>
    float intervalServerFlushSeconds = -1;

    /// <summary>A designer's own jackpot levels, at least one; none = the built-in ones.</summary>
    public JackpotLevelConfig? jackpotLevelConfig;

    /// <summary>Spins left whose experience counts twice.</summary>
    public static ref int double_xp_spins => ref doubleXpSpins.Value;

    public static ref decimal averageBetLevel => ref averageBet.Value;

    // what follows is known by these names too: the machine's, and the sizes of the packs
    public static string levelName => SlotMachine.Current.levelName;

    public static decimal base199CreditPackSize => CreditPacks.First;

    public static decimal base499CreditPackSize => CreditPacks.UpTo(4.99f);

    public static decimal base999CreditPackSize => CreditPacks.UpTo(9.99f);

    public static decimal base1999CreditPackSize => CreditPacks.UpTo(19.99f);

    public static decimal base4999CreditPackSize => CreditPacks.UpTo(49.99f);

    public static decimal base9999CreditPackSize => CreditPacks.UpTo(99.99f);

    /// <summary>Amounts are shown as 1.5 M rather than in full.</summary>
    public static bool useMetricDisplay => GameVariant.Current.useMetricDisplay;

    public static int numberOfBonusSpins => GameVariant.Current.bonusSpinsOnEntry * SpecialsManager.Times(2, SpecialsManager.extra_bonus_spins);

    /// <summary>Set by each loaded scene; the music clears it when it has reacted.</summary>
    public bool NewSceneNotifFlag { get; set; }

    /// <summary>The price of a bet near the one that the player uses most. It is drawn once a game.</summary>
    public static decimal GetAverageBet()
    {
        if (averageBetLevel <= 0) CalcAverageBet();
        return SlotMachine.Current.PlayPriceForBetLevel(averageBetLevel);
    }

    /// <summary>Draws one of six bets around the usual one; a short ladder has the usual one itself.</summary>
    public static void CalcAverageBet()
    {
        const int fewest = 10, firstOfAll = 4, drawn = 6;
        var (usual, count) = (CurrencyMode.getCreditBetMode(), Economy.getBetCount());
        averageBetLevel = usual;
        if (count < fewest) return;
        var first = firstOfAll;
        while (first < count - drawn && Economy.getBet(first + 1) <= usual) first++;
        averageBetLevel = Economy.getBet(first + RandomSet.singleInRange(0, drawn - 1));
    }

    /// <summary>Grants this game's bonus spins, at the lowest bet.</summary>
    public static void InitBonusSpins() =>
        SlotsEngine.Instance.ActivateBonusSpins(numberOfBonusSpins, Economy.usingPercentageBets ? Economy.getBet(0) : Economy.getBet(0) / SlotsEngine.machinePrice);

    public static void StartAutoSpin() => SlotsEngine.Instance.PlayerToggleAutospinButton(true);

    public static void StopAutoSpin() => SlotsEngine.Instance.PlayerToggleAutospinButton(false);

    protected override void InitMonoSingleton()
    {
        Object.Keep();
        World.Current.Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnStart() => NotificationCenter.Observe(this, News.OnDataReady);

    protected override void OnUpdate()
    {
        if (intervalServerFlushSeconds <= 0 || Time.Now <= nextServerFlushSeconds) return;
        nextServerFlushSeconds = Time.Now + intervalServerFlushSeconds;
        ServerHandler.Instance.RequestDataFlush();
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    void OnSceneLoaded(LoadedScene scene)
    {
        GameLevelLoadLogic.InitFromGame(scene.Name);
        NotificationCenter.DefaultCenter?.ForgetDestroyed();
        NotificationCenter.Post(SCENE_LOADED, this);
        NewSceneNotifFlag = true;
    }

    void OnDataReady()
    {
        var interval = KnobsModel.Of("gameplay").getString("server_flush_seconds", "-1");
        if (float.TryParse(interval, CultureInfo.InvariantCulture, out var seconds) && !float.IsNaN(seconds)) intervalServerFlushSeconds = seconds;
        else Log.Error($"The knob server_flush_seconds is no number: {interval}");
    }
}
