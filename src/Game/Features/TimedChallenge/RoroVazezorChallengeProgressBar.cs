/*
 * Draws a race's state in two places: the bar shown during play and the single chest cells in the
 * race's windows. The bar reads the race from the controller's instance, so that must exist before
 * the bar is enabled. UpdateProgress sets a target when the race changes, and OnUpdate then moves
 * the slider towards it frame by frame. Grid items look nothing up about the race: a window passes
 * their values to Show.
 */
namespace Brightwin;

/// <summary>The upright bar of a race, with its chests and its clock.</summary>
public sealed class RoroVazezorChallengeProgressBar : Component
{
    /// <summary>The share of the way left that the bar makes in a second.</summary>
    const float Speed = 0.5f;

    public Slider progressSlider;
    public List<SceneObject> chests = [];

    /// <summary>Each lies in a holder that shows only with a multiplier.</summary>
    public List<Label> chestsMult = [];

    public Label timerLabel;
    public Animator chestAnim;

    float progressDone;

    static RoroVazezorChallengeController Race => RoroVazezorChallengeController.Instance!;

    public void UpdateProgress(bool chestAnimate)
    {
        // One index serves three lists, so chestsMult and the race's tiers must be at least as
        // long as chests.
        for (var i = 0; i < chests.Count; i++)
        {
            chests[i].SetActive(i >= Race.currTier);
            RoroVazezorChallengeGridItem.ShowMultiplier(chestsMult[i], Race.Tiers[i].multiplier);
        }

        var before = progressDone;
        // Each chest takes an equal part of the bar, whatever its goal. With five chests, two
        // opened and 0.5 of the way to the third, this gives (2 + 0.5) / 5 = 0.5.
        progressDone = Math.Min((Race.currTier + Race.GetCurrTierProgressPercent()) / chests.Count, 1);
        if (!chestAnimate) progressSlider.value = progressDone;
        else if (progressDone > before) chestAnim.Play("gain");
    }

    protected override void OnEnable() => UpdateProgress(chestAnimate: false);

    protected override void OnUpdate()
    {
        timerLabel.ShowAmount((int)Race.TimeLeft.TotalSeconds, "00");
        // A frame of 0.02 seconds closes 1% of the gap, so the slider slows as it nears the
        // target. The cap at 1 keeps a frame longer than two seconds from overshooting.
        progressSlider.value += (progressDone - progressSlider.value) * Math.Min(Time.Delta * Speed, 1);
    }
}

/// <summary>One chest in the windows of a race, with its goal or its prize.</summary>
public sealed class RoroVazezorChallengeGridItem : Component
{
    const float AlphaNotComplete = 0.4f, Darkening = 0.2f;
    const int ShortenedFrom = 1000;

    public enum Completion { NotCompleted, InProgress, Completed }

    public Label indexLabel, amountLabel, multiplierLabel;
    public Sprite chest;
    public SceneObject shownOnComplete, shownInProgress;

    public static void ShowMultiplier(Label label, int multiplier)
    {
        label.ShowAmount(multiplier, "0", suffix: "X");
        label.Object.Parent!.SetActive(multiplier > 1);
    }

    public void Show(int index, decimal amount, int multiplier, Completion status)
    {
        indexLabel.ShowAmount(index + 1, "0");
        amountLabel.text = MetricSystem.Abbreviate(amount, useColor: false, maxValueWithoutAbbr: ShortenedFrom).Replace(" ", "");
        amountLabel.color = ColorOf(amount, isDark: status == Completion.NotCompleted);
        ShowMultiplier(multiplierLabel, multiplier);
        shownOnComplete.SetActive(status == Completion.Completed);
        shownInProgress.SetActive(status == Completion.InProgress);
        chest.sprite = status == Completion.Completed ? "treasure_open" : "treasure_closed";
        chest.alpha = status == Completion.Completed ? 1 : AlphaNotComplete;
    }

    static Color ColorOf(decimal amount, bool isDark)
    {
        // an amount without a letter would be black
        var color = amount < ShortenedFrom ? Color.White : MetricSystem.GetMetricColor(amount);
        return isDark ? new(Darker(color.R), Darker(color.G), Darker(color.B)) : color;
    }

    /// <summary>
    /// Stops at 0, so a part of 0.1 becomes 0 and not negative.
    /// </summary>
    static float Darker(float part) => Math.Max(part - Darkening, 0);
}
