using System.Net;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Which method answers which path. A piece written as "*" stands for any one; a route that spells it out comes first.</summary>
public sealed class RouteTable
{
    const string Any = "*";

    readonly List<Route> routes = [];

    /// <summary>A route for players: the answer finds who asks in <see cref="ServerRequest.Player"/>.</summary>
    public void Add(string method, string path, Func<ServerRequest, JsonObject> answer) =>
        Add(new(method, Pieces(path), IsOpen: false, request => ServerReply.Of(answer(request))));

    /// <summary>A route that anybody may ask, without a secret.</summary>
    public void AddOpen(string method, string path, Func<ServerRequest, JsonObject> answer) =>
        Add(new(method, Pieces(path), IsOpen: true, request => ServerReply.Of(answer(request))));

    /// <summary>A file that anybody may GET.</summary>
    public void AddOpenFile(string path, string contentType, Func<ServerRequest, byte[]> answer) =>
        Add(new("GET", Pieces(path), IsOpen: true, request => new(answer(request), contentType)));

    internal static string[] Pieces(string path) => path.Split('/', StringSplitOptions.RemoveEmptyEntries);

    internal Route Find(string method, string[] path)
    {
        var known = routes.FindAll(route => Fits(route.Path, path));
        if (known.Count == 0) throw new Refusal(HttpStatusCode.NotFound, "There is nothing at this address.");
        return known.Where(route => route.Method == method).MinBy(route => route.Path.Count(Any))
            ?? throw new Refusal(HttpStatusCode.MethodNotAllowed, $"{method} is not possible here.");
    }

    void Add(Route added)
    {
        if (routes.Exists(route => route.Method == added.Method && route.Path.SequenceEqual(added.Path)))
            throw new InvalidOperationException($"The route {added.Method} /{string.Join('/', added.Path)} is given twice.");
        routes.Add(added);
    }

    static bool Fits(string[] pattern, string[] path) =>
        pattern.Length == path.Length && pattern.Zip(path).All(piece => piece.First == Any || piece.First == piece.Second);

    internal sealed record Route(string Method, string[] Path, bool IsOpen, Func<ServerRequest, ServerReply> Answer);
}
