using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin;

/// <summary>
/// Turns each level gained into a reward for the player to collect. Until then the level stays pending, also when the
/// game ends before: each scene offers the pending ones again, one after the other.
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
            [LevelUpRewardType.STATUS_BOOST] = VipStatusBoostWindow.RewardStatusBoost,
        };

    /// <summary>The pending levels that have been shown in this scene, or wait for their turn.</summary>
    readonly HashSet<int> offered = [];

    List<int>? pending;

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
        Offer(reward);
        return reward;
    }

    /// <summary>Pays a reward that the player takes, unless its level is settled already.</summary>
    public void HandleCollectClicked(LevelUpReward reward)
    {
        if (Pending.Contains(reward.level)) grants[reward.levelUpRewardType](this, reward);
    }

    /// <summary>Settles a level, as the claim of whatever pays its reward. False when it was settled before: nothing is due then.</summary>
    public bool HandleCollectedReward(LevelUpReward reward)
    {
        offered.Remove(reward.level);
        if (!Pending.Remove(reward.level)) return false;
        SavePendingRewards();
        return true;
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnDataReady");

    void OnDataReady()
    {
        foreach (var level in Pending.ToArray()) Offer(GetRewardForLevel(level));
    }

    /// <summary>Levels that always bring coins or points show them beside the game; the special ones have a window.</summary>
    void Offer(LevelUpReward reward)
    {
        if (GetRewardTypeForLevel(reward.level) is not (LevelUpRewardType.FREE_COINS or LevelUpRewardType.FREE_VIP_POINTS))
        {
            if (offered.Add(reward.level))
                ConnectionlessPopupManager.EnableWindowInTurn<PlayerLevelUpPopup>(QConsts.priority_level_up, popup => popup.Setup(reward));
        }
        // without a machine screen the reward waits for one
        else if (GameControlUI.Instance is { } screen && screen.playerExpBar != null && screen.playerExpBar.playerLevelUpFrictionless is { } slide)
        {
            if (offered.Add(reward.level)) slide.ShowReward(reward);
        }
    }

    void RewardFreeCoins(LevelUpReward reward)
    {
        Wallet.PayOnce(reward.amount, "LevelUpReward", () => HandleCollectedReward(reward), Wallet.ShownByCaller);
        DontSpoilZadovivavIdede();
    }

    void RewardVIPPoints(LevelUpReward reward)
    {
        VipHandler.AddVipPoints((int)reward.amount);
        HandleCollectedReward(reward);
        DontSpoilZadovivavIdede();
        App.Player.SaveState(true);
    }

    /// <summary>Refreshes the balance, unless that would tell of a mini-game's win before its wheel has stopped.</summary>
    static void DontSpoilZadovivavIdede()
    {
        if (SlotsEngine.Instance.machine is { hasUntoldWin: true }) return;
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
