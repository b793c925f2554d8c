namespace Brightwin;

/// <summary>What the product analytics learn of each spin.</summary>
static class SpinReport
{
    public static void TrackSpinComplete(SlotsEngine engine, SlotMachine machine)
    {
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
            ["amount_won"] = payout,
            ["overall_rtp"] = bet == 0 ? 0 : payout / bet,
            ["normalized_bet"] = engine.cachedCredits == 0 ? 0 : bet / engine.cachedCredits,
            ["auto_spin"] = engine.isAutoSpinning,
            ["big_win"] = machine.bigWin,
            ["Feature Hit"] = machine.bonusHit,
            ["Jackpot Win"] = machine.jackpotHit,
            ["freespin_indicator"] = machine.spinType != SpinType.NORMAL,
            ["Time Stamp"] = StoredText.Of(DateTimeCheat.UtcNow),
            ["Free Preview Mode"] = StoredText.Of(MachineNewTemporaryUnlock.isNewTemporaryUnlocked(machine.levelName)),
        };

        if (machine.spinBetLevel >= SlotsEngine.TopBet) facts["isMaxBet"] = true;
        TrackerManager.Instance.track("Spin Complete", facts);
    }
}
