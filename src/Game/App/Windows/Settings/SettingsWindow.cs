/*
 * Fills in the support id and version whenever the window is enabled, and hides the copy
 * confirmation left from an earlier visit. SettingsManager decides whether the support button
 * shows, and this is asked again when a purchase is announced.
 */
namespace Brightwin;

/// <summary>Sound and music, who the player is to the support, and the way to it.</summary>
public sealed class SettingsWindow : Component
{
    public Label supportIDLabel;
    public Label versionLabel;
    public SceneObject confirmCopyDialog;
    public SceneObject CSBtn;

    /// <summary>
    /// The name has to match the one SettingsManager posts.
    /// </summary>
    protected override void OnCreate() => NotificationCenter.Observe(this, "PurchaseMade");

    protected override void OnEnable()
    {
        supportIDLabel.text = Line("support_id", "Support Id", UIDataBinding.BindData(DefaultDataType.SUPPORT_ID));
        versionLabel.text = Line("version_upper", "VERSION", UIDataBinding.BindData(DefaultDataType.VERSION));
        confirmCopyDialog.SetActive(false);
        SetCSBtn();
    }

    static string Line(string key, string name, string value) => $"[fff799]{Localization.Localize(key, name).ToUpperInvariant()}:[-] {value}";

    void SetCSBtn()
    {
        // Without a SettingsManager the comparison is false, so the button is hidden.
        CSBtn.SetActive(SettingsManager.Instance?.CanShowContactUsBtn() == true);
        // The grid is laid out again because the button may have just appeared or gone.
        if (CSBtn.Parent is { } around && around.Get<UIGrid>() is { } grid) grid.Reposition();
    }

    void PurchaseMade() => SetCSBtn();

    void OnCopyButtonClicked()
    {
        SharePlugin.CopyToClipBoard(App.Player.support, "");
        confirmCopyDialog.SetActive(true);
    }

    void OnPrivacyPolicyClicked() => LegalPages.ShowPP();
}
