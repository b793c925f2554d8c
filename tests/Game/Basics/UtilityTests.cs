/*
 * Tests small helpers: short forms of amounts, ordinal endings, colour conversions and the paying
 * out of rewards. Only the rewards need a World, because they change the player.
 */
namespace Brightwin.Tests;

public sealed class UtilityTests
{
    /// <summary>
    /// Three digits are kept. The letter is chosen before rounding, so 999500 becomes 1000K and not
    /// 1M. Halves go to the even digit: 1.255 and 1.265 both give 1.26.
    /// </summary>
    [Theory]
    [InlineData("999", "999", "999")]
    [InlineData("1000", "1K", "1K")]
    [InlineData("1234", "1.23K", "1.23K")]
    [InlineData("12345", "12.3K", "12.3K")]
    [InlineData("123456", "123K", "123K")]
    [InlineData("999500", "1000K", "999K")]
    [InlineData("1255000", "1.26M", "1.25M")]
    [InlineData("1265000", "1.26M", "1.26M")]
    [InlineData("2000000000", "2B", "2B")]
    public void Large_amounts_get_letters(string number, string rounded, string cut)
    {
        // Attribute arguments can't be decimals, so the amounts arrive as text.
        var amount = decimal.Parse(number);

        Assert.Equal(rounded, MetricSystem.Abbreviate(amount, useColor: false));
        Assert.Equal(cut, MetricSystem.Abbreviate(amount, round: false, useColor: false));
    }

    [Fact]
    public void Letters_have_colours_and_room()
    {
        Assert.Equal("1.5[aca4f4]K[-]", MetricSystem.Abbreviate(1500));
        Assert.Equal("1.5<color=#aca4f4> K</color>", MetricSystem.Abbreviate(1500, useRichText: true, withSpaces: true));
        Assert.Equal("1234", MetricSystem.Abbreviate(1234, maxValueWithoutAbbr: 10_000));
        Assert.Equal(Color.Rgb(0x7bdaff), MetricSystem.GetMetricColor(5_000_000));
    }

    /// <summary>
    /// 11, 12, 13 and 111 take "th" against their last digit, while 21 and 101 follow it.
    /// </summary>
    [Fact]
    public void Numbers_get_their_endings() =>
        Assert.Equal("1st 2nd 3rd 4th 11th 12th 13th 21st 101st 111th 0th",
            string.Join(' ', new[] { 1, 2, 3, 4, 11, 12, 13, 21, 101, 111, 0 }.Select(Ordinal.GetOrdinalFormat)));

    /// <summary>
    /// The last colour is a grey, which has no hue and must still survive the trip.
    /// </summary>
    [Theory]
    [InlineData(0xFF8000)]
    [InlineData(0x3060C0)]
    [InlineData(0x808080)]
    public void Colours_go_round_by_their_hue(int rgb)
    {
        var color = Color.Rgb(rgb);

        Assert.Equal(color.Pack(), HSBColor.FromColor(color).ToColor().Pack());
        // Hue shifts of 0.3 and 0.7 add up to one full turn, which leads back to the same colour.
        Assert.Equal(color.Pack(), HSBColor.ChangeHSB(HSBColor.ChangeHSB(color, 0.3f), 0.7f).Pack());
        Assert.Equal(color.Pack(), MetricSystem.HexToColor(MetricSystem.ColorToHex(color)).Pack());
    }

    [Fact]
    public void Rewards_reach_the_player()
    {
        using var world = new World();
        var keys = App.Player.Properties.keys;

        ServerHandler.RewardPlayer(Consumable.credits, 2.5m);
        ServerHandler.RewardPlayer(Consumable.keys, 2.5m);
        ServerHandler.RewardPlayer(Consumable.eggs, 10);

        // Credits take the fraction on top of the initial 600, but keys are whole, so 2.5 adds 2.
        Assert.Equal((602.5m, keys + 2), (App.Player.credits, App.Player.Properties.keys));
        Assert.Contains(Log.Lines, l => l.Text.EndsWith("Still awarding amount 10"));
    }
}
