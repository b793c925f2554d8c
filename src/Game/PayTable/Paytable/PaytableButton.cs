namespace Brightwin;

/// <summary>The corner of the machine screen with the way to the pay table, and beside it how many lines there are.</summary>
public sealed class PaytableButton : Component
{
    public Label linesLabel;

    /// <summary>Other buttons of the screen take its tint.</summary>
    public SceneObject paytableButton;

    protected override void OnStart()
    {
        linesLabel.text = SlotMachine.Current.paytableLineInfo.FirstOrDefault()?.header ?? "";
        NotificationCenter.Post(News.UpdateBackButtonColor, this, new() { ["color"] = paytableButton.GetBelow<Sprite>()!.color });
    }
}
