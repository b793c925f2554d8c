/*
 * Listens on a loopback port and writes raw bytes, so a reply may break HTTP as the test likes.
 * Listen hands a client to Serve and goes on accepting without waiting, so a reply held back by
 * the task doesn't block other clients. Disposing of the listener ends the loop.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Brightwin.Tests;

/// <summary>A game server as it shouldn't be: gives every request the same answer, word for word, and hangs up.</summary>
sealed class TroubledServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly Task? first;
    readonly byte[] answer;

    /// <param name="first">Every answer waits for this.</param>
    public TroubledServer(string answer, Task? first = null)
    {
        (this.first, this.answer) = (first, Encoding.UTF8.GetBytes(answer));
        // Port 0 lets the system choose a port, which is known once the listener has started.
        listener.Start();
        Address = $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}";
        _ = Listen();
    }

    public string Address { get; }

    /// <summary>A whole reply with this body.</summary>
    public static string Ok(string body) => $"HTTP/1.1 200 OK\r\nContent-Type: application/json\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\nConnection: close\r\n\r\n{body}";

    async Task Listen()
    {
        while (true)
        {
            try
            {
                _ = Serve(await listener.AcceptTcpClientAsync());
            }
            catch (Exception e) when (e is SocketException or ObjectDisposedException or InvalidOperationException)
            {
                // A pending accept throws when the listener is disposed of; that is the normal
                // end.
                return;
            }
        }
    }

    async Task Serve(TcpClient client)
    {
        using (client)
        {
            var stream = client.GetStream();
            await ReadRequest(stream);
            if (first is not null) await first;
            await stream.WriteAsync(answer);
        }
    }

    /// <summary>
    /// Returns when the headers and the announced body have come, or the client closes. Latin-1
    /// gives one character per byte, so lengths agree: with the blank line at 100 and a body of 20,
    /// it waits for 124.
    /// </summary>
    static async Task ReadRequest(NetworkStream stream)
    {
        var text = new StringBuilder();
        var buffer = new byte[65536];
        for (int end, length; await stream.ReadAsync(buffer) is > 0 and var count;)
        {
            text.Append(Encoding.Latin1.GetString(buffer, 0, count));
            var all = text.ToString();
            if ((end = all.IndexOf("\r\n\r\n", StringComparison.Ordinal)) < 0) continue;
            var at = all.IndexOf("Content-Length: ", StringComparison.Ordinal);
            length = at < 0 ? 0 : int.Parse(all[(at + 16)..all.IndexOf('\r', at)]);
            if (all.Length >= end + 4 + length) return;
        }
    }

    public void Dispose() => listener.Dispose();
}
