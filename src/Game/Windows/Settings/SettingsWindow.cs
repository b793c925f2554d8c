/*
 * Fills its texts and sets its buttons on enabling, then repeats the parts that can change while
 * it is open in UpdateLogic. A change of language or a purchase is observed as well, so the
 * captions and the contact button follow without reopening.
 */
namespace Brightwin;

/// <summary>Sound and music, who the player is to the support, and the way to it.</summary>
public sealed class SettingsWindow : FrameSkipper
{
    public Label supportIDLabel;
    public Label versionLabel;
    public SceneObject confirmCopyDialog;
    public SceneObject CSBtn;

    /// <summary>Leads to the choice of languages, once there is one.</summary>
    public SceneObject languageButton;

    public SceneObject languageSelection;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.PurchaseMade, News.OnLocalize);

    protected override void OnEnable()
    {
        OnLocalize();
        confirmCopyDialog.SetActive(false);
        languageButton.SetActive(SetLangugeFromOS.CanSelect);
        languageSelection.SetActive(false);
        SetCSBtn();
    }

    protected override void UpdateLogic()
    {
        OnLocalize();
        SetCSBtn();
    }

    void OnLocalize()
    {
        supportIDLabel.text = Line("support_id", "Support Id", UIDataBinding.BindData(DefaultDataType.SUPPORT_ID));
        versionLabel.text = Line("version_upper", "VERSION", UIDataBinding.BindData(DefaultDataType.VERSION));
    }

    /// <summary>
    /// Only the caption is translated, put in capitals and coloured; the value after [-] keeps the
    /// label's own colour.
    /// </summary>
    static string Line(string key, string name, string value) => $"[fff799]{Localization.Localize(key, name).ToUpperInvariant()}:[-] {value}";

    void SetCSBtn()
    {
        // Without a SettingsManager the comparison with true hides the button. The grid is laid
        // out afterwards, since the row depends on which buttons are active.
        CSBtn.SetActive(SettingsManager.Instance?.CanShowContactUsBtn() == true);
        if (CSBtn.Parent is { } around && around.Get<UIGrid>() is { } grid) grid.Reposition();
    }

    void PurchaseMade() => SetCSBtn();

    void OnCopyButtonClicked()
    {
        SharePlugin.CopyToClipBoard(App.Player.support, "");
        confirmCopyDialog.SetActive(true);
    }

    void OnLanguageClicked() => languageSelection.SetActive(true);

    void OnPrivacyPolicyClicked() => LegalPages.ShowPP();
}
