using System.Globalization;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Greets each device once with an award and a letter, however often it registers.</summary>
public sealed class WelcomeGift : ServerFeature
{
    public bool IsOn { get; set; }

    protected internal override string[] Tables => ["CREATE TABLE welcomed (device TEXT PRIMARY KEY);"];

    internal void Greet(ServerPlayer player)
    {
        if (!IsOn || !Note(player)) return;
        Server.Feature<ServerDeliveries>().AddAward(player.Id, "credits", Server.Figures.WelcomeCredits.ToString(CultureInfo.InvariantCulture));
        Server.Feature<Inbox>().Send(Population.SupportId, Server.Feature<Population>().Of(player).Id,
            "Welcome! Messages and gifts arrive here. This one is on the house.", "chances", "1");
    }

    /// <summary>
    /// A device registers. While nobody has sent his record from it, the answer to an earlier registration was lost, and with it the gift.
    /// </summary>
    internal void Expect(string device) =>
        Database.Run("DELETE FROM welcomed WHERE device = $1 AND NOT EXISTS (SELECT 1 FROM players WHERE device = $1 AND record <> '{}')", device);

    /// <summary>Notes that his device has been greeted; false when that was known. The game remembers it too, should these records be lost.</summary>
    internal bool Note(ServerPlayer player) =>
        Database.Run("INSERT OR IGNORE INTO welcomed (device) SELECT device FROM players WHERE id = $1", player.Id) > 0;

    protected internal override void AddToUserReply(ServerPlayer player, JsonObject reply) => reply["user"]!["welcomed"] =
        Database.Read("SELECT 1 FROM welcomed JOIN players USING (device) WHERE id = $1", _ => true, player.Id).Count > 0;
}
