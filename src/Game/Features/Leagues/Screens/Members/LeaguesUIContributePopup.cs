/*
 * Handles the daily contribution: a button that counts down, and the popup where the amount is
 * chosen. Both go by the static IsAllowed, so they open and lock together. A click in the popup
 * checks Error, locks the choices and sends the coins through DAO; the reply starts
 * DeferredUpdate, which plays the coins and lets Redraw move the level bar. Two flags keep redraws
 * and ticks from disturbing that sequence.
 */
using System.Collections;
using static Brightwin.LeaguesManager;
using static Brightwin.LeagueTexts;

namespace Brightwin;

/// <summary>A button for the daily contribution, which counts down until the next one is allowed.</summary>
public sealed class LeaguesUIContributeButton : LeaguesView
{
    public Button contributeButton;
    public Label contributeButtonLabel;

    /// <summary>
    /// The limit is strict: at exactly zero the button is still locked. With an interval of 24
    /// hours, a contribution 20 hours ago leaves 4 hours to wait, and one 25 hours ago gives minus
    /// 1 hour, which allows the next.
    /// </summary>
    public static bool IsAllowed => Cooldown < TimeSpan.Zero && !AwaitsAnswer;

    /// <summary>
    /// The open request is tested first, because it makes IsAllowed false too and would otherwise
    /// show a clock that may already be below zero.
    /// </summary>
    public static string Caption => AwaitsAnswer ? Localization.Localize("club_awaits_answer_upper") : IsAllowed ? Localization.Localize("contribute_upper") : TimeTool.FormatClock(Cooldown);

    static bool AwaitsAnswer => LeagueDeals.IsOpen(LeagueDeal.Kinds.Contribution);

    static TimeSpan Cooldown => LeaguesEconomy.AllowedDonationInterval - (DateTimeCheat.UtcNow - DAO.MyProfile.GetContributedAt);

    protected override void Redraw() => UpdateLogic();

    protected override void UpdateLogic() => (contributeButton.interactable, contributeButtonLabel.text) = (IsAllowed, Caption);
}

/// <summary>Lets a member give credits to his club, which raise its level.</summary>
public sealed class LeaguesUIContributePopup : LeaguesScreenPopup
{
    const float Dimmed = 0.65f, SecondsOfSlide = 0.3f, SecondsBeforeCoins = 0.5f, SecondsOfCoins = 1.5f;

    public Label clubNameText, clubLevelText, progressRemainingText;
    public Sprite clubImage;
    public Slider clubLevelSlider;
    public Label[] choiceButtonsText = [];
    public Toggle[] selectionButtons = [];
    public Panel choicesCanvasGroup;
    public SceneObject contributeLowCreditsError, contributeCooldownError, contributeMaxLevelError;
    public ParticleAttraction contributeAnim;
    public TickUpLabel coinsText;

    /// <summary>
    /// isAnimating lasts from the click to the end of the coins, and blocks further clicks and the
    /// live balance. isAwaitingResponse ends earlier, just before the coins fly, and holds back
    /// Redraw until then.
    /// </summary>
    bool isAnimating, isAwaitingResponse;

    /// <summary>
    /// The same index picks the amount and the place the coins start from, so the toggles must
    /// stand in the order of the support options.
    /// </summary>
    int SelectedIndex => Array.FindIndex(selectionButtons, choice => choice.isOn);

    /// <summary>What keeps the player from contributing now.</summary>
    SceneObject? Error =>
        !LeaguesUIContributeButton.IsAllowed ? contributeCooldownError
        : LeaguesEconomy.GetCreditsForCoinsMultiplier(CoinsOf(SelectedIndex)) > App.Player.credits ? contributeLowCreditsError
        : DAO.MyGuild is { IsAtTopLevel: true } ? contributeMaxLevelError
        : null;

    protected override void OnEnable()
    {
        contributeAnim.Object.SetActive(false);
        HideErrors();
        // A full bar makes the Redraw in base.OnEnable jump to the real value, since RiseTo glides
        // only upwards. This must therefore come before the base call.
        clubLevelSlider.value = 1;
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        StopAllRoutines();
        // A reply that comes after closing finds isAwaitingResponse off and starts no animation.
        isAnimating = isAwaitingResponse = false;
    }

    protected override void Redraw()
    {
        if (!DAO.HasClub) Close();
        // An update that comes before the coins fly would move the bar too early; DeferredUpdate
        // redraws once it is time.
        if (isAwaitingResponse || DAO.MyGuild is not { } club) return;
        (clubNameText.text, clubLevelText.text) = (club.Name, $"{Localization.Localize("club_level_upper")} {club.guildLevel}");
        clubImage.sprite = LeaguesUIGuildAvatarHandler.GetGuildSpriteByID(club.AvatarId);

        var required = club.NextLevel.CoinSupportRequired;
        var progress = LeaguesEconomy.GetCreditsForCoinsMultiplier(club.GetLeagueContributedCoins - Guild.ProgressThisLevel(club.guildLevel));
        // With 1000 required and a progress of 250 the bar stands at 0.25 and 750 remain. A
        // requirement of zero or less fills the bar instead of dividing by it.
        clubLevelSlider.RiseTo(club.IsAtTopLevel || required <= 0 ? 1 : (float)(progress / required), SecondsOfSlide);
        progressRemainingText.text = club.IsAtTopLevel
            ? Localization.Localize("max_guild_level")
            : $"{Localization.Localize("next_level_upper")} - {Brief(Math.Max(required - progress, 0))} {Localization.Localize("remaining_upper")}";
        UpdateLogic();
    }

    protected override void UpdateLogic()
    {
        // the boost of the VIP level may end over them
        for (var i = 0; i < choiceButtonsText.Length; i++) choiceButtonsText[i].text = BriefCredits(CoinsOf(i));
        // During the animation the label counts down by itself, and writing the balance here would
        // cut that short.
        if (!isAnimating) coinsText.ShowAtOnce(App.Player.credits);
        var isOpen = LeaguesUIContributeButton.IsAllowed && !isAnimating;
        (choicesCanvasGroup.alpha, choicesCanvasGroup.interactable) = (isOpen ? 1 : Dimmed, isOpen);
        // a late payment may bring the credits that were missing
        HideErrorsBut(Error);
    }

    static decimal CoinsOf(int choice) => LeaguesEconomy.GetSupportOption(VipTiers.GetTierNameFromVipLevel(VipHandler.GetVIPLevel()), choice);

    void HideErrors() => HideErrorsBut(null);

    /// <summary>
    /// Never shows a note, only hides those that no longer apply; a note comes up by a click alone.
    /// </summary>
    void HideErrorsBut(SceneObject? error)
    {
        foreach (var note in (SceneObject[])[contributeLowCreditsError, contributeCooldownError, contributeMaxLevelError])
            if (note != error) note.SetActive(false);
    }

    void OnContributeButtonClick()
    {
        if (isAnimating || DAO.MyGuild is null) return;
        if (Error is { } error)
        {
            error.SetActive(true);
            return;
        }
        // Sets the starting figure for the countdown below, which reads the balance again after
        // the call and so shows what the call has taken off.
        coinsText.ShowAtOnce(App.Player.credits);
        // Both flags are set before the request goes out, so that SuccessfulContribution finds
        // them set however soon it is called.
        isAnimating = isAwaitingResponse = true;
        UpdateLogic();
        DAO.ContributeCoins(CoinsOf(SelectedIndex), SuccessfulContribution);
        coinsText.TickTo(App.Player.credits, options: TickOptions.TickDownOnly);
    }

    void SuccessfulContribution(bool success)
    {
        if (success && isAwaitingResponse) StartRoutine(DeferredUpdate());
        else isAnimating = isAwaitingResponse = false;
    }

    IEnumerator DeferredUpdate()
    {
        yield return Wait.Seconds(SecondsBeforeCoins);
        // Must be cleared before Redraw, which would otherwise return without moving the bar.
        isAwaitingResponse = false;
        contributeAnim.Object.Position = selectionButtons[SelectedIndex].Object.Position;
        contributeAnim.Object.SetActive(true);
        contributeAnim.endPoint = clubImage.Object.Position;
        contributeAnim.Play();
        Redraw();

        yield return Wait.Seconds(SecondsOfCoins);
        isAnimating = false;
        contributeAnim.Object.SetActive(false);
    }
}

/// <summary>Moves the league's progress bars.</summary>
static class LeagueSliders
{
    /// <summary>A bar glides upwards, and jumps down.</summary>
    public static void RiseTo(this Slider slider, float value, float seconds)
    {
        // A glide still under way would go on writing its own values over the new one.
        slider.StopTweens();
        if (value <= slider.value) slider.value = value;
        else Tweens.Value(slider.value, value, seconds, reached => slider.value = reached).Ease(Ease.Linear).For(slider);
    }
}
