using System.Globalization;

namespace Brightwin;

/// <summary>The banner on a machine's tile for something that happens there for a while: when it begins, how long it lasts, and that it is over.</summary>
public sealed class MachineLimitedTimeEventDisplay : MachineDisplay
{
    static readonly TimeSpan lastDay = TimeSpan.FromDays(1);

    GameEventV2? currentEvent;
    EventType eventType = EventType.ReleaseEvent;

    public enum EventType { None, ReleaseEvent, TicketEvent, QuestEvent }

    public Label titleLabel, timerLabel;

    /// <summary>What only one kind of event shows.</summary>
    public List<EventSpecificUI> eventSpecificObjects = [];

    public sealed class EventSpecificUI
    {
        public EventType type;
        public List<SceneObject> objects = [];
    }

    /// <summary>Shows another event than the release event.</summary>
    public void SetEvent(GameEventV2 shown, EventType type)
    {
        (currentEvent, eventType) = (shown, type);
        if (Running) OnEnable();
    }

    protected override void OnEnable()
    {
        foreach (var own in eventSpecificObjects) own.objects.SetActiveAll(own.type == eventType);
        CancelCalls();
        // a call comes a frame later: the banner would be seen empty whenever the lobby is back
        UpdateTimer();
        CallLater(nameof(UpdateTimer), 1, 1);
    }

    protected override void OnDisable() => CancelCalls();

    void UpdateTimer()
    {
        if (eventType == EventType.ReleaseEvent) Tell(ReleaseEventManager.Current is { WasOver: false } ? GameEventV2.Phase.Running : GameEventV2.Phase.Ended, default, ReleaseEventManager.Current?.eventEndTime ?? default);
        else if (currentEvent is { } shown) Tell(shown.getPhase(), shown.timeStart, shown.timeEnd);
    }

    void Tell(GameEventV2.Phase phase, DateTime start, DateTime end)
    {
        switch (phase)
        {
            case GameEventV2.Phase.Advertised:
                var wait = start - DateTimeCheat.UtcNow;
                titleLabel.text = Localization.Localize("begins_upper");
                timerLabel.text = wait > lastDay ? DayOf(start) : wait.ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);
                break;
            case GameEventV2.Phase.Running:
                titleLabel.text = Localization.Localize("limited_time_event_upper");
                timerLabel.text = TimeTool.FormatTimeRemainingDay(new(Math.Max((end - DateTimeCheat.UtcNow).Ticks, 0)));
                break;
            case GameEventV2.Phase.Ended:
                timerLabel.text = Localization.Localize("event_ended_lower");
                break;
        }
    }

    static string DayOf(DateTime start) => Localization.Localize(start.DayOfWeek.ToString(), start.DayOfWeek.ToString());
}
