namespace Brightwin;

/// <summary>Words in thick letters with a golden rim, painted like the title of a machine.</summary>
public sealed class Headline : Component
{
    const string Folder = "headline/", LowFolder = "headline-low/";

    public Texture picture;

    /// <summary>Key of the text that it shows by itself; empty = it waits to be told.</summary>
    public string key = "";

    /// <summary>Colour of the letters: red, green and blue in two hexadecimal digits each.</summary>
    public string face = "E8101E";

    /// <summary>Whether it stands on a low plate, where few letters may not grow as high as in a celebration.</summary>
    public bool isLow;

    public string text { get; private set; } = "";

    /// <summary>The pictures of all headlines in an object that show a text by themselves.</summary>
    public static IEnumerable<Picture> In(SceneObject root) =>
        root.GetAllBelow<Headline>(withInactive: true).Where(static headline => headline.key != "")
            .Select(static headline => PictureOf(Localization.Localize(headline.key), headline.face, headline.isLow)).OfType<Picture>();

    public void Show(string words, string color) => (text, picture.mainTexture) = (words, PictureOf(words, color, isLow));

    protected override void OnEnable()
    {
        if (key != "") Show(Localization.Localize(key), face);
    }

    public static Picture? PictureOf(string words, string color, bool isLow = false) => Resources.Load<Picture>($"{(isLow ? LowFolder : Folder)}{color}/{words}");
}
