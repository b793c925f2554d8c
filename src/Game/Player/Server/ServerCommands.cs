namespace Brightwin;

/// <summary>
/// What the server may have done by an award of the kind "command". Whatever isn't listed here is ignored: a name from
/// outside finds no class and no method.
/// </summary>
static class ServerCommands
{
    static readonly IReadOnlyDictionary<(string Target, string Operation), Action<List<object?>>> allowed =
        new Dictionary<(string, string), Action<List<object?>>>
        {
            [(nameof(ServerHandler), nameof(ServerHandler.SendServerUpdate))] = SendCopy,
        };

    /// <param name="command">An object with "cmd" for the target, "mtd" for the operation and "prms" for its arguments.</param>
    public static void Run(string command)
    {
        var read = new JsonDictionary(Json.Deserialize(command) as Dictionary<string, object?>);
        if (allowed.TryGetValue((read.getString("cmd")!, read.getString("mtd")!), out var run)) run(read.getList("prms") ?? []);
    }

    static void SendCopy(List<object?> arguments)
    {
        if (arguments is [int kind]) ServerHandler.Instance.SendServerUpdate(kind);
    }
}
