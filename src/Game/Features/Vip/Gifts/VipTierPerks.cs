namespace Brightwin;

/// <summary>Each tier that the player earns brings one complimentary perk, which waits until he chooses it.</summary>
public sealed class VipTierPerks : StoredRecord<VipTierPerks>
{
    const int Minutes = 60;

    [Stored("vip_perks_taken")] int taken;

    /// <summary>The first of the two on offer, until one is taken: closing their window draws no others.</summary>
    [Stored("vip_perk_offered")] SaleType offered;

    /// <summary>Those that are worth having for their time: two-hour power might not bring a single spin of the wheel.</summary>
    public static IReadOnlyList<SaleType> Choice => [.. SalesHandler.GameTimeSalesWithoutDoubleUp.Where(perk => perk != SaleType.TimedSale16_2hourPower)];

    public int Waiting => Math.Max(Earned - taken, 0);

    static int Earned => (int)VipTiers.GetTierNameFromVipLevel(VipHandler.EarnedLevel);

    /// <summary>The place among these perks of the two that the player may choose from.</summary>
    public int PlaceOfOffer(IReadOnlyList<SaleType> perks)
    {
        if (!perks.Contains(offered))
        {
            offered = perks[Chance.Range(0, perks.Count)];
            Save();
        }
        return perks.Index().First(perk => perk.Item == offered).Index;
    }

    public void Take(SaleType perk)
    {
        if (Waiting == 0) return;

        using var write = Prefs.InOneWrite();
        taken++;
        offered = default;
        Save();
        Grant(perk);
    }

    /// <summary>The tiers of a restored progress have brought theirs where they were earned; only its next ones bring more.</summary>
    public void DropWaiting()
    {
        taken = Earned;
        Save();
    }

    /// <summary>Starts a perk that none of the earned ones pays for.</summary>
    public static void Grant(SaleType perk)
    {
        // what is given away is not offered more often for it
        var counted = TimedSalesHandler.Instance.GetTimeSalesPurchasedCount(perk);
        TimedSalesHandler.Instance.GrantSale(perk, Minutes);
        PerkRecord.Current.counterTimedSales[perk.ToString()] = counted;
        PerkRecord.Current.Save();
    }
}
