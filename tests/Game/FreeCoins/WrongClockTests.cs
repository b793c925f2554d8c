/*
 * Starts a game a year ahead, sets several waits going there, then puts the clock right and checks
 * that they count from the true date. The clock is mended either under the running game or by
 * closing it and opening another on the same folder, which holds what the first one stored.
 */
namespace Brightwin.Tests;

/// <summary>A clock that was a year ahead for an evening locks nobody out until that date comes.</summary>
public sealed class WrongClockTests : IDisposable
{
    static readonly TimeSpan year = TimeSpan.FromDays(365);

    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_waits_begins_anew(bool isMendedWhileTheGameRuns)
    {
        var game = new TestGame(folder, today: World.FirstDay + year).InLobby();
        BonusWheelManager.Instance!.SpendSpin();
        BonusWheelManager.Collect();
        Assert.True(StoreGiftManager.HandleCollect());
        (game.Player.NumPurchase, game.Player.last_purchase, PurchaseHistory.lastPurchaseDate) = (1, DateTimeCheat.UtcNow, DateTimeCheat.UtcNow);
        TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale8_2xXP);

        if (isMendedWhileTheGameRuns)
        {
            game.World.Epoch -= year;
            game.Player.SaveState(true);
        }
        else
        {
            game.Dispose();
            game = new TestGame(folder).InLobby();
        }
        game.Run(1);

        // A wait still tied to the wrong date would come out about 365 days too long, and the age
        // of the last purchase would be about minus 365 days.
        Assert.InRange(BonusWheelManager.GetTimeUntilNextBonusWheelSpin().TotalHours, 2, 4);
        Assert.InRange(StoreGiftManager.GetTimeSpanRemaining().TotalMinutes, 10, 12);
        Assert.InRange(HourPower.PowerTimeRemaining.TotalDays, 2.9, 3);
        Assert.InRange((DateTimeCheat.UtcNow - PurchaseHistory.lastPurchaseDate).TotalMinutes, 0, 5);
        Assert.InRange(TimedSalesHandler.Instance.GetRemainingTimeForLTO(SaleType.TimedSale8_2xXP).TotalMinutes, 50, 60);
        game.Dispose();
    }
}
