namespace Brightwin;

/// <summary>The VIP points that one purchase has sent to each friend.</summary>
public sealed record VipFriendGift(int Amount, DateTime CreatedAt, bool Read)
{
    /// <summary>Nothing has been bought since. The purchase itself is dated a moment after its gift.</summary>
    public bool IsOfLastPurchase => PurchaseHistory.lastPurchaseDate - CreatedAt < TimeSpan.FromSeconds(1);

    /// <summary>Null for a text that is no gift. A date that can't be read costs only the date.</summary>
    public static VipFriendGift? Decode(string text)
    {
        if (Json.Deserialize(text) is not Dictionary<string, object?> fields) return null;
        if (fields.GetValueOrDefault("amount") is not int amount || fields.GetValueOrDefault("read") is not bool read) return null;
        return new(amount, StoredText.TryDate(fields.GetValueOrDefault("createdAt") as string ?? "", out var made) ? made : DateTime.MinValue, read);
    }

    /// <summary>A gift stays the same one when it has been read.</summary>
    public bool Equals(VipFriendGift? other) => (Amount, CreatedAt) == (other?.Amount, other?.CreatedAt);

    public override int GetHashCode() => HashCode.Combine(Amount, CreatedAt);

    public string Encode() =>
        Json.Serialize(new Dictionary<string, object?> { ["amount"] = Amount, ["createdAt"] = StoredText.Of(CreatedAt), ["read"] = Read });
}

/// <summary>Someone with whom the player exchanges gifts.</summary>
public sealed record VipFriend(string MemberId, string Name, int Avatar);
