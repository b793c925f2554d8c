namespace Brightwin;

/// <summary>Says in a corner which build this is.</summary>
public sealed class KSGBuildBranchDisplay : Component
{
    public SceneObject uiobject;
    public Label textDisplay;

    public void Toggle()
    {
        textDisplay.text = $"{BuildFacts.GitBranch}\n<size=10>{BuildFacts.BuildTime}</size>";
        uiobject.SetActive(!uiobject.ActiveSelf);
    }
}

/// <summary>Shows the game's date for as long as its clock is shifted.</summary>
public sealed class KSGDateTimeDisplay : FrameSkipper
{
    public SceneObject uiobject;
    public Label label;

    protected override void UpdateLogic()
    {
        uiobject.SetActive(DateTimeCheat.AdjustedSeconds != 0);
        if (uiobject.ActiveSelf) label.text = DateTimeCheat.GetSimulatedDate();
    }
}

/// <summary>Lays a design picture over the game, as strong as its slider says, so that the two can be compared.</summary>
public sealed class KSG_MocksViewer : Component
{
    int turn;

    public SceneObject uiobject;
    public Texture currentMock;

    /// <summary>Where the design pictures lie; empty in a game that keeps no files.</summary>
    public static string Folder => World.Current.DataFolder == "" ? "" : Path.Combine(World.Current.DataFolder, "mocks");

    public void SetImage(Picture? image)
    {
        currentMock.mainTexture = image;
        uiobject.SetActive(image is not null);
    }

    /// <summary>Goes through the folder, and after its last picture to none.</summary>
    /// <returns>The name of the picture.</returns>
    public string? ShowNext()
    {
        string[] files = Directory.Exists(Folder) ? [.. Directory.GetFiles(Folder, "*.png").Order(StringComparer.Ordinal)] : [];
        var file = turn < files.Length ? files[turn] : null;
        turn = file is null ? 0 : turn + 1;
        SetImage(file is null ? null : SafeFile.Read(file, content => Picture.FromFile(content, file)));
        return Path.GetFileName(file);
    }

    // the window may change its shape meanwhile
    protected override void OnUpdate()
    {
        var height = Object.GetAbove<UIRoot>()!.activeHeight;
        currentMock.FitInto(new(height * Screen.Aspect, height));
    }

    void OnOpacitySliderChanged(float value) => currentMock.alpha = value;

    void Close() => SetImage(null);
}
