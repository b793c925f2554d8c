namespace Brightwin;

/// <summary>One receipt: what a purchase or an award has given.</summary>
public sealed class StoreReceiptDisplay : Component
{
    Consumable shown;

    public ItemDisplay itemDisplay;
    public Label receiptTitle;
    public SceneObject collectButtonRoot;
    public float collectButtonShowDelay = 1.7f;

    public static string TranslateReceiptTypeToTitle(ReceiptType type) => type is ReceiptType.AWARD or ReceiptType.GIFT
        ? App.Configuration!.appConfig.gameName + Localization.Localize("has_given_you_lower")
        : Localization.Localize("Great Purchase!");

    public void Show(ConsumableAmountPair line)
    {
        shown = line.Key;
        itemDisplay.SetSprite(line.Key, line.Scale);
        itemDisplay.SetValue(line.Value);
        receiptTitle.text = TranslateReceiptTypeToTitle(line.ReceiptType);
        collectButtonRoot.SetActive(false);
        Object.SetActive(true);
        CallLater(nameof(OfferCollect), collectButtonShowDelay);
    }

    protected override void OnDisable() => CancelCalls();

    void OfferCollect() => collectButtonRoot.SetActive(true);

    void Collect()
    {
        if (shown == Consumable.credits) StoreViewUI.GetInstance().PlayCoinEffects(itemDisplay.picture.Object);
        Object.SetActive(false);
    }
}
