/*
 * Checks five separate rules of the social features: which words the censor masks, how a request
 * is digested, which events the Facebook tracker keeps, how a gift is read and when an avatar
 * changes its picture. The tests share no state. Each builds the server or game it needs, or none
 * for the digest, which is computed by the request alone.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class SocialRecordsTests
{
    [Theory]
    [InlineData("Damn day, damned luck", "**** day, ****** luck")]
    [InlineData("a classy pass", "a classy pass")]
    [InlineData("fack fuck frack", "**** **** frack")]
    [InlineData("Luck is fickle, craps too", "Luck is fickle, craps too")]
    public void The_censor_masks_whole_words(string written, string shown)
    {
        using var server = new GameServer();
        Assert.Equal(shown, server.Feature<Censor>().CensorText(written));
    }

    [Fact]
    public void The_digest_covers_the_values_in_the_order_of_their_names()
    {
        // The names go in unsorted, with user_id before membership_id and fields, so a digest
        // taken in the order of insertion would differ from the expected one.
        var request = new SocialRequest(SocialAction.GET, SocialObject.profile, "me", new() { ["user_id"] = "u1", ["membership_id"] = "me", ["fields"] = new List<string> { "x" } });
        request.Serialize(7);
        Assert.Equal("e60f029c530f2b29aecff352d8a6a83d", request.RequestParams["hsh"]);
    }

    /// <summary>
    /// With no switches stored a spin is told. Once an object is stored, missing keys count as
    /// strict: "{}" silences the spin but lets the login through. Turning off "enabled" silences
    /// even the login.
    /// </summary>
    [Theory]
    [InlineData(null, "Spin Complete", true)]
    [InlineData("{}", "Spin Complete", false)]
    [InlineData("{}", "Login", true)]
    [InlineData("""{"onlylogin":false,"spins":false}""", "Spin Complete", false)]
    [InlineData("""{"onlylogin":false,"spins":false}""", "Level Up", true)]
    [InlineData("""{"onlylogin":false,"enabled":false}""", "Login", false)]
    public void The_server_decides_which_events_the_social_network_hears(string? switches, string name, bool isTold)
    {
        using var game = new TestGame();
        game.RunUntil(() => FacebookPlugin.PluginInitialized, "the start of the social network");
        if (switches is not null) Prefs.SetString("facebook", switches);
        var tracker = new FacebookTracker();
        tracker.track(name, []);
        Assert.Equal(isTold, tracker.Stash.Count == 1);
    }

    /// <summary>
    /// A rejected gift keeps its amount: perk 999 is unknown, so the type falls to NONE while 60 is
    /// still read from the inner JSON. The text then names the kind, as in "Failed to parse: eggs".
    /// </summary>
    [Theory]
    [InlineData("credits", "12.5", MessageAwardType.COINS, 12.5)]
    [InlineData("perk", """{"perk":41,"value":60}""", MessageAwardType.PERK, 60)]
    [InlineData("no_ads", "", MessageAwardType.NO_ADS, 0)]
    [InlineData("perk", """{"perk":999,"value":60}""", MessageAwardType.NONE, 60)]
    [InlineData("credits", "-5", MessageAwardType.NONE, -5)]
    [InlineData("eggs", "3", MessageAwardType.NONE, 3)]
    public void A_gift_that_makes_no_sense_becomes_a_plain_message(string kind, string value, MessageAwardType type, decimal amount)
    {
        using var game = new TestGame();
        var message = Message.Read(new(new() { ["time"] = "2026-06-01T12:00:00Z", ["gift"] = kind, ["value"] = value }))!;
        Assert.Equal((type, amount, message.IsGift ? "" : "Failed to parse: " + kind), (message.AwardType, message.GiftAmount, message.MessageText));
    }

    [Fact]
    public void A_face_in_a_long_list_changes_only_while_it_is_in_sight()
    {
        using var game = new TestGame();
        var list = new SceneObject("list");
        list.Add<Panel>().clip = new(0, 0, 100, 100);
        var face = new SceneObject("face", list);
        var icon = face.Add<Sprite>();
        icon.Size = new(50, 50);
        var slot = (AvatarSlot)face.Add(new AvatarSlot { icon = icon, fbprofilepic = new SceneObject("picture", face).Add<Texture>(), setOnVisible = true });
        slot.SetAvatarSprite(3);
        // At 400 the icon of 50 lies far outside the clip of 100, so the slot takes over index 5
        // but goes on showing the picture of 3.
        face.LocalPosition = new(0, 400, 0);
        slot.SetAvatarSprite(5);
        Assert.Equal((AvatarManager.GetShownSprite(3), 5), (icon.sprite, slot.AvatarIndex));
    }
}
