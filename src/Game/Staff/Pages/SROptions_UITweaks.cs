/*
 * Gives the staff a page whose rows switch reel effects, force a big win type and try out single
 * displays. Many rows are properties that pass straight through to the object they control, so the
 * open panel, which keeps rereading its rows, shows the present state. The switch for frame
 * skippers instead keeps its own list, because it has to know later which ones it turned off. The
 * jackpot test hangs MadeUpJackpotWinners on the winners' display of the current scene, and that
 * component then raises winner events on a timer, without the page.
 */
namespace Brightwin;

/// <summary>Switches of the reels, and tests of single displays.</summary>
public sealed class SROptions_UITweaks : BrightwinSROptionsParent<SROptions_UITweaks>
{
    /// <summary>
    /// Rows with the same text here form one group, and groups stand in the order of their first
    /// row: Performance, Overrides, Test UI.
    /// </summary>
    const string Performance = "Performance", Test = "Test UI";

    /// <summary>
    /// Null while the switch is off, otherwise the skippers picked when it went on. The page lives
    /// as long as the game, so the list outlasts closing the panel.
    /// </summary>
    List<FrameSkipper>? frameSkippers;

    /// <summary>Each is worth the tier whose window it shows.</summary>
    public enum BigWinDebugOverride { Off, CoinExplosion, CoinFlip, Cresendo }

    public override string Title => "UI Tweaks";
    public override string BackTitle => "← Back";

    static ReelTweaks Tweaks => ReelsManager.Tweaks;

    [Option(Performance, "Hide Motion Blur On Next Frame")]
    public bool HideMotionBlurLate { get => Tweaks.hideMotionBlurAtEndOfFrame; set => Tweaks.hideMotionBlurAtEndOfFrame = value; }

    [Option(Performance, "Secondary Motion on Spin Cancel")]
    public bool BounceOnCancel { get => ReelsManager.secondaryMotionOnSpinCancel; set => ReelsManager.secondaryMotionOnSpinCancel = value; }

    /// <summary>
    /// Option.Step rounds to four places, so a float of 0.29 goes on to 0.3 and not to 0.29999999.
    /// </summary>
    [Option(Performance, "Spin Cancel Secondary Motion Strength", Step = 0.01)]
    public float CancelBounce { get => ReelsManager.spinCancelSecondaryMotionStrength; set => ReelsManager.spinCancelSecondaryMotionStrength = value; }

    [Option(Performance, "Cascading Stop On Spin Cancel")]
    public bool CascadeOnCancel { get => ReelsManager.cascadeStopOnSpinCancel; set => ReelsManager.cascadeStopOnSpinCancel = value; }

    [Option("Overrides", "Big Win Type Override")]
    public BigWinDebugOverride BigWinType
    {
        // Without a WinTelling the row reads 0, which is Off, and the setter drops the choice. The
        // number is the member's place in the enum, so reordering the enum changes which override
        // is set.
        get => (BigWinDebugOverride)(WinTelling.Instance?.bigWinOverride ?? 0);
        set => WinTelling.Instance?.bigWinOverride = (int)value;
    }

    [Option(Test, "Randomly Show Jackpot Winners")]
    public void ShowJackpotWinners() => Tell(GameLevelLoadLogic.GetCurrentLoadedScene() switch
    {
        Game.GameScenes.game => FeedWinners<UIJackpotWinnersCollapsable>(),
        Game.GameScenes.mainMenu => FeedWinners<UIJackpotLobby>(),
        var other => $"Jackpot UI Debug not implemented in this scene: {other}",
    });

    [Option(Test, "Refresh Player Credits Display...")]
    public void RefreshCredits()
    {
        Tell($"Updating in game currency display to match back-end value (AKA posting 'UpdatePlayerStats')\n{App.Player.credits:n0}");
        Wallet.ShowBalance();
        Panel.Hide();
    }

    [Option(Test, "SIMT Manager")]
    public bool RunsTournaments { get => SimTournamentManager.Instance is { Enabled: true }; set => SimTournamentManager.Instance?.Enabled = value; }

    [Option(Test, "Coinstacks")] public bool CoinStacks { get => Tweaks.playCoinStackAnimation; set => Tweaks.playCoinStackAnimation = value; }

    /// <summary>Those of the game: what the staff read goes on.</summary>
    [Option(Test, "Disable All FrameSkippers")]
    public bool DisableAllFrameSkippers
    {
        get => frameSkippers is not null;
        set
        {
            // Skippers that were off already stay out of the list, so switching back doesn't turn
            // them on. Those below the staff's panel are left running.
            var switched = frameSkippers ?? Find.All<FrameSkipper>().FindAll(static skipper => skipper.Enabled && skipper.Object.GetAbove<DebugPanelInstantiator>() is null);
            foreach (var skipper in switched.Where(skipper => skipper != null)) skipper.Enabled = !value;
            Tell(value ? $"Disabled {switched.Count} FrameSkippers" : $"Attempting to re-enable {switched.Count} FrameSkippers");
            frameSkippers = value ? switched : null;
        }
    }

    [Option(Test, "Tap For Luck - Auto Tap Incessantly")]
    public void ToggleRandomTaps()
    {
        Tell(Find.One<InteractiveSpinEffects>()?.ToggleRandomTapsTest() ?? "There is nothing to tap here.");
    }

    static string FeedWinners<T>() where T : Component
    {
        if (Find.One<T>() is not { } display) return $"Could not find '{typeof(T).Name}' object";
        // A second press finds the component already there, so a display never gets two timers
        // from this row.
        display.Object.GetOrAdd<MadeUpJackpotWinners>();
        return "Random Jackpot Winners will be shown until the scene change.";
    }
}

/// <summary>Announces the last winner of some pot again and again, for as long as the display lives on which it sits.</summary>
public sealed class MadeUpJackpotWinners : Component
{
    const float SecondsBetween = 8;

    protected override void OnStart() => CallLater(nameof(Announce), 0, SecondsBetween);

    void Announce()
    {
        // Sorting by a random value shuffles the main pots, and the list fixes that order. With no
        // main pots nothing is raised.
        var pots = ProgressiveJackpot.Jackpots.Where(pot => pot.IsMain).OrderBy(_ => Chance.Value).ToList();
        // a machine has a card for each pot, the lobby one for all
        foreach (var pot in pots.Take(GameLevelLoadLogic.InGame ? Chance.Range(1, pots.Count + 1) : 1)) JackpotSync.OnWinner.Raise(pot);
    }
}
