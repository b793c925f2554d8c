using System.Globalization;

namespace Brightwin.Desktop;

/// <summary>How long the frames of a script last: never quite the same, as on a player's computer, and yet the same in every run.</summary>
sealed class FramePace
{
    /// <summary>For long runs: frames a second, a number that makes them uneven in another way, and "stalls", such as "144 7 stalls".</summary>
    const string Setting = "BRIGHTWIN_FRAMES";

    const float Unevenness = 0.3f, SecondsBetweenStalls = 10, ShortestStall = 0.5f, LongestStall = 3;

    readonly Random chance;
    readonly float usual = GameHost.Frame;
    readonly bool stalls;

    public FramePace(ulong seed)
    {
        var words = DriveScript.Words(Environment.GetEnvironmentVariable(Setting) ?? "");
        if (words.Length > 0) usual = 1 / DriveScript.Number(words[0]);
        var manner = words.Length > 1 ? int.Parse(words[1], CultureInfo.InvariantCulture) : 0;
        stalls = words.Contains("stalls");
        chance = new(unchecked((int)seed * 1000 + manner));
        Next = Draw();
    }

    /// <summary>Seconds of the frame to come.</summary>
    public float Next { get; set; }

    public float Take()
    {
        var length = Next;
        Next = Draw();
        return length;
    }

    float Draw()
    {
        if (stalls && chance.NextSingle() < usual / SecondsBetweenStalls) return Between(ShortestStall, LongestStall);
        return usual * Between(1 - Unevenness, 1 + Unevenness);
    }

    float Between(float least, float most) => least + chance.NextSingle() * (most - least);
}
