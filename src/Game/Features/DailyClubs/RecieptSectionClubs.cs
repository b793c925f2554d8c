/*
 * Shows the club points of a purchase on its receipt. ShowReceipt sets the starting state and
 * answers whether the section applies; ShowDisplaysInOrder then plays the effects and counts up.
 */
using System.Collections;

namespace Brightwin;

/// <summary>The club points of a purchase.</summary>
public sealed class RecieptSectionClubs : ReceiptPointsSection
{
    const float SecondsBeforeCount = 0.73f, SecondsOfGlow = 2.5f;

    public ParticleSystem clubPointsParticleSystem;
    public SceneObject clubPointCollectGlow;

    public override bool ShowReceipt(PurchaseModel purchased)
    {
        ShowPoints(purchased.ClubPointsBefore, purchased.ClubsContribution);
        // The glow is put out only at the end of the animation, so one broken off could have left
        // it on.
        clubPointCollectGlow.SetActive(false);
        badge.SetActive(Perks.IsOn(SaleType.TimedSale12_2xClubPoints));
        return purchased.ClubsApplied;
    }

    public override IEnumerator ShowDisplaysInOrder(PurchaseModel purchased)
    {
        clubPointsParticleSystem.Play();
        clubPointCollectGlow.SetActive(true);
        yield return Wait.Seconds(SecondsBeforeCount);
        // The count stops at a member's daily maximum, even if the purchase would go beyond.
        yield return RunOver(Math.Min(purchased.ClubPointsBefore + purchased.ClubsContribution, ClubMember.MAX_DAILY_CONT));
        // Waits out the rest of the glow: after a count of 1 second another 1.5, after one longer
        // than 2.5 none.
        yield return Wait.Seconds(Math.Max(SecondsOfGlow - gained.Duration, 0));
        clubPointCollectGlow.SetActive(false);
    }

    /// <summary>It comes up once the receipt is closed.</summary>
    void OpenClub() => DailyClubWindow.Show();
}
