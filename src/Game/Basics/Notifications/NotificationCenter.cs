namespace Brightwin;

/// <summary>The bus between the subsystems: calls, on every observer's object, the method that is named like the notification.</summary>
public sealed class NotificationCenter : Component
{
    static readonly PerGame<NotificationCenter?> defaultCenter = new((NotificationCenter?)null);

    readonly Dictionary<string, List<Component>> notifications = [];

    /// <summary>Told of every post before its observers, also of those that nobody observes.</summary>
    public event Action<Notification>? Posted;

    /// <summary>The bus of this game, made on first use. While the game quits it may be missing, and callers do nothing.</summary>
    public static NotificationCenter? DefaultCenter
    {
        get
        {
            if (defaultCenter.Value != null || Quitting.HasBegun) return defaultCenter.Value;
            var container = new SceneObject("Default Notification Center");
            defaultCenter.Value = new NotificationCenter();
            container.Add(defaultCenter.Value);
            container.Keep();
            return defaultCenter.Value;
        }
    }

    /// <summary>Posts on the game's bus, if there is one.</summary>
    public static void Post(string name, Component? sender = null, Dictionary<string, object?>? data = null)
    {
        if (DefaultCenter is { } center && center.IsHeard(name)) center.PostNotification(new Notification(sender, name, data));
    }

    /// <summary>Registers for several names at once on the game's bus.</summary>
    public static void Observe(Component observer, params ReadOnlySpan<string> names)
    {
        if (DefaultCenter is not { } center) return;
        foreach (var name in names) center.AddObserver(observer, name);
    }

    bool IsHeard(string name) => Posted is not null || notifications.ContainsKey(name);

    public void AddObserver(Component observer, string name)
    {
        if (string.IsNullOrEmpty(name)) return;
        if (!notifications.TryGetValue(name, out var observers)) notifications[name] = observers = [];
        if (!observers.Contains(observer)) observers.Add(observer);
    }

    public void RemoveObserver(Component observer, string name)
    {
        if (!notifications.TryGetValue(name ?? "", out var observers)) return;
        observers.Remove(observer);
        if (observers.Count == 0) notifications.Remove(name!);
    }

    /// <summary>Lets go of destroyed observers: under a name that is seldom posted they would keep their whole scene in memory.</summary>
    public void ForgetDestroyed()
    {
        foreach (var observers in notifications.Values) observers.RemoveAll(observer => observer == null);
    }

    /// <summary>Delivers at once, in the order of registration. Who joins or leaves meanwhile changes nothing for this post.</summary>
    public void PostNotification(Notification notification)
    {
        if (string.IsNullOrEmpty(notification.name)) return;
        Posted?.Invoke(notification);
        if (!notifications.TryGetValue(notification.name, out var observers)) return;
        var told = new List<SceneObject>(observers.Count);
        List<Component>? dead = null;
        foreach (var observer in observers.ToArray())
        {
            if (observer == null)
            {
                (dead ??= []).Add(observer!);
                continue;
            }
            // several observers on one object: the message reaches all of them together, once
            if (told.Contains(observer.Object)) continue;
            told.Add(observer.Object);
            observer.Object.Send(notification.name, notification, required: observer.Object.Active);
        }
        if (dead is not null && notifications.TryGetValue(notification.name, out var left)) left.RemoveAll(dead.Contains);
    }

    protected override void OnCreate()
    {
        if (defaultCenter.Value != null && defaultCenter.Value != this) Object.Destroy();
    }
}
