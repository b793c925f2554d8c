using System.Net;
using System.Net.Sockets;
using System.Text;
using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class HttpDoorTests : IDisposable
{
    const string Json = "Content-Type: application/json";

    readonly GameServer server = new();
    readonly CancellationTokenSource patience = new(TestBench.Patience);

    public void Dispose()
    {
        server.Dispose();
        patience.Dispose();
    }

    [Theory]
    [InlineData(Json + "; charset=utf-8", "d1", 200)]
    [InlineData(Json, @"\ud800", 400)]
    [InlineData(Json, "\xFF\xFE", 400)]
    [InlineData(Json, @"d1"",""\udc00"":""", 400)]
    [InlineData(Json + "\r\nOrigin: http://evil.example", "d1", 403)]
    [InlineData("Content-Type: text/plain", "d1", 415)]
    [InlineData("Accept: */*", "d1", 415)]
    public async Task Only_sound_json_from_a_program_is_taken(string headers, string device, int status) =>
        Assert.Equal(status, await Register(headers, device));

    [Fact]
    public async Task Stalled_requests_are_few_at_a_time()
    {
        const int tooMany = 20;
        var stalled = Enumerable.Range(0, HttpDoor.MostOpenRequests + tooMany).Select(_ => Register(Json, "d1", missingBytes: 1));
        await foreach (var answered in Task.WhenEach(stalled).Take(tooMany)) Assert.Equal(503, await answered);
    }

    [Fact]
    public async Task Stalled_requests_are_dropped_and_leave_room_for_others()
    {
        server.TimeForABody = TimeSpan.FromMilliseconds(10);
        for (var i = 0; i < HttpDoor.MostOpenRequests; i++) Assert.Equal(408, await Register(Json, "d1", missingBytes: 1));
        server.TimeForABody = Timeout.InfiniteTimeSpan;
        Assert.Equal(200, await Register(Json, "d1"));
    }

    /// <summary>The status of the answer to a registration that is written byte by byte as given.</summary>
    async Task<int> Register(string headers, string device, int missingBytes = 0)
    {
        var address = new Uri(server.Address);
        var body = $$$"""{"device":"{{{device}}}","bucket":"A","device_properties":{}}""";
        using var client = new TcpClient();
        await client.ConnectAsync(IPAddress.Loopback, address.Port, patience.Token);
        var head = $"POST /api/users HTTP/1.1\r\nHost: {address.Authority}\r\n{headers}\r\nContent-Length: {body.Length + missingBytes}\r\n\r\n";
        await client.GetStream().WriteAsync(Encoding.Latin1.GetBytes(head + body), patience.Token);
        using var answer = new StreamReader(client.GetStream());
        return int.Parse((await answer.ReadLineAsync(patience.Token))!.Split(' ')[1]);
    }
}
