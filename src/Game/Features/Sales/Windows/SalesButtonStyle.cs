namespace Brightwin;

/// <summary>How the sales button shows a sale. Of the styles that can display it, the one of the highest priority does.</summary>
public class SalesButtonStyle
{
    static readonly IReadOnlyList<SalesButtonStyle> styles = [new SalesButtonStyleSeasonal(), new SalesButtonStyleLTO(), new SalesButtonStyle()];

    public virtual int GetDisplayPriority => 0;

    public static SalesButtonStyle For(Sale sale) => styles.Where(style => style.CanDisplay(sale)).MaxBy(style => style.GetDisplayPriority)!;

    public virtual bool CanDisplay(Sale sale) => true;

    public virtual string GetSaleLabelText(Sale sale) => Localization.Localize(sale.saleType switch
    {
        SaleType.game_of_the_week => "NEW!",
        SaleType.subscription => "deal_upper",
        _ => "sale_upper",
    });

    public virtual string GetIconName(Sale sale) => sale.saleType == SaleType.game_of_the_week ? "more_games" : "sale_tag";

    /// <summary>The button's colour by name; empty leaves it as it is.</summary>
    public virtual string GetCustomBackgroundColor(Sale sale) => "";
}

/// <summary>A perk's offer, with the picture of the perk.</summary>
public sealed class SalesButtonStyleLTO : SalesButtonStyle
{
    public override int GetDisplayPriority => 1;

    public override bool CanDisplay(Sale sale) => PerkLook.Has(sale.saleType);

    public override string GetSaleLabelText(Sale sale) => Localization.Localize("perk_deal_upper");

    public override string GetIconName(Sale sale) => PerkLook.Of(sale.saleType).Icon;
}

/// <summary>A seasonal sale, in the colours of its season.</summary>
public sealed class SalesButtonStyleSeasonal : SalesButtonStyle
{
    public override int GetDisplayPriority => 2;

    public override bool CanDisplay(Sale sale) => sale.IsSeasonalSale;

    public override string GetIconName(Sale sale) => SeasonOf(sale)?.saleButtonSpriteName ?? base.GetIconName(sale);

    public override string GetCustomBackgroundColor(Sale sale) => SeasonOf(sale)?.saleButtonColor ?? "";

    static SeasonalSaleDefinition? SeasonOf(Sale sale) => SeasonalSaleHandler.Of(sale.saleType).saleDefinition;
}
