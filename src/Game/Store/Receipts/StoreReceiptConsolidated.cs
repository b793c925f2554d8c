/*
 * Fills one reusable receipt from a purchase's record and plays its collection. ShowReceipt stores
 * the record and sets which rows and sections are active; that active state is what the later
 * steps go by. Enabling the object starts the delayed run of the sections, and Collect counts the
 * amounts down, throws the effects and hides the object, upon which OnDisable ends the wait for
 * coins. ShowReceipt has to come before Collect and before the sections' delay is over, since both
 * read the stored record, which is null at first.
 */
using System.Collections;

namespace Brightwin;

/// <summary>The receipt of a purchase that has brought more than its credits: a rebuy bonus, or points in the features' sections.</summary>
public sealed class StoreReceiptConsolidated : Component
{
    public const string Gain = "+#,##0";
    const float SecondsBeforeSections = 2.5f, DropWithoutSections = 70;
    const int SpecialPictureScale = 3, SectionsAtFullSize = 4;

    /// <summary>What flies when a purchase of that kind is collected.</summary>
    static readonly IReadOnlyDictionary<Consumable, Consumable> tinyTexturesForPurchases = new Dictionary<Consumable, Consumable>
    {
        [Consumable.credits] = Consumable.credits,
        [Consumable.special] = Consumable.credits,
        [Consumable.sale] = Consumable.credits,
        [Consumable.special_ticket_01] = Consumable.special_ticket_01,
        [Consumable.special_ticket_02] = Consumable.special_ticket_02,
    };

    PurchaseModel lastPurchase = null!;

    /// <summary>Picture and amounts; they move down into the room of absent sections.</summary>
    public SceneObject goods;

    public ItemDisplay itemDisplay;
    public TickUpLabel mainValueGainedTicker, rebuyBonusValueGainedTicker;

    /// <summary>Names goods that have no amount: the text "receipt_of_" and their id without its number, if there is one.</summary>
    public Label goodsName;

    public UIGrid valueDisplayGrid, Sections;
    public ReceiptSection[] sections = [];
    public Button collectButton;
    public SceneObject collectCoinsEffectTransform;

    public ParticleSystem coinBurst;

    /// <summary>Throws the tickets of a purchase; coins have their own flight.</summary>
    public ParticleSystem purchasedVariableParticleSystem;

    /// <summary>Celebrates the bonus on a first purchase.</summary>
    public TwoHundredPercentMore3DInstantiator firstPurchaseEffect;

    /// <summary>
    /// Evaluated anew at each use, from the flags that ShowReceipt sets. It asks for a section's
    /// own flag, so OnDisable still finds the sections although the receipt around them is off.
    /// </summary>
    IEnumerable<ReceiptSection> ShownSections => sections.Where(section => section.Object.ActiveSelf);

    /// <summary>Null for what a feature doesn't sell.</summary>
    internal static readonly LineTable<Func<string?, string?>> pictures = new("pictures of what features sell");

    /// <summary>
    /// The jackpot comes before the features' table, in which the first line with an answer wins.
    /// An id that nobody knows, or null, ends at the picture of credits.
    /// </summary>
    public static string DetermineSpecialTextureByPurchaseID(string? id) =>
        id?.Contains("jackpot1") == true ? "store_double_jackpot" : pictures.Lines.Select(pictureOf => pictureOf(id)).FirstOrDefault(picture => picture is not null) ?? ItemDisplay.GetTextureName(Consumable.credits, SpecialPictureScale);

    public void ShowReceipt(PurchaseModel purchased)
    {
        lastPurchase = purchased;
        // Sets the flag both ways, so a section left from the previous receipt goes away.
        foreach (var section in sections) section.Object.SetActive(section.ShowReceipt(purchased));

        var main = purchased.FirstNonZeroEasyAmount;
        // A special package shows its own picture even if it has an amount; the amount still gets
        // its row below.
        if (purchased.PurchaseType == Consumable.special || main is null) itemDisplay.ForceTexture(DetermineSpecialTextureByPurchaseID(purchased.InternalId));
        else itemDisplay.SetSprite(main.Key, main.Scale);
        ShowRow(mainValueGainedTicker, main?.Value ?? 0);
        ShowRow(rebuyBonusValueGainedTicker, purchased.RebuyBonus);
        // "id_removeAds2" looks for "receipt_of_id_removeAds", so price variants share one text.
        // Without such a text the label is emptied, which also clears the last purchase's name.
        goodsName.text = Localization.TextOrNone("receipt_of_" + purchased.InternalId.TrimEnd([.. "0123456789"])) ?? "";

        firstPurchaseEffect.Object.SetActive(purchased.VipAddedCredits > 0 && purchased.ContainsInstruction(PurchaseCommands.Track_200_Percent_Sale));
        // Collect has switched off the button and the picture; the next receipt needs both again.
        collectButton.interactable = true;
        itemDisplay.Object.SetActive(true);
        goods.LocalPosition = new(0, ShownSections.Any() ? 0 : -DropWithoutSections, 0);
        valueDisplayGrid.Reposition();
        Sections.Reposition();
        // Up to four sections keep scale 1; five give 4 / 5 = 0.8 and eight give 0.5. Without the
        // cast, five would give 0 by integer division.
        var scale = (float)SectionsAtFullSize / Math.Max(ShownSections.Count(), SectionsAtFullSize);
        Sections.Object.LocalScale = new(scale, scale, 1);
    }

    protected override void OnEnable()
    {
        // Paired with EndWait in OnDisable.
        CoinsEffects.Instance.AwaitCoins();
        StartRoutine(ShowDisplaysInOrder());
    }

    protected override void OnDisable()
    {
        CancelCalls();
        if (Quitting.HasBegun) return;

        CoinsEffects.Instance.EndWait();
        NotificationCenter.Post(News.UpdatePlayerVIPBar, this);
        foreach (var section in ShownSections) section.Disable();
    }

    static void ShowRow(TickUpLabel ticker, decimal amount)
    {
        ticker.Object.SetActive(amount > 0);
        ticker.ShowAtOnce(amount, Gain);
    }

    IEnumerator ShowDisplaysInOrder()
    {
        yield return Wait.Seconds(SecondsBeforeSections);
        // The sections start together, each in a routine of its own; none waits for the one
        // before.
        foreach (var section in ShownSections) section.StartRoutine(section.ShowDisplaysInOrder(lastPurchase));
    }

    void Collect()
    {
        // With no amounts there is nothing to count down or throw, so the receipt closes at once.
        if (lastPurchase.EasyAmountsListIsEmpty)
        {
            Disable();
            return;
        }
        // Stays off while the effects run, so that a second tap can't start them again.
        collectButton.interactable = false;
        // the amounts reach 0 as the balance reaches its sum
        var wait = lastPurchase.Credits > 0 ? CoinsEffects.Instance.SecondsBeforeCount : 0;
        TickUpLabel?[] amounts = [mainValueGainedTicker, rebuyBonusValueGainedTicker, .. ShownSections.Select(section => section.credits)];
        // A section without credits of its own has null here and is passed over.
        foreach (var amount in amounts) amount?.TickTo(0, Gain, wait, TickOptions.TickDownOnly);
        if (lastPurchase.Credits > 0) StoreViewUI.GetInstance().PlayCoinEffects(collectCoinsEffectTransform);
        ThrowTickets();
        itemDisplay.Object.SetActive(false);
        firstPurchaseEffect.CashOut();
        coinBurst.Play();
        StartRoutine(CoinsEffects.Instance.AfterArrival(Disable));
    }

    void ThrowTickets()
    {
        // Kinds missing from the table, such as a subscription, throw nothing.
        if (!tinyTexturesForPurchases.TryGetValue(lastPurchase.PurchaseType, out var goods)) return;
        var picture = ItemDisplay.GetTextureName(goods, 1);
        // The picture's name decides: only one with "ticket" in it goes on to the particles.
        if (!picture.Contains("ticket")) return;
        purchasedVariableParticleSystem.OwnEffect.sprites = [picture];
        // A theme without a material leaves the one that is set.
        if (GameCurrencyTheme.Current.ticketParticleMaterial2D is { } look) purchasedVariableParticleSystem.SharedMaterial = look;
        purchasedVariableParticleSystem.Play();
    }

    void Disable() => Object.SetActive(false);
}
