namespace Brightwin;

/// <summary>A button that leads to the support desk. A player whom the server has marked as a troll doesn't see it.</summary>
public abstract class SupportButton : HiddenFromTrolls
{
    protected abstract void Open(HelpshiftPlugin desk);

    /// <summary>Does what a tap does.</summary>
    public void Execute()
    {
        if (!App.Player.IsTroll) Open(HelpshiftPlugin.Instance);
    }

    protected void OnClick() => Execute();
}

/// <summary>Lets the player write to the staff.</summary>
public sealed class ButtonOpenHelpShift : SupportButton
{
    protected override void Open(HelpshiftPlugin desk) => desk.ShowSupport();
}

/// <summary>Shows the questions and answers: all of them, or those of one section.</summary>
public sealed class ButtonOpenFAQs : SupportButton
{
    public string section = "";

    protected override void Open(HelpshiftPlugin desk) => desk.ShowFAQs(section);
}

/// <summary>Shows the questions and answers on one matter.</summary>
public sealed class ButtonOpenSingleFAQSection : SupportButton
{
    public string specificSection = "";

    protected override void Open(HelpshiftPlugin desk) => desk.ShowSingleFAQ(specificSection);
}
