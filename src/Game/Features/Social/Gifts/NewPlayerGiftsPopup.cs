namespace Brightwin;

/// <summary>Opens the gift to new players.</summary>
public sealed class NewPlayerGiftsButton : Component
{
    public FeatureButtonFace face;

    protected override void OnEnable() => face.Pulse(true);

    void OnClick() => ConnectionlessPopupManager.EnableWindow<NewPlayerGiftsPopup>();
}

/// <summary>One of the new players.</summary>
public sealed class NewPlayerGiftsMemberButton : Component
{
    public AvatarSlot avatarSprite;
    public Label nameLabel, giftLabel;

    public void Show(PlayerMember member)
    {
        avatarSprite.SetAvatarSprite(member);
        nameLabel.text = member.name;
        giftLabel.ShowAmount(NewPlayerGiftsManager.RewardsWhenSelecting(1), prefix: "+");
    }
}

/// <summary>The three new players, and what the player gets for welcoming them. A new period begins when he closes it, whether or not he has sent the gift; who closes the game over it finds it again.</summary>
public sealed class NewPlayerGiftsPopup : Component, HasSample
{
    public Label yourRewardLabel;
    public NewPlayerGiftsMemberButton[] memberButtons = [];

    List<PlayerMember>? sample;

    public void FillWithSample() => sample = [new() { name = "Rosa M.", Avatar = 14 }, new() { name = "Lucky Gus", Avatar = 22 }, new() { name = "Keiko T.", Avatar = 9 }];

    protected override void OnEnable()
    {
        var members = sample ?? NewPlayerGiftsManager.Instance!.PlayersToGift;
        foreach (var (button, member) in memberButtons.Zip(members)) button.Show(member);
        yourRewardLabel.ShowAmount(NewPlayerGiftsManager.RewardsWhenSelecting(members.Count));
        sample = null;
    }

    protected override void OnDisable()
    {
        if (!Quitting.HasBegun) NotificationCenter.Post(NewPlayerGiftsManager.OfferEnded, this);
    }

    void DonateToMembers()
    {
        CoinsEffects.Collect(yourRewardLabel.Object, NewPlayerGiftsManager.Instance!.DonateToMembers);
        Object.SetActive(false);
    }
}
