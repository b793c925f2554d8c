/*
 * Reports a finished spin as "Spin Complete", preceded by "Jackpot Win" when a jackpot was hit.
 * Win and bet come from the machine, while the balance is the one the engine cached before the
 * spin, so the ratios describe what the player had when betting.
 */
namespace Brightwin;

/// <summary>What the product analytics learn of each spin.</summary>
static class SpinReport
{
    public static void TrackSpinComplete(SlotsEngine engine, SlotMachine machine)
    {
        // The tracker checks this too; leaving here spares building the facts.
        if (!TrackerManager.Instance.IsReporting) return;
        var payout = machine.finalCreditPayout;
        var bet = machine.currentPlayPrice;

        if (machine.jackpotHit)
        {
            TrackerManager.Instance.track("Jackpot Win", new()
            {
                ["Amount Won"] = payout,
                ["Jackpot Tier"] = (int)machine.selectedJackpot,
                ["Machine Name"] = machine.levelName,
            });
        }

        var facts = new Dictionary<string, object?>
        {
            ["machine"] = machine.levelName,
            ["machine_type"] = machine.type.ToString(),
            ["balance_before_spin"] = engine.cachedCredits,
            ["bet"] = bet,
        };
        // The key is left out below the top bet, not set to false.
        if (machine.spinBetLevel >= SlotsEngine.TopBet) facts["isMaxBet"] = true;
        facts["amount_won"] = payout;
        // A bet of 100 that pays 200 gives 2; a bet of zero gives 0 instead of a division by zero.
        facts["overall_rtp"] = bet == 0 ? 0 : payout / bet;
        facts["normalized_bet"] = engine.cachedCredits == 0 ? 0 : bet / engine.cachedCredits;
        facts["auto_spin"] = engine.isAutoSpinning;
        facts["big_win"] = machine.bigWin;
        facts["Feature Hit"] = machine.bonusHit;
        facts["Jackpot Win"] = machine.jackpotHit;
        facts["freespin_indicator"] = machine.spinType != SpinType.NORMAL;
        facts["Time Stamp"] = StoredText.Of(DateTimeCheat.UtcNow);
        facts["Free Preview Mode"] = StoredText.Of(MachineNewTemporaryUnlock.isNewTemporaryUnlocked(machine.levelName));
        TrackerManager.Instance.track("Spin Complete", facts);
    }
}
