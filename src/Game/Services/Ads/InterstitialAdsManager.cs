/*
 * Decides when to ask the ad plugin for an interstitial and keeps the two measures behind that, a
 * spin count and the start of idleness. Scene changes, spin events and the look in OnUpdate all
 * end in the static Show; the latter two pass IsBlocked first. Each measure starts again once its
 * own ad has been accepted, so a refused request is repeated at the next chance. The flag for a
 * running ad is shared through a ref property, and OnAdEnded clears it.
 */
namespace Brightwin;

/// <summary>Asks for a full-screen ad at a change of scene, after so many paid spins, and after some minutes without a spin.</summary>
public sealed class InterstitialAdsManager : MonoSingleton<InterstitialAdsManager>
{
    const int FramesBetweenLooks = 300;

    /// <summary>What no ad interrupts.</summary>
    internal static readonly QuestionTable blockingScreens = new("screens without ads");

    static readonly PerGame<bool> showing = new(false);

    /// <summary>
    /// Counts spins that were not won, and only while spin ads are enabled; it returns to zero when
    /// a spin ad is accepted, not when one is merely due.
    /// </summary>
    int spinsCount;
    DateTime idleTimerStart;
    /// <summary>
    /// The last answer of IsBlocked about covering screens, kept to notice the moment they close.
    /// </summary>
    bool windowWasActive;

    /// <summary>
    /// Returned by reference, so that other code can set the flag as well as read it.
    /// </summary>
    public static ref bool ShowingVideoOrInterstitial => ref showing.Value;

    public bool ExtraDebugLogs { get; set; }

    static AdConfig Config => AdsManager.Instance.Knobs.interstitialConfig;

    static bool CanShowAdOnSpins => AdsManager.Instance.InterstitialEnabled(InterstitialContext.OnSpinComplete);

    static bool CanShowAdOnIdle => AdsManager.Instance.InterstitialEnabled(InterstitialContext.OnIdle);

    /// <summary>
    /// The arm for a running challenge must stay above the plain game arm, which would otherwise
    /// take its case.
    /// </summary>
    static MaxInterstitialTag GetIdleInterstitialTag() => GameLevelLoadLogic.GetCurrentLoadedScene() switch
    {
        Game.GameScenes.mainMenu => MaxInterstitialTag.Interstitial_Lobby_Inactivity,
        Game.GameScenes.game when LevelManager.IsChallengeRunning => MaxInterstitialTag.Interstitial_Adventure_Gameplay_Inactivity,
        Game.GameScenes.game => MaxInterstitialTag.Interstitial_Game_Scene_Inactivity,
        Game.GameScenes.clubs => MaxInterstitialTag.Interstitial_Leagues_Inactivity,
        Game.GameScenes.adventure => MaxInterstitialTag.Interstitial_Adventure_Map_Inactivity,
        _ => MaxInterstitialTag.None,
    };

    /// <summary>The ad on the way into a machine or into the lobby.</summary>
    public static void ShowAtSceneChange()
    {
        if (!GameLevelLoadLogic.InGame && !GameLevelLoadLogic.InLobby) return;
        var passesMachine = GameLevelLoadLogic.InGame || GameLevelLoadLogic.GetPreviousLoadedScene() == Game.GameScenes.game;
        // Entering a machine, or reaching the lobby from one, gets the transition tag; reaching
        // the lobby from the adventure map gets none.
        Show(InterstitialContext.OnLevelComplete, passesMachine ? MaxInterstitialTag.Interstitial_Transition : MaxInterstitialTag.None);
    }

    public void ResetTimer()
    {
        idleTimerStart = DateTimeCheat.UtcNow;
        Note("Restarting inactivity timer.");
    }

    protected override void InitMonoSingleton()
    {
        World.Current.Scenes.Loaded += OnSceneLoaded;
        NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSpinEnded);
        HelpshiftPlugin.Instance.SessionStateChanged += OnSupportChanged;
        ResetTimer();
    }

    protected override void OnStart() => ApplovinMaxPlugin.Instance!.AdEnded += OnAdEnded;

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    protected override void OnPause(bool paused)
    {
        // Coming back with the flag still up and nothing native over the game counts as the end of
        // an ad that was seen, so a missing end event can't block later ads.
        if (!paused && ShowingVideoOrInterstitial && !Native.CoversGame) OnAdEnded(wasSeen: true);
    }

    protected override void OnUpdate()
    {
        // IsBlocked must run before the idle time is taken, for it may restart the timer. At 60
        // frames a second, 300 frames make a look about every five seconds.
        if (Time.Frame % FramesBetweenLooks != 0 || !CanShowAdOnIdle || IsBlocked()) return;

        var idle = (DateTimeCheat.UtcNow - idleTimerStart).Duration();
        Note($"time inactive: {idle.TotalSeconds}");
        // Reaching the limit exactly isn't enough; the idle time must exceed it.
        if (idle.TotalMinutes <= Config.InterstitialIdleMinutes) return;
        Note($"Attempting to show interstitial after {Config.InterstitialIdleMinutes} minutes of inactivity.");
        if (Show(InterstitialContext.OnIdle, GetIdleInterstitialTag())) ResetTimer();
    }

    void OnSceneLoaded(LoadedScene scene) => ResetTimer();

    void OnSupportChanged(bool isOpen)
    {
        if (!isOpen) ResetTimer();
    }

    void OnAdEnded(bool wasSeen)
    {
        ShowingVideoOrInterstitial = false;
        // An ad that wasn't seen leaves the idle time running.
        if (wasSeen) ResetTimer();
    }

    void OnSpinStarted()
    {
        ResetTimer();
        var machine = SlotMachine.Current;
        // Won spins restart the idle timer above but don't add to the count.
        if (!CanShowAdOnSpins || IsWon(machine.spinType)) return;

        spinsCount++;
        Note($"spin count: {spinsCount}");
        // a feature is not interrupted, so the ad comes before it
        if (machine.freespinFeatureTriggered || IsWon(machine.NextToken())) ShowSpinsInterstitial();
    }

    void OnSpinEnded()
    {
        var machine = SlotMachine.Current;
        if (CanShowAdOnSpins && GameLevelLoadLogic.InGame && !IsWon(machine.spinType) && !machine.HasWonSpins) ShowSpinsInterstitial();
    }

    void ShowSpinsInterstitial()
    {
        // A blocked ad keeps its count: with a limit of 10, a block at 10 leaves the ad due at 11.
        if (spinsCount < Config.InterstitialSpins || IsBlocked()) return;

        Note($"Attempting to show interstitial every {Config.InterstitialSpins} spins.");
        if (Show(InterstitialContext.OnSpinComplete, MaxInterstitialTag.Interstitial_Game_Scene)) spinsCount = 0;
    }

    static bool Show(InterstitialContext context, MaxInterstitialTag tag)
    {
        // the spins go on by themselves when no ad comes: it is asked for again after each of them
        if (ApplovinMaxPlugin.Instance?.ShowInterstitial(context, tag) != true) return false;
        ButtonAutoSpin.Instance?.CancelAutoSpin();
        return true;
    }

    static bool IsWon(SpinType spin) => spin is SpinType.FREESPIN or SpinType.BONUS or SpinType.RESPIN;

    internal static bool IsStoreOpen() => StoreViewUI.IsOpen;

    internal static bool IsSupportOpen() => HelpshiftPlugin.IsActive;

    internal static bool IsWinBeingTold() => WinTelling.IsOn;

    /// <summary>Time spent in a blocking screen doesn't count as idle.</summary>
    bool IsBlocked()
    {
        if (ShowingVideoOrInterstitial) return true;

        var isActive = Native.CoversGame || blockingScreens.IsTrue();
        // Restarts idleness once, on the first look after the covering screen has closed.
        if (windowWasActive && !isActive) ResetTimer();
        return windowWasActive = isActive;
    }

    void Note(string line)
    {
        if (ExtraDebugLogs) KSGLogger.Log("InterstitialAdsManager: " + line);
    }
}
