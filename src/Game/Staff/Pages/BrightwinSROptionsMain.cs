/*
 * Leads from the root of the panel to the other pages by handing their shared Instance to
 * Panel.Open. The Option attribute on a method gives its group, its label and, in many rows, a
 * number for its place in the group. Four rows go through OpenIfAvailable, which asks the page
 * itself whether it can be used and gives a message if not; the other page rows open theirs at
 * once. CopyErrors is the one row that does its work here, through the clipboard.
 */
namespace Brightwin;

/// <summary>The panel's first page, with a button for each of the others.</summary>
public sealed class BrightwinSROptionsMain : BrightwinSROptionsParent<BrightwinSROptionsMain>
{
    /// <summary>
    /// Internal, so that other pages of the assembly can refuse in the same words.
    /// </summary>
    internal const string OnlyInMachine = "Only available in the Machine / Game scene";

    /// <summary>
    /// Shrug is a verbatim literal, because its backslash would otherwise begin an escape that C#
    /// rejects.
    /// </summary>
    const string QA = "QA Hacks", Eng = "ENG HACKS", Shrug = @"¯\_(ツ)_/¯";

    public override string Title => "Options";
    /// <summary>
    /// Null because no page stands above this one to go back to.
    /// </summary>
    public override OptionPage? Parent => null;

    [Option("Logs", "Copy Client Errors")]
    public void CopyErrors()
    {
        Clipboard.Text = Staff.Errors.Joined;
        // The clipboard has been written by now, with the empty text too, so this comparison only
        // chooses the message.
        Tell(Staff.Errors.Joined == "" ? "There were no errors." : "The errors are copied.");
    }

    [Option(QA, "General")] public void General() => Panel.Open(SROptions_General.Instance);
    [Option(QA, "Resets", 1)] public void Resets() => Panel.Open(SROptions_Resets.Instance);
    [Option(QA, "Player", 3)] public void PlayerCheats() => Panel.Open(SROptions_Player.Instance);

    [Option(QA, "Main/Lobby", 4)]
    public void Lobby() => OpenIfAvailable(SROptions_Lobby.Instance, "Only available in the Main Menu / Lobby scene");

    [Option(QA, "Reel Cheats", 5)]
    public void ReelCheats() => OpenIfAvailable(SROptions_ReelCheats.Instance, OnlyInMachine);

    [Option(QA, "RNG God", 6)] public void RNGGOD() => Panel.Open(SROptions_RNGGod.Instance);
    [Option(QA, "Leagues Hacks", 6)] public void LeaguesHacks() => Panel.Open(SROptions_Leagues.Instance);
    [Option(QA, "SIM Tourneys", 7)] public void SIM() => Panel.Open(SROptions_SIM.Instance);
    [Option(QA, "Game Events", 7)] public void GameEvents() => Panel.Open(SROptions_GameEvents.Instance);
    [Option(QA, "Adventure Mode", 7)] public void AdventureHacks() => Panel.Open(SROptions_Adventure.Instance);

    [Option(QA, "Daily Goals", 8)]
    public void DailyGoals() => OpenIfAvailable(SROptions_DailyGoals.Instance, $"DailyGoals is not available here {Shrug}");

    [Option(QA, "Bonus Wheel Sampling", 8)] public void BonusWheel_Sampling() => Panel.Open(SROptions_BonusWheel_Sampling.Instance);
    [Option(QA, "Achievement Levels", 9)] public void Achievements() => Panel.Open(SROptions_Achievements.Instance);
    [Option(QA, "Date & Time", 11)] public void DateTime() => Panel.Open(SROptions_DateTime.Instance);
    [Option(QA, "Ads", 13)] public void Ads() => Panel.Open(SROptions_Ads.Instance);
    [Option(QA, "Debug HUDs", 20)] public void DebugHUDs() => Panel.Open(SROptions_DebugHUDs.Instance);
    [Option(QA, "Store", 21)] public void Store() => Panel.Open(SROptions_Store.Instance);
    [Option(QA, "Sweepstakes", 23)] public void Sweepstakes() => Panel.Open(SROptions_Sweepstakes.Instance);

    [Option(QA, "Free Time", 25)]
    public void FreeTime() => OpenIfAvailable(SROptions_FreeTime.Instance, $"FreeTime is not available here {Shrug}");

    [Option(QA, "Donations", 26)] public void Donations() => Panel.Open(SROptions_Donations.Instance);
    [Option(QA, "Comps", 27)] public void Comps() => Panel.Open(SROptions_Comps.Instance);

    [Option(Eng, "Sampling")] public void Sampling() => Panel.Open(SROptions_Sampling.Instance);
    [Option(Eng, "UI Tweaks")] public void UITweaks() => Panel.Open(SROptions_UITweaks.Instance);
    [Option(Eng, "Anims & FX")] public void FX() => Panel.Open(SROptions_AnimsAndFX.Instance);
    [Option(Eng, "Plugin Tracker")] public void PluginTracker() => Panel.Open(SROptions_PluginTracker.Instance);

    /// <summary>
    /// Availability is asked at each press and not kept, so the answer follows the player from
    /// scene to scene. When the page refuses, Panel.Open is not called and only the message
    /// appears.
    /// </summary>
    static void OpenIfAvailable(OptionPage page, string otherwise)
    {
        if (page.IsAvailable) Panel.Open(page);
        else Tell(otherwise);
    }
}
