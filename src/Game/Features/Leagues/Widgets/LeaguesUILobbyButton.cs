/*
 * Turns the player's standing in the league into a caption, a pulse and small plates.
 * DetermineState works the standing out afresh at each call, also for other displays, and
 * ShowStatus redraws from it: at once on enabling, and after a win's telling when news comes or
 * OnUpdate's timer runs out. During a season's rollover a member's caption belongs to the routine
 * in flashing, and UpdateStatusLabel leaves it alone until that routine has cleared the field.
 */
using System.Collections;

namespace Brightwin;

/// <summary>The button to the clubs, in the lobby's dock and beside the reels. Its caption says how the player stands in the league.</summary>
public sealed class LeaguesUILobbyButton : Component
{
    const float SecondsOfName = 5, SecondsOfNews = 3.5f;
    const int BonusFigures = 2, SmallestAbbreviated = 1000, SmallestLetters = 16;

    public FeatureButtonFace face;

    /// <summary>Across the medal: what the first club pays.</summary>
    public SceneObject bonusPlate;
    public Label bonusAmount;

    /// <summary>These three are beside the reels only.</summary>
    public SceneObject? rewardsAvailableNotifier, seasonOverTooltip;
    public Label? powerPlayMultiplier;

    /// <summary>A newcomer goes straight to the clubs, without the invitation.</summary>
    public bool ignoreNewcomerOpen;

    Routine? flashing;
    bool hasShownSeasonOverTip;
    double nextRefresh = LeaguesManager.SlowRefreshRequestInterval;

    public enum LeaguesButtonState { no_internet, never_in_club, not_in_club, has_reward, club_member, no_initial_response }

    static LeaguesDataController DAO => LeaguesManager.DAO;

    static bool IsRolling => LeaguesManager.Instance is { IsInSeasonRollover: true };

    static string SigningBonus => MetricSystem.Abbreviate(LeaguesEconomy.FirstGuildBonus, BonusFigures, useColor: false, maxValueWithoutAbbr: SmallestAbbreviated);

    /// <summary>
    /// The first arm that fits wins, so the order matters: the league's data is judged only after a
    /// first response has succeeded, and a later loss of contact no longer leads to no_internet. A
    /// player without a club is sorted out before rewards are looked at; a member with one pending
    /// reward is has_reward, not club_member.
    /// </summary>
    public static LeaguesButtonState DetermineState() => LeaguesManager.Instance switch
    {
        null or { InitialResponseSuccess: false, IsUnreachable: true } => LeaguesButtonState.no_internet,
        { InitialResponseSuccess: false } => ServerSecret.MustRegister ? LeaguesButtonState.no_internet : LeaguesButtonState.no_initial_response,
        _ when DAO.HasNeverJoined => LeaguesButtonState.never_in_club,
        _ when !DAO.HasClub => LeaguesButtonState.not_in_club,
        // a club may have taken him in while he was elsewhere, and its bonus waits there
        _ when LeaguesManager.EVENTS_API.PendingRewards.Count > 0 || DAO.LastSeason is { Reward: not 0 } or { HasLaterOnes: true } || !DAO.HasCollectedFirstGuildReward => LeaguesButtonState.has_reward,
        _ => LeaguesButtonState.club_member,
    };

    protected override void OnCreate()
    {
        // A button created during a rollover counts the tip as shown, so only a rollover that
        // begins later brings it, and only once for each button.
        hasShownSeasonOverTip = IsRolling;
        NotificationCenter.Observe(this, "OnDataUpdate", "OnError_Null_Response", "OnPowerPlayStarted", "OnPowerPlayfinish");
    }

    protected override void OnEnable() => ShowStatus();

    protected override void OnDisable()
    {
        StopRoutine(flashing);
        // Left set, it would make UpdateStatusLabel return at once after the next enabling, and
        // the caption would stay as the stopped routine left it.
        flashing = null;
    }

    protected override void OnUpdate()
    {
        // The first limit is a point on the world's clock, not a span from this button's creation:
        // a button created after that point refreshes on its first update.
        if (World.Current.Now <= nextRefresh) return;
        nextRefresh = World.Current.Now + LeaguesManager.RefreshRequestInterval;
        DAO.GetGuildChat();
        OnDataUpdate();
    }

    /// <summary>A reward that a win has brought waits until the win has been told.</summary>
    void OnDataUpdate() => WinTelling.Then(this, ShowStatus);

    void ShowStatus()
    {
        UpdateStatusLabel();
        UpdatePowerPlayMultiplier();
        face.Pulse(DetermineState() == LeaguesButtonState.has_reward);
        rewardsAvailableNotifier?.SetActive(DAO.HasClub && LeaguesManager.EVENTS_API.PendingRewards.Exists(reward => reward.machine == LevelManager.currentLevelName));
        // When hints are out of sight the flag stays unset, so a later redraw tries again.
        if (!IsRolling || !DAO.HasClub || hasShownSeasonOverTip || !UIJackpotWinnersCollapsable.LeavesHintsInSight) return;
        hasShownSeasonOverTip = true;
        seasonOverTooltip?.SetActive(true);
        CallLater(nameof(HideSeasonOverTip), SecondsOfNews);
    }

    void OnError_Null_Response() => CallLater(nameof(OnDataUpdate), 0);

    void OnPowerPlayStarted() => UpdatePowerPlayMultiplier();

    void OnPowerPlayfinish() => UpdatePowerPlayMultiplier();

    void OnClick() =>
        LeaguesFlow.Open(GameLevelLoadLogic.InGame ? LeaguesEntryPoint.Leagues_Game_Scene_Button : LeaguesEntryPoint.Leagues_Main_Menu_Button, ignoreNewcomerOpen);

    void HideSeasonOverTip() => seasonOverTooltip?.SetActive(false);

    void UpdateStatusLabel()
    {
        if (flashing is not null) return;
        var state = DetermineState();
        bonusPlate.SetActive(state == LeaguesButtonState.never_in_club);
        bonusAmount.text = SigningBonus;
        face.caption!.text = state switch
        {
            LeaguesButtonState.no_internet => Localization.Localize("internet_required"),
            LeaguesButtonState.never_in_club => Localization.Localize("join_bonus_upper"),
            LeaguesButtonState.not_in_club => Localization.Localize("find_a_club_upper"),
            LeaguesButtonState.has_reward => Localization.Localize("rewards_upper"),
            _ => DAO.MyGuild?.Name ?? Localization.Localize("connecting"),
        };
        // Only the club's name is cut; the other captions stay whole. It must be written before
        // the rollover routine starts, which leaves it up for its first five seconds.
        if (state == LeaguesButtonState.club_member) CutToReadable(face.caption);
        if (state == LeaguesButtonState.club_member && IsRolling) flashing = StartRoutine(FlashSeasonRolloverInfo());
    }

    /// <summary>The whole of a long name would shrink to letters that nobody can read.</summary>
    static void CutToReadable(Label caption)
    {
        var name = caption.text.EnumerateRunes().ToList();
        // Each try cuts the full name, not the last result: ten runes become nine and an ellipsis,
        // then eight, until the print reaches size 16 or one rune is left. Counting runes keeps a
        // surrogate pair whole, and a name of one rune is never touched.
        for (var kept = name.Count - 1; kept > 0 && caption.PrintedSize < SmallestLetters; kept--) caption.text = string.Concat(name.Take(kept)).TrimEnd() + "…";
    }

    void UpdatePowerPlayMultiplier()
    {
        if (powerPlayMultiplier is null) return;
        powerPlayMultiplier.text = $"{LeaguesPowerPlay.multiplier}X";
        powerPlayMultiplier.Object.Parent!.SetActive(LeaguesManager.Instance is { PowerPlayRemainningTime: > 0 });
    }

    IEnumerator FlashSeasonRolloverInfo()
    {
        yield return Wait.Seconds(SecondsOfName);
        face.caption!.text = Localization.Localize("season_over_upper_ex");
        yield return Wait.Seconds(SecondsOfNews);
        face.caption.text = Localization.Localize("calculating_results_elips");
        yield return Wait.Seconds(SecondsOfNews);
        // Cleared first, or UpdateStatusLabel would return at its guard. While the rollover lasts,
        // that call starts the next round of 5 + 3.5 + 3.5 = 12 seconds.
        flashing = null;
        UpdateStatusLabel();
    }
}
