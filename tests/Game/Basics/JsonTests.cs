/*
 * Tests reading and writing JSON, and the typed reads that JsonDictionary puts on top. Unreadable
 * text becomes null instead of an exception, and a typed read that finds no fitting value returns
 * the caller's default. Only the typed reads run in a World, whose log they check.
 */
namespace Brightwin.Tests;

public sealed class JsonTests
{
    [Fact]
    public void Numbers_are_integers_floats_or_decimals_by_their_text()
    {
        var read = Assert.IsType<List<object?>>(Json.Deserialize(""" [1, 2.5, 3000000000, 1e3, 1e-5, -, true, null, "a\/b\u00e9\x", "\ud83c\udfb0\ud83c"] trailing """));
        // 3000000000 is too large for an int and becomes a decimal, as does 1e-5, while 1e3 is the
        // integer 1000. A lone minus is null, the unknown escape \x vanishes, half a surrogate
        // pair turns into the replacement character, and text after the value is ignored.
        Assert.Equal([1, 2.5f, 3000000000m, 1000, 0.00001m, null, true, null, "a/bé", "🎰\ufffd"], read);
    }

    /// <summary>
    /// Nothing is kept of a broken text: "[1,2" loses the elements already read.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("  ")]
    [InlineData("{\"a\" 1}")]
    [InlineData("{\"a\":}")]
    [InlineData("{\"a\":1")]
    [InlineData("[1,2")]
    [InlineData("[:]")]
    [InlineData("<html>")]
    public void Broken_text_is_no_value(string text) => Assert.Null(Json.Deserialize(text));

    /// <summary>
    /// Trailing zeros of the scale go, so 7.50 reads 7.5, but the smallest and largest decimals
    /// come out in full, without an exponent.
    /// </summary>
    [Fact]
    public void A_told_amount_is_exact_and_has_no_idle_zeros() =>
        Assert.Equal(
            ["19700000", "7.5", "-0.0000000000000000000000000001", "79228162514264337593543950335"],
            new[] { 19_700_000.000000m, 7.50m, -0.0000000000000000000000000001m, decimal.MaxValue }.Select(StoredText.Told));

    /// <summary>
    /// A stack overflow ends a .NET process and can't be caught, so a reader that recurses has to
    /// limit its depth.
    /// </summary>
    [Fact]
    public void Endless_nesting_is_no_value() => Assert.Null(Json.Deserialize(new string('[', 1_000_000)));

    [Fact]
    public void A_repeated_key_keeps_its_place_and_takes_the_last_value() =>
        Assert.Equal("""{"a":3,"b":2}""", Json.Serialize(Json.Deserialize("""{"a":1,"b":2,"a":3}""")));

    [Fact]
    public void Writing_is_compact_and_plain()
    {
        // As a float, 0.15f * 100 lies slightly above 15 and is still written as 15, while the
        // decimal keeps its 1.50. NaN has no form in JSON and becomes null.
        var value = new Dictionary<string, object?>
        {
            ["list"] = new List<object?> { new Dictionary<string, int> { ["x"] = 1 }, Array.Empty<string>(), new Dictionary<string, object?>() },
            ["decimal"] = 1.50m,
            ["float"] = 0.15f * 100,
            ["text"] = "é/\"\\\n",
            ["char"] = 'c',
            ["nothing"] = float.NaN,
        };
        Assert.Equal("""{"list":[{"x":1},[],{}],"decimal":1.50,"float":15,"text":"\u00e9/\"\\\n","char":"c","nothing":null}""", Json.Serialize(value));
        Assert.Equal("é/\"\\\n", ((Dictionary<string, object?>)Json.Deserialize(Json.Serialize(value))!)["text"]);
    }

    [Fact]
    public void Pretty_text_shows_levels_and_types()
    {
        var value = Json.Deserialize("""{"a":[1,"b"]}""");
        Assert.Equal("{\n\t\"a\" : [\n\t\t1,\n\t\t\"b\"\n\t]\n}", PrettyPrint.printJSON(value));
        Assert.Contains("1 (Int32)", PrettyPrint.printJSON(value, types: true, singleLineOutput: true));
    }

    [Fact]
    public void Typed_reads_fall_back_instead_of_failing()
    {
        using var world = new World();
        var read = new JsonDictionary((Dictionary<string, object?>)Json.Deserialize(
            """{"word":"abc","seven":7,"text":"7","real":2.5,"amount":"1,234.50","one":1,"TRUE":"TRUE","yes":"yes","list":[1],"null":null,"empty":"","huge":"1e60","nan":"NaN"}""")!);

        // The text "7" passes as a number, but 2.5 is not whole and falls back.
        Assert.Equal((7, 7, 5, 5), (read.getInt("seven"), read.getInt("text"), read.getInt("real", 5), read.getInt("null", 5)));
        Assert.Equal(5, read.getInt("word", 5));
        // The message is the last line but one, since the failed read logs another line after it.
        Assert.Equal("Error trying to get property word", Log.Lines[^2].Text);
        // 1e60 is beyond the range of a float, and NaN is not accepted as a value.
        Assert.Equal((3, 3), (read.getFloat("huge", 3), read.getFloat("nan", 3)));
        Assert.Equal((1234.5m, 2.5f, "2.5"), (read.getDecimal("amount"), read.getFloat("real"), read.getString("real")));
        Assert.Equal((true, true, false, false), (read.getBool("one"), read.getBool("TRUE"), read.getBool("yes"), read.getBool("missing")));
        // An empty string is a value for getString, but getSafeString replaces it with the
        // default.
        Assert.Equal(("", "x"), (read.getString("empty", "x"), read.getSafeString("empty", "x")));
        // A value of the wrong kind gives an empty dictionary, a missing key null.
        Assert.Equal("{}", read.getJsonDictionary("list")!.ToString());
        Assert.Null(read.getJsonDictionary("missing"));
        Assert.Equal("{}", new JsonDictionary(null).ToString());
        Assert.Equal(1, JsonDictionary.TotalSeconds(DateTime.UnixEpoch.AddSeconds(1.9)));
    }
}
