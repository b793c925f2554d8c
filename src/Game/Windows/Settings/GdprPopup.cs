namespace Brightwin;

/// <summary>Asks players of some countries for their consent to the use of their data.</summary>
public sealed class GdprPopup : Component
{
    public const string GDPRConsent = "GDPRConsent";

    void OnGdprContinueClicked()
    {
        App.Player.Properties.gdprConsent = true;
        App.Player.SaveState(true);
        ServerHandler.Instance.RequestDataFlush();
        Object.SetActive(false);
        NotificationCenter.Post(GDPRConsent, this);
    }

    void ShowTOS() => LegalPages.ShowTOS();

    void ShowPP() => LegalPages.ShowPP();
}
