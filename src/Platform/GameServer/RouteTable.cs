/*
 * Keeps routes in the order they were added and matches path before method, which tells an unknown
 * path (404) from a wrong method (405).
 */
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Which method answers which path. A piece written as "*" stands for any one.</summary>
public sealed class RouteTable
{
    readonly List<(string Method, string[] Path, Func<ServerRequest, JsonObject> Answer)> routes = [];

    public void Add(string method, string path, Func<ServerRequest, JsonObject> answer) =>
        routes.Add((method, path.Split('/', StringSplitOptions.RemoveEmptyEntries), answer));

    public Func<ServerRequest, JsonObject> Find(string method, string[] path)
    {
        var known = routes.FindAll(route => Fits(route.Path, path));
        if (known.Count == 0) throw new Refusal(404, "There is nothing at this address.");
        // The earliest added match wins; with none, Find gives a default tuple whose Answer is
        // null.
        var found = known.Find(route => route.Method == method);
        return found.Answer ?? throw new Refusal(405, $"{method} is not possible here.");
    }

    /// <summary>
    /// Zip would ignore surplus pieces, hence the length check.
    /// </summary>
    static bool Fits(string[] pattern, string[] path) =>
        pattern.Length == path.Length && pattern.Zip(path).All(piece => piece.First == "*" || piece.First == piece.Second);
}
