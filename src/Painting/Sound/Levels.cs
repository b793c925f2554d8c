namespace Brightwin.Painting;

/// <summary>How loud each kind of sound is beside the others: its loudest 0.4 seconds in LUFS, for music all of it.</summary>
static class Levels
{
    /// <summary>It never rests, so it stays below all that the player does; in the lobby he reads and chooses.</summary>
    public const double Music = -22, QuietMusic = -25;

    /// <summary>What goes on for long, or comes several times a second.</summary>
    public const double Rattle = -28, Click = -27, Soft = -25;

    /// <summary>What a spin always brings is softer than any win, or a loss would sound like one.</summary>
    public const double ReelStop = -23, Landing = -23, Chime = -22;

    /// <summary>What is waited for mostly doesn't come.</summary>
    public const double Tension = -22.5;

    /// <summary>Something special begins, which may bring nothing: with the reels that stop meanwhile it stays below a win of one bet.</summary>
    public const double Event = -21;

    /// <summary>Each win is heard above the smaller ones.</summary>
    public const double TinyWin = -20, SmallWin = -18, MiddleWin = -15.5, BigWin = -13, Jackpot = -11.5;
}
