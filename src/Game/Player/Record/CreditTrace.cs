using System.Globalization;

namespace Brightwin;

/// <summary>A short coloured list of the latest gains, for the maker's staff.</summary>
sealed class CreditTrace
{
    const int most = 30;

    /// <summary>What stands in the names of the callers, the words for it, and a colour where it has its own.</summary>
    static readonly IReadOnlyList<(string Marker, string Label, string? Colour)> origins =
    [
        ("PurchasesHandler", " Purchase", "#00ff00"),
        ("SalesHandler", " Sale", "#ffffaa"),
        ("ChainBonus", " Chain/Pyramid Bonus", null),
        ("VipHandler", " VIP Bonus", "#cc00ff"),
        ("VezuruvuvIdolBonusReceipt", " Vezuruvuv Idol Bonus", "#ffff55"),
        ("ScratchCard", " Scratch Card", "#5555cc"),
        ("Reel", " Spin", "#aaaaaa"),
        ("LoginBonusPopup", " Bonus Collect", "#cccc00"),
        ("SecretGiftAnimation", " Secret Gift", "#0000ff"),
        ("DailyGoal", " Daily Goal", "#00ccff"),
        ("UIClub", " Clubs", "#0050cc"),
        ("LevelupFrictionless", " Level Up", "#0000ff"),
        ("VIPGiftPopup", " VIP Gift (Friday)", "#cc00ff"),
        ("ConsolationAwardPopup", " VIP Gift (OOC Consolation)", "#cc00ff"),
        ("GameOfTheWeek", " GameOfTheWeek", null),
        ("Tournament", " Tournaments", null),
        ("SimTourneyJackpot", " Jackpot", "#E4A80D"),
        ("DoubleUpManager", " DoubleUp", null),
        ("HouseFavorReward", " HouseFavor", null),
        ("CashOutAward", " Server Award", null),
        ("CreditsGainedFrictionless", " (Frictionless) Tap", null),
        ("OnCollectJackpot", " Seasonal Sale Jackpot", null),
        ("RoroVazezorSuccess", " Roro Vazezor Collect", null),
        ("RatingsFlow", " Leave Feedback Award", null),
        ("NewPlayerGiftsManager", " New Gift Donnor Reward", null),
        ("collectDonations", " Donations", null),
        ("BonusWheelManager", " Bonus Collect", "#cccc00"),
    ];

    readonly Queue<string> lines = [];

    public IReadOnlyCollection<string> Lines => lines;

    /// <param name="callers">Any text that names the calling features.</param>
    public void Add(decimal amount, string callers, string source)
    {
        var (label, colour) = ("", "#ffffff");
        foreach (var origin in origins)
        {
            if (!callers.Contains(origin.Marker, StringComparison.Ordinal)) continue;
            label += origin.Label;
            colour = origin.Colour ?? colour;
        }
        if (label == "" && source == "") (label, colour) = (" UNTRACKED?", "#ff0000");
        if (source != "") label += $" <color=#FFD700>[{source}]</color>";

        lines.Enqueue($"<color={colour}>+ {amount.ToString("#,##0", CultureInfo.InvariantCulture)} :{label}</color>");
        if (lines.Count > most) lines.Dequeue();
    }
}
