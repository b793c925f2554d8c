using static Brightwin.HousePrizeManager;

namespace Brightwin;

/// <summary>How the staff climb the house prize without a spin. They can't where the player has none, nor away from a machine.</summary>
public static class HousePrizeCheats
{
    static HousePrizeRecord Record => HousePrizeRecord.Current;
    static HousePrizeManager? Ladder => IsFeatureAvailable ? HousePrizeManager.Instance : null;

    public static void GainPercentProgress(decimal share) => Ladder?.Climb(decimal.Truncate(WinningsGoal * share));

    public static void IncreaseLevel(int levels)
    {
        for (var i = 0; i < levels; i++) Ladder?.Climb(WinningsRequired, progressBarUpdate: false);
    }

    public static void SetToAlmostMaster()
    {
        if (IsMaxLevel) ResetTheHousePrize();
        IncreaseLevel(HousePrizeRecord.MAX_LEVEL - PlayerLevel);
        Ladder?.Climb(decimal.Truncate(WinningsRequired - 1));
    }

    public static void ReduceSpinsPercent(decimal share)
    {
        Record.spinsLeft = (int)Math.Max((1 - share) * Record.spinsLeft, 1);
        Ladder?.Climb(0);
    }

    public static void ResetMasterCrown()
    {
        Record.playerMasters = 0;
        Record.Save();
    }
}
