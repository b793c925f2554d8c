/*
 * Counts down to a bonus in a label. The seconds left are looked up when the component is enabled
 * and after a notification, then SetTimeAndStartInvoking has UpdateTimer called each second. In
 * between the clock is not read again: each call takes one off, until the time is used up and the
 * closing text replaces it.
 */
namespace Brightwin;

/// <summary>What a countdown waits for.</summary>
public enum BindToDateTime { BONUS_COLLECT, MORE_GAMES_BONUS_COLLECT, BONUS_WHEEL, DAILY_TREASURE }

/// <summary>Shows the time until a bonus is ready and finds that time itself.</summary>
public class DynamicCountdownLabel : Component
{
    const int SecondsOfDay = 86_400;

    public Label timerLabel;

    /// <summary>Shows hours, minutes and seconds instead of a plain number.</summary>
    public bool convertToTimeSpan = true;

    public BindToDateTime timeToLookUp = BindToDateTime.MORE_GAMES_BONUS_COLLECT;

    /// <summary>Key of the words before the time.</summary>
    public string timePrefix = "READY IN:\n";

    public string textWhenZero = "00:00:00";
    public bool textIsLocalizationKey = true;

    double time;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnDataReady, "OnBonusCollected");

    protected override void OnEnable() => OnBonusCollected();

    void OnDataReady()
    {
        if (Object.Active) OnBonusCollected();
    }

    void OnBonusCollected() => SetTimeAndStartInvoking(GetTimeRemainingInSeconds());

    /// <summary>
    /// Zero or less means ready. A bonus of MORE_GAMES_BONUS_COLLECT taken 20 hours ago gives
    /// 86,400 − 72,000 = 14,400 seconds, and one taken 30 hours ago gives −21,600.
    /// </summary>
    public double GetTimeRemainingInSeconds() => timeToLookUp switch
    {
        BindToDateTime.BONUS_COLLECT => -BonusCollect.CalculateTime(),
        BindToDateTime.MORE_GAMES_BONUS_COLLECT => SecondsOfDay - SecondsSince(App.Player.Properties.last_more_games_bonus),
        BindToDateTime.BONUS_WHEEL => BonusWheelManager.GetTimeUntilNextBonusWheelSpin().TotalSeconds,
        // nothing says when that one is due
        _ => -2 * SecondsOfDay,
    };

    static double SecondsSince(DateTime then) => (DateTimeCheat.UtcNow - then).TotalSeconds;

    public void SetTimeAndStartInvoking(double st)
    {
        time = st;
        // Ends the calls of an earlier start, or two series would run together and take two
        // seconds off in each one.
        CancelCalls(nameof(UpdateTimer));
        if (!Object.ActiveSelf) return;
        CallLater(nameof(UpdateTimer), 1, 1);
        // This first call already takes a second off: a start at 10 shows 9 at once, 0 after nine
        // seconds and textWhenZero after ten.
        UpdateTimer();
    }

    public void UpdateTimer()
    {
        if (time <= 0 && Object.ActiveSelf)
        {
            CancelCalls(nameof(UpdateTimer));
            timerLabel.text = textIsLocalizationKey && !string.IsNullOrWhiteSpace(textWhenZero) ? Localization.Localize(textWhenZero, textWhenZero) : textWhenZero;
            return;
        }
        time--;
        if (!convertToTimeSpan) timerLabel.text = time.ToString();
        else timerLabel.text = (string.IsNullOrWhiteSpace(timePrefix) ? "" : Localization.Localize(timePrefix, timePrefix)) + ClockText.Of(time);
    }
}
