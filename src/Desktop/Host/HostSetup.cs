using Brightwin.Painting;

namespace Brightwin.Desktop;

/// <summary>How a game is run.</summary>
public sealed record HostSetup
{
    /// <summary>Where the player's files lie; none = nothing outlives the run.</summary>
    public string DataFolder { get; init; } = "";

    /// <summary>Lets the host own all time and chance, so that a run is the same every time.</summary>
    public ulong? Seed { get; init; }

    /// <summary>Name of the <see cref="GameVariant"/> that is played.</summary>
    public string Variant { get; init; } = GameVariant.Shipped;

    /// <summary>The server greets a new player with a gift; scripts, pictures and measurements begin in a quiet lobby.</summary>
    public bool Welcomes { get; init; }

    /// <summary>This device counts as one of the maker's: the staff's tools are there, and the server takes their resets.</summary>
    public bool Staff { get; init; }

    /// <summary>The content that is played; none = the program's own.</summary>
    public ContentFolder? Content { get; init; }

    /// <summary>Plays the sounds; without one they only take their time.</summary>
    public Speaker? Speaker { get; init; }

    /// <summary>Games that run side by side can share one.</summary>
    public Painter Painter { get; init; } = new(Folders.Paintings);
}
