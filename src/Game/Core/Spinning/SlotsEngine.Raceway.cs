namespace Brightwin;

/// <summary>
/// The raceway: a race beside any machine. Each winning spin takes the player a step further, an opponent advances on
/// its own, and who arrives first gets the prize. A machine switches it on.
/// </summary>
public sealed partial class SlotsEngine
{
    const int racewayTargetPos = 24;

    decimal racewayLastBet;

    public bool racewayRunning { get; private set; }

    public int racewayPlayerPos { get; private set; }

    public int racewayAIPos { get; private set; }

    /// <summary>The prize, which grows with the bets.</summary>
    public decimal racewayJackpot { get; private set; }

    public void racewayActivate()
    {
        racewayInit();
        racewayRunning = true;
        racewayAIIdle();
    }

    void racewaySlotSpinStarted(decimal price)
    {
        if (!racewayRunning) return;
        CancelCalls(nameof(racewayStartAIMove));
        racewayIncrementJackpot(price);
        racewayStartAIMove();
    }

    void racewaySlotSpinComplete(decimal winnings)
    {
        if (!racewayRunning) return;
        if (winnings > 0) racewayProgress(true);
        racewayAIIdle();
    }

    void racewayInit()
    {
        CancelCalls(nameof(racewayStartAIMove));
        CancelCalls(nameof(racewayAIMove));
        racewayRunning = false;
        (racewayPlayerPos, racewayAIPos, racewayJackpot) = (0, 0, 0);
    }

    void racewayAIIdle()
    {
        if (racewayRunning && !IsCallWaiting(nameof(racewayStartAIMove))) CallLater(nameof(racewayStartAIMove), 3);
    }

    void racewayStartAIMove()
    {
        if (racewayRunning) CallLater(nameof(racewayAIMove), RandomSet.singleInRange(1000, 3000) / 1000f);
    }

    /// <summary>The opponent hits as often as the machine does, less often when it leads and more often when it lags.</summary>
    void racewayAIMove()
    {
        if (!racewayRunning) return;
        var distance = racewayAIPos - racewayPlayerPos;
        if (distance < 0) distance *= 2;
        var chance = machine.hitrateAvg * (10_000 - distance * 1000);
        if (RandomSet.singleInRange(0, 9999) < chance) racewayProgress(false);
        racewayIncrementJackpot(racewayLastBet > 0 ? racewayLastBet : machine.currentPlayPrice);
        racewayAIIdle();
    }

    /// <summary>Adds a part of the bet, ever more rarely as the prize nears twice the bet.</summary>
    void racewayIncrementJackpot(decimal price)
    {
        if (!racewayRunning || price <= 0) return;
        racewayLastBet = price;
        var chance = (1 - racewayJackpot / price / 2) * 10_000;
        if (RandomSet.singleInRange(0, 9999) <= chance) racewayJackpot += price * 0.11m;
    }

    void racewayProgress(bool isPlayer)
    {
        if (isPlayer) racewayPlayerPos++;
        else racewayAIPos++;

        if (racewayPlayerPos >= racewayTargetPos) Wallet.Pay(Math.Truncate(racewayJackpot), CreditSource.Untracked("Raceway"));
        if (Math.Max(racewayPlayerPos, racewayAIPos) >= racewayTargetPos) racewayInit();
    }
}
