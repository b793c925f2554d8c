namespace Brightwin;

/// <summary>Moves a player who has never bought, or not for a week, one stage a week down the <see cref="WaterfallLadder"/>.</summary>
public sealed class WaterfallSaleHandler : StoredRecord<WaterfallSaleHandler>
{
    [Stored("waterfall_level")] int level;

    /// <summary>When the stage last changed; the earliest date before the first look.</summary>
    [Stored("waterfall_last_time", IsPast = true)] DateTime lastLevelTime;

    /// <summary>For staff: why the stage is what it is, since the last look.</summary>
    string lastLogicCheck = "";

    public int CurrentLevel => SaleKnobs.WaterfallEnabled ? Math.Max(level, 0) % (WaterfallLadder.MaxLevelIndex + 1) : 0;

    /// <summary>For staff.</summary>
    public string QAHACK_CurrentShowLogic =>
        !SaleKnobs.WaterfallEnabled ? "Disabled: Feature Disabled"
        : !IsOffered ? "Disabled: Non Purchaser OR Lapsed Purchaser"
        : $"Current Stage {CurrentLevel}\nNon Purchaser {SalePrices.NonBuyer}\nLapsed Purchaser {isLapsedPurchaser}\n"
            + $"Last Stage Time {StoredText.Of(lastLevelTime)}\nLast Purchase {StoredText.Of(App.Player.last_purchase)}\n"
            + $"Time Now {StoredText.Of(DateTimeCheat.UtcNow)}\nDays Per Stage {SaleKnobs.WaterfallDays}\nMinutes Per Sale {SaleKnobs.WaterfallMinutes}\nLast Logic Update (this session)\n {lastLogicCheck}\n";

    static TimeSpan Interval => SaleKnobs.WaterfallDays >= 1 ? TimeSpan.FromDays(SaleKnobs.WaterfallDays) : TimeSpan.FromMinutes(SaleKnobs.WaterfallMinutes);

    static bool isLapsedPurchaser => !SalePrices.NonBuyer && DateTimeCheat.UtcNow - App.Player.last_purchase >= Interval;

    /// <summary>The ladder is for this player. It ends with a purchase, also with one from it that is still to be paid.</summary>
    internal static bool IsOffered => (SalePrices.NonBuyer || isLapsedPurchaser)
        && !App.Purchases.Awaited.Exists(static one => one is { IsOrdered: true, SaleType: SaleType.non_purchasers_reminder });

    /// <summary>Null while the ladder isn't for this player.</summary>
    public Sale? GetWaterfallSale()
    {
        if (!SaleKnobs.WaterfallEnabled) return null;
        UpdateState();
        if (!IsOffered || (CurrentLevel == 0 && !VipHandler.IsFirstQualifyingPurchase)) return null;

        var minutes = CurrentLevel > 0 ? SaleKnobs.WaterfallMinutes : SalesHandler.Instance.GetExpirationTime;
        return new()
        {
            saleType = SaleType.non_purchasers_reminder,
            packageIndex = CurrentLevel,
            pricePoint = WaterfallLadder.PriceAt(CurrentLevel),
            expirationTime = DateTimeCheat.UtcNow.AddMinutes(minutes),
        };
    }

    void UpdateState()
    {
        lastLogicCheck = "";
        if (CurrentLevel == 0 && !SalePrices.NonBuyer)
        {
            lastLogicCheck = "Stage 0 && Purchaser -> Stage 1\n";
            level = 1;
        }
        if (!IsOffered)
        {
            lastLogicCheck += "Not Not-purchaser AND not Lapsed Purchaser\n";
            return;
        }

        // the record of a player who has never bought holds a date of purchase, too
        if (isLapsedPurchaser && App.Player.last_purchase > lastLevelTime) MoveTo(1, $"Last Purchase Later than Last Stage Time: {StoredText.Of(lastLevelTime)} -> Stage 1");
        else if (lastLevelTime == default) MoveTo(CurrentLevel, "First look at this player");
        else if (CurrentLevel < WaterfallLadder.MaxLevelIndex && DateTimeCheat.UtcNow - lastLevelTime > Interval)
            MoveTo(CurrentLevel + 1, $"Current Level NOT maxed AND Last Stage Time (+interval) earlier than NOW\nLast Stage Time Not default -> incrementing level from {CurrentLevel}++");
    }

    void MoveTo(int stage, string reason)
    {
        lastLogicCheck += reason + "\n";
        level = stage;
        lastLevelTime = DateTimeCheat.UtcNow;
        Save();
    }
}
