namespace Brightwin;

/// <summary>Stands in the lobby's top menu while a perk runs, and counts down the one that ends first.</summary>
public sealed class LimitedTimePerksManager : TimedTopMenuButton
{
    public FeatureButtonFace face;

    protected override void UpdateLogic()
    {
        var first = PerkLook.Running.FirstOrDefault();
        SetActiveStateAndHanldeGrid(first != default);
        if (first == default) return;
        face.medal.sprite = PerkLook.Of(first).Icon;
        face.caption?.text = PerkLook.TimeLeft(first);
    }
}

/// <summary>In the machine's upper bar: counts down the perk that ends first. A tap brings the featured perk, or else the list.</summary>
public sealed class PerksButton : FrameSkipper
{
    const float ScaleOverTime = 0.8f, RiseOverTime = 8;

    public SceneObject button, medal;
    public Sprite perksSprite;
    public Label timerLabel;
    public FeaturedPerkSalePopup banner;
    public string plainSprite = "perk";

    protected override void UpdateLogic()
    {
        var first = PerkLook.Running.FirstOrDefault();
        PlayerScore.ShowOpened(button, first != default || SalesHandler.IsEnabled);
        perksSprite.sprite = first == default ? plainSprite : PerkLook.Of(first).Icon;
        timerLabel.text = first == default ? "" : PerkLook.TimeLeft(first);
        // the lower edge of a running perk's medal says how much it brings
        medal.LocalScale = new(first == default ? 1 : ScaleOverTime);
        medal.LocalPosition = new(0, first == default ? 0 : RiseOverTime, 0);
        banner.Refresh();
    }

    void Press()
    {
        if (SaleWindowManager.IsGameLeft || (!banner.IsShown && banner.TryShow())) return;
        banner.HidePopup();
        LimitedTimePerksWindow.Show();
    }
}
