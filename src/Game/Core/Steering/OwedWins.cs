namespace Brightwin;

/// <summary>What an engaged player is owed. The staff grant it, and outcome control pays it once.</summary>
public static class OwedWins
{
    static readonly PerGame<Owed> owed = new(() => new());

    sealed class Owed
    {
        public bool bigWin, tenfoldFreeSpins, wheelJackpot, wheelBoost;
        public int spinsToBigWin;
    }

    /// <summary>A big win comes within <see cref="engagementBigWinSpins"/>.</summary>
    public static ref bool engagementBigWin => ref owed.Value.bigWin;

    public static ref int engagementBigWinSpins => ref owed.Value.spinsToBigWin;

    /// <summary>The next round of free spins is led towards ten times the bet.</summary>
    public static ref bool engagement10XFreespin => ref owed.Value.tenfoldFreeSpins;

    /// <summary>Noted for the bonus wheel, which takes no account of it so far.</summary>
    public static ref bool engagementWheelJackpot => ref owed.Value.wheelJackpot;
    public static ref bool returningUserBonusWheelBoost => ref owed.Value.wheelBoost;
}
