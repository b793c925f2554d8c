using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;

namespace Brightwin.Platform;

/// <summary>Where the game server meets the network: takes requests on the loopback address and sends the answers.</summary>
public sealed class HttpDoor : IHttpApplication<HttpContext>, IDisposable
{
    /// <summary>So many connections may wait for the rest of a request. A burst must not push out one that is just being read.</summary>
    public const int MostStalled = 1000;

    const int MostOpenRequests = 64;

    readonly GameServer server;
    readonly KestrelServerOptions options = new() { AddServerHeader = false };
    readonly Task<KestrelServer> kestrel;
    readonly ExecutionContext? context = ExecutionContext.Capture();
    readonly StalledConnections stalled = new(MostStalled);
    readonly SemaphoreSlim room = new(MostOpenRequests);
    readonly CancellationTokenSource ended = new();
    int requestCount;

    internal HttpDoor(GameServer server)
    {
        this.server = server;
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        socket.Listen();
        Address = $"http://{socket.LocalEndPoint}";

        TimeForARequest = Timeout.InfiniteTimeSpan;
        // the game starts beside this: a request that comes early waits at the socket
        kestrel = Task.Run(() => Open(socket));
    }

    internal string Address { get; }

    internal int RequestCount => requestCount;

    /// <summary>How long a client may take to send its request, and to begin reading the answer.</summary>
    internal TimeSpan TimeForARequest
    {
        get;
        set
        {
            field = value;
            var isEndless = value == Timeout.InfiniteTimeSpan;
            var slowest = isEndless ? null : new MinDataRate(RequestReader.LargestBody / value.TotalSeconds, value);
            // it would take an endless time for none
            options.Limits.RequestHeadersTimeout = isEndless ? TimeSpan.FromDays(1) : value;
            (options.Limits.MinRequestBodyDataRate, options.Limits.MinResponseDataRate) = (slowest, slowest);
        }
    }

    public void Dispose()
    {
        if (ended.IsCancellationRequested) return;
        ended.Cancel();
        kestrel.GetAwaiter().GetResult().Dispose();
    }

    HttpContext IHttpApplication<HttpContext>.CreateContext(IFeatureCollection features) => new DefaultHttpContext(features);

    void IHttpApplication<HttpContext>.DisposeContext(HttpContext http, Exception? exception)
    {
    }

    async Task IHttpApplication<HttpContext>.ProcessRequestAsync(HttpContext http)
    {
        // who watches the log of all that he began hears of the requests, too
        if (context is not null) ExecutionContext.Restore(context);
        Interlocked.Increment(ref requestCount);
        var started = Stopwatch.GetTimestamp();
        var what = $"game server: {http.Request.Method} {http.Request.Path}";
        ServerReply reply;
        try
        {
            if (server.Mood == ServerMood.Slow) await Task.Delay(server.Delay, ended.Token);
            if (server.Mood == ServerMood.Gone)
            {
                http.Abort();
                return;
            }
            // in any mood: a client that is answered while it still sends may or may not get that answer
            var request = await RequestReader.Read(http.Request, Address);
            stalled.Release(http.Connection.Id);
            reply = Answer(request);
            Log.Info($"{what} took {Stopwatch.GetElapsedTime(started).TotalMilliseconds:0.0} ms");
        }
        catch (Refusal refusal)
        {
            Log.Info($"{what} refused: {refusal.Message}");
            reply = ServerReply.Error(refusal.Status, refusal.Message);
        }
        catch (Exception e) when (e is OperationCanceledException || ended.IsCancellationRequested)
        {
            // the client or the whole game went away while it was waiting
            Log.Info($"{what} ended early ({e.GetType().Name})");
            http.Abort();
            return;
        }
        catch (Exception e)
        {
            Log.Exception(e, what);
            reply = ServerReply.Error(HttpStatusCode.InternalServerError, "The server failed.");
        }
        await Send(http.Response, reply);
    }

    async Task<KestrelServer> Open(Socket socket)
    {
        options.Limits.MaxRequestBodySize = RequestReader.LargestBody;
        options.Listen(socket.LocalEndPoint!, door =>
        {
            door.Protocols = HttpProtocols.Http1;
            door.Use(serve => connection => stalled.Watch(connection, serve));
        });
        var sockets = Options.Create(new SocketTransportOptions { CreateBoundListenSocket = _ => socket });
        var opened = new KestrelServer(Options.Create(options), new SocketTransportFactory(sockets, NullLoggerFactory.Instance), NullLoggerFactory.Instance);
        await opened.StartAsync(this, CancellationToken.None);
        return opened;
    }

    ServerReply Answer(ServerRequest request)
    {
        if (!room.Wait(0)) throw new Refusal(HttpStatusCode.ServiceUnavailable, "Too many requests are open.");
        try
        {
            return server.Mood switch
            {
                ServerMood.Failing => ServerReply.Error(HttpStatusCode.InternalServerError, "The server is failing on purpose."),
                ServerMood.Garbage => new("""<html>{"meta":{"versions":[}}"""u8.ToArray()),
                _ => server.Answer(request),
            };
        }
        finally
        {
            room.Release();
        }
    }

    static async Task Send(HttpResponse response, ServerReply reply)
    {
        response.StatusCode = (int)reply.Status;
        response.ContentType = reply.ContentType;
        response.ContentLength = reply.Body.Length;
        // a kept connection may be dropped just when the next request comes on it
        response.Headers.Connection = "close";
        await response.Body.WriteAsync(reply.Body);
    }
}
