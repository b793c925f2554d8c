namespace Brightwin;

/// <summary>Which app of the maker's this build is.</summary>
public static class GlobalGameNames
{
    static readonly PerGame<GameNames> current = new(GameNames.Tessera);

    public enum GameNames
    {
        Classic = 0,

        /// <summary>The family of games that share one build.</summary>
        Tessera = 4,
    }

    public static ref GameNames currentGame => ref current.Value;

    public static int getNumberOfGames() => Enum.GetValues<GameNames>().Length;
}

/// <summary>The members of the game family.</summary>
public static class TesseraGames
{
    public enum GameNames
    {
        None = 0,
        Brightwin = 4,
        Other = 6,
    }
}
