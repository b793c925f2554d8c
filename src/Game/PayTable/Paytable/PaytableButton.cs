namespace Brightwin;

/// <summary>
/// The corner of the machine screen with the way to the pay table. Beside it a new player reads how many lines there are;
/// from level 2 on the sales take that place.
/// </summary>
public sealed class PaytableButton : FrameSkipper
{
    public Label linesLabel;

    public SceneObject linesObject;

    /// <summary>Without one the lines stay.</summary>
    public SceneObject? salesButton;

    /// <summary>Whether the sales are shown.</summary>
    public bool bigThenOneLevel { get; private set; }

    protected override void OnCreate() => ShowSales(App.Player.level >= 2);

    protected override void OnStart()
    {
        linesLabel.text = SlotsEngine.Instance.machine.paytableLineInfo.FirstOrDefault()?.header ?? "";
        framesToSkip = 60;
    }

    protected override void UpdateLogic()
    {
        var isNewPlayer = App.Player.level <= 1;
        if (isNewPlayer == bigThenOneLevel) ShowSales(!isNewPlayer);
    }

    void ShowSales(bool show)
    {
        bigThenOneLevel = show;
        salesButton?.SetActive(show);
        linesObject.SetActive(!show || salesButton == null);
    }
}
