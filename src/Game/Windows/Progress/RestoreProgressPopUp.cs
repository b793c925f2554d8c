using System.Text.RegularExpressions;

namespace Brightwin;

/// <summary>Brings back the progress of another device by the two codes that belong to it.</summary>
public sealed partial class RestoreProgressPopUp : Component
{
    string supportId = "", linkCode = "";

    public Label supportIdLabel;
    public Label linkCodeLabel;
    public InputField supportIdInput;
    public InputField linkCodeInput;
    public Label errorMessage;

    protected override void OnEnable()
    {
        // without an id of its own the player is unknown to the server
        var isKnown = App.Player.id != Player.Unregistered;
        if (!Network.IsReachable || !isKnown)
        {
            SaveGameManager.Tell("connected_internet");
            Object.SetActive(false);
            if (!isKnown) ServerHandler.Instance.RequestDataFlush();
            return;
        }
        supportId = linkCode = supportIdInput.text = linkCodeInput.text = errorMessage.text = "";
        supportIdLabel.text = Localization.Localize("support_id") + " (ex. 1234-5678-9100)";
        linkCodeLabel.text = Localization.Localize("link_code");
    }

    void OnSupportIdInput(string typed) => Take(typed, linkCode, typed);

    void OnLinkCodeInput(string typed) => Take(supportId, typed, typed);

    /// <summary>The text that the window with the codes copies has both of them, and may be pasted into either field.</summary>
    void Take(string support, string link, string typed)
    {
        if (BothCodes().Match(typed) is { Success: true } both)
            (supportIdInput.text, linkCodeInput.text) = (support, link) = (both.Groups[1].Value, both.Groups[2].Value);
        (supportId, linkCode, errorMessage.text) = (support.Trim(), link.Trim(), "");
    }

    [GeneratedRegex(@"(\d+(?:-\d+)+)\s.*?\b([0-9A-Z]{6,})\b")]
    private static partial Regex BothCodes();

    void RestoreProgress()
    {
        if (supportId == "" || linkCode == "") errorMessage.text = Localization.Localize("invalid_code", "Invalid Support Id or Link Code");
        else if (!supportId.Contains('-'))
            errorMessage.text = Localization.Localize("invalid_support_id_dash", "Invalid Support Id, add dashes eg. 1234-5678-9100");
        else
        {
            SaveGameManager.Instance.Restore(supportId, linkCode);
            Object.SetActive(false);
        }
    }
}
