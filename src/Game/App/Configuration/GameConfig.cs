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

    /// <summary>Pictures for sharing; paths on the game server.</summary>
    public string facebookViralImage = "/facebook/achievements/1?img=true&p=fb";
    public string twitterViralImage = "/facebook/achievements/1?img=true&p=tw";
    public string pinterestViralImage = "/facebook/achievements/1?img=true&p=pi";

    public string tapForCreditsAmount = "1";
    public string limitOfTapCreditsAmount = "500";
    public bool socialEnabled;
}
