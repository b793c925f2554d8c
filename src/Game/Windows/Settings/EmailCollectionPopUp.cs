/*
 * Keeps the typed address in userEmail and, on the button's click, either shows the error and
 * stays open or stores the address and closes. Typing again hides the error.
 */
using System.Text.RegularExpressions;

namespace Brightwin;

/// <summary>Asks the player for an e-mail address.</summary>
public sealed partial class EmailCollectionPopUp : Component
{
    string userEmail = "";

    public Label errorMessageLabel;
    public InputField emailInput;

    protected override void OnEnable()
    {
        errorMessageLabel.Object.SetActive(false);
        userEmail = emailInput.text = "";
    }

    void OnEmailLabelInput(string typed)
    {
        userEmail = typed;
        errorMessageLabel.Object.SetActive(false);
    }

    void OnClickUpdateMail()
    {
        if (!isValidEmail(userEmail))
        {
            errorMessageLabel.Object.SetActive(true);
            return;
        }
        // The address goes into the player's state before the save and the flush request, so both
        // find it there.
        App.Player.email = userEmail;
        App.Player.SaveState(true);
        Object.SetActive(false);
        NotificationCenter.Post(News.OnEmailAdded, this);
        ServerHandler.Instance.RequestDataFlush();
    }

    public static bool isValidEmail(string address) => AddressPattern().IsMatch(address);

    [GeneratedRegex(
        @"\A(?:[a-z0-9!#$%&'*+/=?^_`{|}~-]+(?:\.[a-z0-9!#$%&'*+/=?^_`{|}~-]+)*@(?:[a-z0-9](?:[a-z0-9-]*[a-z0-9])?\.)+[a-z0-9](?:[a-z0-9-]*[a-z0-9])?)\z",
        RegexOptions.IgnoreCase | RegexOptions.CultureInvariant, matchTimeoutMilliseconds: 1000)]
    private static partial Regex AddressPattern();
}
