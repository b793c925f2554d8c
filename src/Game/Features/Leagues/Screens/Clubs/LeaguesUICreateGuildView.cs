/*
 * Serves two jobs with one form: founding a club for credits, or changing the player's own when
 * editClubMode is set. Redraw copies the held club into the controls once per showing, and the
 * properties read the controls back whenever they are asked. UpdateCreateButton derives the
 * button's state and caption from them, and a press checks them again before it buys or saves.
 */
using static Brightwin.LeaguesManager;
using static Brightwin.LeagueTexts;
using static Brightwin.VipTiers;

namespace Brightwin;

/// <summary>The form with which a club is founded, and with which its leaders change it.</summary>
public sealed class LeaguesUICreateGuildView : LeaguesView
{
    public bool editClubMode;
    public Panel fields;
    public Sprite clubImage;
    public InputField nameInputField, mottoInputField;
    public DropDown vipReqDropdown, inviteOnlyDropDown;
    public Button createClubButton;
    public Label createClubButtonText, generalErrorMessage;
    public SceneObject errorTooltip, notEnoughCoinsGroup;

    bool hasClubsData;

    /// <summary>
    /// Only the sprite's name holds the choice. A name that is no crest reads as 0 when editing and
    /// as a random crest when founding.
    /// </summary>
    int avatarId => LeaguesUIGuildAvatarHandler.GetIDByAvatarSprite(clubImage.sprite, randomIfNotFound: !editClubMode);

    string ClubName => nameInputField.text.Trim();

    string ClubMotto => mottoInputField.text.Trim();

    bool InviteOnly => inviteOnlyDropDown.value != 0;

    /// <summary>
    /// Position 0 asks for nothing; any other is read as a TierName and becomes that tier's minimum
    /// level.
    /// </summary>
    int VipRequirement => vipReqDropdown.value == 0 ? 0 : GetMinLevelForTier((TierName)vipReqDropdown.value);

    /// <summary>
    /// Editing needs a held club and at least one value that differs from it; founding needs that
    /// no founding is open.
    /// </summary>
    bool CreateEditButtonInteractable => editClubMode
        ? DAO.MyGuild is { } club && (club.Name, club.Motto, club.AvatarId, club.InviteRequired, club.requiredVIPLevel) != (ClubName, ClubMotto, avatarId, InviteOnly, VipRequirement)
        : !LeagueDeals.IsOpen(LeagueDeal.Kinds.Founding);

    public static string GetDropdownName(TierName tier) => tier == TierName.quartz ? "NONE" : tier.ToString().ToUpperInvariant();

    protected override void OnCreate()
    {
        base.OnCreate();
        // An entry's position is cast to and from TierName, so the entries must follow the enum's
        // values from 0 without gaps.
        vipReqDropdown.items = [.. OfficialTierOrderList.Where(tier => tier < TierName.master).Select(GetDropdownName)];
        inviteOnlyDropDown.items = [Localization.Localize("anyone_can_join_upper"), Localization.Localize("invite_only_upper")];
        vipReqDropdown.value = inviteOnlyDropDown.value = 0;
        ChooseAvatar(Chance.Range(0, LeaguesUIGuildAvatarHandler.Count));
    }

    protected override void OnDisable()
    {
        // The next Redraw in edit mode copies the club in again, over edits that weren't saved.
        hasClubsData = false;
        errorTooltip.SetActive(false);
    }

    protected override void Redraw()
    {
        // the club may still be on its way when the form comes into view
        if (editClubMode && !hasClubsData && DAO.MyGuild is { } club) FillFrom(club);
        // what he chose before that would be lost
        fields.interactable = !editClubMode || hasClubsData;
        UpdateCreateButton();
    }

    protected override void UpdateLogic()
    {
        UpdateCreateButton();
        // The tooltip goes once its cause is gone: enough credits if that message shows, otherwise
        // a name that isn't blank.
        if (notEnoughCoinsGroup.ActiveSelf ? App.Player.credits >= LeaguesEconomy.CostToCreate : ClubName != "") errorTooltip.SetActive(false);
    }

    void FillFrom(Guild club)
    {
        hasClubsData = true;
        (nameInputField.text, mottoInputField.text) = (club.Name, club.Motto);
        (vipReqDropdown.value, inviteOnlyDropDown.value) = ((int)GetTierNameFromVipLevel(club.requiredVIPLevel), club.InviteRequired ? 1 : 0);
        // Comes last, because it updates the button, which compares all the fields with the club.
        ChooseAvatar(club.AvatarId);
    }

    void UpdateCreateButton()
    {
        createClubButton.interactable = CreateEditButtonInteractable;
        createClubButtonText.text = editClubMode ? Localization.Localize("save_club_upper")
            : !createClubButton.interactable ? Localization.Localize("club_awaits_answer_upper")
            : $"{Localization.Localize("create_club_for_upper")} {Brief(LeaguesEconomy.CostToCreate)}";
    }

    void ChooseAvatar(int id)
    {
        clubImage.sprite = LeaguesUIGuildAvatarHandler.GetGuildSpriteByID(id);
        UpdateCreateButton();
    }

    void CreateClubButtonPressed()
    {
        var lacksName = ClubName == "";
        // A missing name is reported first, so the two messages never show together; an edit costs
        // nothing.
        var lacksCredits = !lacksName && !editClubMode && App.Player.credits < LeaguesEconomy.CostToCreate;
        generalErrorMessage.Object.SetActive(lacksName);
        notEnoughCoinsGroup.SetActive(lacksCredits);
        errorTooltip.SetActive(lacksName || lacksCredits);
        if (errorTooltip.ActiveSelf || !CreateEditButtonInteractable) return;

        if (editClubMode) Save(DAO.MyGuild!);
        else DAO.PurchaseGuild(avatarId, ClubName, ClubMotto, InviteOnly, VipRequirement);
        // After a save the form equals the held club, so the button goes off at once.
        UpdateCreateButton();
    }

    void Save(Guild club)
    {
        (club.Name, club.Motto, club.AvatarId, club.InviteRequired, club.requiredVIPLevel) = (ClubName, ClubMotto, avatarId, InviteOnly, VipRequirement);
        DAO.UpdateMyGuildInfo();
    }
}
