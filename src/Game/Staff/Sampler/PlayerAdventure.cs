using static Brightwin.AdventureModeEconomy.ChallengeGoalType;

namespace Brightwin;

/// <summary>The adventure of a player who is only measured: he takes any machine that his challenge offers, stays with it, and takes the reward when the challenge is done.</summary>
sealed class PlayerAdventure
{
    readonly AdventureModeManager adventure = new()
    {
        myChallengeSet = Resources.Load<AdventureChallengeSet>("data/Adventure/AdventureChallengeSet")!,
        mathTypeDataSet = Resources.Load<AdventureMathTypeDataSet>("data/Adventure/AdventureMathTypeDataSet")!,
    };

    public PlayerAdventure(SceneObject scene) => scene.Add(adventure);

    public bool IsOpen => AdventureModeManager.FeatureEnabled && !adventure.IsAdventureModeLocked && adventure.currentChallenge is not null;

    /// <summary>Goes on with the present challenge; returns the machine on which it is played.</summary>
    public string Begin()
    {
        var chosen = adventure.currentChallenge!.machines.MaxBy(task => (task.Progress, Chance.Value))!.name;
        adventure.BeginChallenge(chosen);
        return chosen;
    }

    public void Leave() => adventure.UnloadChallengeMachine();

    /// <summary>In a challenge of free play the next spin costs nothing; it goes on for so many seconds more.</summary>
    public void SupplyFreeSpin(SlotMachine machine, int seconds)
    {
        if (AdventureModeManager.RunningTask is not { goalType: FREE_TIME }) return;
        machine.InsertToken(SpinType.NORMAL, Math.Max(Math.Round(FreeTimeBonusEconomy.Current.BetMultiplier * CreditPacks.First / machine.betBaseMult), 1), 1);
        adventure.UpdateChallengeProgession(machine.levelName, seconds);
    }

    /// <summary>True when the challenge was done and the next one is due.</summary>
    public bool TakeReward()
    {
        if (adventure.currentChallenge?.IsCompleted() != true) return false;
        adventure.CollectReward();
        return true;
    }
}
