namespace Brightwin;

/// <summary>What may come to a player who hasn't asked for it. Whoever brings it asks <see cref="Interruptions.MayCome"/> first.</summary>
[Flags]
public enum Unasked
{
    None = 0,

    /// <summary>Banners and full-screen ads.</summary>
    Ads = 1,

    /// <summary>The cards of the device's reminders.</summary>
    Reminders = 2,

    /// <summary>The bonus wheel, before the lobby and on the way back to it.</summary>
    BonusWheel = 4,

    /// <summary>Missions, goals and achievements speak up; they count all the same.</summary>
    Goals = 8,

    /// <summary>Sales in the lobby, over a machine and out of credits, and the weekend's window.</summary>
    Sales = 16,

    /// <summary>The multiplier wheel after a big win, the recoup offer, insurance, and the timed challenge.</summary>
    SecondChances = 32,

    /// <summary>The invitation to a first club.</summary>
    Clubs = 64,

    /// <summary>The question for a rating after a big win.</summary>
    Rating = 128,

    All = Ads | Reminders | BonusWheel | Goals | Sales | SecondChances | Clubs | Rating,
}

/// <summary>Says what may interrupt the player: all of it, but under scripts and tests and for pictures only what they want.</summary>
public static class Interruptions
{
    static readonly PerGame<Unasked> wanted = new(Unasked.All);

    public static ref Unasked Wanted => ref wanted.Value;

    public static bool MayCome(this Unasked kind) => (Wanted & kind) != 0;
}
