using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>
/// Keeps reminders on the disk, and shows each as a card in the corner when it is due or at the next start. Of several of
/// one type that fell due unseen, the latest counts. When the game starts only those with a gift are kept: the player
/// is back, and what the others tell may be over.
/// </summary>
public sealed class NotificationsStandIn : StandIn
{
    const float SecondsBetweenLooks = 1;

    /// <summary>Gifts whose card has left unanswered: they come again at the next start.</summary>
    readonly HashSet<Note> passedOver = [];

    DeviceFile<Tray> file;
    NotificationCard? card;
    Note? onShow;
    string collectText = "", ignoreText = "";
    bool hasChanged;

    public sealed class Note
    {
        public int type, interval, priority;
        public string title = "", message = "", data = "", image = "";
        public DateTime due;

        /// <summary>The next one of a reminder that repeats itself.</summary>
        public Note Next(DateTime now)
        {
            var next = (Note)MemberwiseClone();
            while (next.due <= now) next.due = next.due.AddSeconds(interval);
            return next;
        }
    }

    sealed class Tray
    {
        public bool isOff;
        public List<Note> waiting = [], arrived = [];
    }

    protected override string[] Plugins => ["LocalNotificationsPlugin"];

    /// <summary>Off under scripts and tests, where a card would cover what they tap; due reminders then wait.</summary>
    public bool ShowsCards { get; set; }

    public IReadOnlyList<Note> Waiting => file.Value.waiting;

    public void initLocText(string collect, string ignore) => (collectText, ignoreText) = (collect, ignore);

    public void postNotification(int type, string title, string message, long seconds, bool withInterval, int interval, string extraData, string image, int priority)
    {
        file.Value.waiting.Add(new()
        {
            type = type, title = title, message = message, data = extraData, image = image, priority = priority,
            due = World.Current.UtcNow.AddSeconds(seconds),
            interval = withInterval ? interval : 0,
        });
        hasChanged = true;
    }

    /// <summary>A gift that has fallen due stays; whatever else waits or shows goes.</summary>
    public void cancelNotification(int type, string title, string message)
    {
        TakeDue();
        var withdrawn = file.Value.waiting.RemoveAll(note => note.type == type) + file.Value.arrived.RemoveAll(note => note.type == type && !HasGift(note));
        hasChanged |= withdrawn > 0;
        TakeCardAway();
    }

    public void disableNotifications()
    {
        file.Value.arrived.Clear();
        file.Value.isOff = hasChanged = true;
        TakeCardAway();
    }

    /// <summary>One whose reminder was withdrawn.</summary>
    void TakeCardAway()
    {
        if (card != null && !file.Value.arrived.Contains(onShow!)) card.Ignore();
    }

    public void enableNotifications()
    {
        TakeDue();
        (file.Value.isOff, hasChanged) = (false, true);
    }

    protected override void OnCreate()
    {
        file = new("notifications");
        TakeDue();
        hasChanged |= file.Value.arrived.RemoveAll(note => !HasGift(note)) > 0;
    }

    static bool HasGift(Note note) => (DataOf(note)["credits"] ?? DataOf(note)["perk"]) is not null;

    /// <summary>What it tells was over before the player could see it, as on a computer that has slept.</summary>
    static bool HasLapsed(Note note) =>
        long.TryParse(DataOf(note)["expires"]?.ToString(), out var seconds) && seconds < new DateTimeOffset(World.Current.UtcNow).ToUnixTimeSeconds();

    static JsonObject DataOf(Note note)
    {
        try
        {
            return JsonNode.Parse(note.data) as JsonObject ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    protected override void OnStart() => CallLater(nameof(Look), SecondsBetweenLooks, SecondsBetweenLooks);

    // a whole schedule is one write
    protected override void OnLateUpdate() => Save();

    protected override void OnDestroy() => Save();

    void Save()
    {
        if (hasChanged) file.SaveInBackground();
        hasChanged = false;
    }

    void Look()
    {
        TakeDue();
        if (!ShowsCards || card != null || file.Value.arrived.Find(note => !passedOver.Contains(note)) is not { } note) return;

        var made = Resources.Load<Template>("prefabs/StandIns/NotificationCard")!.Copy();
        made.Keep();
        card = made.Get<NotificationCard>()!;
        onShow = note;
        card.Fill(note, HasGift(note) ? collectText : "OPEN", ignoreText, answer => Settle(note, answer));
    }

    void TakeDue()
    {
        var tray = file.Value;
        foreach (var note in tray.waiting.Where(note => note.due <= World.Current.UtcNow).OrderBy(note => note.due).ToList())
        {
            tray.waiting.Remove(note);
            tray.arrived.RemoveAll(older => older.type == note.type);
            if (!tray.isOff && !HasLapsed(note)) tray.arrived.Insert(note.priority > 0 ? 0 : tray.arrived.Count, note);
            if (note.interval > 0) tray.waiting.Add(note.Next(World.Current.UtcNow));
            hasChanged = true;
        }
    }

    // forgotten before its link is delivered, so that no crash lets it pay twice
    void Settle(Note note, bool? isTapped)
    {
        if (isTapped is null && HasGift(note))
        {
            passedOver.Add(note);
            return;
        }
        file.Value.arrived.Remove(note);
        if ((file.Save() && (isTapped != true || DeeplinkStandIn.TapNotification(note.data))) || !HasGift(note)) return;
        // a full disk: the gift comes again at the next start
        file.Value.arrived.Add(note);
        passedOver.Add(note);
        hasChanged = true;
    }
}

/// <summary>One reminder in the corner of the screen. Unanswered, it leaves after a while.</summary>
public sealed class NotificationCard : Component
{
    const float SecondsShown = 10;

    Action<bool?>? answered;

    public Label title, text, openText, ignoreText;
    public SceneObject imageGroup;
    public Texture image;

    /// <param name="whenAnswered">Gets whether the player has opened it; null when he has done nothing.</param>
    public void Fill(NotificationsStandIn.Note note, string open, string ignore, Action<bool?> whenAnswered)
    {
        (title.text, text.text, openText.text, ignoreText.text) = ($"Pretend reminder: {note.title}", note.message, open, ignore);
        // nothing is fetched from outside: only the name of one of the game's own pictures shows one
        image.mainTexture = note.image == "" ? null : Resources.Load<Picture>(note.image);
        imageGroup.SetActive(image.mainTexture is not null);
        answered = whenAnswered;
        CallLater(nameof(Leave), SecondsShown);
    }

    void Open() => Answer(isTapped: true);

    public void Ignore() => Answer(isTapped: false);

    void Leave() => Answer(isTapped: null);

    void Answer(bool? isTapped)
    {
        Object.SetActive(false);
        Object.Destroy();
        answered?.Invoke(isTapped);
        answered = null;
    }
}
