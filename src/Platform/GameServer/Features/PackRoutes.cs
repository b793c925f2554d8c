using System.Net;

namespace Brightwin.Platform;

/// <summary>Hands out the packs of machines, machine types and events, made on request. A name is only ever compared with the known ones.</summary>
sealed class PackRoutes : ServerFeature
{
    const string Zip = "application/zip", Machines = "machines/", Events = "events/";

    ContentFolder Content => Server.Content ?? ContentFolder.Own;

    /// <summary>The machines that aren't built in, and their types.</summary>
    IEnumerable<string> MachinePacks => Content.Paths
        .Where(path => path.StartsWith(Machines, StringComparison.Ordinal) && Content.FieldOf(path, "downloadOnly") == "true")
        .SelectMany(path => new[] { Content.FieldOf(path, "levelName"), Content.FieldOf(path, "machineType") })
        .OfType<string>();

    protected internal override void AddRoutes(RouteTable routes)
    {
        routes.AddOpenFile("/game/*/*/*", Zip, MachinePack);
        routes.AddOpenFile("/events/*/*", Zip, EventPack);
    }

    byte[] MachinePack(ServerRequest request)
    {
        var wanted = NameIn(request);
        var name = MachinePacks.FirstOrDefault(known => known.Equals(wanted, StringComparison.OrdinalIgnoreCase)) ?? throw Unknown();
        return Pack(name, Content.Paths.Where(path => ContentPack.BelongsTo(path, name)));
    }

    byte[] EventPack(ServerRequest request)
    {
        var name = NameIn(request);
        var paths = Content.Paths.Where(path => path.StartsWith($"{Events}{name}/", StringComparison.Ordinal)).ToList();
        return paths.Count > 0 ? Pack(name, paths) : throw Unknown();
    }

    byte[] Pack(string name, IEnumerable<string> paths) => ContentPack.Zip(Content, paths, $"{name}, packed {Now:u}");

    /// <summary>An address ends with the folder of the content's version, and the pack.</summary>
    static string NameIn(ServerRequest request) =>
        request.Path is [.., ['v', _, ..] folder, var file] && folder.Skip(1).All(char.IsAsciiDigit) && file.EndsWith(ContentPack.Extension, StringComparison.Ordinal)
            ? file[..^ContentPack.Extension.Length]
            : throw Unknown();

    static Refusal Unknown() => new(HttpStatusCode.NotFound, "There is no such pack.");
}
