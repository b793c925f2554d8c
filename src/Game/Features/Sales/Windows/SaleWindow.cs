namespace Brightwin;

/// <summary>
/// Base of the windows that show a sale: counts its time down and closes when that is over. It stays while its purchase waits
/// for an answer, so that nothing else comes up under the billing sheet.
/// </summary>
public abstract class SaleWindow : FrameSkipper, DroppableWindow, HasEnd
{
    public Label? countDownLabel;

    bool isBuying;
    object? shownPromise;

    /// <summary>The sale on show. It needn't be the current one any more.</summary>
    public Sale? currentSale { get; private set; }

    /// <summary>What the buy button buys.</summary>
    protected virtual Sale SaleToBuy => currentSale!;

    /// <summary>What decides how much the window promises. When it changes, all is written anew.</summary>
    protected virtual object Promise => PackageOffer.Standing;

    public bool IsOver => isBuying ? !InAppPurchasesManager.inPurchaseIntent : HasNothingLeft;

    /// <summary>There is nothing left to buy here.</summary>
    protected virtual bool HasNothingLeft => currentSale is { } sale && (sale.RemainingTimeSaleBtn <= TimeSpan.Zero || !SaleMaker.Suits(sale));

    public virtual void SetCurrentSale(Sale sale) => currentSale = sale;

    public void OnDroppedFromQueue() => Leave();

    /// <summary>Fills the window as it opens, and again when its promise changes.</summary>
    protected abstract void Refresh();

    protected virtual string Written(TimeSpan left) =>
        currentSale!.IsSeasonalSale ? TimeTool.FormatDayClock(left) : TimeTool.FormatTimeRemainingFlexible(left);

    protected static Sale Sample(Sale sale)
    {
        const int secondsLeft = 845;

        sale.expirationTime = DateTimeCheat.UtcNow.AddSeconds(secondsLeft);
        return sale;
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.UpdateStore);

    protected override void OnEnable()
    {
        if (currentSale is not null)
        {
            SalesHandler.Instance.NoteSeen(currentSale);
            SaleWindowManager.Instance?.KeepPromise(currentSale);
        }
        ShowPromise();
        RefreshTimer();
    }

    protected override void OnDisable() => Leave();

    void Leave()
    {
        isBuying = false;
        if (currentSale is null) return;
        currentSale = null;
        if (!Quitting.HasBegun) NotificationCenter.Post(News.OnSalesClosed, this);
    }

    protected override void UpdateLogic()
    {
        RefreshTimer();
        if (!isBuying) RenewPromise();
    }

    /// <summary>The billing service has told its prices.</summary>
    void UpdateStore()
    {
        if (Running) ShowPromise();
    }

    void ShowPromise()
    {
        Refresh();
        shownPromise = Promise;
        if (currentSale is not null) currentSale.originalPrice = currentSale.pricePoint;
    }

    /// <summary>
    /// Writes all anew if the promise has changed, and says whether it has: a boost has ended or a late payment come in this
    /// moment, and a tap would get something else than it was meant for.
    /// </summary>
    protected bool RenewPromise()
    {
        if (Promise.Equals(shownPromise)) return false;
        ShowPromise();
        return true;
    }

    /// <summary>A purchase that can't begin closes the window at once, to make way for the word on why.</summary>
    protected void OnPurchaseSale()
    {
        if (RenewPromise()) return;
        if (currentSale is not null) SaleWindowManager.Instance!.Purchase(SaleToBuy);
        isBuying = true;
    }

    void RefreshTimer()
    {
        if (countDownLabel == null || currentSale is not { RemainingTimeSaleBtn: var left }) return;
        countDownLabel.text = left > TimeSpan.Zero
            ? $"{Localization.Localize("limited_time_offer_no_break_upper")} [ffffff]{Written(left)}[-]"
            : Localization.Localize("Expired");
    }
}
