/*
 * Speaks to a running GameServer over bare TCP, so that requests can be broken in ways an HTTP
 * client library would not send, and compares the status codes that come back. Send builds a
 * registration and hands it to Connect, which opens the socket and writes the text; Status then
 * reads the first line of the answer. xUnit constructs the class anew for each case, so no case
 * sees the server or connections of another.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class HttpDoorTests : IDisposable
{
    const string Json = "Content-Type: application/json";
    const string Whole = """{"device":"d1","bucket":"A","device_properties":{}}""";

    readonly GameServer server = new();
    /// <summary>
    /// Runs from construction, so one span covers the whole case. When it ends, a pending read
    /// throws OperationCanceledException, which Status doesn't catch: a silent server fails the
    /// test and is not taken for a closed connection.
    /// </summary>
    readonly CancellationTokenSource patience = new(TestBench.Patience);

    public void Dispose()
    {
        server.Dispose();
        patience.Dispose();
    }

    [Theory]
    [InlineData(Json + "; charset=utf-8", Whole, 200)]
    [InlineData(Json, """{"device":"\ud800","bucket":"A","device_properties":{}}""", 400)]
    [InlineData(Json, "{\"device\":\"\xFF\xFE\",\"bucket\":\"A\",\"device_properties\":{}}", 400)]
    [InlineData(Json, """{"device":"d1","\udc00":"","bucket":"A","device_properties":{}}""", 400)]
    [InlineData(Json, Whole + Whole, 400)]
    [InlineData(Json + "\r\nOrigin: http://evil.example", Whole, 403)]
    [InlineData("Content-Type: text/plain", Whole, 415)]
    [InlineData("Accept: */*", Whole, 415)]
    [InlineData(Json + "\r\nHost: evil.example", Whole, 400)]
    [InlineData(Json + "\r\nTransfer-Encoding: chunked", "FFFFFFFFFFFFFFFF\r\n{", 400)]
    [InlineData(Json + "\r\nTransfer-Encoding: chunked", "nonsense\r\n{", 400)]
    [InlineData("not a header", Whole, 400)]
    public async Task Only_sound_json_from_a_program_is_taken(string headers, string body, int status)
    {
        using var client = await Send(headers, body);
        Assert.Equal(status, await Status(client));
        // A sound registration follows on a second connection while the first is still open, to
        // show that a refusal leaves the server usable.
        using var next = await Send(Json, Whole);
        Assert.Equal(200, await Status(next));
    }

    [Theory]
    [InlineData("POST /api/users HTTP/1.1\r\nHost: rebound.example\r\n\r\n", 403)]
    [InlineData("POST /api/users HTTP/1.1\r\n\r\n", 400)]
    [InlineData("GET /api/%00 HTTP/1.1\r\nHost: HERE\r\n\r\n", 400)]
    [InlineData("GET /avatars/../../server.db HTTP/1.1\r\nHost: HERE\r\n\r\n", 404)]
    [InlineData("POST /api/users HTTP/1.1\r\nHost: HERE\r\nContent-Length: 600000000\r\n\r\n{", 413)]
    [InlineData("FROB /api/users HTTP/1.1\r\nHost: HERE\r\n\r\n", 405)]
    [InlineData("GET /api/jackpots?a=1&a=2 HTTP/1.1\r\nHost: HERE\r\n\r\n", 400)]
    [InlineData("\x16\x03\x01\x02\x00\x01\r\n\r\n", 400)]
    public async Task What_is_no_request_of_the_game_is_refused(string sent, int status)
    {
        using var client = await Connect(sent.Replace("HERE", new Uri(server.Address).Authority));
        Assert.Equal(status, await Status(client));
    }

    [Fact]
    public async Task Stalled_requests_leave_room_for_others()
    {
        var stalled = new List<TcpClient>();
        // Announces two bytes and sends one, so the server waits for the rest. The <= opens one
        // connection more than MostStalled.
        for (var i = 0; i <= HttpDoor.MostStalled; i++) stalled.Add(await Send(Json, "{", missingBytes: 1));
        using var whole = await Send(Json, Whole);
        Assert.Equal(200, await Status(whole));

        // the oldest had to go
        Assert.Equal(0, await Status(stalled[0]));
        foreach (var client in stalled) client.Dispose();
    }

    [Fact]
    public async Task A_slow_request_is_dropped_only_where_time_counts()
    {
        using var slow = await Connect("GET /api/nothing HTTP/1.1\r\n");
        // Kestrel looks every second
        await Task.Delay(TimeSpan.FromSeconds(2.5));
        // Completes the headers after a pause longer than two of Kestrel's looks. The 404 shows
        // that the request was still read and routed.
        await slow.GetStream().WriteAsync(Encoding.Latin1.GetBytes($"Host: {new Uri(server.Address).Authority}\r\n\r\n"));
        Assert.Equal(404, await Status(slow));

        server.TimeForARequest = TimeSpan.FromSeconds(1.1);
        using var stalled = await Send(Json, "{", missingBytes: 1);
        Assert.Equal(408, await Status(stalled));
    }

    /// <summary>Sends a registration, byte by byte as given.</summary>
    Task<TcpClient> Send(string headers, string body, int missingBytes = 0)
    {
        // Brings its own line end, so that an empty length still leaves the blank line that closes
        // the headers.
        var length = headers.Contains("chunked") ? "" : $"Content-Length: {body.Length + missingBytes}\r\n";
        return Connect($"POST /api/users HTTP/1.1\r\nHost: {new Uri(server.Address).Authority}\r\n{headers}\r\n{length}\r\n{body}");
    }

    async Task<TcpClient> Connect(string sent)
    {
        var client = new TcpClient();
        await client.ConnectAsync(IPAddress.Loopback, new Uri(server.Address).Port, patience.Token);
        // Latin1 writes each char up to U+00FF as one byte: "\xFF\xFE" arrives as FF FE, which is
        // not UTF-8, and body.Length in Send is the number of bytes.
        await client.GetStream().WriteAsync(Encoding.Latin1.GetBytes(sent), patience.Token);
        return client;
    }

    /// <summary>The status of the answer, 0 when the connection is closed without one.</summary>
    async Task<int> Status(TcpClient client)
    {
        try
        {
            using var answer = new StreamReader(client.GetStream());
            // "HTTP/1.1 404 Not Found" gives 404. An orderly close gives null and a reset throws
            // IOException; both end as 0.
            return await answer.ReadLineAsync(patience.Token) is { } line ? int.Parse(line.Split(' ')[1]) : 0;
        }
        catch (IOException)
        {
            return 0;
        }
    }
}
