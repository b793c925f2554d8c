namespace Brightwin;

/// <summary>The credits of purchases whose receipt has yet to be seen, for the game may be closed before that.</summary>
sealed class UnseenPurchases : StoredRecord<UnseenPurchases>
{
    [Stored("purchases_unseen")] public decimal credits;

    /// <summary>Some of them were paid for, and not only given.</summary>
    [Stored("purchases_unseen_paid")] public bool arePaid = true;

    decimal ofThisVisit;

    public decimal OfLastVisit => credits - ofThisVisit;

    /// <summary>It is saved with the purchase.</summary>
    public void Add(decimal gain, bool isPaid)
    {
        arePaid = isPaid || (arePaid && credits > 0);
        (credits, ofThisVisit) = (credits + gain, ofThisVisit + gain);
    }

    public void Remove(decimal gain)
    {
        (credits, ofThisVisit) = (Math.Max(0, credits - gain), Math.Max(0, ofThisVisit - gain));
        Save();
    }
}
