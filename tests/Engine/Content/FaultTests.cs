/*
 * Pins down the messages that faulty content gives, word for word, since they must lead a writer
 * to the right file and line. Most cases go through the desk's FaultsOf, which stores the text as
 * bad.xml, loads it and takes the file's name off each fault. Faults in text files are gathered by
 * ContentCheck.Run instead. The constructor lays out the names, texts, data and parts that the
 * samples refer to, so changing one of them can change a suggestion or a line number below.
 */
namespace Brightwin.Tests;

public sealed class FaultTests : IDisposable
{
    readonly ContentDesk desk = new();

    public FaultTests()
    {
        // Only ruby counts as a gem; the list in the last argument is what a suggestion such as
        // "did you mean ruby?" can draw on.
        KnownNames.Register("gem", name => name == "ruby", () => ["ruby"]);
        desk.Write("texts/en.txt", "hello=Hello");
        desk.Write("coin.xml", "<Coin/>");
        desk.Write("cup.xml", "<Cup/>");
        desk.Write("parts/Box.xml", """
            <Part size="20 20" text="">
              <Label name="Text" text="{txt}" size="20"/>
            </Part>
            """);
        // Has no Content element and no named piece, so giving it content or setting Title.text
        // must fail.
        desk.Write("parts/Plain.xml", """<Part size="20 20" text=""><Cup/></Part>""");
    }

    public void Dispose() => desk.Dispose();

    [Fact]
    public void A_text_given_twice_names_both_places_and_a_line_without_a_text_its_own()
    {
        desk.Write("texts/en/machines/Knight.txt", "// greetings\n\nhello = Hail\nbye: Farewell");
        desk.Write("texts/de/Common.txt", "hello = Hallo");
        Assert.Contains("texts/en/machines/Knight.txt:3: the text hello is already given at texts/en.txt:1", ContentCheck.Run());
        Assert.Contains(ContentCheck.Run(), fault => fault.StartsWith("texts/en/machines/Knight.txt:4", StringComparison.Ordinal));
        // The same key in another language is no repetition.
        Assert.DoesNotContain(ContentCheck.Run(), fault => fault.Contains("texts/de"));
    }

    [Theory]
    // elements
    [InlineData("<Object>\n<Cupp/></Object>", "2: there is no class or part Cupp; did you mean Cup?")]
    [InlineData("<Object>\n<Cup>\n</Object>", "3: The 'Cup' start tag on line 2 position 2 does not match the end tag of 'Object'. Line 3, position 3.")]
    [InlineData("<Object>\n<Label text=\"a\"/></Object>", "2: Label needs a size")]
    [InlineData("<Object>\n<Sprite size=\"1 1\">\n<Sprite size=\"1 1\"/></Sprite></Object>", "3: Sprite inside a widget would be stretched with it: put both into an Object")]
    // fields and values
    [InlineData("<Cup\n count=\"1\"\n cuont=\"2\"/>", "3: Cup has no field cuont; did you mean count?")]
    [InlineData("<Cup count=\"1.5\"/>", "1: count: '1.5' is not a whole number")]
    [InlineData("<Cup weight=\"1,5\"/>", "1: '1,5' is not a number")]
    [InlineData("<Cup full=\"yes\"/>", "1: full: 'yes' is not true or false")]
    [InlineData("<Cup mood=\"Mery\"/>", "1: mood: Mood has no Mery; did you mean Merry?")]
    [InlineData("<Cup mood=\"Tired\"/>", "1: mood: Mood has no Tired; it has Calm, Merry")]
    [InlineData("<Cup tint=\"red\"/>", "1: tint: 'red' is not a colour like #RRGGBB or #RRGGBBAA")]
    [InlineData("<Cup area=\"1 2\"/>", "1: '1 2' is not 4 numbers")]
    [InlineData("<Cup label=\"@helo\"/>", "1: label: there is no text @helo; did you mean hello?")]
    [InlineData("<Cup gem=\"rubi\"/>", "1: gem: there is no gem rubi; did you mean ruby?")]
    [InlineData("<Cup>\n<coin mettal=\"tin\"/></Cup>", "2: Coin has no field mettal; did you mean metal?")]
    [InlineData("<Cup coin=\"coins\"/>", "1: coin: there is no Coin at coins")]
    // places
    [InlineData("<Object pos=\"Topp 0 0\"/>", "1: pos: there is no edge Topp; did you mean Top?")]
    [InlineData("<Object pos=\"1\"/>", "1: pos: '1' is not \"x y\", \"x y z\" or \"Edge x y\"")]
    [InlineData("<Object pos=\"Top\"><ScreenEdge side=\"0 1\"/></Object>", "1: pos: Top follows the screen by itself; with this ScreenEdge it moves twice")]
    [InlineData("<Row gapp=\"1\"/>", "1: Row has no field gapp; did you mean gap?")]
    [InlineData("<Row>\n<Label size=\"20\"/></Row>", "2: this needs a width to stand beside others: size=\"width 20\"")]
    // references and events
    [InlineData("<Theatre>\n<Label name=\"captoin\" size=\"9\"/></Theatre>", "1: Theatre.caption: there is no object caption below; did you mean captoin?")]
    [InlineData("<Theatre/>", "1: Theatre.caption: there is no object caption below; say which: caption=\"#Name\"")]
    [InlineData("<Theatre caption=\"#No\"/>", "1: Theatre.caption: there is no object No")]
    [InlineData("<Theatre caption=\"No\"/>", "1: Theatre.caption: write #No for an object")]
    [InlineData("<Theatre>\n<Object name=\"caption\"/></Theatre>", "1: Theatre.caption: caption (line 2) has no Label")]
    [InlineData("<Theatre>\n<Label each=\"0..1\" name=\"caption\" size=\"9\"/></Theatre>", "1: Theatre.caption: 2 objects are called caption; say which: caption=\"#Parent/caption\"")]
    [InlineData("<Theatre caption=\"none\" cupTemplate=\"coin\"/>", "1: cupTemplate: coin.xml is data and no object")]
    [InlineData("<Theatre caption=\"none\" cupTemplate=\"bad\"/>", "1: cupTemplate: bad.xml carries no Cup")]
    [InlineData("<Cup OnPoured=\"Qqqqq\"/>", "1: OnPoured: there is no method Qqqqq on this object or above it")]
    [InlineData("<ButtonPlayTween>\n<ClickListener OnClick=\"OnClick\"/></ButtonPlayTween>", "2: OnClick: ButtonPlayTween hears it without being named, and would hear it twice")]
    [InlineData("<Theatre caption=\"none\" OnOpened=\"Pick(x)\"/>", "1: OnOpened: 'x' is not a whole number")]
    // parts
    [InlineData("<Object>\n\n<Plain txt=\"a\"/></Object>", "3: Plain takes no txt; did you mean text?")]
    [InlineData("<Plain Title.text=\"a\"/>", "1: Plain has no piece called Title")]
    [InlineData("<Plain>\n<Object/></Plain>", "2: Plain takes no content")]
    [InlineData("<Object>\n<Box/></Object>", "parts/Box.xml:2: there is no parameter {txt} here; did you mean text? (used at 2)")]
    public void A_fault_names_its_line(string text, string fault) => Assert.Equal(fault, desk.FaultsOf(text));

    /// <summary>
    /// The first fault doesn't stop the reading: both lines are reported, in the order of the file
    /// and joined by a line break.
    /// </summary>
    [Fact]
    public void All_faults_of_a_file_come_at_once() =>
        Assert.Equal("2: Cup has no field a\n3: Cup has no field b", desk.FaultsOf("<Object>\n<Cup a=\"\"/>\n<Cup b=\"\"/></Object>"));

    [Fact]
    public void A_data_file_may_not_start_from_itself()
    {
        // Following like from loop leads back to loop, so reading must notice the circle and
        // report it.
        desk.Write("loop.xml", """<Coin like="loop"/>""");

        // Loaded directly and not through FaultsOf, so the message still begins with the file's
        // name.
        Assert.Equal("loop.xml:1: loop is like itself", Assert.Throws<ContentError>(() => Resources.Load<Coin>("loop")).Message);
    }
}
