/*
 * Draws one gift message and lets the player collect it. SetupAward keeps the message and draws
 * it; a tap runs CollectAward, which hands the gift to InboxGifts and draws again. Whether it is
 * collected isn't kept here but asked of InboxGifts each time, so a gift taken elsewhere shows as
 * collected at the next redraw.
 */
using static Brightwin.MessageAwardType;

namespace Brightwin;

/// <summary>A gift in a conversation, with the button that collects it.</summary>
public sealed class AwardDisplay : Component
{
    public const string OnAwardCollected = "OnAwardCollected";

    public Label title, description, customMessage, buttonText;
    public Button button;
    /// <summary>
    /// Holds the picture of whatever the award is, not just coins; collected coins fly from it.
    /// </summary>
    public Sprite coinSprite;

    Message curr_msg = new();

    bool AlreadyCollected => !InboxGifts.Current.AwardListContainsAward(curr_msg);

    public static string ConstructAwardTitle(MessageAwardType type) => Localization.Localize(type switch
    {
        COINS => "awrd_title_coin",
        PERK => "awrd_title_perk",
        VIP_POINTS => "awrd_title_vip_pts",
        SPIN_CHANCES => "awrd_title_spin_chances",
        NO_ADS => "awrd_title_no_ads",
        VAULT => "awrd_title_vault",
        _ => "awrd_title_failure",
    });

    public void SetupAward(Message message)
    {
        curr_msg = message;
        RefreshDisplay();
    }

    void RefreshDisplay()
    {
        title.text = ConstructAwardTitle(curr_msg.AwardType);
        (coinSprite.sprite, description.text) = PictureAndText();
        customMessage.text = curr_msg.MessageText;
        button.Object.SetActive(!curr_msg.InstantCollect);
        button.interactable = !AlreadyCollected;
        // The player's own gift is tested first, so it reads as sent whether or not InboxGifts
        // lists it.
        buttonText.text = Localization.Localize(
            curr_msg.IsMine ? "sent_upper" : AlreadyCollected ? "collected" : curr_msg.AwardType == PERK ? "start_perk_upper" : "collect_upper");
    }

    (string Picture, string Text) PictureAndText()
    {
        var amount = curr_msg.GiftAmount.InFull();
        // With 500 points, a gift of 300 gets the text for fewer points, and one of exactly 500
        // the usual text. COINS has no case of its own and falls to the last, as does an unknown
        // type.
        return curr_msg.AwardType switch
        {
            PERK when (SaleType)curr_msg.PerkType is var perk => (PerkLook.Of(perk).Icon, PerkTitles.getPerkName(perk)),
            // they are never taken away from who has more, and he may have gained that since
            VIP_POINTS when App.Player.VipPonts > curr_msg.GiftAmount => ("icon_VIP", Localization.Format("awrd_vip_pts_fewer", amount)),
            VIP_POINTS => ("icon_VIP", Localization.Format("awrd_vip_pts", amount)),
            SPIN_CHANCES => ("bonus_wheel", $"+ {amount} {Localization.Localize("spins", useSingularKey: curr_msg.GiftAmount == 1)}"),
            NO_ADS => ("store_no_ads", Localization.Localize("awrd_no_ads")),
            VAULT => ("icon_vault", amount),
            _ => ("icon_coins", amount),
        };
    }

    void CollectAward()
    {
        if (AlreadyCollected) return;
        if (curr_msg.AwardType == COINS) CoinsEffects.Collect(coinSprite.Object, Collect);
        else Collect();
        RefreshDisplay();

        void Collect()
        {
            // Posted just for coins that InboxGifts has really handed over; a refused gift or
            // another type stays silent.
            if (InboxGifts.Current.CollectAward(curr_msg) && curr_msg.AwardType == COINS)
                NotificationCenter.Post(OnAwardCollected, this, new() { ["coins"] = (decimal)curr_msg.GiftAmount });
        }
    }
}
