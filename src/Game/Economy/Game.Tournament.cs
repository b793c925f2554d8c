namespace Brightwin;

/// <summary>What the spin controller and the credits front must know of a tournament.</summary>
public sealed partial class Game
{
    static readonly PerGame<bool> inTournament = new(false);
    static readonly PerGame<int> spinsLeft = new(0);
    static readonly PerGame<TourneyPlayer> ownEntry = new(() => new());

    /// <summary>Spins cost tournament spins, and wins count as score.</summary>
    public static ref bool tournamentMode => ref inTournament.Value;

    public static ref int tournamentSpins => ref spinsLeft.Value;

    public static TourneyPlayer tournamentPlayer => ownEntry.Value;

    /// <summary>A player's entry in a tournament.</summary>
    public sealed class TourneyPlayer
    {
        public int id = -1;
        public decimal score;
    }
}
