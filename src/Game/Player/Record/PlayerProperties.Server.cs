namespace Brightwin;

public sealed partial class PlayerProperties
{
    /// <summary>What features add to the record that the server gets, and take from the one that it gives.</summary>
    internal static readonly StepTable<PlayerProperties, Dictionary<string, object?>> told = new("the server is told of the player");
    internal static readonly StepTable<PlayerProperties, ServerRecord> taken = new("the server's record is taken");

    /// <summary>True once progress was restored from another device.</summary>
    [Stored("imported_user")] public bool Imported;

    /// <summary>The support id of the restored record.</summary>
    [Stored("imported_user_old_support_id")] public string OldSupportId = "";

    /// <summary>The balance right after the restore.</summary>
    [Stored("imported_last_transfer")] public decimal coinsLastTransfer;

    /// <summary>Adds the properties' part of what the server gets.</summary>
    public void Encode(Dictionary<string, object?> user)
    {
        user["season_gift"] = SeasonGift;
        user["gdpr_consent"] = gdprConsent;
        if (machine_scores.Count > 0) user["machine_scores"] = Json.Serialize(machine_scores);
        if (SyncJackpot != -1) user["jackpot"] = StoredText.Of(SyncJackpot);
        user["last_more_games"] = StoredText.Of(last_more_games_bonus);
        user["vip_unlocked_machines"] = new List<string>(vip_unlocked_machines);
        user["favorite_machines"] = new List<string>(favorite_machines);
        user["last_vip_gift_collected"] = StoredText.Of(last_vip_gift_collected);
        user["fb_access_token"] = fb_access_token;
        user["keys"] = keys;
        user["nrng_times"] = PlayStatistics.Current.TotalNRNGTimes;
        told.Run(this, user);
    }

    /// <summary>Takes what is taken from every reply: dates still unset here, and the economy version.</summary>
    public void UpdateData(ServerRecord server)
    {
        var now = DateTimeCheat.UtcNow;
        if (last_more_games_bonus == Unset)
            last_more_games_bonus = server.TryText("last_more_games", out var games) && StoredText.TryDate(games, out var date) ? date : now.AddDays(-1);
        if (last_vip_gift_collected == Unset && server.TryText("last_vip_gift_collected", out var gift))
            last_vip_gift_collected = StoredText.TryDate(gift, out var collected) ? collected : now;
        if (server.TryInt("keys", out var version)) keys = Math.Max(version, Economy.currentEconVersion);
    }

    /// <summary>Takes the server's record of the player.</summary>
    public void Update(ServerRecord server)
    {
        UpdateData(server);
        if (server.TryTexts("vip_unlocked_machines", out var unlocked)) vip_unlocked_machines = [.. unlocked.Union(vip_unlocked_machines)];
        if (server.TryTexts("favorite_machines", out var favorites)) favorite_machines = favorites;
        if (server.TryInt("season_gift", out var season)) SeasonGift = Math.Max(SeasonGift, season);
        // a progress from where nobody is asked has none, while this player has given his
        gdprConsent |= server.TryFlag("gdpr_consent", out var consent) && consent;
        taken.Run(this, server);
        NotificationCenter.Post(News.OnServerDataReceived);
    }
}
