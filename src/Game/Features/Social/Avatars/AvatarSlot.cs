namespace Brightwin;

/// <summary>Shows one player's face: his avatar, and over it his picture from the social network once that has arrived.</summary>
public sealed class AvatarSlot : Component
{
    public Sprite icon;
    public Texture fbprofilepic;

    /// <summary>Shows the player himself whenever it comes up.</summary>
    public bool alwaysMe;

    /// <summary>Shows the picture from the social network also of those who have chosen an avatar.</summary>
    public bool alwaysFacebook;

    /// <summary>Changes the face only while it can be seen in its panel, as for the rows of a long list.</summary>
    public bool setOnVisible;

    /// <summary>Whose picture is wanted; one that arrives for anybody else is too late.</summary>
    string fbId = "";

    public int AvatarIndex { get; private set; }

    public bool isFacebook => fbprofilepic.Enabled;

    /// <summary>The number <see cref="AvatarManager.FB_INDEX"/> asks for the picture of that id.</summary>
    public void SetAvatarSprite(int index, string? networkId = "") => SetAvatarSprite(index == AvatarManager.FB_INDEX, index, networkId);

    public void SetAvatarSprite(bool useFacebook, int index, string? networkId)
    {
        if (isFacebook) ResourceCleaner.Instance?.Release();
        AvatarIndex = index;
        var wanted = fbId = useFacebook || alwaysFacebook ? networkId ?? "" : "";
        if (setOnVisible && Object.GetAbove<Panel>()?.IsVisible(icon) != true) return;

        icon.sprite = AvatarManager.GetShownSprite(index);
        fbprofilepic.Enabled = false;
        if (wanted != "") FacebookAvatarHelper.RequestProfilePic(wanted, picture => ShowPicture(wanted, picture));
    }

    public void SetAvatarSprite(PlayerMember member) => SetAvatarSprite(member.Avatar, member.fbid);

    public void Setup(Profile profile) => SetAvatarSprite(profile.UseFacebook, profile.AvatarId, profile.FacebookId);

    public void SetPlayerAvatarSprite() => Setup(ProfilesManager.PROFILES.MyProfile);

    protected override void OnEnable()
    {
        if (alwaysMe) SetPlayerAvatarSprite();
    }

    void ShowPicture(string of, Picture picture)
    {
        if (this == null || of != fbId) return;
        fbprofilepic.mainTexture = picture;
        fbprofilepic.Enabled = true;
    }
}
