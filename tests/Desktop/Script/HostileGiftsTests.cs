/*
 * Floods a running game with awards, letters and links whose contents are huge, negative,
 * malformed or nonsense, and restarts it. The tests just build lists of steps; Receive plays them,
 * collects the waiting letters, checks that nothing is left pending and starts the game twice
 * more.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

/// <summary>Anybody can send a link, and a server may be wrong: no later start stumbles over what a gift says.</summary>
public sealed class HostileGiftsTests : PlayedGame
{
    /// <summary>
    /// The fourth amount is the largest decimal, so adding even 1 to it overflows.
    /// </summary>
    static readonly string[] amounts = ["3000000000", "-3000000000", "1e28", "79228162514264337593543950335", "0.5", "NaN", "lots"];

    static readonly string[] odd = ["{}", "[[]]", "true", "null", "\"\"", "\"{0}<b>\\u0000\\ud800\"", "\"../../etc\"", "99", "-1"];

    [Fact]
    public void No_award_stops_a_later_start() => Receive(
        from kind in "credits keys powerups eggs chances vault tickets no_ads double_up respin vip_points total_purchase nonsense".Split(' ')
        from amount in amounts
        select $"award {kind} {amount}");

    [Fact]
    public void No_letter_stops_a_later_start() => Receive([
        "restart", "sleep 5",
        .. from kind in "credits chances vault vip_points no_ads nonsense".Split(' ') from amount in amounts select $"letter {kind} {amount}",
        .. from perk in new[] { 29, 44, 9999, -1 } from minutes in amounts select $"letter perk {{\"perk\":{perk},\"value\":\"{minutes}\"}}",
        "click InboxButton", "sleep 1", "click Row0", "sleep 1"]);

    /// <summary>
    /// These values stand bare in the JSON, so Take(5) leaves out NaN and lots, the last two
    /// amounts, which are no JSON.
    /// </summary>
    [Fact]
    public void No_link_stops_a_later_start() => Receive([
        .. from name in "credits tickets powerups promo promo_price perk perk_duration expires".Split(' ')
           from value in amounts.Take(5).Concat(odd)
           select $"link {{\"{name}\":{value}}}",
        .. from name in "onetimekey ref scene notification_type rpn url monolith source campaign_type".Split(' ')
           from value in odd
           select $"link {{\"credits\":1,\"{name}\":{value}}}"]);

    void Receive(IEnumerable<string> gifts)
    {
        // An array, because the length is needed too: 13 kinds by 7 amounts make 91 awards and so
        // a sleep of 182 seconds.
        string[] steps = [.. gifts];
        // links are followed one after the other
        Play(["wait OnLobbyLoadingComplete 20", "set player.level 20", .. steps, "restart", $"sleep {2 * steps.Length}", "rest"]);
        // letters wait for a tap in the inbox
        foreach (var letter in InboxGifts.Current.Waiting.ToArray()) InboxGifts.Current.CollectAward(letter);
        // The gifts of each test include 3000000000 credits, and the bad amounts around them
        // mustn't keep these from being paid.
        Assert.True(App.Player.credits > 3e9m);
        Assert.Empty(ServerHandler.Awards);
        Assert.Equal("", StandIn.Of<DeeplinkStandIn>().getAction());

        Play("restart", "sleep 10", "rest", "restart", "sleep 5");
    }
}
