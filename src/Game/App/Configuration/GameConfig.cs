namespace Brightwin;

/// <summary>Legal pages, sharing texts and the tapping game of the loading screen.</summary>
public sealed class GameConfig
{
    /// <summary>Support address for those who have bought much.</summary>
    public string vip_email = "";

    public string termsOfServiceUrl = "";
    public string privacyPolicyUrl = "";

    /// <summary>The channel that a daily goal asks the player to follow.</summary>
    public string videoChannelUrl = "";

    public string recommenderUrl = "";

    /// <summary>Turn the game server's host into the public one: its domain, that of the web pages, and what ends its first label. Empty where both are the same.</summary>
    public string serverDomain = "", webDomain = "", apiMarker = "";

    /// <summary>The address in invitations by way of the social network.</summary>
    public string facebookRecommenderUrl = "";

    /// <summary>The address in invitations that the attribution service counts.</summary>
    public string inviteUrl = "";

    /// <summary>The keys of the texts with which players share the game.</summary>
    public string facebookViralText = "facebookViralText";
    public string twitterViralText = "twitterViralText";
    public string pinterestViralText = "pinterestViralText";
    public string smsViralText = "smsViralText";
    public string emailSubjectViralText = "emailSubjectViralText";
    public string emailBodyViralText = "emailBodyViralText";

    /// <summary>Pictures that go with a shared text, on the game server.</summary>
    public string facebookViralImage = "/facebook/achievements/1?img=true&p=fb";
    public string twitterViralImage = "/facebook/achievements/1?img=true&p=tw";
    public string pinterestViralImage = "/facebook/achievements/1?img=true&p=pi";

    /// <summary>What a tap on the loading screen is worth, and how much it can give.</summary>
    public string tapForCreditsAmount = "1", limitOfTapCreditsAmount = "500";

    /// <summary>How far the coins to tap keep from the screen's edges and from its buttons.</summary>
    public int tapPaddingSide, tapPaddingButton;

    public bool socialEnabled;

    /// <summary>Where players find in a browser what the game finds at this address.</summary>
    public string PublicAddressOf(string server)
    {
        var address = server.TrimEnd('/').Replace("http://", "https://");
        if (serverDomain != "") address = address.Replace(serverDomain, webDomain);
        return apiMarker == "" ? address : address.Replace(apiMarker + ".", ".");
    }
}
