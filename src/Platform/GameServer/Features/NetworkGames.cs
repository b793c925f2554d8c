using System.Text.Json.Nodes;
using SkiaSharp;

namespace Brightwin.Platform;

/// <summary>The maker's other games, all pretend, with their icons. Each Monday the next one is promoted.</summary>
sealed class NetworkGames : ServerFeature
{
    const int IconSize = 192, DaysInWeek = 7;

    public static readonly IReadOnlyList<OtherGame> All =
    [
        new("Brightwin Bingo", "example.brightwin.bingo", "bingo.png", 0xFF38B6FF, 0xFF1636A8, "M50 18a32 32 0 1 0 .1 0zM50 32a18 18 0 1 0 .1 0zM50 42a8 8 0 1 0 .1 0z"),
        new("Brightwin Solitaire", "example.brightwin.solitaire", "solitaire.png", 0xFF4FD66A, 0xFF0B5E34, "M50 16Q80 42 80 56C80 72 60 74 53 64L58 84H42L47 64C40 74 20 72 20 56Q20 42 50 16z"),
        new("Brightwin Gems", "example.brightwin.gems", "gems.png", 0xFFFF6FC4, 0xFF7A1398, "M32 24H68L84 42H16zM16 46H36L48 82zM40 46H60L50 80zM64 46H84L52 82z"),
    ];

    /// <param name="Emblem">The outline on its icon, in a square of 100.</param>
    public sealed record OtherGame(string Name, string Package, string Asset, uint Top, uint Bottom, string Emblem);

    protected internal override void AddRoutes(RouteTable routes)
    {
        routes.Add("GET", "/api/network_games", List);
        routes.AddOpenFile("/network_games/*", "image/png", Icon);
    }

    JsonObject List(ServerRequest request)
    {
        if (request.Text("platform", 1) != "a") throw new Refusal("\"platform\" must be \"a\".");
        // day 0 was a Monday
        var week = DateOnly.FromDateTime(Now).DayNumber / DaysInWeek;
        var promoted = Describe(All[week % All.Count]);
        promoted["include_purchasers"] = true;
        return new() { ["network_games"] = new JsonArray([.. All.Select(Describe)]), ["network_promos"] = new JsonArray(promoted) };
    }

    static JsonObject Describe(OtherGame game) => new() { ["name"] = game.Name, ["package_name"] = game.Package, ["asset"] = game.Asset };

    static byte[] Icon(ServerRequest request)
    {
        const float side = 100, corner = 20;
        var game = All.FirstOrDefault(one => one.Asset == request.Path[^1]) ?? throw new Refusal("There is no such icon.");
        using var surface = SKSurface.Create(new SKImageInfo(IconSize, IconSize));
        using var shade = SKShader.CreateLinearGradient(new(0, 0), new(0, side), [new SKColor(game.Top), new SKColor(game.Bottom)], SKShaderTileMode.Clamp);
        using var ground = new SKPaint { Shader = shade, IsAntialias = true };
        using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var emblem = SKPath.ParseSvgPathData(game.Emblem);
        emblem.FillType = SKPathFillType.EvenOdd;
        surface.Canvas.Scale(IconSize / side);
        surface.Canvas.DrawRoundRect(0, 0, side, side, corner, corner, ground);
        surface.Canvas.DrawPath(emblem, white);
        using var image = surface.Snapshot();
        using var png = image.Encode();
        return png.ToArray();
    }
}
