using System.Collections;
using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin;

/// <summary>
/// Turns each level gained into a reward for the player to collect. Until then the level stays pending, also when the
/// game ends before: each scene offers the pending ones again, one after the other.
/// </summary>
public sealed class PlayerLevelUpController : MonoSingletonSelfGenerating<PlayerLevelUpController>
{
    const string PendingKey = "lup_rewards_pending";
    const float SecondsBetweenStarChecks = 10;

    /// <summary>What pays each kind of reward; LevelUpSteps has them.</summary>
    internal static readonly KindTable<LevelUpRewardType, Action<LevelUpReward>> grants = new("rewards of levels");

    /// <summary>The pending levels that have been shown in this scene, or wait for their turn.</summary>
    readonly HashSet<int> offered = [];

    /// <summary>Those whose window the player has answered. One may stay pending all the same, such as a perk that he has put off.</summary>
    readonly HashSet<int> answered = [];

    List<int>? pending;

    /// <summary>The levels whose reward hasn't been collected, oldest first.</summary>
    public IReadOnlyList<int> PendingRewards => Pending;

    List<int> Pending => pending ??= LoadPendingRewards();

    /// <summary>The player has yet to see what a level brings: no time for more windows.</summary>
    public bool IsCelebrating => Pending.Exists(level => !answered.Contains(level));

    /// <summary>The credits of a level would let the balance take a win that is still to be told, such as that of a wheel which turns.</summary>
    internal static bool HasUntoldWin => FreeSpinUI.HoldsBalance || MiniGameManager.Instance is { IsOpen: true }
        || SlotMachine.Current is { hasUntoldWin: true } || WinTelling.Instance is { isComing: true };

    /// <summary>Whether a new star is shown on its wheel only when the player asks for it.</summary>
    public static bool JackpotSliceFlowModified => App.Knobs?.getGameplayKnobs().getBool("js_fm") == true;

    /// <summary>Offers the reward of a level that the player has reached, and returns it as it is offered.</summary>
    public LevelUpReward HandleLevelUpRewards(int level)
    {
        var reward = GetRewardForLevel(level);
        if (!Pending.Contains(level))
        {
            Pending.Add(level);
            BoostedLevels.Current.Note(level);
            SavePendingRewards();
        }
        Offer(reward);
        return HasWindow(level) ? DoubleLevelUpCoins.Current.Offer(reward) : reward;
    }

    /// <summary>Pays a reward that the player takes, unless its level is settled already.</summary>
    public void HandleCollectClicked(LevelUpReward reward)
    {
        if (!Pending.Contains(reward.level)) return;

        answered.Add(reward.level);
        using var write = Prefs.InOneWrite();
        if (UseStarJackpot && !LevelStars.Current.HasGiven(reward.level))
        {
            LevelStars.Current.AddStarAndSave(reward.level);
            if (!JackpotSliceFlowModified) NewStarJackpotSlicePopup.Show();
        }
        grants.Of(reward.levelUpRewardType)(reward);
    }

    /// <summary>Settles a level, as the claim of whatever pays its reward. False when it was settled before: nothing is due then.</summary>
    public bool HandleCollectedReward(LevelUpReward reward)
    {
        offered.Remove(reward.level);
        if (!Pending.Remove(reward.level)) return false;
        Forget(reward.level);
        SavePendingRewards();
        return true;
    }

    internal void DropRewards()
    {
        Pending.ForEach(Forget);
        Pending.Clear();
        // the other progress may reach the same levels
        offered.Clear();
        answered.Clear();
        SavePendingRewards();
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnDataReady, News.OnLobbyLoadingComplete);

    protected override void OnStart() => StartRoutine(WatchStars());

    static IEnumerator WatchStars()
    {
        while (true)
        {
            LevelStars.Current.ValidateStars();
            yield return Wait.Seconds(SecondsBetweenStarChecks);
        }
    }

    void OnLobbyLoadingComplete() => OnDataReady();

    void OnDataReady()
    {
        // these windows outrank the loader, and would stand on the empty screen before it
        if (MainSceneLoaderWindow.IsStarting) return;
        foreach (var level in Pending.ToArray()) Offer(BoostedLevels.RewardOf(level));
        MachineUnlockedShowNextWindow.ShowUntold();
        if (LevelStars.Current.IsWheelWaiting) StarJackpotWheelWindow.Show(QConsts.priority_star_spin);
    }

    /// <summary>Among the classic rewards, levels that always bring coins or points show them beside the game. All else has a window.</summary>
    static bool HasWindow(int level) =>
        UseStarJackpot || GetRewardTypeForLevel(level) is not (LevelUpRewardType.FREE_COINS or LevelUpRewardType.FREE_VIP_POINTS);

    void Offer(LevelUpReward reward)
    {
        if (HasWindow(reward.level))
        {
            if (!offered.Add(reward.level)) return;
            ConnectionlessPopupManager.EnableWindowInTurn<PlayerLevelUpPopup>(QConsts.priority_level_up, popup => popup.Setup(DoubleLevelUpCoins.Current.Offer(reward)));
            return;
        }

        // without a machine screen the reward waits for one
        if (GameControlUI.Instance is not { } screen || screen.playerExpBar == null || screen.playerExpBar.playerLevelUpFrictionless is not { } slide) return;
        if (offered.Add(reward.level)) slide.ShowReward(reward);
    }

    internal static void RewardFreeCoins(LevelUpReward reward)
    {
        var isDoubled = DoubleLevelUpCoins.Current.doubledLevel == reward.level;
        var source = isDoubled ? "Rewarded Ad Level Up" : "LevelUpReward";
        var half = reward.amount / 2;
        Dictionary<string, object?>? facts = isDoubled ? new() { ["Base Reward"] = half, ["Rewarded Ad Level Up Bonus"] = half } : null;
        Wallet.PayOnce(reward.amount, source, () => Instance.HandleCollectedReward(reward), Wallet.ShownByCaller, facts);
        DontSpoilZadovivavIdede();
        SecretGiftTeaser.TryShow();
    }

    /// <summary>The wheel holds one spin. While an earlier one waits, the level stays pending and is offered again later.</summary>
    internal static void RewardStarJackpotSpin(LevelUpReward reward)
    {
        if (LevelStars.Current.IsWheelWaiting) Instance.offered.Remove(reward.level);
        else if (Instance.HandleCollectedReward(reward)) LevelStars.Current.SetSpinAvailable();
        StarJackpotWheelWindow.Show(QConsts.priority_star_spin);
    }

    internal static void RewardVIPPoints(LevelUpReward reward)
    {
        if (Instance.HandleCollectedReward(reward)) VipHandler.AddVipPoints((int)reward.amount);
        DontSpoilZadovivavIdede();
        App.Player.SaveState(true);
    }

    /// <summary>Refreshes the balance, unless that would tell of a win before its reels or its wheel do.</summary>
    static void DontSpoilZadovivavIdede()
    {
        if (!HasUntoldWin) NotificationCenter.Post(News.UpdatePlayerStats);
    }

    static void Forget(int level)
    {
        BoostedLevels.Current.Forget(level);
        LevelStars.Current.Forget(level);
        DoubleLevelUpCoins.Current.Forget(level);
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
