/*
 * Picks a random tip that still makes sense for the player and rotates it in a label.
 * RandomMessage asks for a tip when it is enabled and, if it cycles, schedules itself again.
 * GetRandomLocalizedMessage builds or copies the wanted set, drops the tips whose CanBeFollowed is
 * false, draws one and fills in its value. The key drawn last is kept in prevChosen, which both
 * sets share, so that the next draw can avoid it.
 */
using System.Globalization;
using static Brightwin.FeatureLockerConfig;

namespace Brightwin;

public enum MessagesSet { Standard = 1, Leagues = 2 }

/// <summary>The tips that loading screens show.</summary>
public static class RandomMessageSetting
{
    const int SecondsOfHour = 3600;
    const string TournamentsInARow = "3";

    internal static readonly QuestionTable inClub = new("the player is in a club");

    internal static readonly QuestionTable clubMayFall = new("there is a lower tier for the player's club");

    internal static readonly QuestionTable clubIsAtTop = new("there is no higher tier for the player's club");

    internal static readonly QuestionTable wheelComesSooner = new("a power shortens the wait for the wheel's free spin");

    internal static readonly QuestionTable lacksMultiplierWheel = new("no win leads to the multiplier wheel yet");

    static readonly PerGame<string> prevChosen = new("");

    /// <summary>
    /// Static fields are set in textual order, so the question tables must stay above this array:
    /// its method groups bind to them when it is built, while the questions are asked anew at each
    /// draw. The last tip has no condition, which keeps the filtered set from being empty.
    /// </summary>
    static readonly Message[] LeaguesMessages =
    [
        new("hint_leagues", isDone: inClub.IsTrue),
        new("hint_leagues_2", isDone: HasNoClub),
        new("hint_leagues_3", isDone: HasNoClub),
        new("hint_leagues_4", isDone: HasNoClub),
        new("hint_leagues_5", isDone: inClub.IsTrue),
        new("hint_leagues_6", isDone: inClub.IsTrue),
        new("hint_leagues_7", isDone: inClub.IsTrue),
        new("hint_leagues_8", isDone: clubIsAtTop.IsTrue),
        new("hint_leagues_9", isDone: () => !clubMayFall.IsTrue()),
        new("hint_leagues_10"),
    ];

    /// <summary>The key of a tip, and what goes into its "{0}".</summary>
    /// <param name="of">The tip waits until this is open to the player: before that he would look for it in vain.</param>
    /// <param name="isDone">Whether the player has what the tip advises, or more than it tells of, or can't have it.</param>
    sealed record Message(string key, string xtraParam = "", FeatureNames of = FeatureNames.NONE, Func<bool>? isDone = null)
    {
        /// <summary>
        /// A tip without isDone gives null here, which is not true and so lets it through. A done
        /// tip is refused before the feature locker is asked.
        /// </summary>
        public bool CanBeFollowed => isDone?.Invoke() != true
            && (of == FeatureNames.NONE || (FeatureLocker.FeatureCanBeShown(of) && FeatureLocker.IsFeatureUnlocked(of)));
    }

    static bool HasNoClub() => !inClub.IsTrue();

    /// <summary>
    /// Missing knobs count as off, since the pattern fails on null as well as on false.
    /// </summary>
    static bool AreGoalsOff() => !GameVariant.Current.dailyGoals || App.Knobs is not { DailyGoalsEnabled: true };

    public static string GetRandomLocalizedMessage(bool excludePreviousChosen, MessagesSet currentSet)
    {
        // made anew each time: the first tip comes before the server has named its prices
        var set = (currentSet == MessagesSet.Standard ? InitMessages() : [.. LeaguesMessages]).FindAll(tip => tip.CanBeFollowed);
        Message chosen;
        // Needs at least one tip, which the unconditional ones in both sets guarantee. Keys within
        // a set differ, so with two or more tips one other than the last can be drawn and the loop
        // ends; a lone tip may repeat.
        do chosen = set[Chance.Range(0, set.Count)];
        while (excludePreviousChosen && set.Count > 1 && chosen.key == prevChosen.Value);
        prevChosen.Value = chosen.key;
        return Localization.Localize(chosen.key).Replace("{0}", chosen.xtraParam);
    }

    static List<Message> InitMessages()
    {
        // An interval of 10800 seconds shows as 3.
        var hours = Economy.getPeriodicIntervalSeconds() / SecondsOfHour;
        return
        [
            new("hint_ratings2"),
            new("hint_bonus_wheel", hours.ToString(CultureInfo.InvariantCulture), isDone: wheelComesSooner.IsTrue),
            new("hint_daily_goals", of: FeatureNames.DAILYGOALS, isDone: AreGoalsOff),
            new("hint_vault"),
            new("hint_multiplier_wheel2", isDone: lacksMultiplierWheel.IsTrue),
            new("hint_vip_login_bonus2"),
            new("hint_vip_purchases2"),
            new("hint_free_scratch_card2", ScratchCardHandler.LowestPrice, isDone: () => !StoreConfig.Current.scratchCardEnabled),
            new("hint_tournaments2", of: FeatureNames.SIM_TOURNEY_JACKPOT),
            new("hint_tournament_jackpot", TournamentsInARow, FeatureNames.SIM_TOURNEY_JACKPOT),
            new("hint_perks2", isDone: () => !Perks.AreSold),
            new("hint_notifications2", isDone: () => LocalNotificationsPlugin.AllOn),
            new("hint_support_help2"),
            new("hint_support_feedback2"),
            new("hold_down_spin_autospin"),
            new("hint_leagues", of: FeatureNames.LEAGUES, isDone: inClub.IsTrue),
            new("hint_jackpot_bet"),
            new("hint_level_up", isDone: static () => Economy.nextSecretCreditBonusLevel == int.MaxValue),
            new("hint_three_hour_power", isDone: wheelComesSooner.IsTrue),
            new("tired_of_ads2", of: FeatureNames.REMOVE_ADS, isDone: AdsManager.PlayerIsPurchaser),
        ];
    }
}

/// <summary>Shows a tip in its label, and another one every few seconds.</summary>
public sealed class RandomMessage : Component
{
    public Label label;

    /// <summary>0 = one tip stays.</summary>
    public float secondsToCycle;

    public void UpdateLabel()
    {
        // Drops a call still waiting, so an extra call from outside restarts the wait instead of
        // starting a second cycle beside it.
        CancelCalls();
        label.text = RandomMessageSetting.GetRandomLocalizedMessage(excludePreviousChosen: true, MessagesSet.Standard);
        if (secondsToCycle > 0) CallLater(nameof(UpdateLabel), secondsToCycle);
    }

    protected override void OnEnable() => UpdateLabel();

    /// <summary>
    /// OnEnable starts the cycle again with a new draw.
    /// </summary>
    protected override void OnDisable() => CancelCalls();
}
