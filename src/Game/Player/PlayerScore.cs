namespace Brightwin;

/// <summary>The front through which the game adds and removes credits.</summary>
public sealed class PlayerScore
{
    static readonly PerGame<PlayerScore> instance = new(() => new PlayerScore());

    public static PlayerScore Instance => instance.Value;

    public void AddCredits(decimal amount, string source) => App.Player.credits += amount;

    public void RemoveCredits(decimal amount) => App.Player.credits = Math.Max(App.Player.credits - amount, 0);
}
