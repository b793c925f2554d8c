using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin;

/// <summary>
/// Turns each level gained into a reward for the player to collect. Until then the level stays pending, also when the
/// game ends before: each scene offers the oldest one again.
/// </summary>
public sealed class PlayerLevelUpController : MonoSingletonSelfGenerating<PlayerLevelUpController>
{
    const string PendingKey = "lup_rewards_pending";

    /// <summary>What pays each kind of reward. A feature with a reward of its own has its line here.</summary>
    static readonly IReadOnlyDictionary<LevelUpRewardType, Action<PlayerLevelUpController, LevelUpReward>> grants =
        new Dictionary<LevelUpRewardType, Action<PlayerLevelUpController, LevelUpReward>>
        {
            [LevelUpRewardType.FREE_COINS] = (controller, reward) => controller.RewardFreeCoins(reward),
            [LevelUpRewardType.FREE_VIP_POINTS] = (controller, reward) => controller.RewardVIPPoints(reward),
        };

    List<int>? pending;
    bool hasInit;

    /// <summary>The reward on offer.</summary>
    public LevelUpReward? RewardToCollect { get; private set; }

    /// <summary>The levels whose reward hasn't been collected, oldest first.</summary>
    public IReadOnlyList<int> PendingRewards => Pending;

    List<int> Pending => pending ??= LoadPendingRewards();

    public static bool CanGrant(LevelUpRewardType type) => grants.ContainsKey(type);

    /// <summary>Offers the reward of a level that the player has reached.</summary>
    public LevelUpReward HandleLevelUpRewards(int level)
    {
        var reward = GetRewardForLevel(level);
        if (!Pending.Contains(level))
        {
            Pending.Add(level);
            SavePendingRewards();
        }
        RewardToCollect = reward;
        ShowLevelUpReward(reward);
        return reward;
    }

    /// <summary>Pays a reward that the player takes.</summary>
    public void HandleCollectClicked(LevelUpReward reward) => grants[reward.levelUpRewardType](this, reward);

    /// <summary>Told by whatever has paid a reward: its level is settled.</summary>
    public void HandleCollectedReward(LevelUpReward reward)
    {
        if (Pending.Remove(reward.level)) SavePendingRewards();
        if (RewardToCollect?.level == reward.level) RewardToCollect = null;
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnDataReady");

    void OnDataReady()
    {
        if (hasInit) return;
        hasInit = true;
        if (RewardToCollect is null && Pending.Count > 0) HandleLevelUpRewards(Pending[0]);
    }

    /// <summary>Levels that always bring coins or points show them beside the game; the special ones have a window.</summary>
    static void ShowLevelUpReward(LevelUpReward reward)
    {
        if (GetRewardTypeForLevel(reward.level) is not (LevelUpRewardType.FREE_COINS or LevelUpRewardType.FREE_VIP_POINTS))
        {
            if (ConnectionlessPopupManager.GetWindow<PlayerLevelUpPopup>() is not { } popup) return;
            popup.Setup(reward);
            AbstractWindowsManager.Instance?.AddToQueue(popup.Object, QConsts.priority_level_up);
        }
        // without a machine screen the reward waits for one
        else if (GameControlUI.Instance is { } screen && screen.playerExpBar != null && screen.playerExpBar.playerLevelUpFrictionless is { } slide)
        {
            slide.ShowReward(reward);
        }
    }

    void RewardFreeCoins(LevelUpReward reward)
    {
        Wallet.Pay(reward.amount, "LevelUpReward", () => HandleCollectedReward(reward), Wallet.ShownByCaller);
        DontSpoilZadovivavIdede();
    }

    void RewardVIPPoints(LevelUpReward reward)
    {
        App.Player.VipPonts += (int)reward.amount;
        HandleCollectedReward(reward);
        DontSpoilZadovivavIdede();
        App.Player.SaveState(true);
    }

    /// <summary>Refreshes the balance, unless that would tell of a mini-game's win before its wheel has stopped.</summary>
    static void DontSpoilZadovivavIdede()
    {
        if (SlotsEngine.Instance.machine is { type: MachineType.ZadovivavIdede, minigameHitCreditValue: > 0 }) return;
        NotificationCenter.Post("UpdatePlayerStats");
    }

    void SavePendingRewards()
    {
        Prefs.SetString(PendingKey, Json.Serialize(Pending));
        PrefsSerializationManager.SavePlayerPrefs();
    }

    static List<int> LoadPendingRewards()
    {
        var stored = Prefs.GetString(PendingKey, "[]");
        if (Json.Deserialize(stored) is List<object?> values && values.All(value => value is int and > 0)) return [.. values.Cast<int>()];
        Log.Warn($"{PendingKey} holds \"{stored}\" instead of a list of levels; it starts anew.");
        return [];
    }
}
