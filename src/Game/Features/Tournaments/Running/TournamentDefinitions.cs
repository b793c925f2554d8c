using static Brightwin.TournamentValues;

namespace Brightwin;

/// <summary>The tournaments that the game server holds. When it doesn't answer, its last list stands in.</summary>
public sealed class TournamentDefinitions(Action changed)
{
    const string Route = "/api/sim_tournaments?v=3&platform=a", cachekey = "SimCachedDefsV2", What = "tournament definitions";

    bool isAsking, isAnswered;

    public IReadOnlyList<SimTournamentDef> tourneyDefs { get; private set; } = [];

    /// <summary>How many of them start with a higher prize than the one of this name.</summary>
    public int CountAbove(string name)
    {
        var prize = tourneyDefs.FirstOrDefault(definition => definition.name == name)?.initialPrize ?? 0;
        return tourneyDefs.Count(definition => definition.initialPrize > prize);
    }

    /// <summary>Asks the server, until it has named some in this run: it has none for a player of a low level.</summary>
    public void Request()
    {
        if (isAsking || isAnswered) return;
        isAsking = true;
        if (ServerSecret.MustRegister || App.ApiRequester is not { } server) requestResponse("", null);
        else server.DoGet(Route, requestResponse);
    }

    public void requestResponse(string method, Dictionary<string, object?>? data)
    {
        isAsking = false;
        var reply = new JsonDictionary(data);
        var entries = reply.getBool("success") ? reply.getList("tournaments") : null;
        var read = Readable(entries ?? [], What, Read);

        if (read.Count > 0 || entries is [])
        {
            isAnswered = read.Count > 0;
            Prefs.SetString(cachekey, Json.Serialize(entries));
            Take(read);
        }
        else if (tourneyDefs.Count == 0)
        {
            Take(Stored(cachekey, What, Read));
        }
    }

    static SimTournamentDef Read(object? entry)
    {
        var definition = new SimTournamentDef();
        definition.loadDefObject(Items(entry));
        return definition;
    }

    void Take(List<SimTournamentDef> definitions)
    {
        tourneyDefs = definitions;
        changed();
    }
}
