using System.Text.Json.Nodes;
using SkiaSharp;

namespace Brightwin.Platform;

/// <summary>The server's share in the pretend social network: it notes who has signed in, and paints the accounts' pictures.</summary>
sealed class SocialNetworkRoutes : ServerFeature
{
    const int PictureSize = 256, LongestToken = 4000;

    protected internal override string[] Tables => ["CREATE TABLE network_links (player TEXT PRIMARY KEY REFERENCES players(id), since TEXT NOT NULL);"];

    protected internal override void AddRoutes(RouteTable routes)
    {
        routes.Add("POST", "/facebook/credentials", NoteLink);
        routes.AddOpenFile("/avatars/*/picture", "image/png", request => Snapshot(Server.Dice("snapshot/" + request.Path[1])));
    }

    /// <summary>The token itself is not kept.</summary>
    JsonObject NoteLink(ServerRequest request)
    {
        request.MustBeFrom(request.Text("user_id", 20));
        if (request.Text("access_token", LongestToken) == "") throw new Refusal("\"access_token\" is empty.");
        Database.Run("INSERT OR IGNORE INTO network_links (player, since) VALUES ($1, $2)", request.Player.Id, Now);
        return new() { ["success"] = true };
    }

    /// <summary>A round holiday picture of sun and mountains, measured in a square of 100.</summary>
    static byte[] Snapshot(Random dice)
    {
        var hue = dice.Next(360);
        using var surface = SKSurface.Create(new SKImageInfo(PictureSize, PictureSize));
        using var sky = SKShader.CreateLinearGradient(new(0, 10), new(0, 70), [SKColor.FromHsl(hue, 80, 55), SKColor.FromHsl((hue + 50) % 360, 95, 78)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = sky };
        using var round = SKPath.ParseSvgPathData("M50 7a42.5 42.5 0 1 0 .1 0z");
        var canvas = surface.Canvas;
        canvas.Scale(PictureSize / 100f);
        canvas.ClipPath(round, antialias: true);
        canvas.DrawRect(0, 0, 100, 100, paint);
        (paint.Shader, paint.Color) = (null, new(0xFFFFF4C0));
        canvas.DrawCircle(dice.Next(32, 68), 38, 13, paint);
        foreach (var (top, lightness) in new[] { (42, 42), (58, 28), (72, 16) })
        {
            using var range = SKPath.ParseSvgPathData($"M0 100V{top + 14}L{dice.Next(18, 34)} {top}L50 {top + 15}L{dice.Next(64, 82)} {top + 3}L100 {top + 18}V100z");
            paint.Color = SKColor.FromHsl((hue + 330) % 360, 55, lightness);
            canvas.DrawPath(range, paint);
        }
        using var image = surface.Snapshot();
        using var png = image.Encode();
        return png.ToArray();
    }
}
