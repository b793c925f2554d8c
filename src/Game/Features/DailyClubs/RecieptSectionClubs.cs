using System.Collections;

namespace Brightwin;

/// <summary>The club points of a purchase.</summary>
public sealed class RecieptSectionClubs : ReceiptPointsSection
{
    const float SecondsBeforeCount = 0.73f, SecondsOfGlow = 2.5f;

    public ParticleSystem clubPointsParticleSystem;
    public SceneObject clubPointCollectGlow;

    /// <summary>What the player had given to the club before the purchase.</summary>
    public decimal prePurchaseClubPoints { get; set; }

    public override void PrepReceipt() => prePurchaseClubPoints = ClubManager.Instance.userClubInfo?.userMemberInfo?.contribution ?? 0;

    public override bool ShowReceipt(PurchaseModel purchased)
    {
        ShowPoints(prePurchaseClubPoints, purchased.ClubsContribution);
        clubPointCollectGlow.SetActive(false);
        badge.SetActive(Perks.IsOn(SaleType.TimedSale12_2xClubPoints));
        return purchased.ClubsApplied;
    }

    public override IEnumerator ShowDisplaysInOrder(PurchaseModel purchased)
    {
        clubPointsParticleSystem.Play();
        clubPointCollectGlow.SetActive(true);
        yield return Wait.Seconds(SecondsBeforeCount);
        yield return RunOver(Math.Min(prePurchaseClubPoints + purchased.ClubsContribution, ClubMember.MAX_DAILY_CONT));
        yield return Wait.Seconds(Math.Max(SecondsOfGlow - gained.Duration, 0));
        clubPointCollectGlow.SetActive(false);
    }

    /// <summary>It comes up once the receipt is closed.</summary>
    void OpenClub() => DailyClubWindow.Show();
}
