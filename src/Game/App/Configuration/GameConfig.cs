namespace Brightwin;

/// <summary>Legal pages, sharing texts and the tapping game of the loading screen.</summary>
public sealed class GameConfig
{
    public string termsOfServiceUrl = "";
    public string privacyPolicyUrl = "";

    /// <summary>The channel that a daily goal asks the player to follow.</summary>
    public string videoChannelUrl = "";

    public string recommenderUrl = "";
    public string facebookViralText = "facebookViralText";
    public string twitterViralText = "twitterViralText";
    public string pinterestViralText = "pinterestViralText";
    public string smsViralText = "smsViralText";
    public string emailSubjectViralText = "emailSubjectViralText";
    public string emailBodyViralText = "emailBodyViralText";

    public bool socialEnabled;
}
