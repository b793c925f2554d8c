using System.Globalization;

namespace Brightwin;

/// <summary>A short coloured list of the latest gains, for the maker's staff.</summary>
sealed class CreditTrace
{
    const int most = 30;

    /// <summary>What stands in the name of the source or of a caller, the words for it, and a colour where it has its own. All can be read on a dark plate.</summary>
    static readonly IReadOnlyList<(string Marker, string Label, string? Colour)> origins =
    [
        ("PurchasesHandler", " Purchase", "#00ff00"),
        ("SalePurchases", " Sale", "#ffffaa"),
        ("VipPurchases", " VIP Bonus", "#cc00ff"),
        ("VezuruvuvIdolBonusReceipt", " Vezuruvuv Idol Bonus", "#ffff55"),
        ("ScratchCard", " Scratch Card", "#9999ff"),
        ("Reel", " Spin", "#aaaaaa"),
        ("SecretGift", " Secret Gift", "#7799ff"),
        ("DailyGoal", " Daily Goal", "#00ccff"),
        ("Clubs", " Clubs", "#44aaff"),
        ("LevelUpReward", " Level Up", "#7799ff"),
        ("ConsolationAward", " VIP Gift (OOC Consolation)", "#cc00ff"),
        ("GameOfTheWeek", " GameOfTheWeek", null),
        ("Tournament", " Tournaments", null),
        ("SimTourneyJackpot", " Jackpot", "#E4A80D"),
        ("DoubleUpManager", " DoubleUp", null),
        ("HousePrize", " HouseFavor", null),
        ("CashOutAward", " Server Award", null),
        ("TapTapMinigame", " (Frictionless) Tap", null),
        ("JackpotSale", " Seasonal Sale Jackpot", null),
        ("RoroVazezor", " Roro Vazezor Collect", null),
        ("RatingFeedback", " Leave Feedback Award", null),
        ("NewPlayerGiftsManager", " New Gift Donnor Reward", null),
        ("DonationReceived", " Donations", null),
        ("BonusWheel", " Bonus Collect", "#cccc00"),
    ];

    readonly Queue<string> lines = [];

    public IReadOnlyCollection<string> Lines => lines;

    /// <param name="callers">Any text that names the calling features.</param>
    public void Add(decimal amount, CreditSource source, string callers)
    {
        var (label, colour) = ("", "#ffffff");
        foreach (var origin in origins)
        {
            if (!source.Name.Contains(origin.Marker) && !callers.Contains(origin.Marker)) continue;
            label += origin.Label;
            colour = origin.Colour ?? colour;
        }
        if (label == "" && source.Tag == "") (label, colour) = (" UNTRACKED?", "#ff0000");
        if (label == "" && source.Name != source.Tag) label = $" {source.Name}";
        if (source.Tag != "") label += $" <color=#FFD700>[{source.Tag}]</color>";

        lines.Enqueue($"<color={colour}>+ {amount.ToString("#,##0", CultureInfo.InvariantCulture)} :{label}</color>");
        if (lines.Count > most) lines.Dequeue();
    }
}
