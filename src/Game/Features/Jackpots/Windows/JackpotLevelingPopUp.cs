namespace Brightwin;

/// <summary>Lets the player page through the jackpot levels, two at a time, beginning with his own and the next.</summary>
public sealed class JackpotLevelingPopUp : FrameSkipper
{
    static readonly PerGame<int> clicksInLobby = new(0), clicksInGameScene = new(0);

    public JackpotLevelPanel lower, higher;
    public SceneObject upButton, downButton;

    /// <summary>The level of the higher panel.</summary>
    int stepIndex;

    /// <summary>How often it was opened in the lobby since this was asked last.</summary>
    public static int GetJackpotUIClickLobbyAndRest() => Interlocked.Exchange(ref clicksInLobby.Value, 0);

    public static int GetJackpotUIClickGamesceneAndRest() => Interlocked.Exchange(ref clicksInGameScene.Value, 0);

    internal static void AddLobbyClicks(Player player, Dictionary<string, object?> facts) => facts["Jackpot UI Click Lobby"] = GetJackpotUIClickLobbyAndRest();

    internal static void AddGameClicks(SlotsGameSessionEventTracker visit, Dictionary<string, object?> facts) =>
        facts["Jackpot UI Click Gamescene "] = GetJackpotUIClickGamesceneAndRest();

    public void StepUp() => Show(stepIndex + 1);

    public void StepDown() => Show(stepIndex - 1);

    public void OnClickInfoButton()
    {
        ConnectionlessPopupManager.EnableWindow<JackpotDisplayBook>();
        Object.SetActive(false);
    }

    protected override void OnEnable()
    {
        Show(JackpotLevels.CurrentJackpotLevelIndex + 1);
        if (GameLevelLoadLogic.InLobby) clicksInLobby.Value++;
        if (GameLevelLoadLogic.InGame) clicksInGameScene.Value++;
    }

    // a boost of the VIP level may end meanwhile, and with it the own jackpot level
    protected override void UpdateLogic() => Show(stepIndex);

    void Show(int level)
    {
        var last = JackpotLevels.jackpotLevels.Count - 1;
        stepIndex = Math.Clamp(level, 1, last);
        lower.RefreshSelection(stepIndex - 1);
        higher.RefreshSelection(stepIndex);
        downButton.SetActive(stepIndex > 1);
        upButton.SetActive(stepIndex < last);
    }
}

/// <summary>One jackpot level: what it adds to the pots, and what it takes to reach it.</summary>
public sealed class JackpotLevelPanel : Component
{
    public JackPotLevelsUIController potLevel;
    public Sprite frame;
    public Label heading, percentage, vipLabel, coinLabel;

    /// <summary>For a level that takes a VIP level, and for one that doesn't.</summary>
    public SceneObject badge, token;

    public SceneObject checkMark;

    public static string Abbreviated(decimal credits) => MetricSystem.Abbreviate(credits, maxValueWithoutAbbr: 1000);

    public void RefreshSelection(int index)
    {
        var (needs, own) = (JackpotLevels.NeedsOf(index), JackpotLevels.CurrentJackpotLevelIndex);
        potLevel.refreshUI(index);
        frame.sprite = own >= index ? "PurpleButton" : "BrownButton";
        heading.text = Localization.Format(index == own ? "jackpot_level_own" : "jackpot_level", index + 1);
        percentage.text = $"+{JackpotLevels.jackpotLevels[index].multiplier}%";
        badge.SetActive(needs.Vip > 0);
        token.SetActive(needs.Vip <= 0);
        vipLabel.ShowAmount(needs.Vip, "0");
        coinLabel.text = Abbreviated(needs.Credits);
        checkMark.SetActive(own >= index);
    }
}
