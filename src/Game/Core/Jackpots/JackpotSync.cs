namespace Brightwin;

/// <summary>A pot that the player has won.</summary>
public sealed class JackpotClaim
{
    public string type = "", machine = "", value = "";
}

/// <summary>The claims that the server hasn't answered: until then it holds these pots full.</summary>
public sealed class JackpotClaims : StoredRecord<JackpotClaims>
{
    [Stored("jackpot_claims")] public List<JackpotClaim> untold = [];
}

/// <summary>Keeps the pots in step with the game server, reports wins to it and announces those of other players.</summary>
public static class JackpotSync
{
    const string Route = "/api/jackpots";

    /// <summary>The member id of a winner whom the server doesn't know: he counts as new every time.</summary>
    const string Nameless = "0";

    static readonly PerGame<Event> winners = new(() => new());
    static readonly PerGame<LatestReply> toldOfPots = new(() => new());

    /// <summary>Raised with one of the main pots when another player has won it.</summary>
    public static Event OnWinner => winners.Value;

    /// <summary>The server answers only players whom it knows.</summary>
    static JsonApiRequester? Server => App.ApiRequester is { } server && !ServerSecret.MustRegister ? server : null;

    /// <summary>Tells of the pots that the player has won, as far as the server hasn't answered that yet, and asks for all.</summary>
    public static void SyncJackpots()
    {
        foreach (var claim in JackpotClaims.Current.untold.ToList()) Tell(claim);
        Ask();
    }

    static void Ask()
    {
        var request = LatestReply.Ask();
        Server?.DoGet(Route, (_, reply) =>
        {
            if (reply is not null && toldOfPots.Value.Takes(request)) requestResponse(reply);
        });
    }

    /// <summary>Takes the pots of a reply, all or none.</summary>
    public static void requestResponse(Dictionary<string, object?>? response)
    {
        var reply = new JsonDictionary(response);
        if (!reply.getBool("success") || JackpotPots.Current is not { } pots) return;

        var told = pots.All.Where(pot => pot.IsMain || reply.Contains(pot.WireType)).Select(pot => Read(pot, reply)).ToList();
        if (told.Contains(null)) return;

        var newlyWon = told.Where(report => report!.HasNewWinner).Select(report => report!.Pot).ToList();
        foreach (var (pot, value, factors, winner) in told.OfType<PotReport>())
            (pot.BaseValue, pot.Factors, pot.LastWin) = (pot.AwaitsClaim ? pot.BaseValue : value, factors, winner ?? pot.LastWin);
        pots.SetRate(reply.getFloat("inc_rate", JackpotPots.UsualRate));

        foreach (var pot in newlyWon)
            if (pot.IsMain && pot.LastWin.MemberId != App.Player.id) OnWinner.Raise(pot);
        JackpotRecords.StoreJackpots(pots);
    }

    /// <summary>The claim is stored with the payment, and told again until it has arrived: the game may be closed over the win, or offline.</summary>
    internal static void Report(ProgressiveJackpot pot, decimal value)
    {
        var claim = new JackpotClaim { type = pot.WireType, machine = SlotMachine.Current.title, value = StoredText.Of(value) };
        JackpotClaims.Current.untold.RemoveAll(earlier => earlier.type == claim.type);
        JackpotClaims.Current.untold.Add(claim);
        // a spin is paid without a full save
        StoredFields.Save(JackpotClaims.Current);
        Tell(claim);
    }

    static void Tell(JackpotClaim claim)
    {
        Server?.DoPost(Route, new Dictionary<string, object?>
        {
            ["user_id"] = App.Player.id,
            ["machine_name"] = claim.machine,
            ["type"] = claim.type,
            ["value"] = claim.value,
        }, (_, reply) =>
        {
            if (reply is null || !JackpotClaims.Current.untold.Remove(claim)) return;
            // an answer from before the claim would fill the pot again
            toldOfPots.Value.Change();
            Ask();
        });
    }

    /// <summary>Null when the reply lacks the pot or gives it figures that no pot can have.</summary>
    static PotReport? Read(ProgressiveJackpot pot, JsonDictionary reply)
    {
        if (reply.getDictionary(pot.WireType) is not { } members) return null;
        var told = new JsonDictionary(members);
        var value = Figure("value");
        var factors = new JackpotFactors(Figure("default"), Figure("inc_min"), Figure("inc_max"), Figure("max"));
        return JackpotRecords.AreSound(value, factors) ? new(pot, value, factors, WinnerOf(told)) : null;

        decimal Figure(string key) => StoredText.TryDecimal(told.getSafeString(key, "0"), out var figure) ? figure : -1;
    }

    static JackpotWinner? WinnerOf(JsonDictionary pot)
    {
        if (pot.getDictionary("last_win_membership") is not { Count: > 0 } members) return null;
        var winner = new JsonDictionary(members);
        return new(winner.getString("name")!, winner.getString("m_id")!, winner.getInt("avatar", 1), pot.getDecimal("last_win_value"),
            pot.getString("last_win_machine")!, winner.getString("fbid")!, pot.getInt("last_win_time"));
    }

    sealed record PotReport(ProgressiveJackpot Pot, decimal Value, JackpotFactors Factors, JackpotWinner? Winner)
    {
        public bool HasNewWinner => Winner is { MemberId: var id } && (id is "" or Nameless || id != Pot.LastWin.MemberId);
    }
}
