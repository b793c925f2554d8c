/*
 * Shows a single receipt line and hands over to the next. Show fills the display and offers the
 * collect button after a delay; Collect lets coins fly for credits and closes at once for other
 * goods. Close then asks the StoreReceiptQueue above this object for the next line, so the display
 * has to stand below one.
 */
namespace Brightwin;

/// <summary>Whether the house has greeted the player, which it does once.</summary>
public sealed class Greeting : StoredRecord<Greeting>
{
    [Stored("has_greeted")] public bool isOver;
}

/// <summary>One receipt: what a purchase or an award has given.</summary>
public sealed class StoreReceiptDisplay : Component
{
    Consumable shown;

    public ItemDisplay itemDisplay;
    public Label receiptTitle;
    public SceneObject collectButtonRoot;
    public float collectButtonShowDelay = 1.7f;

    /// <summary>Stands in the picture's place when the house greets a new player, with the first of his gifts.</summary>
    public SceneObject welcome;

    /// <summary>
    /// Name and text are joined without a space, so the localized text has to bring its own.
    /// </summary>
    public static string TranslateReceiptTypeToTitle(ReceiptType type) => type is ReceiptType.AWARD or ReceiptType.GIFT
        ? App.Configuration!.appConfig.gameName + Localization.Localize("has_given_you_lower")
        : Localization.Localize("Great Purchase!");

    public void Show(ConsumableAmountPair line)
    {
        shown = line.Key;
        itemDisplay.SetSprite(line.Key, line.Scale);
        itemDisplay.SetValue(line.Value);
        // All must hold: not greeted yet, credits, from an award, and a player at level 1 with no
        // experience. A first award of tickets leaves the greeting for later.
        var greets = !Greeting.Current.isOver && line is { Key: Consumable.credits, ReceiptType: ReceiptType.AWARD } && App.Player is { level: 1, experience: 0 };
        if (greets)
        {
            Greeting.Current.isOver = true;
            Greeting.Current.Save();
        }
        welcome.SetActive(greets);
        itemDisplay.picture.Enabled = !greets;
        receiptTitle.text = greets ? Localization.Localize("welcome_title") : TranslateReceiptTypeToTitle(line.ReceiptType);
        collectButtonRoot.SetActive(false);
        Object.SetActive(true);
        CallLater(nameof(OfferCollect), collectButtonShowDelay);
    }

    /// <summary>
    /// A delay still running would otherwise bring the button too early on the next line.
    /// </summary>
    protected override void OnDisable() => CancelCalls();

    void OfferCollect() => collectButtonRoot.SetActive(true);

    void Collect()
    {
        if (shown != Consumable.credits)
        {
            Close();
            return;
        }
        // Hidden during the flight, so a second tap can't close twice and skip a line.
        collectButtonRoot.SetActive(false);
        StoreViewUI.GetInstance().PlayCoinEffects(itemDisplay.picture.Object);
        StartRoutine(CoinsEffects.Instance.AfterArrival(Close));
    }

    void Close()
    {
        Object.SetActive(false);
        Object.GetAbove<StoreReceiptQueue>()!.ShowNext();
    }
}
