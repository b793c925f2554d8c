/*
 * Exercises Resources from file to finished asset: sharing, inheritance between data files,
 * rereading, folders, extra sources, loading in the background and translated texts. Tests write
 * files through the desk, load them by path without the ending, and compare instances to see what
 * is kept and what is made anew. Templates hand out copies, while data assets such as Coin are one
 * shared object per path. Sources and texts are set on static members of Resources and Texts, so
 * each test works on a desk of its own that is disposed of afterwards.
 */
namespace Brightwin.Tests;

public sealed class ResourceTests : IDisposable
{
    readonly ContentDesk desk = new();

    public void Dispose() => desk.Dispose();

    /// <summary>Offers one word.</summary>
    sealed class WordSource(string word) : AssetSource
    {
        public int Asked { get; private set; }

        public override object? Load(Type type, string path)
        {
            Asked++;
            // The minor number is the count of calls so far, so a Version of 1.1 proves that it
            // came from the first call to this source.
            return type == typeof(Version) && path == word ? new Version(1, Asked) : null;
        }
    }

    [Fact]
    public void Data_assets_are_shared_and_may_start_from_others()
    {
        desk.Write("money/tin.xml", """<Coin value="3"><years>1 2</years></Coin>""");
        desk.Write("money/gold.xml", """<Coin like="money/tin" metal="gold" twin="money/tin"/>""");
        desk.Write("purse.xml", """<Cup coin="money/tin"/>""");
        desk.Write("money/cast.xml", """<Coin mould="purse"/>""");

        var tin = Resources.Load<Coin>("money/tin")!;
        var gold = Resources.Load<Coin>("money/gold")!;

        // The metal comes from the file of gold itself, the value 3 from tin, which it names in
        // like.
        Assert.Equal(("gold", 3), (gold.metal, gold.value));
        Assert.Same(tin, gold.twin);
        Assert.Same(tin, Resources.Load<Template<Cup>>("purse")!.Copy().coin);
        Assert.Same(tin, Resources.Load<Coin>("money/cast")!.mould!.Copy().coin);
        // Taking over fields from another asset must copy the list; if both held the same one,
        // this year would show up in tin too.
        gold.years.Add(3);
        Assert.Equal([1, 2], tin.years);
        using (new World())
        {
            Resources.Folder = ContentFolder.At(Path.GetTempPath());
            // In another World with another folder, the coin loaded before is not handed out again
            // from what was kept.
            Assert.Null(Resources.Load<Coin>("money/tin"));
        }
    }

    [Fact]
    public void Changed_files_count_once_none_that_was_used_has_a_fault()
    {
        desk.Write("parts/Handle.xml", """<Part><Object name="handle"/></Part>""");
        desk.Write("texts/en.txt", "tea = Tea");
        desk.Write("cup.xml", """<Cup count="1" label="@tea"><Handle/></Cup>""");
        var cup = Resources.Load<Template<Cup>>("cup")!;
        Assert.Equal(1, cup.Copy().count);

        desk.Write("cup.xml", """<Cup count="2"><Handle/></Cup>""");
        // A written file changes nothing by itself; copies keep coming from the old reading until
        // ReadAnew is called.
        Assert.Equal(1, cup.Copy().count);
        desk.Write("parts/Handle.xml", "<Part><Objekt/></Part>");
        Assert.StartsWith("parts/Handle.xml:1", Assert.Throws<ContentError>(Resources.ReadAnew).Message);
        // The faulty part holds back the sound change to cup.xml as well: a rereading counts as a
        // whole or not at all, so the count is still 1.
        Assert.Equal(1, cup.Copy().count);

        desk.Write("parts/Handle.xml", """<Part><Object name="grip"/></Part>""");
        Resources.ReadAnew();
        // The template loaded at the start now gives new copies, so holders of it need not load
        // again. The first child is the Handle, the second the object inside it.
        Assert.Equal((2, "grip"), (cup.Copy().count, cup.Copy().Object.Children[0].Children[0].Name));
    }

    [Fact]
    public void A_folder_comes_by_kind_in_order()
    {
        desk.Write("all/b.xml", """<Coin value="2"/>""");
        desk.Write("all/a.xml", """<Coin value="1"/>""");
        desk.Write("all/cup.xml", "<Cup/>");
        // The path begins with the same letters but lies outside the folder, so it must not appear
        // among the coins of all.
        desk.Write("allother.xml", "<Coin/>");

        // The file with b was written first, so the result follows the names and not the order of
        // writing.
        Assert.Equal([1, 2], Resources.LoadAll<Coin>("all").Select(c => c.value));
        Assert.Equal(["cup"], Resources.LoadAll<Template>("all").Select(t => t.Name));
        Resources.GameRoot = "game/Own/";
        // A path that begins with GameRoot means the same asset as the path without it, and gives
        // the same instance.
        Assert.Same(Resources.Load<Coin>("all/a"), Resources.Load<Coin>("game/Own/all/a"));
    }

    [Fact]
    public void Sources_are_asked_in_turn_and_their_answer_is_kept()
    {
        var (first, second) = (new WordSource("a"), new WordSource("b"));
        Resources.Sources.AddRange([first, second]);

        var b = Resources.Load<Version>("b");

        Assert.Equal(new Version(1, 1), b);
        Assert.Same(b, Resources.Load<Version>("b"));
        // The first source was asked and had nothing, so the second was asked. The repeated load
        // was answered from what is kept, or the counts would be higher.
        Assert.Equal((1, 1), (first.Asked, second.Asked));
        Assert.Null(Resources.Load<Version>("c"));
        Assert.Null(Resources.Load<string>("c"));
        // Finding nothing is an ordinary answer: null comes back and no line is logged.
        Assert.Empty(Log.Lines);
    }

    [Fact]
    public void Asynchronous_loads_end_in_a_later_frame()
    {
        desk.Write("cup.xml", """<Cup count="2"/>""");
        Resources.Sources.Add(new WordSource("a"));
        var cup = Resources.LoadAsync<Template<Cup>>("cup");
        var word = Resources.LoadAsync<Version>("a");
        var missing = Resources.LoadAsync<Version>("no");
        desk.Write("bad.xml", "<Coin colour=\"red\"/>");
        var bad = Resources.LoadAsync<Coin>("bad");
        Resources.Arrived.Wait();
        // Although the background work is over, the requests stay open until the world steps, so
        // game code sees them finish only between known points of a frame.
        Assert.False(cup.IsDone || word.IsDone || missing.IsDone);

        desk.World.Step();

        Assert.True(cup.IsDone && word.IsDone && missing.IsDone);
        Assert.Equal(2, cup.Asset!.Value.count);
        Assert.Same(word.Asset, Resources.Load<Version>("a"));
        Assert.Null(missing.Asset);
        Assert.True(bad.IsDone);
        // A fault in the file does not throw here, as it does from ReadAnew; the request ends and
        // carries the message.
        Assert.Equal("bad.xml:1: Coin has no field colour", bad.Error);
    }

    [Fact]
    public void Another_language_reaches_later_copies()
    {
        desk.Write("texts/en.txt", "hello=Hello");
        desk.Write("cup.xml", """<Cup label="@hello"/>""");
        var template = Resources.Load<Template<Cup>>("cup")!;
        // Reading Value makes the label in the first language, so the later copy shows that the
        // text is looked up anew for each copy.
        Assert.Equal("Hello", template.Value.label);

        Texts.Translate = key => key == "hello" ? "Hallo" : null;

        Assert.Equal("Hallo", template.Copy().label);
    }
}
