using System.Collections;

namespace Brightwin;

/// <summary>What toasts have yet to tell. It is kept until they have, for the game may be closed before their turn.</summary>
public sealed class UntoldNews : StoredRecord<UntoldNews>
{
    [Stored("news_untold")] public List<string> messages = [];
}

/// <summary>Shows short messages that slide over the screen while play goes on: one at a time, the most urgent first, and never over a window.</summary>
public sealed class ToastNotificationManager : MonoSingleton<ToastNotificationManager>
{
    public const string SIMPLE_MESSAGE = "simple_message";
    public const string DAILY_GOAL = "dailygoal";
    public const string ACHIEVEMENT = "achievement";
    public const string CLUB_POINTS = "club_points";

    /// <summary>What features tell, by the kind of its request.</summary>
    internal static readonly KindTable<string, Func<ToastNotificationManager, QueuedToast?>> toasts = new("toasts");

    public const int PRIORITY_FIRST = 1;
    public const int PRIORITY_MIDDLE = 50;
    public const int PRIORITY_LAST = 100;

    /// <summary>Added to one of those.</summary>
    public const int PRIORITY_SHIFTUP = -10, PRIORITY_SHIFTBACK = 10;

    /// <summary>Keys of a request's rank, and of what says whether it still holds.</summary>
    const string Rank = "z", Holds = "holds";

    const float _displayTime = 4.5f;
    const float _quickDisplayTime = 3.5f;

    /// <summary>A toast that a window sends away sooner comes again after it.</summary>
    const float SecondsToRead = 2;

    /// <summary>Windows often follow each other with a short gap.</summary>
    const float SecondsAfterWindow = 0.8f;

    /// <summary>Beside the house that clubs and map have in the upper bar's corner there is less room.</summary>
    const float ScaleBesideHouse = 0.86f, ShiftBesideHouse = 48;

    /// <summary>Groups of the tweens with which a toast leaves.</summary>
    const int LeaveForNext = 1, LeaveAsLast = 2;

    readonly List<Notification> toastsToShow = [];
    SceneObject? currentToastObject;
    bool wasMultipleInQueue;
    float quietAt;

    /// <summary>The folder with the toasts.</summary>
    public PrefabsFromFolder prefabsFromFolder;

    /// <summary>Called whenever the last waiting toast has been shown.</summary>
    public event Action? onNotifsComplete;

    /// <summary>Toasts wait until the lobby is there, and while big wins play.</summary>
    public bool CanShowToasts { get; set; }

    public bool IsShowing => currentToastObject != null;

    /// <summary>Seconds that the present toast has been shown.</summary>
    public float Timer { get; set; }

    /// <summary>Seconds that a toast stays: fewer when several come together.</summary>
    public float DisplayTime => wasMultipleInQueue ? _quickDisplayTime : _displayTime;

    /// <summary>Whether a toast, or something else that slides down in its place, stands there.</summary>
    public static bool IsPlaceTaken => Instance is { } toasts && (toasts.IsShowing || Time.Now < toasts.quietAt);

    /// <summary>A toast lies over the top bar. Where that is away, it would cover a streak's sign or the respins that are left.</summary>
    static bool HasNoPlace => IsCovered || GameControlUI.Instance is { IsTopBarAway: true };

    static bool IsCovered => TransitionUI.CoversScreen || (AbstractWindowsManager.Instance is { } windows && (windows.IsHeld || windows.GetActiveWindowsCount() > 0));

    /// <summary>Queues a toast: the name of the request is its kind, the data its content.</summary>
    /// <param name="priority">Lower values come first.</param>
    public void AddNotificationToQueue(Notification request, int priority)
    {
        if (!CheckIfToastAllowedByName(request)) return;

        var ranked = request with { data = new(request.data ?? []) { [Rank] = priority } };
        var at = toastsToShow.FindIndex(waiting => waiting.Get<int>(Rank) > priority);
        toastsToShow.Insert(at < 0 ? toastsToShow.Count : at, ranked);
        wasMultipleInQueue |= toastsToShow.Count > 1 || currentToastObject != null;
    }

    /// <summary>Queues a toast with one text. If the game is closed before its turn, the next start tells it.</summary>
    /// <param name="stillHolds">For what is news only now: when that ends, the toast doesn't come any more, or leaves once it has been read. It falls away with the game.</param>
    public static void Tell(string message, int priority = PRIORITY_MIDDLE, Func<bool>? stillHolds = null)
    {
        if (Instance is not { } toasts) return;
        if (stillHolds is null)
        {
            UntoldNews.Current.messages.Add(message);
            UntoldNews.Current.Save();
        }
        // who taps again and again for an answer reads it once
        else if (toasts.IsTelling(message)) return;
        toasts.Queue(message, priority, stillHolds);
    }

    bool IsTelling(string message) => toastsToShow.Exists(waiting => waiting.Get<string>(SIMPLE_MESSAGE) == message)
        || (currentToastObject != null && currentToastObject.Get<SimpleMessageToast>()?.messageLabel.text == message);

    void Queue(string message, int priority, Func<bool>? stillHolds = null) =>
        AddNotificationToQueue(new(null, SIMPLE_MESSAGE, new() { [SIMPLE_MESSAGE] = message, [Holds] = stillHolds }), priority);

    /// <summary>Takes back the waiting toasts of a kind that carry a value under a key.</summary>
    public void EmergencyRemoveFromQueue(string kind, string key, object? value) =>
        toastsToShow.RemoveAll(toast => toast.name == kind && toast.data!.TryGetValue(key, out var its) && Equals(its, value));

    /// <summary>Ends the toast that shows, and takes back the waiting ones of a kind.</summary>
    public void Withdraw(string kind)
    {
        toastsToShow.RemoveAll(toast => toast.name == kind);
        EndNow();
    }

    /// <summary>For when another progress takes the place of the one that all this is news of. What says itself whether it still holds may stay.</summary>
    public static void ForgetNews()
    {
        UntoldNews.Current.messages.Clear();
        if (Instance is not { } toasts) return;
        toasts.toastsToShow.RemoveAll(toast => toast.Get<Func<bool>>(Holds) is null);
        toasts.EndNow();
    }

    /// <summary>Lets no toast begin for so long: something else stands in its place.</summary>
    public void KeepQuiet(float seconds) => quietAt = Math.Max(quietAt, Time.Now + seconds);

    /// <summary>For whatever else slides down in the toasts' place: false while something stands there, else it has the place for so long.</summary>
    public static bool TakesPlace(float seconds)
    {
        if (IsPlaceTaken) return false;
        Instance?.KeepQuiet(seconds);
        return true;
    }

    public static bool CheckIfToastAllowedByName(Notification request) => request.name switch
    {
        SIMPLE_MESSAGE => true,
        DAILY_GOAL => GameLevelLoadLogic.InGame,
        _ => false,
    };

    protected override void OnStart() => UntoldNews.Current.messages.ForEach(message => Queue(message, PRIORITY_MIDDLE));

    protected override void OnLateUpdate()
    {
        // a window that still waits for the spin's win sends no toast away, but none begins before it
        if (IsCovered || AbstractWindowsManager.Instance is { IsEmpty: false }) KeepQuiet(SecondsAfterWindow);
        if (!CanShowToasts || ReelsManager.IsTellingSpin || FreeSpinUI.IsRoundOpen || HasNoPlace || toastsToShow.Count == 0 || currentToastObject != null || Time.Now < quietAt) return;

        var request = toastsToShow[0];
        toastsToShow.RemoveAt(0);
        if (!StillHolds(request) || Make(request) is not { } toast) return;

        var (scale, shift) = GameLevelLoadLogic.InGame || GameLevelLoadLogic.InLobby ? (1, 0) : (ScaleBesideHouse, ShiftBesideHouse);
        Object.LocalScale = new(scale, scale, 1);
        Object.LocalPosition = new(shift, 0, 0);
        currentToastObject = toast;
        ClickListener.Of(toast).OnClick.Add(EndNow);
        Timer = 0;
        StartRoutine(Display(toast, request));
    }

    /// <summary>Makes the toast of a request, or null when its kind has none.</summary>
    SceneObject? Make(Notification request)
    {
        var toast = request.name switch
        {
            SIMPLE_MESSAGE when request.Get<string>(SIMPLE_MESSAGE) is not null => Load<SimpleMessageToast>(this),
            SIMPLE_MESSAGE => null,
            _ => toasts.Find(request.name)?.Invoke(this),
        };
        toast?.Setup(request);
        return toast?.Object;
    }

    internal static QueuedToast? Load<T>(ToastNotificationManager manager) where T : QueuedToast => manager.prefabsFromFolder.LoadStrictlyTypeNamedPrefab<T>(allowMultiple: true);

    static bool StillHolds(Notification request) => request.Get<Func<bool>>(Holds)?.Invoke() != false;

    void EndNow() => Timer = DisplayTime;

    IEnumerator Display(SceneObject toast, Notification request)
    {
        bool Stands() => toast != null && !HasNoPlace;

        for (; Timer < SecondsToRead && Stands(); Timer += Time.Delta) yield return null;
        if (Timer < SecondsToRead && HasNoPlace) toastsToShow.Insert(0, request);
        // it has been read, even if the game is closed before it leaves
        else if (request.Get<string>(SIMPLE_MESSAGE) is { } message && UntoldNews.Current.messages.Remove(message)) UntoldNews.Current.Save();
        for (; Timer < DisplayTime && Stands() && StillHolds(request); Timer += Time.Delta) yield return null;

        var isLast = toastsToShow.Count == 0;
        if (toast != null) Leave(toast, isLast ? LeaveAsLast : LeaveForNext);
        currentToastObject = null;
        if (!isLast) yield break;
        wasMultipleInQueue = false;
        onNotifsComplete?.Invoke();
    }

    void Leave(SceneObject toast, int group)
    {
        ClickListener.Of(toast).OnClick.Remove(EndNow);
        foreach (var exit in toast.GetAll<WidgetTween>().Where(tween => tween.tweenGroup == group))
        {
            exit.OnFinished.Add(_ => toast.Destroy());
            exit.PlayForward();
        }
    }
}
