using System.Globalization;

namespace Brightwin.Platform;

/// <summary>Greets each device once with a notice, an award and a letter, however often it registers.</summary>
public sealed class WelcomeGift : ServerFeature
{
    /// <summary>The host sets it to suit the game's economy; without credits nobody is greeted.</summary>
    public decimal Credits { get; set; }

    protected internal override string[] Tables => ["CREATE TABLE welcomed (device TEXT PRIMARY KEY);"];

    internal void Greet(ServerPlayer player)
    {
        if (Credits <= 0 || Database.Run("INSERT OR IGNORE INTO welcomed SELECT device FROM players WHERE id = $1", player.Id) == 0) return;
        var deliveries = Server.Feature<ServerDeliveries>();
        deliveries.AddNotice(player.Id, "welcome_notice", localize: true);
        deliveries.AddAward(player.Id, "credits", Credits.ToString(CultureInfo.InvariantCulture));
        Server.Feature<Inbox>().Send(Population.SupportId, Server.Feature<Population>().Of(player).Id,
            "Welcome! Messages and gifts arrive here. This one is on the house.", "chances", "1");
    }
}
