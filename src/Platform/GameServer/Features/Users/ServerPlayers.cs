/*
 * Keeps one row for each player and finds it by id, by support id or by the hash of the secret.
 * Register creates the row with an empty record and no link code; Keep later replaces the record,
 * and LinkCode makes a code when it is first asked for. An empty link column means that there is
 * no valid code. Secrets leave here in plain form only as the result of Register.
 */
using System.Buffers.Text;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>The players and their records. Of secrets and link codes only hashes are kept.</summary>
public sealed class ServerPlayers : ServerFeature
{
    const int SecretSize = 32;
    const int LowestId = 100_000_000;
    /// <summary>
    /// Leaves room above the first id, so that adding the count of players keeps ids at nine digits
    /// for about 100 million rows.
    /// </summary>
    const int HighestFirstId = 900_000_000;

    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE IF NOT EXISTS players (
            id TEXT PRIMARY KEY, secret BLOB NOT NULL, support TEXT NOT NULL UNIQUE, salt BLOB NOT NULL, link BLOB NOT NULL,
            device TEXT NOT NULL, bucket TEXT NOT NULL, properties TEXT NOT NULL, record TEXT NOT NULL, seen TEXT NOT NULL);
        """,
        // players are found by their secret, and link codes follow from it: the earlier ones are void
        "CREATE UNIQUE INDEX players_by_secret ON players (secret); UPDATE players SET link = x'';",
    ];

    /// <summary>The player with this id, or null.</summary>
    public ServerPlayer? Find(string id) => Where("id = $1", id);

    internal ServerPlayer? Holding(string secret) => Where("secret = $1", Hash(secret));

    /// <summary>The player with this support id, or null.</summary>
    internal ServerPlayer? Supported(string support) => Where("support = $1", support);

    internal (ServerPlayer Player, string Secret) Register(string device)
    {
        var count = Database.Read("SELECT COUNT(*) FROM players", row => row.GetInt32(0))[0];
        // With a start of 345,678,901 and 3 rows the new id is 345,678,904. Counting on like this
        // relies on rows not being deleted, as a smaller count could lead to an id that is taken.
        var id = (Server.Dice("players").Next(LowestId, HighestFirstId) + count).ToString(CultureInfo.InvariantCulture);
        var secret = Base64Url.EncodeToString(RandomNumberGenerator.GetBytes(SecretSize));
        var digits = RandomNumberGenerator.GetString("0123456789", 12);
        // Twelve digits such as 012345678901 become 0123-4567-8901. The column is unique, so a
        // repeated one makes the insert fail.
        var support = $"{digits[..4]}-{digits[4..8]}-{digits[8..]}";
        Database.Run(
            """
            INSERT INTO players (id, secret, support, salt, link, device, bucket, properties, record, seen)
            VALUES ($1, $2, $3, x'', x'', $4, '', '{}', '{}', $5)
            """,
            id, Hash(secret), support, device, Now);
        return (new(id, support, []), secret);
    }

    internal void NoteVisit(ServerPlayer player, string bucket, JsonObject properties) =>
        Database.Run("UPDATE players SET bucket = $2, properties = $3, seen = $4 WHERE id = $1", player.Id, bucket, properties.ToJsonString(), Now);

    /// <summary>
    /// The player passed in still has the old record, so callers must go on with the one returned.
    /// </summary>
    internal ServerPlayer Keep(ServerPlayer player, JsonObject record)
    {
        Database.Run("UPDATE players SET record = $2 WHERE id = $1", player.Id, record.ToJsonString());
        return player with { Record = record };
    }

    /// <summary>The player's link code; a new one when he has none.</summary>
    internal string LinkCode(ServerPlayer player, string secret)
    {
        // The secret must be the player's own: the code is worked out from it again, and with
        // another it wouldn't match the stored hash.
        var (salt, hash) = Link(player);
        if (hash.Length > 0) return LinkCodes.Of(secret, salt);

        salt = LinkCodes.NewSalt();
        var code = LinkCodes.Of(secret, salt);
        Database.Run("UPDATE players SET salt = $2, link = $3 WHERE id = $1", player.Id, salt, LinkCodes.Hash(code, salt));
        return code;
    }

    /// <summary>
    /// The next call of LinkCode finds the hash empty and draws a new salt, which gives a different
    /// code.
    /// </summary>
    internal void VoidLinkCode(ServerPlayer player) => Database.Run("UPDATE players SET link = x'' WHERE id = $1", player.Id);

    internal bool HasLinkCode(ServerPlayer player, string code)
    {
        var (salt, hash) = Link(player);
        // Hashes of unequal length compare as false, so no code matches a void link.
        return CryptographicOperations.FixedTimeEquals(hash, LinkCodes.Hash(code, salt));
    }

    (byte[] Salt, byte[] Hash) Link(ServerPlayer player) =>
        Database.Read("SELECT salt, link FROM players WHERE id = $1", row => ((byte[])row[0], (byte[])row[1]), player.Id)[0];

    /// <summary>
    /// The condition becomes part of the SQL, so it must be fixed text with the value left to $1.
    /// Each column asked for is unique, so there is at most one row.
    /// </summary>
    ServerPlayer? Where(string condition, object value) => Database.Read(
        "SELECT id, support, record FROM players WHERE " + condition,
        row => new ServerPlayer(row.GetString(0), row.GetString(1), ServerDatabase.Json(row, 2) ?? []),
        value).FirstOrDefault();

    /// <summary>
    /// Without a salt, so that the same secret gives the same hash and Holding can look it up.
    /// </summary>
    static byte[] Hash(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));
}
