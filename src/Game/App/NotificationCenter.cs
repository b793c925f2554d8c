namespace Brightwin;

/// <summary>What is told to the observers of a name.</summary>
public sealed record Notification(Component? sender, string name, Dictionary<string, object?>? data = null);

/// <summary>
/// The bus through which the parts of the game talk without knowing each other: a post calls, at once, the method
/// with the notification's name on every object that has an observer of it.
/// </summary>
public sealed class NotificationCenter : Component
{
    static readonly PerGame<NotificationCenter?> defaultCenter = new((NotificationCenter?)null);
    static readonly PerGame<bool> isQuitting = new(false);

    readonly Dictionary<string, List<Component>> notifications = [];

    /// <summary>The game's bus; null only when the game ends before the first use.</summary>
    public static NotificationCenter? DefaultCenter
    {
        get
        {
            if (defaultCenter.Value != null || isQuitting.Value) return defaultCenter.Value;
            var container = new SceneObject("Default Notification Center");
            container.Keep();
            return defaultCenter.Value = container.Add<NotificationCenter>();
        }
    }

    /// <summary>Posts through the game's bus, if there is one.</summary>
    public static void Post(Component? sender, string name, Dictionary<string, object?>? data = null)
    {
        var center = DefaultCenter;
        if (center != null) center.PostNotification(sender, name, data);
    }

    /// <summary>Observes through the game's bus, if there is one.</summary>
    public static void Observe(Component observer, string name)
    {
        var center = DefaultCenter;
        if (center != null) center.AddObserver(observer, name);
    }

    public void AddObserver(Component observer, string? name)
    {
        if (string.IsNullOrEmpty(name)) return;
        if (!notifications.TryGetValue(name, out var observers)) notifications[name] = observers = [];
        if (!observers.Contains(observer)) observers.Add(observer);
    }

    public void RemoveObserver(Component observer, string name)
    {
        if (!notifications.TryGetValue(name, out var observers)) return;
        observers.Remove(observer);
        if (observers.Count == 0) notifications.Remove(name);
    }

    public void PostNotification(Component? sender, string name, Dictionary<string, object?>? data = null) =>
        PostNotification(new Notification(sender, name, data));

    public void PostNotification(Notification notification)
    {
        if (string.IsNullOrEmpty(notification.name) || !notifications.TryGetValue(notification.name, out var observers)) return;

        // observers that come or go during the post don't change who hears it
        var reached = new HashSet<SceneObject>();
        foreach (var observer in observers.ToArray())
        {
            if (observer == null) observers.Remove(observer!);
            else if (reached.Add(observer.Object)) observer.Object.Send(notification.name, notification);
        }
    }

    protected override void OnQuit() => isQuitting.Value = true;
}
