/*
 * Checks the table of texts: how a language file is read, how a key is looked up and filled, and
 * how a change of language is stored and told. The constructor writes two small language files
 * into a temporary folder and points Resources at it before a test asks for Localization.instance.
 * Tests then look up keys, change currentLanguage and read the results, the stored preference, or
 * labels and components that were told.
 */
namespace Brightwin.Tests;

public sealed class LocalizationTests : IDisposable
{
    readonly World world = new();
    readonly TemporaryFolder folder = new();

    public LocalizationTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "texts"));
        // The lines are cases of the format: a comment, a key given twice, one without a text, a
        // text without a key, and a text with a second equals sign. In a raw string \n is two
        // characters, so turning it into a line break is the reader's work.
        Write("en", """
            // greetings
            title = Hello
            title = Hi
            empty =
             = nothing
            multi = a=b\nc
            Coins = Coins
            Coins_singular = Coin
            one = #currency_s of many #currency
            loud = #currency_u and #currency
            phone = desk
            phone Mobile = #currency
            other = another text
            """);
        Write("pt-BR", """
            title = Oi
            Coins = Moedas
            balance = Suas #currency
            """);
        Resources.Folder = ContentFolder.At(folder);
    }

    public void Dispose()
    {
        world.Dispose();
        folder.Dispose();
    }

    void Write(string language, string texts) => File.WriteAllText(Path.Combine(folder, "texts", language + ".txt"), texts);

    /// <summary>
    /// The later of two titles wins and a key may have spaces around it. A key without a text gives
    /// the default or, failing that, the key itself, with _singular when the singular was asked
    /// for. For phone the line marked Mobile beats the plain one. The line one has both its marks
    /// filled, while loud keeps its second.
    /// </summary>
    [Theory]
    [InlineData("title", "", false, "Hi")]
    [InlineData(" title ", "", false, "Hi")]
    [InlineData("multi", "", false, "a=b\nc")]
    [InlineData("empty", "", false, "empty")]
    [InlineData("missing", "Default", false, "Default")]
    [InlineData("missing", "", true, "missing_singular")]
    [InlineData("Coins", "", true, "Coin")]
    [InlineData("one", "", false, "Coin of many Coins")]
    [InlineData("loud", "", false, "COINS and #currency")]
    [InlineData("phone", "", false, "#currency")]
    [InlineData("moved", "", false, "another text")]
    public void Texts_are_found_and_filled(string key, string otherwise, bool singular, string text)
    {
        var table = Localization.instance!;
        // Leads the key moved, which neither file has, to the text of other.
        table.localizationExceptions = new() { exceptions = [new() { game = GlobalGameNames.GameNames.Tessera, originalKey = "moved", exceptionKey = "other" }] };
        table.setLocalizedCurrency("Coins");
        Assert.Equal(text, Localization.Localize(key, otherwise, singular));
    }

    [Fact]
    public void After_an_unknown_language_the_former_one_comes_back()
    {
        var table = Localization.instance!;
        table.currentLanguage = "xx";
        // With no texts for xx the key itself comes back, and the language is not stored, so a
        // later start can't begin with it.
        Assert.Equal(("title", false), (Localization.Localize("title"), Prefs.HasKey("Language")));
        table.currentLanguage = "en";
        Assert.Equal(("Hi", "en"), (Localization.Localize("title"), Prefs.GetString("Language")));
    }

    sealed class Screen : Component
    {
        public int Told { get; private set; }

        public string Balance { get; private set; } = "";

        void OnLocalize()
        {
            Told++;
            // Looked up during the notice, so the result proves that the new texts and the new
            // word for the currency are in place before anyone is told.
            Balance = Localization.Localize("balance");
        }
    }

    [Fact]
    public void Every_change_of_language_is_told_once()
    {
        var table = Localization.instance!;
        var screen = new SceneObject("screen").Add<Screen>();
        NotificationCenter.Observe(screen, "OnLocalize");
        table.setLocalizedCurrency("Coins");
        table.currentLanguage = "en";
        // Naming the currency, or setting the language that is already spoken, is no change and
        // tells nobody.
        Assert.Equal(0, screen.Told);
        table.currentLanguage = "pt-BR";
        Assert.Equal((1, "Oi", "Suas Moedas"), (screen.Told, Localization.Localize("title"), screen.Balance));
    }

    /// <summary>
    /// The exact name wins over the bare language, which is the second choice. zh-TW is different:
    /// it gives zh although zh-TW is in the list. Without any match the result is null.
    /// </summary>
    [Theory]
    [InlineData("pt-BR", "en pt pt-BR", "pt-BR")]
    [InlineData("pt-BR", "en pt", "pt")]
    [InlineData("zh-TW", "zh-TW zh zh-HK", "zh")]
    [InlineData("de-DE", "en pt", null)]
    [InlineData("fr", "en fr", "fr")]
    public void The_device_names_the_language(string locale, string languages, string? chosen)
    {
        var table = Localization.instance!;
        table.languages = [.. languages.Split(' ')];
        var chooser = table.Object.Add<SetLangugeFromOS>();
        chooser.localization = table;
        Assert.Equal(chosen, chooser.checkIfLanguageExists(locale));
    }

    [Fact]
    public void The_players_language_outlasts_the_next_start()
    {
        var table = Localization.instance!;
        Assert.Equal(["en", "pt-BR"], table.languages);
        table.Object.Add<SetLangugeFromOS>().SetupLanguage();
        Assert.True(SetLangugeFromOS.CanSelect);
        new SceneObject("languages").Add<LanguageRadioButtons>().onLanguageClicked(new("pt-BR"));

        // A second component plays the part of the next start: it must keep the player's choice
        // and not go back to the language of the device.
        table.Object.Add<SetLangugeFromOS>().SetupLanguage();
        Assert.Equal(("pt-BR", "pt-BR"), (table.currentLanguage, Prefs.GetString("Language")));
    }

    [Fact]
    public void Windows_that_were_made_before_follow_the_language_where_no_code_has_written()
    {
        File.WriteAllText(Path.Combine(folder, "window.xml"), """
            <Object><Label name="Title" text="@title" size="20"/><Label name="Name" text="@title" size="20"/></Object>
            """);
        var table = Localization.instance!;
        var window = Resources.Load<Template>("window")!.Copy();
        var labels = window.GetAllBelow<Label>();
        // The same words that the table gives in English, but written by code. That alone must
        // keep the label at Hi when the language changes.
        labels[1].text = "Hi";
        world.Step();
        // Hidden before the change, so the labels have to follow while their window is inactive.
        window.SetActive(false);

        table.currentLanguage = "pt-BR";
        Assert.Equal(["Oi", "Hi"], labels.Select(label => label.text));
        table.currentLanguage = "en";
        // Going back works too, so the first change has not cut the label's tie to its key.
        Assert.Equal("Hi", labels[0].text);
    }
}
