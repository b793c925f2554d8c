namespace Brightwin;

/// <summary>Tells whether the game is on its way out: singletons make themselves no more then.</summary>
public static class Quitting
{
    static readonly PerGame<bool> begun = new(false);

    public static bool HasBegun => begun.Value;

    public static void Begin() => begun.Value = true;
}
