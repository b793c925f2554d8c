/*
 * Feeds encoded payloads to the game as links or tapped notifications and checks what they bring.
 * Follow leaves links in the folder that the game uses for its data, then lets the game run; Given
 * afterwards tells the gain over the 600 starting credits. Game and folder are shared within a
 * test, so a key used up by one link affects the links after it.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class DeeplinkTests : IDisposable
{
    readonly TemporaryFolder folder = new();
    readonly TestGame game;

    public DeeplinkTests() => game = new(folder);

    /// <summary>Credits that links have brought, cashed or still waiting.</summary>
    decimal Given => game.Player.credits - 600 + ServerHandler.Awards.Sum(award => award.amount);

    public void Dispose()
    {
        // The game goes first, because its data lies in the folder that is deleted next.
        game.Dispose();
        folder.Dispose();
    }

    [Theory]
    [InlineData("https://brightwin.example/gift?x=1&g=@", true)]
    [InlineData("https://brightwin.example/@/more", true)]
    [InlineData("brightwin://@?from=mail", true)]
    [InlineData("""{"identifier":"7","action":"other","parameters":{"g":"@"}}""", true)]
    [InlineData("@", true)]
    [InlineData("https://brightwin.example/", false)]
    [InlineData("brightwin://not%20base64!", false)]
    [InlineData("ftp://@", false)]
    [InlineData("httpx://brightwin.example/@", false)]
    [InlineData("file:///@", false)]
    [InlineData("#://", false)]
    public void The_payload_is_found_in_every_form_of_link(string form, bool holdsIt)
    {
        // The @ in a form is replaced by this text in encoded form. Letters outside ASCII and
        // repeated signs must survive the round trip, and a form without a readable payload must
        // give an empty text.
        const string payload = """{"ref":"Ünï???>>>"}""";
        var action = DeeplinkAction.Read(form.Replace("@", DeeplinkAction.Encode(payload)), DeeplinkSource.PlainDeeplink);
        Assert.Equal(holdsIt ? payload : "", action.decodedAction);
    }

    [Theory]
    [InlineData("""{"onetimekey":"k","credits":"lots"}""")]
    [InlineData("""{"onetimekey":"k","credits":-5}""")]
    [InlineData("""{"onetimekey":"k","credits":79228162514264337593543950335}""")]
    [InlineData("""{"onetimekey":"k","credits":5,"url":"file:///etc/passwd"}""")]
    [InlineData("""{"onetimekey":"k","credits":5,"expires":1000}""")]
    [InlineData("[1]")]
    public void A_faulty_or_expired_link_gives_nothing_and_neither_uses_its_key_nor_blocks_the_next(string payload)
    {
        // The valid link comes second and pays 1000 only if the faulty one left the key "k"
        // unused. Its "$1,000" also needs the currency sign and the thousands comma to be
        // accepted. The longest number among the cases is the largest decimal, so adding it to the
        // player's 600 would overflow.
        Follow(payload, """{"onetimekey":"k","credits":"$1,000"}""");
        Assert.Equal(1000, Given);
        Assert.Equal("", Browser.Latest);
    }

    [Fact]
    public void A_one_time_key_is_used_up_by_itself_and_by_one_that_it_is_part_of()
    {
        // gift1 is refused as a part of the used gift10, and the second gift2 as used already.
        // gift20 still pays, since it is no part of gift2, and so does the empty key. That leaves
        // 5 + 70 + 900 + 1000 = 1975.
        Follow("""{"onetimekey":"gift10","credits":5}""", """{"onetimekey":"gift1","credits":20000}""", """{"onetimekey":"gift2","credits":70}""",
            """{"onetimekey":"gift20","credits":900}""", """{"onetimekey":"gift2","credits":20000}""",
            """{"onetimekey":"","credits":1000}""");
        Assert.Equal(1975, Given);
    }

    [Fact]
    public void A_link_that_names_none_of_one_gift_brings_the_others()
    {
        // The zeros must not spoil the rest of the link. The 5 tickets show up in Given because it
        // sums the waiting awards without regard to their kind, and a perk duration of 0 must
        // still leave the sale more than a minute.
        Follow("""{"credits":0,"powerups":0,"tickets":5,"perk":22,"perk_duration":0}""");
        Assert.Equal(5, Given);
        Assert.True(TimedSalesHandler.Instance.GetRemainingTimeForLTO((SaleType)22) > TimeSpan.FromMinutes(1));
    }

    [Fact]
    public void A_promised_sale_outlasts_later_links_and_holds_none_of_them_up()
    {
        Follow("""{"promo":21,"promo_price":4.99}""", """{"credits":5}""");
        Assert.Equal((SaleType.TimedSale1_Jackpot, 4.99f), DeeplinkComponent.Promo);
        Assert.Equal(5, Given);
    }

    [Fact]
    public void A_tapped_notification_pays_once_however_often_the_player_returns()
    {
        DeeplinkStandIn.TapNotification("""{"credits":40,"notification_type":"3"}""");
        for (var i = 0; i < 3; i++)
        {
            // If the notification were paid again on each return from a pause, three rounds would
            // bring more than 40.
            game.Run(4);
            game.World.Pause(true);
            game.World.Pause(false);
        }
        Assert.Equal(40, Given);
    }

    [Fact]
    public void A_killed_game_neither_loses_a_link_that_waited_nor_pays_one_again_that_its_sender_still_has()
    {
        var data = folder.File("killed");
        var sent = Path.Combine(data, "device", "links", "1.link");
        Directory.CreateDirectory(Path.GetDirectoryName(sent)!);
        // as a kill before the file's deletion would leave it, or a folder that can't be written
        File.WriteAllText(sent, "brightwin://" + DeeplinkAction.Encode("""{"credits":500}"""));
        // The first start pays 500 and ends with a notification tapped just before its pause. The
        // second must add those 40 and the third nothing, though the same link file is put back
        // after each run, so the gain goes 500, 540, 540.
        for (var start = 0; start < 3; start++)
        {
            var content = File.ReadAllText(sent);
            using (var again = new TestGame(data))
            {
                again.Run(5);
                Assert.Equal(500 + (start > 0 ? 40 : 0), again.Player.credits - 600 + ServerHandler.Awards.Sum(award => award.amount));
                if (start == 0) DeeplinkStandIn.TapNotification("""{"credits":40,"notification_type":"3"}""");
                again.World.Pause(true);
                again.World.Pause(false);
            }
            File.WriteAllText(sent, content);
        }
    }

    void Follow(params string[] payloads)
    {
        foreach (var payload in payloads) DeeplinkStandIn.Leave(folder, "brightwin://" + DeeplinkAction.Encode(payload));
        // The running time grows by 4 with each link, so that six links get 24 and the last one is
        // handled before the test looks.
        game.Run(4 * payloads.Length);
    }
}
