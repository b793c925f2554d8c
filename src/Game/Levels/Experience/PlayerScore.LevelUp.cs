using System.Globalization;

namespace Brightwin;

/// <summary>The way to the next level.</summary>
public sealed partial class PlayerScore
{
    /// <summary>What happens on reaching a level; LevelUpSteps has the list.</summary>
    internal static readonly StepTable<PlayerScore, LevelUp> levelUpSteps = new("a level is gained");

    static readonly PerGame<decimal?> newBet = new((decimal?)null);

    /// <summary>The last level has raised the highest bet, and the player hasn't changed his since.</summary>
    public static bool NewBetIsAvailable => newBet.Value is not null;

    /// <summary>The glow around the bet button while a new bet waits to be seen.</summary>
    public SceneObject? newBetShine;

    /// <summary>Gains one level when the experience suffices; the surplus counts towards the next one.</summary>
    public void CheckForLevelUp()
    {
        var surplus = App.Player.experience - Economy.xpNeeded;
        if (surplus < 0) return;
        levelUpSteps.Run(this, new LevelUp(App.Player.level + 1, surplus));
    }

    public void SetNewBetAvailable() => OfferNewBet(SlotsEngine.SelectedBet);

    public void ClearNewBetAvailable() => OfferNewBet(null);

    void OfferNewBet(decimal? insteadOf)
    {
        newBet.Value = insteadOf;
        ShowNewBet();
    }

    void ShowNewBet()
    {
        if (newBetShine is not null) ShowOpened(newBetShine, NewBetIsAvailable);
    }

    /// <summary>The experience is used up in the same step, so that nothing that fails later lets it count twice.</summary>
    internal static void RaiseLevel(PlayerScore score, LevelUp levelUp)
    {
        App.Player.level = levelUp.Level;
        SlotsEngine.WaitForLevelUp = true;
        App.Player.experience = levelUp.Surplus;
    }

    internal static void OfferReward(PlayerScore score, LevelUp levelUp) =>
        levelUp.Reward = PlayerLevelUpController.Instance.HandleLevelUpRewards(levelUp.Level);

    internal static void RaiseEconomy(PlayerScore score, LevelUp levelUp) => Economy.setLevel(levelUp.Level);

    /// <summary>Never enough for a second level in the same check.</summary>
    internal static void CarrySurplus(PlayerScore score, LevelUp levelUp) => App.Player.experience = Math.Min(levelUp.Surplus, Economy.xpNeeded - 1);

    internal static void SaveLevel(PlayerScore score, LevelUp levelUp) => App.Player.SaveState(true);

    internal static void Report(PlayerScore score, LevelUp levelUp)
    {
        var tracker = TrackerManager.Instance;
        var level = levelUp.Level.ToString(CultureInfo.InvariantCulture);
        tracker.track(Events.CURRENT_LEVEL, new() { ["Level"] = level });
        tracker.superProperty("Current Level", level);
        tracker.peopleProperty("Current Level", level);
        if (levelUp.Level == 2) tracker.track(Events.FTUX_COMPLETED, new() { ["Count"] = "1" });
        tracker.track(Events.LEVELUP_CREDITS, new() { ["Amount"] = StoredText.Told(Economy.levelCreditBonus * SpecialsManager.Times(2, SpecialsManager.double_levelup_reward)) });
        var facts = new Dictionary<string, object?> { ["Current Level"] = levelUp.Level };
        if (levelUp.Reward is { } reward) (facts["award"], facts["amount"]) = (reward.levelUpRewardType.ToString(), reward.amount);
        tracker.track(Events.LEVEL_UP, facts);
    }

    internal static void TellLevelUp(PlayerScore score, LevelUp levelUp) => NotificationCenter.Post(News.OnLevelUp, score);

    internal static void AdviseSavingProgress(PlayerScore score, LevelUp levelUp) => SaveGameManager.Instance.showSaveProgressAdvice();

    internal static void ShowUnlockedMachine(PlayerScore score, LevelUp levelUp) => MachineUnlockedShowNextWindow.TryShow(levelUp.Level);

    internal static void OfferNewBet(PlayerScore score, LevelUp levelUp)
    {
        if (!Economy.incMaxBet) return;
        BetControls.Instance?.UpdateBetPopupChoices(false);
        score.SetNewBetAvailable();
    }

    internal static void RefillBar(PlayerScore score, LevelUp levelUp) => score.climb = score.StartRoutine(score.BeginNewLevel());
}

/// <summary>A level that is being gained, and the experience beyond what it took.</summary>
public sealed record LevelUp(int Level, decimal Surplus)
{
    public PlayerLevelUpEconomy.LevelUpReward? Reward { get; set; }
}
