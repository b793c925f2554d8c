using System.Net;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>The server's share in the pretend social network: it notes who has signed in, and has the accounts' pictures.</summary>
public sealed class SocialNetworkRoutes : ServerFeature
{
    const int LongestToken = 4000;

    /// <summary>Makes an account's picture, as a PNG file. The host sets it; without it there are none, and the avatars stay.</summary>
    public Func<Random, byte[]>? Portrait { get; set; }

    protected internal override string[] Tables => ["CREATE TABLE network_links (player TEXT PRIMARY KEY REFERENCES players(id), since TEXT NOT NULL);"];

    protected internal override void AddRoutes(RouteTable routes)
    {
        routes.Add("POST", "/facebook/credentials", NoteLink);
        routes.AddOpenFile("/avatars/*/picture", "image/png", PictureOf);
    }

    /// <summary>The token itself is not kept.</summary>
    JsonObject NoteLink(ServerRequest request)
    {
        request.MustBeFrom(request.Text("user_id", 20));
        if (request.Text("access_token", LongestToken) == "") throw new Refusal("\"access_token\" is empty.");
        Database.Run("INSERT OR IGNORE INTO network_links (player, since) VALUES ($1, $2)", request.Player.Id, Now);
        return new() { ["success"] = true };
    }

    byte[] PictureOf(ServerRequest request) =>
        Portrait?.Invoke(Server.Dice("portrait/" + request.Path[1])) ?? throw new Refusal(HttpStatusCode.NotFound, "There are no pictures.");
}
