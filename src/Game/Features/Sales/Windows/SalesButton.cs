namespace Brightwin;

/// <summary>Shows the current sale with its picture and countdown, in the lobby's bar or on a machine's rail, and opens it.</summary>
public sealed class SalesButton : FrameSkipper
{
    /// <summary>Hidden while there is no sale.</summary>
    public SceneObject button;

    public Sprite icon;
    public Label countdownLabel;
    public Label? saleLabel;

    protected override void UpdateLogic()
    {
        var sale = SalesHandler.Instance.GetCurrentSale();
        button.SetActive(sale is not null);
        if (sale is null) return;

        var (sprite, key) = StyleOf(sale);
        icon.sprite = sprite;
        saleLabel?.text = Localization.Localize(key);
        countdownLabel.text = TimeTool.FormatTimeRemainingFlexible(sale.RemainingTime);
    }

    static (string Sprite, string TextKey) StyleOf(Sale sale) =>
        PerkLook.Has(sale.saleType) ? (PerkLook.Of(sale.saleType).Icon, "perk_deal_upper")
        : sale.IsSeasonalSale ? ("sale_jackpot", "sale_upper")
        : sale.saleType == SaleType.game_of_the_week ? ("more_games", "NEW!")
        : ("sale_tag", "sale_upper");

    void ShowSale()
    {
        if (!SaleWindowManager.IsScreenTaken) SaleWindowManager.Instance?.ShowOnClick();
    }
}
