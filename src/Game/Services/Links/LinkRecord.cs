namespace Brightwin;

/// <summary>The links that wait for their turn, also over a restart: most senders tell of them only once. And the latest that had it.</summary>
public sealed class LinkRecord : StoredRecord<LinkRecord>
{
    const int MostFollowed = 50;

    [Stored("links_waiting")] public List<DeeplinkAction> waiting = [];

    [Stored("links_promo")] public SaleType promo;
    [Stored("links_promo_price")] public float promoPrice;

    /// <summary>A sender that can't forget such a link will tell of it again.</summary>
    [Stored("links_followed")] List<string> followed = [];

    public void Add(DeeplinkAction action)
    {
        if (waiting.Exists(known => known.identifier == action.identifier)) return;
        waiting.Add(action);
        Save();
    }

    /// <summary>Ends the link's wait; false when it has been followed before.</summary>
    public bool Take(DeeplinkAction action)
    {
        waiting.Remove(action);
        var isNew = !followed.Remove(action.identifier);
        if (action.IsNamed) followed = [.. followed.TakeLast(MostFollowed - 1), action.identifier];
        Save();
        return isNew;
    }
}
