/*
 * Lets the staff drive the game's events, ads, leagues and donations from four pages of the panel.
 * A press on a row calls the page's method, with the arguments from its attribute if it has any,
 * and the method hands the work to the manager concerned. Rows without a public setter are only
 * read, again and again while the panel is open. The pages keep almost nothing themselves; just
 * the leagues page counts its messages and holds its last report. The donations page has no
 * request of its own and goes through the leagues page's ResetMembership.
 */
namespace Brightwin;

/// <summary>Restarts the server's events, and lifts the player in the release event.</summary>
public sealed class SROptions_GameEvents : BrightwinSROptionsParent<SROptions_GameEvents>
{
    const string Hacks = "Event Hacks", Release = "Release Event";

    public override string Title => "Game Events";

    static GameEventsManager? Events => GameEventsManager.Instance;

    /// <summary>
    /// The text is passed as a function and not as a string, so it is built by the HUD window,
    /// which is told not to keep updating it.
    /// </summary>
    [Option(Hacks, "Last Reply")] public void ShowReply() => ShowHUD("Game Events", LastReply, alwaysUpdate: false);
    [Option(Hacks, "Forget Events")] public void Forget() => Events?.resetData();
    [Option(Hacks, "Restart Events")] public void Restart() => Events?.restartAllEvents();

    /// <summary>
    /// Two rows share this method: pressing the second calls AddTickets(-9), and the sign goes
    /// through unchanged.
    /// </summary>
    [Option(Hacks, "+10 Tickets", With = [10]), Option(Hacks, "-9 Tickets", With = [-9])]
    public void AddTickets(int amount)
    {
        Events?.allEventsPlusTickets(amount);
        Tell($"All events hear of {amount} tickets.");
    }

    [Option(Hacks, "Set Almost Complete")]
    public void AlmostComplete()
    {
        // IsInMachine tells the staff itself why nothing happens, so no message is needed here.
        if (IsInMachine()) Events?.almostCompleteAllEvents();
    }

    [Option(Release, "Release Event Info", Columns = 3)]
    public string ReleaseEventInfo => ReleaseEventManager.Current is { } current
        ? $"Current:\nid: {current.eventID} ({current.machineName})\nFortune Level: {current.myFortuneLevel}"
        : "No Current\nRelease Event";

    [Option(Release, "Next Level")]
    public void NextLevel()
    {
        // The place is checked first, so its message appears even when the event is at its top
        // level; being at the top ends the method silently.
        if (!IsInMachine() || ReleaseEventManager.Current is not { IsAtTop: false } current) return;
        // What the next level asks for, less what has been won so far: with 5,000 asked and 3,200
        // won, 1,800 is reported as winnings, uncapped and not from free spins.
        var missing = ReleaseEventEconomy.GetReqForLevel(current.nextFortuneLevel) - current.myTotalWinnings;
        ReleaseEventManager.UpdateWinnings(missing, capWinnings: false, fromFreespins: false);
    }

    /// <summary>
    /// No manager or no reply gives an empty text. A reply that deserializes to null is shown raw,
    /// so the staff still see what came.
    /// </summary>
    static string LastReply() => Events?.GetLastEventsResponseDebug is not { } reply ? "" : Json.Deserialize(reply) is { } read ? PrettyPrint.printJSON(read) : reply;

    /// <summary>A release event counts in its own machine alone.</summary>
    static bool IsInMachine()
    {
        // The machine's name is looked up only when the player is in a machine. On a refusal the
        // message names the event's machine, if an event is current.
        var isThere = GameLevelLoadLogic.InGame && ReleaseEventManager.CheckEventByMachineName(LevelManager.currentLevelName, false);
        if (!isThere) Tell(ReleaseEventManager.Current is { } current ? $"Only in the event's machine, {current.machineName}." : "No release event runs.");
        return isThere;
    }
}

/// <summary>What decides whether the player sees ads.</summary>
public sealed class SROptions_Ads : BrightwinSROptionsParent<SROptions_Ads>
{
    const string Score = "Non-Buyer Score", Page = "Interstitial";
    const int PopupPriority = 2;

    public override string Title => "Ads";

    static AdsManager Ads => AdsManager.Instance;

    [Option(Score, "current")] public int NBScore => AdsNonBuyerScore.Instance.Score;

    [Option(Score, "+10", With = [10]), Option(Score, "-10", With = [-10])]
    public void ChangeScore(int by)
    {
        var score = AdsNonBuyerScore.Instance;
        // The flag is up just for this one change and down again before the method returns, so
        // later changes of the score run without it. Reading and writing both fall in between: at
        // 40, the -10 row asks for 30.
        score.HackEnabled = true;
        score.Score += by;
        score.HackEnabled = false;
    }

    [Option("Debug HUDs", "Debug Ad Info")] public void AdInfo() => ShowHUD("Debug Ad Info", AppTraces.getAdsInfoWindowString);

    [Option("Ads", "Show No Ads Popup")]
    public void ShowNoAds()
    {
        NoAdsPopup.Show(NoAdsPopup.SourceContext.None, PopupPriority);
        Panel.Hide();
    }

    [Option("Ads", "Month Without Ads")] public void MonthWithoutAds() => AdsManager.AddAdsWatchedFromVersionUpdate();

    [Option("Ads", "Show Machine Video Popup")] public void ShowMachineVideo() => Open<WatchVideosPopupStandalone>();

    [Option("Ads", "Show Earn More Window")]
    public void ShowEarnMore()
    {
        // The context is set before the window is enabled, so the window opens with the
        // out-of-credits case already in place.
        EarnMoreWindow.SetContext(EarnMoreWindow.Context.OutOfCredits);
        Open<EarnMoreWindow>();
    }

    [Option("Ads", "Show Mediation Test Suite")]
    public void ShowMediation()
    {
        ApplovinMaxPlugin.Instance?.ShowAdMediationSuite();
        Panel.Hide();
    }

    /// <summary>
    /// Both windows opened this way get the same priority as the no-ads popup. The panel hides
    /// afterwards because it would cover them.
    /// </summary>
    void Open<T>() where T : Component
    {
        ConnectionlessPopupManager.EnableWindow<T>(PopupPriority);
        Panel.Hide();
    }

    /// <summary>
    /// Without a manager this reads as off, and switching it on has no effect.
    /// </summary>
    [Option(Page, "Display Extra Debug Logs")]
    public bool ExtraDebugLogs { get => InterstitialAdsManager.Instance is { ExtraDebugLogs: true }; set => InterstitialAdsManager.Instance?.ExtraDebugLogs = value; }

    [Option(Page, "Player Can See Spins Interstitial")] public bool AfterSpins => Ads.InterstitialEnabled(InterstitialContext.OnSpinComplete);
    [Option(Page, "Player Can See Idle Interstitial")] public bool WhenIdle => Ads.InterstitialEnabled(InterstitialContext.OnIdle);
    [Option(Page, "Spins To Show Interstitial")] public int SpinsToShowInterstitial => Ads.Knobs.interstitialConfig.InterstitialSpins;
    [Option(Page, "Idle Minutes To Show Interstitial")] public int IdleMinutesToShowInterstitial => Ads.Knobs.interstitialConfig.InterstitialIdleMinutes;
}

/// <summary>Floods the chat of the player's club.</summary>
public sealed class SROptions_Leagues : BrightwinSROptionsParent<SROptions_Leagues>
{
    const int MessagesAtOnce = 100;

    /// <summary>
    /// Runs on over presses, since the page is kept while the game runs: the first press numbers
    /// its messages 0 to 99 and reports 100, the second 100 to 199 and reports 200.
    /// </summary>
    int sent;

    public override string Title => "Leagues Hacks";

    /// <summary>
    /// Without a setter the row is a plain value, even for an enum, because Option tests for the
    /// setter first.
    /// </summary>
    [Option("Info", "Leagues Entry Point", Columns = 2)] public LeaguesEntryPoint EntryPoint => LeaguesManager.EntryPoint;

    /// <summary>
    /// The conditions run from top to bottom and the first that holds supplies the text, so Spam
    /// runs only for a player with a profile and a club. Either way the result lands in the
    /// progress row.
    /// </summary>
    [Option("Chat Hacks", "Spam Chat")]
    public void SpamChat() => spamDescription =
        LeaguesManager.Instance == null ? "Error: No LeaguesManager found."
        : LeaguesManager.DAO.MyId == GuildMember.None ? "Error: Null profile. Must be somebody to be able to chat."
        : LeaguesManager.DAO.MyGuild is null ? "Error: Must be in a club to spam club chat."
        : Spam();

    /// <summary>
    /// The private setter makes this a row to read and not to change; the open board picks up a new
    /// text at its next read.
    /// </summary>
    [Option("Chat Hacks", "Chat Spam Progress", Columns = 3)] public string spamDescription { get; private set; } = "< description here >";

    /// <summary>
    /// The fields go to the server as they are given. The callback runs once the request has ended,
    /// and not at all for a player outside the leagues; the message doesn't wait for the answer.
    /// </summary>
    internal static void ResetMembership(string fields, Action? done = null)
    {
        // The instance is tested first, so the profile isn't read when there is no manager.
        var isMember = LeaguesManager.Instance != null && LeaguesManager.DAO.MyId != GuildMember.None;
        if (isMember) LeaguesManager.DAO.ResetMembership(fields).Finally(_ => done?.Invoke());
        Tell(isMember ? "The leagues' server has been asked." : "The player isn't in the leagues yet.");
    }

    string Spam()
    {
        for (var i = 0; i < MessagesAtOnce; i++) LeaguesManager.DAO.SendChatMessage($"(PlayerID:{LeaguesManager.DAO.MyId}) spam {sent++:#,##0}");
        return $"Success! You have spammed {sent:#,##0} times!";
    }
}

/// <summary>Has the server clear the donations, or make some up.</summary>
public sealed class SROptions_Donations : BrightwinSROptionsParent<SROptions_Donations>
{
    public override string Title => "Donations";

    /// <summary>
    /// Both rows send the same request and differ only in the field they name. The donations are
    /// synced when it has ended, so that the game takes up what the server changed.
    /// </summary>
    [Option("Donations", "Reset Everyones donations", With = ["donations"]), Option("Donations", "Add random donations", With = ["add_donations"])]
    public void Reset(string fields) => SROptions_Leagues.ResetMembership(fields, Donations25Manager.Handler.Server.SyncDonations);
}
