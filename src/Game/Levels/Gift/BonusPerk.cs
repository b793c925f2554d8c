namespace Brightwin;

/// <summary>
/// The bonus perks of the levels. The displays name the next level that has a perk as its reward; beside it a schedule says after
/// which levels the player is shown all perks once he activates one.
/// </summary>
public static class BonusPerk
{
    /// <summary>Levels between two from the last one of the list on.</summary>
    const int lastBonusRate = 67;

    static readonly IReadOnlyList<int> bonusLevels =
        [12, 28, 50, 80, 114, 148, 190, 234, 279, 343, 388, 455, 499, 572, 648, 710, .. Enumerable.Range(0, 20).Select(i => 777 + i * lastBonusRate)];

    static readonly PerGame<Schedule> schedule = new(() => new());

    sealed class Schedule
    {
        public Action<int>? Changed;
        public int PlayerLevel = App.Player.level, NextLevel = NextScheduledLevel(App.Player.level), ShownLevel = GetNextBonusPerkLevel();
        public bool IsReady;
    }

    /// <summary>Told of the level that the displays name, whenever it is another one.</summary>
    public static event Action<int> OnNextBonusPerkLevelChanged
    {
        add => schedule.Value.Changed += value;
        remove => schedule.Value.Changed -= value;
    }

    public static string Description => Localization.Format("bonus_perk_desc", GetNextBonusPerkLevel());

    /// <summary>The next level whose reward is a perk.</summary>
    public static int GetNextBonusPerkLevel() =>
        PlayerLevelUpEconomy.GetNextLevelOccurrence(App.Player.level, PlayerLevelUpEconomy.LevelUpRewardType.FREE_PERK);

    /// <summary>The first scheduled level above one.</summary>
    public static int NextScheduledLevel(int level) =>
        level < bonusLevels[^1] ? bonusLevels.First(one => one > level) : bonusLevels[^1] + ((level - bonusLevels[^1]) / lastBonusRate + 1) * lastBonusRate;

    /// <summary>Follows the player to his present level.</summary>
    public static void Refresh()
    {
        var (now, level) = (schedule.Value, App.Player.level);
        if (level == now.PlayerLevel) return;
        now.IsReady |= level >= now.NextLevel && now.PlayerLevel < now.NextLevel;
        (now.PlayerLevel, now.NextLevel) = (level, NextScheduledLevel(level));
        if (GetNextBonusPerkLevel() is var shown && shown == now.ShownLevel) return;
        now.ShownLevel = shown;
        now.Changed?.Invoke(shown);
    }

    /// <summary>The player has activated a perk; true after a scheduled level, when he is shown them all.</summary>
    public static bool ConfirmGranted()
    {
        Refresh();
        var isReady = schedule.Value.IsReady;
        schedule.Value.IsReady = false;
        return isReady;
    }
}

/// <summary>Says when the next bonus perk comes.</summary>
public sealed class BonusPerkInfoWindow : FrameSkipper
{
    public Label lbLevel, lbDescription;

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        lbLevel.ShowAmount(BonusPerk.GetNextBonusPerkLevel(), "0");
        lbDescription.text = BonusPerk.Description;
    }
}

/// <summary>Writes the level of the next bonus perk, in a window.</summary>
public sealed class BonusPerkNextLevel : FrameSkipper
{
    public Label label;

    protected override void OnEnable()
    {
        RefreshLabel(BonusPerk.GetNextBonusPerkLevel());
        BonusPerk.OnNextBonusPerkLevelChanged += RefreshLabel;
    }

    protected override void OnDisable() => BonusPerk.OnNextBonusPerkLevelChanged -= RefreshLabel;

    // the reels may bring that level under the window
    protected override void UpdateLogic() => BonusPerk.Refresh();

    void RefreshLabel(int level) => label.ShowAmount(level, "0");
}
