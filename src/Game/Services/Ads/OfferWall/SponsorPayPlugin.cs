namespace Brightwin;

/// <summary>
/// The game's face of an offer wall, where other companies pay for what the player does with them. This game has none: there
/// is never an instance, nothing is fetched, and no offer comes. The messages below are those of such a service.
/// </summary>
public class SponsorPayPlugin : Component
{
    public static SponsorPayPlugin? Instance => null;

    public static bool OffersAvailable => false;

    public static bool fetching => false;

    public static bool failedToPullOffers => false;

    public static bool Fetching() => fetching;

    public void Init() { }

    public void StartBrandEngage() { }

    public void Fetch() { }

    public void fetchForVideos() { }

    /// <param name="action">Would be told whether an offer has come.</param>
    public void SubscribeToDownload(Action<bool> action) { }

    void OnNativeExceptionReceivedFromSDK(string message) { }

    void OnSPBrandEngageResponseReceived(bool offersAvailable) { }

    void OnSPBrandEngageErrorReceived(string message) { }

    void OnMBEResultReceived(string message) { }

    void OnSPDeltaOfCoinsReceived(double deltaOfCoins, string lastTransactionId) { }

    void OnSPDeltaOfCoinsRequestFailed(string error) { }
}
