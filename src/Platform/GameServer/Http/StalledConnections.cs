using Microsoft.AspNetCore.Connections;

namespace Brightwin.Platform;

/// <summary>The connections on which no whole request has come yet. They are only so many: a new one takes the place of the oldest.</summary>
sealed class StalledConnections(int most)
{
    readonly OrderedDictionary<string, ConnectionContext> all = [];

    public async Task Watch(ConnectionContext connection, ConnectionDelegate serve)
    {
        ConnectionContext? oldest = null;
        lock (all)
        {
            if (all.Count == most)
            {
                oldest = all.GetAt(0).Value;
                all.RemoveAt(0);
            }
            all.Add(connection.ConnectionId, connection);
        }
        oldest?.Abort();
        try
        {
            await serve(connection);
        }
        finally
        {
            Release(connection.ConnectionId);
        }
    }

    /// <summary>Its request has come.</summary>
    public void Release(string connectionId)
    {
        lock (all) all.Remove(connectionId);
    }
}
