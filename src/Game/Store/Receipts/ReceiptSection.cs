using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>What one feature adds to the receipt of a purchase. It stands in the receipt's "Sections", in a cell of 276 x 160.</summary>
public abstract class ReceiptSection : Component
{
    /// <summary>Credits on top of the pack's; they run into the balance together.</summary>
    public TickUpLabel? credits;

    /// <summary>Fills the section from the purchase's record alone: others may have come since. False leaves it out.</summary>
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
        gained.TickTo(0, options: TickOptions.TickDownOnly);
        total.TickTo(after, options: TickOptions.TickTo);
        yield return Wait.Seconds(gained.Duration);
        gained.Object.SetActive(false);
        total.Object.LocalPosition = ((totalPlace ?? total.Object.LocalPosition) + gained.Object.LocalPosition) / 2;
    }
}
