/*
 * Asks the player to rate the game, and keeps the tile that leads to that question in step with
 * whether it may be asked. Enabling the window picks its first panel from the stored record; each
 * button then stores its result through ReviewPromptManager and turns to the next panel. Five
 * stars go by way of the store page to the collecting panel, whose countdown closes the window.
 * The tile shares the same record, so an answer or a collected bonus takes it away, and a feature
 * check can bring it back.
 */
using System.Collections;

namespace Brightwin;

/// <summary>Asks for one to five stars. Five lead to the store page and a bonus, one or two to a line for complaints.</summary>
public sealed class ReviewPromptWindow : Component
{
    const int FiveStars = 4, ThreeStars = 2;
    const decimal ShareOfAStep = 0.03m;
    const float SecondsToNextPanel = 1, SecondsAfterCounting = 0.5f;

    int rating;
    decimal bonus;

    public SceneObject rateQuestion, shareRating, shareFeedback, feedbackThanks, ratingThanks;
    public SceneObject closeButton, coinStart;
    public Sprite[] star;
    public Button rateQuestion_submit, shareRating_submit, feedback_submit, ratingThanks_collect;
    public Label offeredLabel, collectReawardLabel;

    /// <summary>Brings the balance while a bonus is offered or waits.</summary>
    public SceneObject bank;

    static ReviewPromptManager Record => ReviewPromptManager.Current;

    public static bool IsShown() => Find.One<ReviewPromptWindow>() is { Running: true };

    protected override void OnEnable()
    {
        shareRating_submit.interactable = feedback_submit.interactable = ratingThanks_collect.interactable = true;
        // Read once per opening, so the amount on the labels, the one promised at the store page
        // and the one counted down agree even if the server changes the bonus meanwhile.
        bonus = Record.Bonus;
        offeredLabel.ShowAmount(bonus);
        collectReawardLabel.text = offeredLabel.text;
        Pick(ReviewPromptManager.NoRating);
        TurnTo(Record.bonusWaits ? ratingThanks : rateQuestion);
    }

    protected override void OnDisable() => NotificationCenter.Post(News.OnBonusMenuReturnCheck, this);

    void TurnTo(SceneObject panel)
    {
        foreach (var one in (SceneObject[])[rateQuestion, shareRating, shareFeedback, feedbackThanks, ratingThanks]) one.SetActive(one == panel);
        // Collecting is the way out of the last panel.
        closeButton.SetActive(panel != ratingThanks);
        bank.SetActive(panel == shareRating || panel == ratingThanks);
    }

    IEnumerator TurnSoonTo(SceneObject panel)
    {
        yield return Wait.Seconds(SecondsToNextPanel);
        TurnTo(panel);
    }

    void Pick(int index)
    {
        rating = index;
        // Index 2 lights three stars; NoRating is -1 and lights none.
        for (var i = 0; i < star.Length; i++) star[i].sprite = i <= rating ? "star" : "star_empty";
        rateQuestion_submit.interactable = rating != ReviewPromptManager.NoRating;
    }

    void SubmitRating()
    {
        Record.Answer(rating);
        FD.Execute<ReviewPromptManager>(nameof(ReviewPromptManager.DestroyReviewPromptButton));
        // Index 4 goes to the store question, 2 and 3 straight to the thanks, 0 and 1 to the
        // complaint.
        TurnTo(rating == FiveStars ? shareRating : rating >= ThreeStars ? feedbackThanks : shareFeedback);
    }

    void RateInStore()
    {
        // Stays off through the delay before the next panel, so a second tap can't open the store
        // page again; OnEnable turns it back on.
        shareRating_submit.interactable = false;
        Record.OpenStorePage(bonus);
        StartRoutine(TurnSoonTo(ratingThanks));
    }

    void SubmitFeedback()
    {
        feedback_submit.interactable = false;
        StartRoutine(TurnSoonTo(feedbackThanks));
    }

    void Collect()
    {
        ratingThanks_collect.interactable = false;
        Record.CollectBonus();
        FD.Execute<ReviewPromptManager>(nameof(ReviewPromptManager.DestroyReviewPromptButton));
        CoinsEffects.Instance.PlayEffect(coinStart, null, hideBank: true);
        StartRoutine(CountDown());
    }

    IEnumerator CountDown()
    {
        // Each step takes 3% of the whole bonus: 10,000,000 falls by 300,000 over 34 steps, the
        // last showing 100,000. The zero is set after the loop, since left ends below it.
        for (var left = bonus; left > 0; left -= bonus * ShareOfAStep)
        {
            collectReawardLabel.ShowAmount(left);
            yield return Wait.FixedStep;
        }
        collectReawardLabel.ShowAmount(0);
        yield return Wait.Seconds(SecondsAfterCounting);
        Close();
    }

    void Close()
    {
        // Closing on the question counts as ignoring it, even with stars picked but not submitted.
        // On later panels the answer is already stored and must not be followed by a second one.
        if (rateQuestion.ActiveSelf) Record.Answer(ReviewPromptManager.NoRating);
        Object.SetActive(false);
    }
}

/// <summary>The tile among the machines that leads to the question, while it may be asked.</summary>
public sealed class ReviewPromptMachineButtonUI : Component
{
    public Sprite background;

    /// <summary>Each start takes one of them.</summary>
    public string[] backgrounds = [];

    static bool IsOffered => FD.IsAvailable<ReviewPromptManager>() && ReviewPromptManager.ReadyToCollect;

    public void Leave() => Show(false);

    public void Return() => Show(true);

    void Show(bool isOffered)
    {
        Object.SetActive(isOffered);
        if (MachineButtonSliderController.Instance is not { } slider) return;
        slider.gridObject.Reposition();
        slider.setToLeftmostMachine();
    }

    protected override void OnCreate()
    {
        FD.RegisterManager(ReviewPromptManager.Current);
        // Held from creation to destruction, not just while enabled, because Check must also reach
        // an inactive tile to show it again.
        FeatureLocker.CheckFeatureCreepers.Add(Check);
    }

    protected override void OnDestroy() => FeatureLocker.CheckFeatureCreepers.Remove(Check);

    protected override void OnEnable()
    {
        if (!IsOffered) Object.SetActive(false);
    }

    /// <summary>Progress that the server brings may reach the question's level while the machines are on show.</summary>
    void Check(bool init)
    {
        if (Object.ActiveSelf == IsOffered) return;
        Object.SetActive(IsOffered);
        MachineButtonSliderController.Instance?.RefreshSlider();
    }

    protected override void OnStart() => background.sprite = backgrounds[Chance.Range(0, backgrounds.Length)];

    void OnClick()
    {
        if (!App.Player.IsTroll) ReviewPromptManager.OpenReviewPromptWindow(ReviewPromptEntryPoint.Carousel);
    }
}
