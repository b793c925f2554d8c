namespace Brightwin.Desktop;

/// <summary>The notifications that the game has posted since the script last did something to it.</summary>
sealed class Heard
{
    readonly List<string> names = [];

    public event Action<string>? Posted;

    public void Listen()
    {
        names.Clear();
        if (NotificationCenter.DefaultCenter is not { } center) return;
        center.Posted += note =>
        {
            names.Add(note.name);
            Posted?.Invoke(note.name);
        };
    }

    /// <summary>What was heard counts on, whatever the script does.</summary>
    public bool IsKept { get; set; }

    public void Clear()
    {
        if (!IsKept) names.Clear();
    }

    public bool Has(string name) => names.Contains(name);

    /// <summary>True when the notification was posted; what came before it then counts no more.</summary>
    public bool Take(string name)
    {
        var at = names.IndexOf(name);
        if (at < 0) return false;
        names.RemoveRange(0, at + 1);
        return true;
    }
}
