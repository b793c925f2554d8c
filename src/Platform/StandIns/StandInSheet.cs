namespace Brightwin.Platform;

/// <summary>One button of a sheet; without a caption its place stays empty. Its object is called "StandIn" and the caption without blanks, for scripts.</summary>
public sealed record SheetChoice(string Caption, Action? Chosen = null)
{
    /// <summary>What most players want next. It is green; where no choice says so, the first one is.</summary>
    public bool IsUsual { get; init; }
}

/// <summary>The sheet on which all stand-ins speak. It lies over the whole game; further sheets wait their turn.</summary>
public sealed class StandInSheet : Component
{
    const string Look = "prefabs/StandIns/StandInSheet";

    public Label title;
    public Label text;
    public InputField input;
    public UIGrid choices;
    public Button[] choice;
    public Sprite[] face;

    Request request;

    sealed record Request(string Title, string Text, SheetChoice[] Choices, string Hint = "", Action<string>? Written = null);

    /// <param name="choices">Up to four; the back key takes the one called "Cancel" or "Close".</param>
    public static void Show(string title, string text, params SheetChoice[] choices) => Enqueue(new(title, text, choices));

    /// <summary>A sheet with a line to write into.</summary>
    public static void Ask(string title, string text, string hint, string caption, Action<string> written, Action? cancelled = null) =>
        Enqueue(new(title, text, [new(caption), new("Cancel", cancelled)], hint, written));

    static void Enqueue(Request request) => StandInScreen.TakeInTurn(() => Open(request));

    static void Open(Request request)
    {
        var sheet = Resources.Load<Template>(Look)!.Copy();
        sheet.Keep();
        sheet.Get<StandInSheet>()!.Fill(request);
    }

    void Fill(Request wanted)
    {
        request = wanted;
        title.text = wanted.Title;
        text.text = wanted.Text;
        input.Object.SetActive(wanted.Written is not null);
        input.defaultText = wanted.Hint;
        foreach (var unused in choice.Skip(wanted.Choices.Length)) unused.Object.SetActive(false);
        var usual = Array.Find(wanted.Choices, static one => one.IsUsual) ?? wanted.Choices[0];
        foreach (var (index, one) in wanted.Choices.Index())
        {
            choice[index].Object.Name = "StandIn" + one.Caption.Replace(" ", "");
            choice[index].Object.GetBelow<Label>()!.text = one.Caption.ToUpperInvariant();
            face[index].sprite = one == usual ? "button_green" : "button_purple";
            if (one.Caption != "") continue;
            // it keeps its room in the row, and nothing of it can be seen or tapped
            choice[index].interactable = false;
            foreach (var part in choice[index].Object.Children) part.SetActive(false);
        }
        choices.Reposition();
    }

    // late, so that the game finds itself still covered in the frame of this key
    protected override void OnLateUpdate()
    {
        if (!Keys.WasReleased(Keys.Escape)) return;
        var wayOut = Array.FindIndex(request.Choices, one => one.Caption is "Cancel" or "Close");
        if (wayOut >= 0) Choose(wayOut);
    }

    void Choose(int index)
    {
        var written = input.text;
        StandInScreen.Leave(Object);
        if (index == 0) request.Written?.Invoke(written);
        request.Choices[index].Chosen?.Invoke();
    }
}
