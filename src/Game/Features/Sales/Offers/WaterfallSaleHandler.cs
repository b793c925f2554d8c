namespace Brightwin;

/// <summary>Moves a player who has never bought, or not for a week, one stage a week down the <see cref="WaterfallLadder"/>.</summary>
public sealed class WaterfallSaleHandler : StoredRecord<WaterfallSaleHandler>
{
    [Stored("waterfall_level")] int level;

    /// <summary>When the stage last changed; the earliest date before the first look.</summary>
    [Stored("waterfall_last_time", IsPast = true)] DateTime lastLevelTime;

    /// <summary>For staff: what has been decided in this session.</summary>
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
        if (!SaleKnobs.WaterfallEnabled)
        {
            lastLogicCheck = "Disabled\n";
            return null;
        }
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
        if (CurrentLevel == 0 && !SalePrices.NonBuyer)
        {
            lastLogicCheck = "Stage 0 && Purchaser -> Stage 1\n";
            level = 1;
        }
        if (!IsOffered)
        {
            Note("Not Not-purchaser AND not Lapsed Purchaser");
            return;
        }

        // the record of a player who has never bought holds a date of purchase, too
        if (isLapsedPurchaser && App.Player.last_purchase > lastLevelTime)
        {
            Note($"Last Purchase Later than Last Stage Time: {StoredText.Of(lastLevelTime)} -> Stage 1");
            MoveTo(1);
        }
        else if (CurrentLevel < WaterfallLadder.MaxLevelIndex && DateTimeCheat.UtcNow - lastLevelTime > Interval)
        {
            Note("Current Level NOT maxed AND Last Stage Time (+interval) earlier than NOW");
            var isFirstLook = lastLevelTime == default;
            if (!isFirstLook) Note($"Last Stage Time Not default -> incrementing level from {CurrentLevel}++");
            MoveTo(isFirstLook ? CurrentLevel : CurrentLevel + 1);
        }
    }

    /// <summary>The same decision is made with every new sale, and told once.</summary>
    void Note(string decision)
    {
        if (!lastLogicCheck.EndsWith(decision + "\n", StringComparison.Ordinal)) lastLogicCheck += decision + "\n";
    }

    void MoveTo(int stage)
    {
        level = stage;
        lastLevelTime = DateTimeCheat.UtcNow;
        Save();
    }
}
