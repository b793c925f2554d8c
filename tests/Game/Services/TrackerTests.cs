/*
 * Checks when events reach the trackers and how sums and averages go on from what the settings
 * hold. Events tracked with cacheEvent are held until onServerUpdate runs, which NotifyServerReply
 * calls directly. The calculators find their stored state under a key made of a prefix and the
 * event's name, so the tests write that key first and compare the resulting JSON.
 */
namespace Brightwin.Tests;

public sealed class TrackerTests : IDisposable
{
    const string SumKey = "aggregate_event_calculator_Visits", AverageKey = "average_event_calculator_Visits";

    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Held_back_events_go_in_their_order_when_the_server_knows_the_player()
    {
        game.InLobby();
        // the report of the login is one of the moments
        game.Run(4);
        var heard = new HeardEvents("First", "Second", "Dropped");
        App.Tracker.track("Dropped", cacheEvent: true);
        App.Tracker.clearCache();
        App.Tracker.track("First", new() { ["Count"] = 1 }, cacheEvent: true);
        App.Tracker.track("Second", cacheEvent: true);
        game.Run(1);
        Assert.Empty(heard.Stash);

        NotifyServerReply();
        game.Run(1);

        // The stash lists the newest event first, so "First" was sent before "Second" and stands
        // at index 1. "Dropped" was held too, but clearCache removed it.
        Assert.Equal(["Second", "First"], heard.Stash.Select(sent => sent.eventName));
        Assert.Equal(["Count", "eventName"], heard.Stash[1].properties.Keys);
    }

    [Fact]
    public void An_event_of_the_first_frames_is_told_though_there_are_no_trackers_yet()
    {
        // Tracked before the lobby is set up, so the event has to be held and then told exactly
        // once.
        App.Tracker.track(Events.LEAGUES_GUILD_JOIN);
        game.InLobby();
        Assert.Single(App.GetComponent<SlotsTrackingComponent>()!.Amplitude!.Stash, told => told.eventName == Events.LEAGUES_GUILD_JOIN);
    }

    [Theory]
    [InlineData("", "5", """{"name":"aggregate_event_calculator_Visits","aggregate":5}""")]
    [InlineData("1234567890123456789012.5", "5", """{"name":"aggregate_event_calculator_Visits","aggregate":1234567890123456789017.5}""")]
    [InlineData("""{"name":"x","aggregate":79228162514264337593543950335}""", "5", """{"name":"aggregate_event_calculator_Visits","aggregate":5}""")]
    public void Sums_of_earlier_versions_go_on_and_a_full_one_begins_anew(string stored, string added, string expected)
    {
        if (stored != "") Prefs.SetString(SumKey, stored);

        // A bare number is taken as the sum so far, and decimal arithmetic keeps its last digits:
        // ...9012.5 + 5 = ...9017.5. In the third case the stored sum is the largest decimal, so
        // adding 5 would overflow and the sum begins again at 5.
        new AggregateEventCalculator("Visits").Calculate(decimal.Parse(added), autoFlush: true);

        Assert.Equal(expected, Prefs.GetString(SumKey));
    }

    [Fact]
    public void A_full_average_weighs_like_one_value()
    {
        // The total is the largest int and can't grow, so the average of 10 counts as one value:
        // (10 + 20) / 2 = 15 with a total of 2. CalculateCurrent must leave this state alone, or
        // the Calculate after it would start from other numbers.
        Prefs.SetString(AverageKey, """{"average":10,"total":2147483647}""");
        var average = new AverageEventCalculator("Visits");
        Assert.Equal(15, average.CalculateCurrent(20));

        average.Calculate(20);

        Assert.Equal("""{"name":"average_event_calculator_Visits","average":15,"total":2}""", average.ToString().Replace("15.0", "15"));
    }

    static void NotifyServerReply() => App.GetComponent<SlotsTrackingComponent>()!.onServerUpdate();
}
