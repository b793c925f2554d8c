using System.Net;

namespace Brightwin.Platform;

/// <summary>Hands out the packs of machines, machine types and events, made on request. A name is only ever compared with the known ones.</summary>
sealed class PackRoutes : ServerFeature
{
    const string Zip = "application/zip", Machines = "machines/", Events = "events/";

    ContentFolder Content => Server.Content ?? ContentFolder.Own;

    /// <summary>The machines that aren't built in, and their types.</summary>
    IEnumerable<string> MachinePacks => Content.Paths
        .Where(path => path.StartsWith(Machines, StringComparison.Ordinal) && Field(path, "downloadOnly") == "true")
        .SelectMany(path => new[] { Field(path, "levelName"), Field(path, "machineType") })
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

    /// <summary>A value of a catalogue entry, or of the one that it is like.</summary>
    string? Field(string path, string name) => Content.Find(path) is { } entry ? entry[name] ?? (entry["like"] is { } model ? Field(model, name) : null) : null;

    static Refusal Unknown() => new(HttpStatusCode.NotFound, "There is no such pack.");
}
