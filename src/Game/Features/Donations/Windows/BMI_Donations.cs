namespace Brightwin;

/// <summary>Leads to the donations that wait, one after another, and else to the choice of a target.</summary>
public sealed class BMI_Donations : BMI_Abstract
{
    const int MostOneByOne = 10;

    /// <summary>The donor whose window the menu has made way for, while others wait behind him.</summary>
    int? shownOfSeveral;

    public override bool FeatureCanBeShown => Donations25Manager.IsAvailable;

    protected override BonusMenuController.Bonuses BonusType => BonusMenuController.Bonuses.DONATIONS;

    protected override bool FeatureShowsTimer => false;

    static Donations Waiting => ReceivedDonations.UncollectedDonations;

    // a window that is closed uncollected ends the series
    protected override void OnUpdate()
    {
        if (shownOfSeveral is not { } donor) return;
        shownOfSeveral = null;
        if (Donations25Manager.ReadyToCollect && !Waiting.Contains(donor)) HandleBonusClicked();
    }

    protected override void HandleBonusClicked()
    {
        if (!FeatureCanBeShown || !HasNetwork("DonationBonusMenu", "donations")) return;
        CloseBonusMenuPopup(returnToMenuAfter: true);
        if (Waiting.Count == 0) UIDonationsPopup.Show();
        else if (Waiting.Count > MostOneByOne) ConnectionlessPopupManager.EnableWindow<DonationReceivedMultiWindow>();
        else ReceivedDonations.ShowCollectableDonation();
        if (Waiting.Count is > 1 and <= MostOneByOne) shownOfSeveral = Waiting.First().id;
    }
}
