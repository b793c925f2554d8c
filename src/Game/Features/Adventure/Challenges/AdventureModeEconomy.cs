namespace Brightwin;

/// <summary>How much each challenge of the adventure asks, and what it pays. Credits are counted in first credit packs.</summary>
public sealed class AdventureModeEconomy
{
    /// <summary>Shares by which a drawn target may lie above or below its base.</summary>
    public const float randomSpinRange = 0.15f, randomDrainRange = 0.25f;

    const decimal initialSpinTarget = 25, spinTargetIncre = 1.5m;
    const decimal initialFixedSpinTarget = 10, fixedSpinTargetIncre = 5;
    const decimal freeTimeDuration = 60;

    static readonly PerGame<AdventureModeEconomy> current = new(() => new());

    public float rewardMultiplier = 0.00002f, initialBossRewardMultiplier = 0.05f, bossRewardIncrement = 0.05f;
    public decimal initialDrainTarget = 0.17m, drainTargetIncre = 0.12m, bossDrainMultiplier = 10;

    public enum ChallengeType { NEW_MACHINE, TASK, BOSS, REWARD }

    /// <summary>What the target counts: DRAIN credits, SOURCE seconds of free play, all others spins.</summary>
    public enum ChallengeSubType { SPIN, DRAIN, SOURCE, SPIN1, SPIN2, FIXEDSPIN }

    public enum ChallengeGoalType
    {
        NONE,
        SPIN_X_TIMES,
        COLLECT_X_SYMBOLS,
        GET_X_FIVE_OF_A_KIND,
        SPIN_X_FREE_SPINS,
        WIN_X,
        WIN_X_DURING_FREE_SPINS,
        FREE_TIME,
        COLLECT_X_WINNING_SYMBOLS,
    }

    public static AdventureModeEconomy Current => current.Value;

    /// <summary>The base target of each challenge; each family of targets grows by itself.</summary>
    public static float[] GetGoals(IReadOnlyList<AdventureChallengeDefinition> definitions)
    {
        var (economy, goals) = (Current, new float[definitions.Count]);
        int spins = 0, drains = 0, fixedSpins = 0;

        for (var i = 0; i < goals.Length; i++)
        {
            var definition = definitions[i];
            if (definition.challengeID != i + 1) Log.Error($"Unresolved challengedID in AdventureLevelSet.levels[{i}]");
            goals[i] = (float)(definition.subType switch
            {
                ChallengeSubType.DRAIN => (economy.initialDrainTarget + economy.drainTargetIncre * drains++) * (definition.type == ChallengeType.BOSS ? economy.bossDrainMultiplier : 1),
                ChallengeSubType.SOURCE => freeTimeDuration,
                ChallengeSubType.FIXEDSPIN => initialFixedSpinTarget + fixedSpinTargetIncre * fixedSpins++,
                _ => initialSpinTarget + spinTargetIncre * spins++,
            });
        }
        return goals;
    }

    public static float[] GetRewards(IReadOnlyList<AdventureChallengeDefinition> definitions)
    {
        var goals = GetGoals(definitions);
        var rewards = new float[goals.Length];
        var bosses = 0;

        for (var i = 0; i < rewards.Length; i++)
        {
            rewards[i] = definitions[i] switch
            {
                { type: ChallengeType.BOSS } => Current.initialBossRewardMultiplier + Current.bossRewardIncrement * bosses++,
                { subType: ChallengeSubType.DRAIN or ChallengeSubType.SOURCE } => rewards.ElementAtOrDefault(i - 1),
                _ => goals[i] * Current.rewardMultiplier,
            };
        }
        return rewards;
    }
}
