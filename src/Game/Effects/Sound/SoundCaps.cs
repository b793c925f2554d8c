namespace Brightwin;

/// <summary>The kinds of short sounds. Only so many of one kind are heard at once, so what matters has a kind of its own.</summary>
public static class SoundCaps
{
    /// <summary>Windows and controls.</summary>
    public const string Ui = "UI";

    /// <summary>What a machine's features say.</summary>
    public const string Feature = "feature";

    /// <summary>Whatever is won, from a few credits to a new level.</summary>
    public const string Win = "win";

    // no reel is left out when all of them stop together
    static readonly string[] stops = [.. Enumerable.Range(0, 16).Select(reel => "stop " + reel)], landings = [.. Enumerable.Range(0, 16).Select(reel => "landing " + reel)];

    /// <summary>What is won or begins on the reels makes way for more of the same sound at most, never for another one.</summary>
    public static string For(Waveform clip, string kind) => kind is Win or Feature ? clip.Name : kind;

    public static string StopOf(int reel) => stops[reel % stops.Length];

    /// <summary>The symbol that is heard as that reel stops.</summary>
    public static string LandingOn(int reel) => landings[reel % landings.Length];
}
