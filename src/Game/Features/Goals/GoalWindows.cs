namespace Brightwin;

/// <summary>Whether missions, goals and achievements speak up by themselves.</summary>
public static class GoalWindows
{
    static readonly PerGame<bool> comeUnasked = new(true);

    /// <summary>Off only in games that nobody watches, and for scripts and pictures that are about something else; progress counts all the same.</summary>
    public static bool ComeUnasked { get => comeUnasked.Value; set => comeUnasked.Value = value; }
}
