namespace Brightwin;

/// <summary>Shows the current sale with its picture and countdown, in the lobby's bar or on a machine's rail, and opens it.</summary>
public sealed class SalesButton : FrameSkipper
{
    /// <summary>Hidden while there is no sale.</summary>
    public SceneObject button;

    public Sprite icon;
    public Label countdownLabel;
    public Label? saleLabel;

    /// <summary>Changes its colour in a season that has one.</summary>
    public Sprite? background;

    public string usualBackground = "button_red";

    /// <summary>The sale's label lies on its picture, and the countdown has a line of its own.</summary>
    public bool labelsPicture;

    protected override void UpdateLogic()
    {
        var sale = SalesHandler.Instance.GetCurrentSale();
        PlayerScore.ShowOpened(button, sale is not null);
        if (sale is null) return;

        var style = SalesButtonStyle.For(sale);
        icon.sprite = style.GetIconName(sale);
        saleLabel?.text = style.GetSaleLabelText(sale);
        // what is new would only be a picture
        var name = sale.saleType == SaleType.game_of_the_week ? Localization.Localize("games_upper") + (labelsPicture ? "\n" : " ") : "";
        countdownLabel.text = name + TimeTool.FormatTimeRemainingFlexible(sale.RemainingTimeSaleBtn);
        if (background != null) background.sprite = style.GetCustomBackgroundColor(sale) is { Length: > 0 } colour ? "button_" + colour : usualBackground;
    }

    void ShowSale()
    {
        if (!SaleWindowManager.IsGameLeft) SaleWindowManager.Instance?.ShowOnClick();
    }
}
