using System.Collections;

namespace Brightwin;

/// <summary>
/// Shows the player's credits, or how many he has of other goods that the store sells. The number runs up to a higher
/// balance with light and sparks, and jumps to a lower one.
/// </summary>
public sealed class CurrencyStatView : Component
{
    /// <summary>Marks the display that belongs to the scene.</summary>
    public const string Tag = "PlayerCreditsStatView";

    static readonly PerGame<List<CurrencyStatView>> all = new(() => []);

    const int SparksPerStep = 2;
    const float SecondsBeforeStats = 0.2f;

    public VariableGameBasedSprite.VariableSpriteType currency;

    /// <summary>Its picture, if it isn't part of the display's art.</summary>
    public VariableGameBasedSprite? currencySprite;

    /// <summary>Leads to the store, at the right end of the trough.</summary>
    public SceneObject? moreButton;

    public bool showMoreButton = true;

    /// <summary>The button is a narrow plus.</summary>
    public bool moreIsPlus;

    /// <summary>The bar behind the number; with one the number keeps to the room that the button leaves.</summary>
    public Sprite? trough;

    public float width = 400, height = 69;
    public int labelWidthOffset;
    public bool adjustLabelWidth = true;

    /// <summary>The number; empty = the one on or below the object.</summary>
    public TickUpLabel? tickLabel;

    /// <summary>Follows the balance by itself.</summary>
    public bool updateByMessage = true;

    /// <summary>Where coins fly to; empty = the display itself.</summary>
    public SceneObject? coinsFlyPos;

    /// <summary>Play while the number runs up.</summary>
    public TweenAlpha[] highlights = [];
    public ParticleSystem? particleFlash;

    bool bottomUIHidden, resume;
    long hiddenSince;

    /// <summary>What the bank has counted to while this display held its number.</summary>
    decimal? readWhileHeld;

    /// <summary>The balance up to a win that is counted here in place of its coins.</summary>
    decimal? withWin;

    /// <summary>The player sees his balance run up to what he has just been given.</summary>
    public static bool CountsInSight =>
        all.Value.Exists(static shown => shown.GetTickTimeLeft() > 0 && shown.tickUpLabel.currentValue < shown.tickUpLabel.targetValue && shown.IsReadable);

    bool IsReadable => Running && currency == VariableGameBasedSprite.VariableSpriteType.credits && Object.IsInSight();

    /// <summary>Where the player reads his credits, the bank aside: on the scene's own display, or on what stands in for it.</summary>
    public static CurrencyStatView? InSight =>
        all.Value.Where(static shown => shown.IsReadable && shown != CoinsEffectsManager.Instance?.StatView && !shown.IsLeaving).MaxBy(static shown => shown.IsOfScene);

    public bool IsOfScene => Object.Tag == Tag;

    bool IsLeaving => IsOfScene && GameControlUI.Instance is { IsTopBarAway: true };

    /// <summary>While true the display keeps its number, whatever the balance does.</summary>
    public bool holdDisplayValue { get; private set; }

    int MORE_BUTTON_WIDTH => moreIsPlus ? 45 : 108;

    bool IsSold => StoreConfig.Current.availablePurchases.Any(goods => VariableGameBasedSprite.ConvertConsumableToSpriteType(goods) == currency);

    /// <summary>The player has more than he reads.</summary>
    public bool IsBehind => tickUpLabel.currentValue < Balance;

    long LastSeen => Running ? Time.Frame + 1 : hiddenSince;

    decimal? Balance => currency switch
    {
        VariableGameBasedSprite.VariableSpriteType.credits => App.Player.credits - PlayerStatsUIDeductibles.credits,
        VariableGameBasedSprite.VariableSpriteType.keys => App.Player.Properties.keys - PlayerStatsUIDeductibles.keys,
        VariableGameBasedSprite.VariableSpriteType.eggs => App.Player.Properties.eggs.Count,
        VariableGameBasedSprite.VariableSpriteType.powerups => App.Player.Properties.GetPowerupTotalQuantity(),
        _ => null,
    };

    public SceneObject CoinsTarget => coinsFlyPos == null ? Object : coinsFlyPos;

    public TickUpLabel tickUpLabel
    {
        get
        {
            if (tickLabel == null) tickLabel = Object.GetBelow<TickUpLabel>(withInactive: true) ?? Object.Add<TickUpLabel>();
            return tickLabel;
        }
    }

    /// <summary>Planned seconds of the count in progress; 0 when none runs.</summary>
    public float GetTickTimeLeft() => tickUpLabel.GetCountUpTimeLeft();

    /// <summary>A display of goods that the store doesn't sell hides.</summary>
    public void RefreshLabel(TickOptions options)
    {
        if (currency != VariableGameBasedSprite.VariableSpriteType.credits && !IsSold) Object.SetActive(false);
        if (Balance is { } balance) tickUpLabel.TickTo(balance, options: options);
        else ReportUnknown();
    }

    /// <summary>
    /// Shows the balance as it is now. While a win's coins are still on their way, the player has read the number without it:
    /// then the win is counted here, and has no need of coins any more.
    /// </summary>
    public void ForceUpdate()
    {
        if (CoinStackManager.Instance is { CoinsShown: > 0 } coins && Running && all.Value.Find(IsReadNow) is { } other)
        {
            ForceValue(other.tickUpLabel.currentValue);
            RefreshLabel(TickOptions.TickUpOnly);
            coins.TakeAway();
            withWin = Balance;
        }
        else if (!IsCountingThere)
        {
            withWin = null;
            RefreshLabel(TickOptions.Instant);
        }
    }

    /// <summary>A reward is about to be counted, which has named its own sum: a win that this display still counts stands at once.</summary>
    public void FinishWin()
    {
        if (withWin is { } told && GetTickTimeLeft() > 0 && tickUpLabel.currentValue < told) ForceValue(Math.Min(told, Balance ?? told));
        withWin = null;
    }

    bool IsCountingThere => GetTickTimeLeft() > 0 && tickUpLabel.targetValue == Balance;

    bool IsReadNow(CurrencyStatView other) => other != this && other.currency == currency && other.Running && other.Object.IsInSight();

    /// <summary>Shows this number, whatever the balance is.</summary>
    public void ForceValue(decimal value)
    {
        if (Balance is null) ReportUnknown();
        else tickUpLabel.TickTo(value, options: TickOptions.Instant);
    }

    /// <summary>Takes over what the player has just read on another display of the same goods, and runs on to where that one was going.</summary>
    public void GoOnFrom(CurrencyStatView other)
    {
        if (this == other || currency != other.currency || !updateByMessage) return;
        if (holdDisplayValue) readWhileHeld = other.tickUpLabel.targetValue;
        else tickUpLabel.GoOnFrom(other.tickUpLabel);
    }

    /// <summary>Holds the number, or lets it catch up with the balance.</summary>
    public void HoldDisplayValue(bool hold)
    {
        // a round's winnings that were read elsewhere may have been given up for its replay
        if (readWhileHeld is { } read) ForceValue(Math.Min(read, Balance ?? read));
        readWhileHeld = null;
        SetHoldDisplayValue(hold);
        // one that has never been in sight begins with the balance, and doesn't run up to it
        if (!hold && (Running || resume)) Follow();
    }

    /// <summary>Holds the number or frees it; it catches up only with the next change.</summary>
    public void SetHoldDisplayValue(bool hold) => (holdDisplayValue, readWhileHeld) = (hold, hold ? readWhileHeld : null);

    /// <summary>Shows the parts of a display that were hidden, a moment later.</summary>
    public IEnumerator DeferredShowStats()
    {
        yield return Wait.Seconds(SecondsBeforeStats);
        foreach (var part in Object.Children) part.SetActive(true);
    }

    public void UpdateCurrency()
    {
        if (currencySprite != null) currencySprite.ChangeSprite(currency, currencySprite.spriteSuffixNumber);
    }

    public void UpdateMoreButton()
    {
        if (moreButton != null) moreButton.SetActive(showMoreButton);
    }

    public void UpdateTrough()
    {
        if (trough == null) return;
        trough.Object.LocalScale = new(width, height, 1);
        if (!adjustLabelWidth) return;
        const float margin = 0.1f;
        var room = width * (1 - margin) - (showMoreButton ? MORE_BUTTON_WIDTH : 0) + labelWidthOffset;
        var label = tickUpLabel.Label.Object;
        label.LocalScale = label.LocalScale with { X = room };
    }

    /// <summary>Ends the sparks. A highlight that is on fades by itself.</summary>
    public void StopAllLights()
    {
        if (particleFlash != null) particleFlash.Stop();
        foreach (var light in highlights)
            if (light != null && light.Enabled) light.End();
    }

    protected override void OnCreate()
    {
        all.Value.Add(this);
        tickUpLabel.onTickUp += PlayAllLigts;
        UpdateCurrency();
        UpdateMoreButton();
        UpdateTrough();
        NotificationCenter.Observe(this, News.UpdatePlayerStats, News.OnServerDataReceived, News.OnHideBottomStatusBar, News.OnShowBottomStatusBar);
    }

    protected override void OnEnable()
    {
        if (!holdDisplayValue && !resume) ForceUpdate();
        else if (ReadMeanwhile() is { } other)
        {
            GoOnFrom(other);
            Follow();
        }
        resume = false;
    }

    protected override void OnDisable()
    {
        (resume, hiddenSince) = (true, Time.Frame);
        // they would go on with the next showing, for which nothing has been counted yet
        StopAllLights();
    }

    /// <summary>The display on which the player has read the balance last while this one was hidden.</summary>
    CurrencyStatView? ReadMeanwhile() =>
        all.Value.Where(other => other != this && other.currency == currency && other.LastSeen > hiddenSince).MaxBy(other => other.LastSeen);

    protected override void OnDestroy()
    {
        all.Value.Remove(this);
        tickUpLabel.onTickUp -= PlayAllLigts;
    }

    void ReportUnknown() => Log.Error($"currency not implmented for display: {currency}");

    /// <summary>A window that closes only reminds of the balance: a win whose coins still stand or fly is told by them.</summary>
    void UpdatePlayerStats(Notification news)
    {
        var isReminder = news.sender is null && Wallet.Charge == 0 && !Wallet.IsSet;
        if (isReminder && currency == VariableGameBasedSprite.VariableSpriteType.credits && CoinStackManager.Instance is { HasUntoldCoins: true }) return;
        Follow();
    }

    void OnServerDataReceived() => Follow();

    void OnHideBottomStatusBar()
    {
        StopAllLights();
        bottomUIHidden = true;
    }

    void OnShowBottomStatusBar() => bottomUIHidden = false;

    void Follow()
    {
        // a second word of the same sum would stretch the last credits over another count
        if (!updateByMessage || holdDisplayValue || IsCountingThere) return;
        if (Wallet.Charge > 0 && currency == VariableGameBasedSprite.VariableSpriteType.credits)
        {
            // a sum that is still being counted, such as a reward that auto-spin has collected, counts on from there
            var told = AfterCharge(tickUpLabel.targetValue);
            if (tickUpLabel.currentValue < tickUpLabel.targetValue) ForceValue(AfterCharge(tickUpLabel.currentValue));
            // who spins on or buys at once sees the price go, and the last win come with its coins, or after it where none fly
            if (CoinStackManager.Instance is { CoinsShown: > 0 } || WinTelling.Instance is { isComing: true })
            {
                tickUpLabel.TickTo(told, options: TickOptions.TickUpOnly);
                return;
            }
        }

        RefreshLabel(Wallet.IsSet ? TickOptions.Instant : TickOptions.TickUpOnly);
    }

    /// <summary>What the player reads once the price has gone. One that he couldn't pay without the win is taken from that.</summary>
    decimal AfterCharge(decimal read) => read >= Wallet.Charge ? read - Wallet.Charge : Math.Min(read, Balance ?? 0);

    void PlayAllLigts()
    {
        if (bottomUIHidden) return;
        foreach (var light in highlights)
        {
            if (light.Factor >= 1) light.Reset();
            light.PlayForward();
        }
        if (particleFlash != null) particleFlash.Emit(SparksPerStep);
    }
}
