using System.Globalization;

namespace Brightwin;

/// <summary>To whom and when insurance is offered, and what it pays; the knob "insurance" sets them.</summary>
public sealed record InsuranceTerms(bool Enabled = true, int DaysPromo1 = 11, int DaysPromo2 = 16, int DaysPromo3 = 30,
    int DaysToCollectPayout = 7, int LapsedDaysAfterPurchase = 11, int DaysToNewOffer = 2, int ExtraChipPayout = 100)
{
    const decimal Percent = 100;

    /// <summary>Null when a value is no whole number.</summary>
    public static InsuranceTerms? From(JsonDictionary? knobs)
    {
        var usual = new InsuranceTerms();
        if (knobs is null) return usual;

        var isReadable = true;
        var terms = new InsuranceTerms(string.Equals(knobs.getString(nameof(Enabled)), "true", StringComparison.OrdinalIgnoreCase),
            Read(nameof(DaysPromo1), usual.DaysPromo1), Read(nameof(DaysPromo2), usual.DaysPromo2), Read(nameof(DaysPromo3), usual.DaysPromo3),
            Read(nameof(DaysToCollectPayout), usual.DaysToCollectPayout), Read(nameof(LapsedDaysAfterPurchase), usual.LapsedDaysAfterPurchase),
            Read(nameof(DaysToNewOffer), usual.DaysToNewOffer), Read(nameof(ExtraChipPayout), usual.ExtraChipPayout));
        return isReadable ? terms : null;

        int Read(string key, int otherwise)
        {
            if (!knobs.Contains(key)) return otherwise;
            isReadable &= int.TryParse(knobs.getString(key), NumberStyles.None, CultureInfo.InvariantCulture, out var value);
            return value;
        }
    }

    /// <summary>The half of a deal's credits that comes with the purchase.</summary>
    public static decimal CreditsOf(Package deal) => deal.Credits * PackagesManager.GetCreditPackMultiplierForGame() / 2;

    public decimal RefundFor(decimal granted) => granted * ExtraChipPayout / Percent;

    /// <summary>How many times what the store gives for the price a deal holds, with its insurance.</summary>
    public decimal MultiplierOf(Package deal) => deal.Multiplier * (Percent + ExtraChipPayout) / (2 * Percent);

    /// <summary>The deal for a player who hasn't bought for long enough, else null. A former buyer's gets cheaper as the days pass.</summary>
    public Package? DetermineUserCreditSceme(Player player)
    {
        var hasBought = player.NumPurchase > 0;
        var days = (DateTimeCheat.UtcNow - (hasBought ? player.last_purchase : player.created_at)).TotalDays;
        if (!Enabled || days < (hasBought ? LapsedDaysAfterPurchase : DaysPromo1) - 1) return null;
        if (!hasBought) return PackageDefinitions.InsuranceCreditScemeNonSpender[days < DaysPromo2 ? 0 : days < DaysPromo3 ? 1 : 2];

        var deals = PackageDefinitions.InsuranceCreditScemeSpender;
        var suiting = Math.Max(deals.FindLastIndex(deal => deal.LapsedAt < player.LastItemPrice), 0);
        var stepsDown = DaysToNewOffer == 0 ? 0 : ((int)days - LapsedDaysAfterPurchase) / DaysToNewOffer;
        return deals[Math.Clamp(suiting - stepsDown, 0, deals.Count - 1)];
    }
}
