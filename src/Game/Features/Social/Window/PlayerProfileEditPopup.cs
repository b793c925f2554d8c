/*
 * Edits go from the input fields and the avatar picker through Save into the profile client, which
 * keeps and sends them. Save notes the name and home town expected back; when the client announces
 * the answer to a sent profile, the popup compares that pair with the profile and briefly shows
 * whether it was kept. Sign-in notices redraw the fields. The picker sits below the popup and
 * finds it among its parents.
 */
using System.Text;

namespace Brightwin;

/// <summary>Lets the player change his name, his home town and his picture; each change is sent as he finishes it.</summary>
public sealed class PlayerProfileEditPopup : Component
{
    const float MessageSeconds = 2.5f, FadeSeconds = 0.25f;

    public InputField playerName_input, playerLocation_input;
    public Label message;
    public AvatarSlot my_avatar_slot;
    public ProfileAvatarSelect avatar_select_popup;
    public SceneObject facebook_popup;

    /// <summary>What the server is to confirm.</summary>
    (string Name, string Hometown)? sent;
    Routine? fading;

    static Profile Own => ProfilesManager.PROFILES.MyProfile;

    /// <summary>Keeps letters, digits, blanks and punctuation.</summary>
    public static string GetValidCharString(string text) =>
        string.Concat(text.EnumerateRunes().Where(sign => Rune.IsLetterOrDigit(sign) || Rune.IsWhiteSpace(sign) || Rune.IsPunctuation(sign))).Trim();

    public void Save(Action<Profile> change)
    {
        ProfilesManager.PROFILES.Edit(change);
        // Read after Edit, so that the pair already holds the change; a later edit replaces it,
        // and one message then answers for both.
        sent = (Own.Name, Own.Hometown);
        my_avatar_slot.Setup(Own);
    }

    protected override void OnCreate() =>
        NotificationCenter.Observe(this, ProfileServerController.PROFILE_UPDATE_NOTIFICATION, FacebookPlugin.OnFacebookPluginUpdate, SignInWithApplePlugin.OnApplePluginUpdate);

    protected override void OnEnable()
    {
        // An answer to a change from an earlier opening then redraws the fields but shows no
        // message.
        sent = null;
        FadeMessage(0, to: 0);
        ClosePickers();
        Setup();
    }

    void Setup()
    {
        // An answer can arrive while he types, so a field being edited keeps its text.
        if (!playerName_input.IsEdited) playerName_input.text = Own.Name;
        if (!playerLocation_input.IsEdited) playerLocation_input.text = Own.EnteredHometown;
        my_avatar_slot.Setup(Own);
    }

    void OnMyProfileUpdateRecieved()
    {
        if (!Running) return;
        Setup();
        if (sent is not { } wanted) return;
        sent = null;
        // Only name and home town are compared. If ("Ann", "Rome") was sent and the profile now
        // says ("Ann", ""), the pair differs and "profile_refused" shows.
        message.text = Localization.Localize(wanted == (Own.Name, Own.Hometown) ? "profile_saved" : "profile_refused");
        // Otherwise the earlier routine, still waiting out its 2.5 seconds, would fade the new
        // message too soon.
        StopRoutine(fading);
        fading = StartRoutine(TweenMessageGroup());
    }

    System.Collections.IEnumerator TweenMessageGroup()
    {
        FadeMessage(0, to: 1);
        yield return Wait.Seconds(MessageSeconds);
        FadeMessage(FadeSeconds, to: 0);
    }

    // also ends the fade of the message before
    void FadeMessage(float seconds, float to) => TweenAlpha.Begin(message.Object, seconds, to);

    void OnFacebookPluginUpdate()
    {
        if (FacebookPlugin.userFbid != "") ClosePickers();
        OnApplePluginUpdate();
    }

    // the account's name shows at once, whenever the server hears of it
    void OnApplePluginUpdate()
    {
        if (!Running) return;
        // A sign-in may have changed the name after the last Save; with the old pair the confirmed
        // new name would count as refused.
        if (OwnProfileRecord.Current.isEdited) sent = (Own.Name, Own.Hometown);
        Setup();
    }

    void ClosePickers()
    {
        avatar_select_popup.Object.SetActive(false);
        facebook_popup.SetActive(false);
    }

    void OnPlayerNameInput_Edit(string entered)
    {
        // Symbols are dropped before the test: "A+B" becomes "AB", while "$$" becomes empty and
        // saves nothing. An unchanged name sends no request.
        if (GetValidCharString(entered) is { Length: > 0 } name && name != Own.Name) Save(own => own.Name = name);
    }

    void OnPlayerLocInput_Edit(string entered)
    {
        if (GetValidCharString(entered) is { Length: > 0 } town && town != Own.Hometown) Save(own => own.Hometown = town);
    }

    void OnProfileImageEditClick() => avatar_select_popup.Object.SetActive(true);

    void OfferPhoto() => facebook_popup.SetActive(true);

    void Close()
    {
        Object.SetActive(false);
        Object.GetAbove<PlayerProfileWindow>()!.Redraw();
    }
}

/// <summary>All avatars to choose from, and the picture from the social network.</summary>
public sealed class ProfileAvatarSelect : Component
{
    public SceneObject[] avatarButton = [];
    public SceneObject ring, facebookSelect_object, offerPhotoButton;

    int? chosen;

    static Profile Own => ProfilesManager.PROFILES.MyProfile;

    PlayerProfileEditPopup Editor => Object.GetAbove<PlayerProfileEditPopup>()!;

    protected override void OnEnable()
    {
        chosen = null;
        facebookSelect_object.SetActive(ConnectToFacebook.hasFBProfilePic);
        offerPhotoButton.SetActive(!ConnectToFacebook.hasFBProfilePic);
        ring.SetActive(false);
        // Calls Mark rather than SetSprite, so that chosen stays null and applying without a tap
        // saves nothing.
        if (!Own.UseFacebook && Own.AvatarId is >= 0 and < AvatarManager.Count) Mark(Own.AvatarId);
    }

    void SetSprite(int index) => Mark((chosen = index).Value);

    void Mark(int index)
    {
        ring.SetActive(true);
        ring.LocalPosition = avatarButton[index].LocalPosition;
    }

    void SelectFacebookAvatar()
    {
        if (!Own.UseFacebook) Editor.Save(own => (own.FacebookId, own.UseFacebook) = (FacebookPlugin.userFbid, true));
        Close();
    }

    void ApplyAvatarSelection()
    {
        // The same face still counts while the network picture is in use: with AvatarId 3 and
        // UseFacebook true, tapping 3 saves (3, false).
        if (chosen is { } id && (id != Own.AvatarId || Own.UseFacebook)) Editor.Save(own => (own.AvatarId, own.UseFacebook) = (id, false));
        Close();
    }

    void Close() => Object.SetActive(false);
}
