namespace Brightwin;

/// <summary>
/// What the player has gained since the server's latest reply, start by start. Its record may be ahead of ours, after a damaged
/// file or a restored backup: then whatever he has bought and won meanwhile comes on top of it. It holds the gains of the starts
/// that it has heard of already.
/// </summary>
sealed class GainsBeforeReply : StoredRecord<GainsBeforeReply>
{
    /// <summary>The oldest of more count as one.</summary>
    const int MostStarts = 30;

    [Stored("starts_unanswered")] List<PlayerStart> unanswered = [];

    /// <summary>Names the latest starts. The server keeps them with the record.</summary>
    [Stored("starts")] public List<string> starts = [];

    public void Begin(Player player)
    {
        var start = PlayerStart.Of(player, Guid.NewGuid().ToString("N")[..12]);
        starts = [.. starts.Append(start.Id).TakeLast(MostStarts)];
        unanswered.Add(start);
        if (unanswered.Count > MostStarts) unanswered.RemoveAt(1);
    }

    /// <summary>The server has answered, and knows the player as he is.</summary>
    public void End() => unanswered = [];

    /// <summary>The next reply brings another progress, and of this one only so many credits go with the player.</summary>
    public void EndBut(decimal credits, Player player) =>
        unanswered = [PlayerStart.Of(player, "") with { Credits = Math.Max(0, player.credits - credits) }];

    /// <param name="heard">The starts that the server's record names.</param>
    public PlayerStart Of(Player player, List<string> heard)
    {
        var gained = new PlayerStart("", 0, 0, 0, 0);
        var end = PlayerStart.Of(player, "");
        foreach (var start in Enumerable.Reverse(unanswered))
        {
            if (!heard.Contains(start.Id)) gained = gained.Plus(end, start);
            end = start;
        }
        return new("", Math.Max(0, gained.Credits), Math.Max(0, gained.Spent), Math.Max(0, gained.Purchases), Math.Max(0, gained.VipPoints));
    }
}

/// <summary>What the player has when the game begins; or the sum of what he has gained after that.</summary>
/// <param name="Spent">In dollars.</param>
sealed record PlayerStart(string Id, decimal Credits, float Spent, int Purchases, int VipPoints)
{
    public static PlayerStart Of(Player player, string id) => new(id, player.credits, player.TotalPurchase, player.NumPurchase, player.VipPonts);

    public PlayerStart Plus(PlayerStart end, PlayerStart start) => new(
        Id, Credits + end.Credits - start.Credits, Spent + end.Spent - start.Spent, Purchases + end.Purchases - start.Purchases, VipPoints + end.VipPoints - start.VipPoints);
}
