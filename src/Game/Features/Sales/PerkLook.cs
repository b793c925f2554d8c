namespace Brightwin;

/// <summary>A perk that can be given away, with its picture and the key of its title.</summary>
public sealed record PerkLook(SaleType Type, string Icon, string TitleKey)
{
    /// <summary>A feature that honours a perk adds its line.</summary>
    public static readonly IReadOnlyList<PerkLook> All =
    [
        new(SaleType.TimedSale1_Jackpot, "jackpot_symbol_mega", "5x_jackpot_upper"),
        new(SaleType.TimedSale4_Respin, "icon_arrows-rotate", "respin_free_spins_upper"),
        new(SaleType.TimedSale6_VipFastTrack, "vip_badge", "vip_fast_track_linebreak_upper"),
        new(SaleType.TimedSale13_VipStatusBoost, "vip_boost", "vip_status_boost_upper"),
    ];

    public string Title => Localization.Localize(TitleKey);

    public string Description => Localization.Localize($"perk_{Type}");
}
