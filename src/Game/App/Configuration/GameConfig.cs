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

    /// <summary>The same for those who come through the social network.</summary>
    public string facebookRecommenderUrl = "";

    /// <summary>The same for those whose invitation the attribution service counts.</summary>
    public string inviteUrl = "";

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
}
