using System.Diagnostics;
using System.Net;

namespace Brightwin.Platform;

/// <summary>Where the game server meets the network: takes requests on the loopback address, only so many at a time, and sends the answers.</summary>
public sealed class HttpDoor : IDisposable
{
    /// <summary>So many requests are served at a time; more are turned away unread.</summary>
    public const int MostOpenRequests = 64;

    const int TriesForAPort = 50;
    const int FirstFreePort = 49152;

    readonly GameServer server;
    readonly HttpListener listener;
    readonly CancellationTokenSource ended = new();
    readonly SemaphoreSlim room = new(MostOpenRequests);

    internal HttpDoor(GameServer server, int port)
    {
        this.server = server;
        (listener, Address) = Listen(port);
        _ = Task.Run(Accept);
    }

    internal string Address { get; }

    internal int RequestCount { get; private set; }

    public void Dispose()
    {
        if (ended.IsCancellationRequested) return;
        ended.Cancel();
        listener.Close();
    }

    static (HttpListener, string Address) Listen(int port)
    {
        for (var attempt = 1; ; attempt++)
        {
            var address = $"http://127.0.0.1:{(port != 0 ? port : Random.Shared.Next(FirstFreePort, IPEndPoint.MaxPort + 1))}";
            var made = new HttpListener { IgnoreWriteExceptions = true };
            made.Prefixes.Add(address + "/");
            try
            {
                made.Start();
                return (made, address);
            }
            catch (HttpListenerException) when (port == 0 && attempt < TriesForAPort)
            {
                made.Close();
            }
        }
    }

    async Task Accept()
    {
        while (!ended.IsCancellationRequested)
        {
            try
            {
                var context = await listener.GetContextAsync();
                RequestCount++;
                var admitted = room.Wait(0);
                _ = Task.Run(() => Serve(context, admitted));
            }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
            {
                if (!ended.IsCancellationRequested) Log.Exception(e, "game server");
            }
        }
    }

    async Task Serve(HttpListenerContext context, bool admitted)
    {
        try
        {
            if (admitted && server.Mood == ServerMood.Slow) await Task.Delay(server.Delay, ended.Token);
            if (!admitted) await Send(context.Response, ServerReply.Error(HttpStatusCode.ServiceUnavailable, "Too many requests are open."));
            else if (server.Mood == ServerMood.Gone) context.Response.Abort();
            else await Send(context.Response, await Answer(context.Request));
        }
        catch (Exception e) when (e is OperationCanceledException or ObjectDisposedException or HttpListenerException or IOException or TimeoutException)
        {
            // the client or the whole game went away while it was waiting
            Log.Info($"game server: a request ended early ({e.GetType().Name})");
            context.Response.Abort();
        }
        finally
        {
            if (admitted) room.Release();
        }
    }

    async Task<ServerReply> Answer(HttpListenerRequest http)
    {
        var started = Stopwatch.GetTimestamp();
        var what = $"game server: {http.HttpMethod} {http.RawUrl?.Split('?')[0]}";
        try
        {
            // in any mood: a client that is answered while it still sends may or may not get that answer
            var request = await RequestReader.Read(http, server.TimeForABody);
            var reply = server.Mood switch
            {
                ServerMood.Failing => ServerReply.Error(HttpStatusCode.InternalServerError, "The server is failing on purpose."),
                ServerMood.Garbage => new("""<html>{"meta":{"versions":[}}"""u8.ToArray()),
                _ => server.Answer(request),
            };
            Log.Info($"{what} took {Stopwatch.GetElapsedTime(started).TotalMilliseconds:0.0} ms");
            return reply;
        }
        catch (Refusal refusal)
        {
            Log.Info($"{what} refused: {refusal.Message}");
            return ServerReply.Error(refusal.Status, refusal.Message);
        }
        catch (Exception e) when (!ended.IsCancellationRequested)
        {
            Log.Exception(e, what);
            return ServerReply.Error(HttpStatusCode.InternalServerError, "The server failed.");
        }
    }

    async Task Send(HttpListenerResponse response, ServerReply reply)
    {
        response.StatusCode = (int)reply.Status;
        response.ContentType = reply.ContentType;
        response.ContentLength64 = reply.Body.Length;
        // the listener drops a kept connection after some idle seconds, and with it a request that comes just then
        response.KeepAlive = false;
        await response.OutputStream.WriteAsync(reply.Body).AsTask().WaitAsync(server.TimeForABody);
        response.Close();
    }
}
