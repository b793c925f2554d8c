namespace Brightwin;

/// <summary>The tournament beside the reels: place, time and prize pool. A tap unfolds the player's neighbour, the prizes and the way out.</summary>
public sealed class GlobalTournamentStatsUI : FrameSkipper
{
    const double SecondsBetweenStats = 2;

    /// <summary>All that it shows, and the tween that slides it in.</summary>
    public TweenPosition hudTweenPos;

    public Label placeLabel, timeLabel, prizePoolLabel, nameLabel;
    public Slider timeSlider;
    public SceneObject dropDownMenu, prizesList, jackpotButton;
    public GlobalTournamentUIPlayer[] players = [];
    public TournamentPrizeLadder prizeLadder;
    public Color noPayoutPlaceColor, payoutPlaceColor;

    /// <summary>They go by themselves after a moment.</summary>
    public SceneObject moneyTooltip, movingUpTooltip;

    public ParticleSystem newTournamentPopper;

    SimTournament? currentTournament;
    bool hasShownMoneyTip, isOut;

    /// <summary>The seconds that were left when the places were last looked at.</summary>
    double updateStatsTime;

    int currPlayerPos;

    static UISimTournamentHandler Handler => UISimTournamentHandler.Instance!;

    /// <summary>An amount in three figures.</summary>
    public static string Short(decimal amount) => MetricSystem.Abbreviate(amount, useColor: false, maxValueWithoutAbbr: 1000).Replace(" ", "");

    /// <summary>Shows a tournament as soon as its places hold, or nothing.</summary>
    public void RefreshUITournament(SimTournament? tourney)
    {
        currentTournament = tourney;
        hudTweenPos.Object.SetActive(tourney is { IsUpToDate: true });
        if (tourney is not { IsUpToDate: true }) return;

        nameLabel.text = tourney.name;
        (hasShownMoneyTip, currPlayerPos, updateStatsTime) = (false, 0, double.MaxValue);
        ResetUI();
        // at once, while the prize of the last one is still being counted
        UpdateStatsAndPlayers(tourney);
        UpdateLogic();
        hudTweenPos.Play(!isOut);
        newTournamentPopper.Play();
    }

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, nameof(OnTournamentDisable), nameof(OnTournamentEnable));
        InstantiatorManager.RegisterInstance(nameof(GlobalTournamentStatsUI), this);
    }

    protected override void UpdateLogic()
    {
        if (currentTournament is not { } tourney) return;
        if (!hudTweenPos.Object.ActiveSelf)
        {
            RefreshUITournament(tourney);
            return;
        }

        var left = Math.Max(tourney.getSecondsLeft(), 0);
        var whole = SimTournamentManager.Instance?.GetDurationByName(tourney.name) ?? 0;
        timeLabel.text = TimeTool.FormatTimeRemainingMinute(TimeSpan.FromSeconds(left));
        timeSlider.value = (float)(left / Math.Max(whole, Math.Max(left, 1)));
        // the place would tell of a win before its celebration; the others may still play when the time is up
        if (WinTelling.IsOn || (left > 0 && updateStatsTime - left < SecondsBetweenStats)) return;

        updateStatsTime = left;
        UpdateStatsAndPlayers(tourney);
    }

    void UpdateStatsAndPlayers(SimTournament tourney)
    {
        var place = tourney.getPlayerPlace();
        prizePoolLabel.text = Short(tourney.prize);
        placeLabel.text = Ordinal.GetOrdinalFormat(place);
        UpdateUIOnPlace(place, tourney.getPlayerPayout() > 0);

        var first = Math.Max(place - 1, 1);
        foreach (var (index, row) in players.Index()) row.UpdateStats(tourney, first + index, first + index == place);
        prizeLadder.Show(tourney);
        jackpotButton.SetActive(SimTourneyJackpot.get(tourney.name) is { winStreak: > 0 });
    }

    void UpdateUIOnPlace(int place, bool isPaying)
    {
        var isCovered = isOut || dropDownMenu.ActiveSelf;
        placeLabel.color = isPaying ? payoutPlaceColor : noPayoutPlaceColor;

        if (!isPaying)
        {
            hasShownMoneyTip = false;
            moneyTooltip.SetActive(false);
        }

        if (WinTelling.IsOn || !UIJackpotWinnersCollapsable.LeavesHintsInSight) return;
        if (isPaying && !hasShownMoneyTip && SlotMachine.Current.NextToken() != SpinType.FREESPIN)
        {
            hasShownMoneyTip = true;
            moneyTooltip.SetActive(!isCovered);
            movingUpTooltip.SetActive(false);
        }

        if (place < currPlayerPos && !moneyTooltip.ActiveSelf) movingUpTooltip.SetActive(!isCovered);
        currPlayerPos = place;
    }

    void ResetUI()
    {
        prizesList.SetActive(false);
        dropDownMenu.SetActive(false);
        moneyTooltip.SetActive(false);
        movingUpTooltip.SetActive(false);
    }

    void OnTournamentDisable() => TweenIn(false);

    void OnTournamentEnable() => TweenIn(Handler.status != UISimTournamentHandler.TournamentStatus.hidden);

    void TweenIn(bool active)
    {
        isOut = !active;
        ResetUI();
        hudTweenPos.Play(active);
    }

    void ToggleDropdownMenu()
    {
        var opens = !dropDownMenu.ActiveSelf && !isOut;
        ResetUI();
        dropDownMenu.SetActive(opens);
        if (opens && !WinTelling.IsOn) UpdateStatsAndPlayers(currentTournament!);
    }

    void CloseDropdownMenu() => ResetUI();

    void ClosePrizesListMenu() => prizesList.SetActive(false);

    void TogglePrizesListMenu() => prizesList.SetActive(!prizesList.ActiveSelf);

    void OnLeaveTournament()
    {
        ResetUI();
        Handler.backToMenuOnLeaving = false;
        ConnectionlessPopupManager.EnableWindow<TournamentLeavePopUp>();
    }

    void OpenTournJackpotPopup()
    {
        ResetUI();
        TournamentJackpotPopUp.ShowProgress(currentTournament!);
    }
}

/// <summary>One row of the ranking: the player, or the simulated one next to him.</summary>
public sealed class GlobalTournamentUIPlayer : Component
{
    const int DEFAULT_AVATAR = 0;

    public Label placeLabel, pointLabel;
    public AvatarSlot avatar;
    public SceneObject[] objectsShowPlayer = [], objectsShowOther = [];
    public Color playerPlaceColor, otherPlaceColor;

    public void UpdateStats(SimTournament tourney, int playerPlace, bool userPlayer)
    {
        Object.SetActive(playerPlace <= tourney.totalPlayers);
        placeLabel.text = Ordinal.GetOrdinalFormat(playerPlace);
        placeLabel.color = userPlayer ? playerPlaceColor : otherPlaceColor;
        pointLabel.text = GlobalTournamentStatsUI.Short(userPlayer ? tourney.playerScore : tourney.getBotAtPlace(playerPlace)?.score ?? 0);
        foreach (var shown in objectsShowPlayer) shown.SetActive(userPlayer);
        foreach (var shown in objectsShowOther) shown.SetActive(!userPlayer);
        if (userPlayer) avatar.SetPlayerAvatarSprite();
        else avatar.SetAvatarSprite(DEFAULT_AVATAR);
    }
}

/// <summary>What each tier of places wins, with the player's own marked.</summary>
public sealed class TournamentPrizeLadder : Component
{
    /// <summary>A place of each tier.</summary>
    public int[] placePrizePoints = [];

    public Label[] rangeLabels = [], prizeLabels = [];
    public SceneObject[] marks = [];

    /// <summary>The places that are paid like this one, such as "6 - 10".</summary>
    public static string RangeOf(int place) => SimTournament.TierOf(place) is var (first, last) && first < last ? $"{first} - {last}" : $"{place}";

    public void Show(SimTournament tourney)
    {
        var own = tourney.playerScore > 0 ? SimTournament.TierOf(tourney.getPlayerPlace()) : default;

        foreach (var (index, place) in placePrizePoints.Index())
        {
            rangeLabels[index].text = RangeOf(place);
            prizeLabels[index].ShowAmount(tourney.getPayoutAtPlace(place));
            marks[index].SetActive(SimTournament.TierOf(place) == own);
        }
    }
}

/// <summary>Swaps a description for its amount and back, for as long as it shows or until it is stopped.</summary>
public sealed class TournamentLabelToggle : Component
{
    public float alternateInterval = 2;

    /// <summary>Forward they show the amount.</summary>
    public TweenScale[] tweenScales = [];

    bool showsAmount;

    public bool IsPlaying { get; private set; }

    public void AlternateRepeated()
    {
        if (IsPlaying) return;
        IsPlaying = true;
        CallLater(nameof(Alternate), alternateInterval, alternateInterval);
    }

    /// <summary>Ends the swapping with the description on show.</summary>
    public void StopAndReset()
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        CancelCalls();
        ToggleDescription(showMoneyLabel: false);
    }

    protected override void OnEnable() => AlternateRepeated();

    protected override void OnDisable() => StopAndReset();

    void Alternate() => ToggleDescription(!showsAmount);

    void ToggleDescription(bool showMoneyLabel)
    {
        showsAmount = showMoneyLabel;
        foreach (var tween in tweenScales) tween.Play(showsAmount);
    }
}
