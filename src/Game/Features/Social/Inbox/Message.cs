using System.Text.Json.Serialization;

namespace Brightwin;

public enum MessageAwardType { NONE, COINS, PERK, VIP_POINTS, SPIN_CHANCES, NO_ADS, VAULT }

/// <summary>One message of a conversation, with or without a gift.</summary>
public sealed class Message : EncodableModel
{
    [EncodeToSource("sndr")] public int SenderId = -1;
    [EncodeToSource("msg")] public string MessageText = "";

    /// <summary>As the server wrote it; with the sender it names the message.</summary>
    [EncodeToSource("time")] public string _timestamp = "";
    [EncodeToSource("gift")] public string GiftType = "";

    /// <summary>The amount as it was sent; of a perk, which one as well.</summary>
    [EncodeToSource("value")] public string _giftAmount = "";
    [EncodeToSource("claimed")] public bool Claimed = true;
    [EncodeToSource("expired")] public bool Expired;
    public MessageAwardType AwardType;

    /// <summary>The <see cref="SaleType"/> of a perk.</summary>
    public int PerkType = -1;
    public DateTime Timestamp;

    /// <summary>For a perk: its minutes.</summary>
    public decimal GiftAmount;

    [JsonIgnore]
    public bool IsGift => AwardType != MessageAwardType.NONE;

    /// <summary>Collected as it arrives, without a tap.</summary>
    [JsonIgnore]
    public bool InstantCollect => AwardType is MessageAwardType.VIP_POINTS or MessageAwardType.NO_ADS or MessageAwardType.VAULT;

    [JsonIgnore]
    public bool IsMine => ProfileServerController.IsMe(SenderId);

    /// <summary>Equal for every copy of one gift.</summary>
    [JsonIgnore]
    public string Identity => $"{_timestamp}/{SenderId}/{GiftType}/{StoredText.Whole(GiftAmount)}";

    /// <summary>Null for one without a time, and for the gifts to newcomers, which have their own way.</summary>
    public static Message? Read(JsonDictionary data)
    {
        var message = new Message();
        message.Decode(data.getData().Where(entry => entry.Value is not null).ToDictionary(), TemplateModel.Server);
        return message.Timestamp == default || message.GiftType.Contains("newbie") ? null : message;
    }

    public override void Decode(Dictionary<string, object?> jasonObject, TemplateModel sourceModel)
    {
        base.Decode(jasonObject, sourceModel);
        StoredText.TryDate(_timestamp, out Timestamp);
        if (GiftType != "") ReadGift(_giftAmount);
    }

    void ReadGift(string amount)
    {
        AwardType = GiftType switch
        {
            "credits" => MessageAwardType.COINS,
            "vip_points" => MessageAwardType.VIP_POINTS,
            "perk" => MessageAwardType.PERK,
            "chances" => MessageAwardType.SPIN_CHANCES,
            "no_ads" => MessageAwardType.NO_ADS,
            "vault" => MessageAwardType.VAULT,
            _ => MessageAwardType.NONE,
        };
        if (AwardType == MessageAwardType.PERK)
        {
            var perk = new JsonDictionary(Json.Deserialize(amount) as Dictionary<string, object?>);
            (PerkType, amount) = (perk.getInt("perk", -1), perk.getString("value")!);
            if (!PerkLook.Has((SaleType)PerkType) || Sale.IsDeprecatedSale((SaleType)PerkType)) AwardType = MessageAwardType.NONE;
        }
        var hasAmount = StoredText.TryDecimal(amount, out GiftAmount) && GiftAmount >= 0;
        if (!hasAmount && AwardType != MessageAwardType.NO_ADS) AwardType = MessageAwardType.NONE;
        if (!IsGift) MessageText = "Failed to parse: " + GiftType;
    }
}
