using System.Globalization;

namespace Brightwin.Desktop;

/// <summary>What a player has at one moment, as the running game knows it: his balance, and all that he has won and not yet collected.</summary>
/// <param name="Owed">Credits that wait to be collected, by where they wait.</param>
/// <param name="Others">All else, as text.</param>
sealed record Holdings(decimal Credits, (string Name, decimal Amount)[] Owed, string Others)
{
    /// <summary>A feature that shows a prize before it pays it has its line here.</summary>
    public static Holdings Now() => new(
        // the balance is stored in whole credits, and a start takes back the stake from the table, and what a broken replay was to win
        Math.Round(App.Player.credits + DoubleUpStake.Current.amount + ReplayedRound.Current.givenUp, MidpointRounding.AwayFromZero),
        [
            ("scratch-cards", ScratchCardHandler.Current.Waiting.Sum(card => card.amount)),
            ("idol-bonus", IdolBonusRecord.Current.idolAmountToAward),
            ("bonus-wheel", BonusWheelRecord.Current.uncollected),
            ("multiplier-wheel", MultiplierWheelRecord.Current.unpaidGain),
            ("videos", VideoCoins.Current.uncollected),
            ("taps", TapCredits.Current.unpaid),
            ("goal", GoalClaim.Current.reward),
            ("consolation", ConsolationRecord.Current.offered),
            ("comps", CompsRecord.Current.wheelWinnings + CompsRecord.Current.jackpotWinnings),
            ("race", RoroVazezorRecord.Current.uncollected),
            ("house-prize", HousePrizeRecord.Current.prizePending ? HousePrizeRecord.Current.rewardsThisSession : 0),
            ("tournaments", TournamentPrizes.Unpaid.Sum(one => one.getPlayerPayout())),
            ("donations", DonationRecord.Current.uncollectedDonations.Sum(one => one.Credits)),
            ("season", LeagueSeason.Uncollected),
        ],
        $"level={App.Player.level} levels-pending={Listed("lup_rewards_pending")} purchases={App.Player.NumPurchase} vip={App.Player.VipPonts}"
            + $" wheel-spins={MultiplierWheelRecord.Current.spinsLeft} awards={Listed("awards_available")} gifts={InboxGifts.Current.Waiting.Count}"
            + $" event={Text(ReleaseEventRecord.Current.releaseEventWinnings)} power-play={Prefs.GetInt("LeaguesPowerPlayWaitingExtension") + Prefs.GetInt("LeaguesPowerPlayWaitingGrant")}");

    /// <summary>For lists that their feature loads only after the start.</summary>
    static int Listed(string key) => Prefs.GetString(key, "[]") is not "[]" and var text && Json.Deserialize(text) is List<object?> list ? list.Count : 0;

    /// <summary>Whether nothing has happened since then, or only a bet, which reaches the disk with its spin.</summary>
    public bool IsNoNewsAfter(Holdings before) => Credits <= before.Credits && Others == before.Others && Owed.SequenceEqual(before.Owed);

    /// <summary>The places where less waits than before.</summary>
    public IEnumerable<string> SettledSince(Holdings before) => Owed.Where((one, at) => one.Amount < before.Owed[at].Amount).Select(one => one.Name);

    public static string Text(decimal amount) => amount.ToString("0.##", CultureInfo.InvariantCulture);

    public override string ToString() =>
        $"credits={Text(Credits)} {Others}{string.Concat(Owed.Where(one => one.Amount != 0).Select(one => $" {one.Name}={Text(one.Amount)}"))}";
}
