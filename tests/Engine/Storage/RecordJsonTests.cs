/*
 * Checks the JSON that RecordJson writes for plain classes, records and collections, and how
 * forgiving it is when it reads. Exact strings fix the order and form of the keys, since saved
 * text must stay readable. Missing or null values fall back on defaults where there is one, and
 * text that can't be used ends in a FormatException.
 */
using System.Text.Json.Serialization;

namespace Brightwin.Tests;

public sealed class RecordJsonTests
{
    enum Colour { Red, Green }

    sealed class Offer
    {
        public int Id { get; set; } = 1;
        public decimal amount = 5;
        public Colour colour = Colour.Green;
        public float price = 4.99f;
        public DateTime ends = new(2026, 1, 2, 3, 4, 5, DateTimeKind.Utc);
        public string? extra;
        /// <summary>
        /// Private, and in the output just because of its mark.
        /// </summary>
        [JsonInclude] bool _seen = true;
        [JsonIgnore] public string hidden = "x";
        public bool Running => true;

        public bool Seen() => _seen;
    }

    [Fact]
    public void Fields_come_first_and_marks_decide()
    {
        // Fields stand in the order of their declaration, before the properties. An enum is
        // written as its number, and a decimal 5 keeps a fraction.
        Assert.Equal(
            """{"amount":5.0,"colour":1,"price":4.99,"ends":"2026-01-02T03:04:05Z","extra":null,"_seen":true,"Id":1,"Running":true}""",
            RecordJson.Write(new Offer()));
        Assert.Contains("\n", RecordJson.Write(new Offer(), indent: true));
    }

    [Fact]
    public void Reading_ignores_case_and_unknown_and_read_only_keys()
    {
        // The id is text and still becomes 3; price isn't mentioned and keeps its initial value.
        var offer = RecordJson.Read<Offer>("""{"AMOUNT":7.5,"_seen":false,"Running":false,"new":[1,{"a":2}],"id":"3","hidden":"y"}""");
        Assert.Equal((7.5m, false, 3, "x", 4.99f), (offer.amount, offer.Seen(), offer.Id, offer.hidden, offer.price));
        Assert.Equal(DateTimeKind.Utc, RecordJson.Read<Offer>(RecordJson.Write(offer)).ends.Kind);
    }

    sealed record Gift(string From, int Amount = 3, Colour Wrapping = Colour.Red)
    {
        /// <summary>
        /// Left out when null, whereas the unmarked "extra" of Offer is written as null.
        /// </summary>
        [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] public float? weight;
    }

    sealed class Notes : Dictionary<int, string[]>;

    sealed class Parcel
    {
        public List<Gift> gifts = [new("Ann") { weight = 2 }, new("Bob", 1, Colour.Green)];
        public Notes notes = new() { [7] = ["a", "b"] };
        public HashSet<string> stamps = ["x"];
        public string sender = "nobody";
    }

    [Fact]
    public void Records_hold_others_and_leave_out_the_nulls()
    {
        const string written = """{"gifts":[{"weight":2.0,"From":"Ann","Amount":3,"Wrapping":0},{"From":"Bob","Amount":1,"Wrapping":1}],"notes":{"7":["a","b"]},"stamps":["x"],"sender":"nobody"}""";
        Assert.Equal(written, RecordJson.Write(new Parcel()));
        // Compares text, because Parcel has no equality by value.
        Assert.Equal(written, RecordJson.Write(RecordJson.Read<Parcel>(written)));

        var mended = RecordJson.Read<Parcel>("""{"gifts":[null,{"from":"Cid"}],"notes":{},"stamps":[null],"sender":null}""");
        // Null entries are dropped, and the constructor's defaults fill in Amount and Wrapping.
        Assert.Equal([new Gift("Cid")], mended.gifts);
        Assert.Equal((0, 0, "nobody"), (mended.notes.Count, mended.stamps.Count, mended.sender));
    }

    /// <summary>
    /// Callers can rely on one kind of exception, whether the text is cut short, has the wrong
    /// shape or holds a value of the wrong type.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{\"amount\":")]
    [InlineData("{\"amount\":\"many\"}")]
    [InlineData("{\"colour\":null}")]
    [InlineData("{\"ends\":5}")]
    [InlineData("[]")]
    public void Bad_text_throws(string text) => Assert.Throws<FormatException>(() => RecordJson.Read<Offer>(text));
}
