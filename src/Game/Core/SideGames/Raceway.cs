using System.Text;

namespace Brightwin;

/// <summary>
/// A race beside the machine: every winning spin brings the player a step on, while an opponent moves by its own clock,
/// the oftener the oftener the machine wins. Who comes first wins the prize that the bets have fed. It runs only when a
/// machine or the staff start it.
/// </summary>
public sealed class Raceway : Component
{
    public const int racewayTargetPos = 24;

    const int Sure = 10_000;

    decimal racewayLastBet;

    public bool racewayRunning { get; private set; }

    public int racewayPlayerPos { get; private set; }

    public int racewayAIPos { get; private set; }

    public decimal racewayJackpot { get; private set; }

    /// <summary>Begins a race, also in place of one that runs.</summary>
    public void racewayActivate()
    {
        racewayInit();
        racewayRunning = true;
        racewayAIIdle();
    }

    internal static void racewaySlotSpinStarted(SlotsEngine engine, SlotMachine machine)
    {
        var race = engine.Raceway;
        if (!race.racewayRunning) return;
        race.CancelCalls(nameof(racewayStartAIMove));
        race.racewayIncrementJackpot(machine.currentPlayPrice);
        race.racewayStartAIMove();
    }

    internal static void racewaySlotSpinComplete(SlotsEngine engine, SlotMachine machine)
    {
        var race = engine.Raceway;
        if (!race.racewayRunning) return;
        if (machine.finalCreditPayout > 0) race.racewayProgress(isPlayer: true);
        race.racewayAIIdle();
    }

    void racewayInit()
    {
        CancelCalls();
        racewayRunning = false;
        racewayPlayerPos = racewayAIPos = 0;
        racewayJackpot = 0;
    }

    void racewayAIIdle()
    {
        const float seconds = 3;
        if (racewayRunning && !IsCallWaiting(nameof(racewayStartAIMove))) CallLater(nameof(racewayStartAIMove), seconds);
    }

    void racewayStartAIMove()
    {
        if (racewayRunning) CallLater(nameof(racewayAIMove), RandomSet.singleInRange(1000, 3000) / 1000f);
    }

    void racewayAIMove()
    {
        if (!racewayRunning) return;
        var ahead = racewayAIPos - racewayPlayerPos;
        // one that is behind catches up faster than one that is ahead waits
        if (ahead < 0) ahead *= 2;
        var chance = SlotMachine.Current.hitrateAvg * (Sure - ahead * 1000);
        if (RandomSet.singleInRange(0, Sure - 1) < chance) racewayProgress(isPlayer: false);
        racewayIncrementJackpot(racewayLastBet > 0 ? racewayLastBet : SlotMachine.Current.currentPlayPrice);
        racewayAIIdle();
    }

    /// <summary>Bets feed the prize ever more seldom, until it is near twice a bet.</summary>
    void racewayIncrementJackpot(decimal bet)
    {
        const decimal share = 0.11m;
        if (!racewayRunning || bet <= 0) return;
        racewayLastBet = bet;
        if (RandomSet.singleInRange(0, Sure - 1) <= (1 - racewayJackpot / bet / 2) * Sure) racewayJackpot += bet * share;
    }

    void racewayProgress(bool isPlayer)
    {
        if (isPlayer) racewayPlayerPos++;
        else racewayAIPos++;

        if (racewayPlayerPos >= racewayTargetPos)
        {
            var prize = decimal.Truncate(racewayJackpot);
            racewayInit();
            Wallet.Pay(prize, CreditSource.Untracked("Raceway"));
        }
        else if (racewayAIPos >= racewayTargetPos) racewayInit();
    }

    /// <summary>For staff: writes the track into the log.</summary>
    public void racewayPrint() => Log.Warn(DrawTrack());

    /// <summary>The player as P and the opponent as A, on their steps, and the prize.</summary>
    public string DrawTrack()
    {
        var track = new StringBuilder("  [");
        for (var step = 0; step <= racewayTargetPos; step++)
            track.Append(step == racewayPlayerPos ? "  P" : "  _").Append(step == racewayAIPos ? 'A' : '_');
        return track.Append($"  ]  {decimal.Truncate(racewayJackpot)}").ToString();
    }
}
