using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>What one feature adds to the receipt of a purchase. It stands in the receipt's "Sections", in a cell of 276 x 160.</summary>
public abstract class ReceiptSection : Component
{
    /// <summary>Takes note of how things stand before the purchase.</summary>
    public virtual void PrepReceipt() { }

    /// <summary>Fills the section; false leaves it out.</summary>
    public abstract bool ShowReceipt(PurchaseModel purchased);

    /// <summary>What moves once the player has read the receipt.</summary>
    public virtual IEnumerator ShowDisplaysInOrder(PurchaseModel purchased)
    {
        yield break;
    }

    /// <summary>The receipt has closed.</summary>
    public virtual void Disable() { }
}

/// <summary>A section whose gained points run over into their total.</summary>
public abstract class ReceiptPointsSection : ReceiptSection
{
    public TickUpLabel gained, total;
    public SceneObject badge;

    /// <summary>The total's place below the gain; once that has run over, the total stands between both places.</summary>
    Vector3? totalPlace;

    protected void ShowPoints(decimal before, decimal earned)
    {
        total.Object.LocalPosition = totalPlace ??= total.Object.LocalPosition;
        gained.Object.SetActive(true);
        gained.ShowAtOnce(earned);
        total.ShowAtOnce(before);
    }

    protected IEnumerator RunOver(decimal after)
    {
        gained.TickTo(0, Game.numberFormatInt, TickOptions.TickDownOnly);
        total.TickTo(after, Game.numberFormatInt, TickOptions.TickTo);
        yield return Wait.Seconds(gained.Duration);
        gained.Object.SetActive(false);
        total.Object.LocalPosition = ((totalPlace ?? total.Object.LocalPosition) + gained.Object.LocalPosition) / 2;
    }
}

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
