using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>What a new player is given. The secret and the link code are told this once; the server keeps only their hashes.</summary>
sealed record Registration(string Id, string Secret, string Support, string LinkCode);

/// <summary>The players' records, and what is waiting to be delivered to them.</summary>
public sealed class ServerPlayers
{
    const int SecretLength = 43;
    const int LinkRounds = 20_000;
    const string LinkLetters = "23456789ABCDEFGHJKLMNPQRSTUVWXYZ";

    readonly Lazy<ServerDatabase> opened;

    internal ServerPlayers(Lazy<ServerDatabase> database) => opened = database;

    ServerDatabase Database => opened.Value;

    /// <summary>Grants something with the player's next flush.</summary>
    public void AddAward(string player, string kind, string amount) =>
        Deliver(player, "awards", new() { ["kind"] = kind, ["amount"] = amount });

    /// <summary>Shows the player a text after the next flush.</summary>
    /// <param name="prompt">"OK", "CLOSE" or "OK_CLOSE".</param>
    public void AddNotice(string player, string text, string prompt = "OK", bool localize = false) =>
        Deliver(player, "notices", new() { ["msg"] = text, ["ack"] = prompt, ["loc"] = localize });

    /// <summary>The fields kept for a player, or null when there is no such player.</summary>
    public JsonObject? Record(string player) =>
        Database.Do(db => db.Read("SELECT record FROM players WHERE id = $1", row => Parse(row.GetString(0)), player)).FirstOrDefault();

    internal Registration Register(string device, string bucket, JsonObject properties)
    {
        var id = RandomNumberGenerator.GetInt32(100_000_000, int.MaxValue).ToString(CultureInfo.InvariantCulture);
        return Database.Do(db => Insert(db, id, NewSecret(), device, bucket, properties));
    }

    /// <summary>After a loss of the server's records: takes a player in again under the id and secret that the client still has.</summary>
    internal Registration? TakeInAgain(string player, string secret, string device, string bucket, JsonObject properties)
    {
        if (player.Length > 10 || !player.All(char.IsAsciiDigit) || secret.Length != SecretLength) return null;
        return Database.Do(db => db.Read("SELECT 1 FROM players WHERE id = $1", _ => 1, player).Count > 0 ? null : Insert(db, player, secret, device, bucket, properties));
    }

    /// <summary>Refuses whoever doesn't hold the player's secret.</summary>
    internal void Authorize(string player, string secret)
    {
        var known = Database.Do(db => db.Read("SELECT secret FROM players WHERE id = $1", row => (byte[])row[0], player)).FirstOrDefault();
        if (known is null || !CryptographicOperations.FixedTimeEquals(known, Hash(secret))) throw new Refusal(401, "This needs the player's secret.");
    }

    /// <summary>Keeps the record sent, unless the one at hand has played on further: then that one is the answer.</summary>
    internal JsonObject? Update(string player, JsonObject sent, string bucket, JsonObject properties, bool reset) => Database.Do(db =>
    {
        var known = db.Read("SELECT record FROM players WHERE id = $1", row => Parse(row.GetString(0)), player)[0];
        db.Run("UPDATE players SET bucket = $2, properties = $3, seen = $4 WHERE id = $1", player, bucket, properties.ToJsonString(), Now());
        if (!reset && PlayerFields.IsAhead(known, sent)) return known;
        db.Run("UPDATE players SET record = $2 WHERE id = $1", player, sent.ToJsonString());
        return null;
    });

    /// <summary>Copies the record that the support id and link code name to this player; null when they name none.</summary>
    internal JsonObject? Import(string player, string support, string linkCode, bool withoutCode)
    {
        var found = Database.Do(db => db.Read(
            "SELECT record, salt, link FROM players WHERE support = $1",
            row => (Record: Parse(row.GetString(0)), Salt: (byte[])row[1], Link: (byte[])row[2]),
            support));
        if (found is not [var source] || source.Record.Count == 0) return null;
        if (!withoutCode && !CryptographicOperations.FixedTimeEquals(source.Link, HashLink(linkCode, source.Salt))) return null;
        Database.Do(db =>
        {
            db.Run("UPDATE players SET record = $2 WHERE id = $1", player, source.Record.ToJsonString());
            return true;
        });
        return source.Record;
    }

    internal void KeepBlob(string player, string type, string content) => Database.Do(db =>
    {
        db.Run("INSERT OR REPLACE INTO blobs (player, type, content) VALUES ($1, $2, $3)", player, type, content);
        return true;
    });

    /// <summary>Everything still to be delivered, by list; what the client has confirmed goes first.</summary>
    internal JsonObject Deliveries(string player, IEnumerable<long> confirmed) => Database.Do(db =>
    {
        foreach (var id in confirmed) db.Run("DELETE FROM deliveries WHERE player = $1 AND id = $2", player, id);
        var waiting = new JsonObject { ["awards"] = new JsonArray(), ["notices"] = new JsonArray() };
        var rows = db.Read(
            "SELECT id, kind, content FROM deliveries WHERE player = $1 ORDER BY id LIMIT 100",
            row => (Id: row.GetInt64(0), Kind: row.GetString(1), Content: Parse(row.GetString(2))),
            player);
        foreach (var row in rows)
        {
            row.Content["id"] = row.Id;
            waiting[row.Kind]!.AsArray().Add((JsonNode)row.Content);
        }
        return waiting;
    });

    void Deliver(string player, string kind, JsonObject content) => Database.Do(db =>
    {
        db.Run("INSERT INTO deliveries (player, kind, content) VALUES ($1, $2, $3)", player, kind, content.ToJsonString());
        return true;
    });

    static Registration Insert(ServerDatabase db, string id, string secret, string device, string bucket, JsonObject properties)
    {
        var digits = RandomNumberGenerator.GetString("0123456789", 12);
        var made = new Registration(id, secret, $"{digits[..4]}-{digits[4..8]}-{digits[8..]}", RandomNumberGenerator.GetString(LinkLetters, 8));
        var salt = RandomNumberGenerator.GetBytes(16);
        db.Run(
            "INSERT INTO players (id, secret, support, salt, link, device, bucket, properties, record, seen) VALUES ($1, $2, $3, $4, $5, $6, $7, $8, '{}', $9)",
            id, Hash(secret), made.Support, salt, HashLink(made.LinkCode, salt), device, bucket, properties.ToJsonString(), Now());
        return made;
    }

    static string NewSecret() => Convert.ToBase64String(RandomNumberGenerator.GetBytes(32)).TrimEnd('=').Replace('+', '-').Replace('/', '_')[..SecretLength];

    static byte[] Hash(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));

    // short enough to be typed, so guessing must cost time
    static byte[] HashLink(string linkCode, byte[] salt) =>
        Rfc2898DeriveBytes.Pbkdf2(linkCode.Trim().ToUpperInvariant(), salt, LinkRounds, HashAlgorithmName.SHA256, 32);

    static JsonObject Parse(string text) => JsonNode.Parse(text)!.AsObject();

    static string Now() => DateTime.UtcNow.ToString("O", CultureInfo.InvariantCulture);
}
