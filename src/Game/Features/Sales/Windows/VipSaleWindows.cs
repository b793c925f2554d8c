/*
 * Fills two windows from currentSale, which must be set before Refresh runs. Both take the pack
 * that SalePrices finds nearest to the sale and get its credits from PackageOffer, so amount and
 * price belong to the same pack. The reminder adds what the player's VIP standing changes, while
 * the other window finds its machine by the name in extraInfo and has nothing left to offer once
 * that machine is no longer locked.
 */
namespace Brightwin;

/// <summary>Reminds a buyer of what his VIP level adds to the pack at his highest price.</summary>
public sealed class ReminderVipSaleWindow : SaleWindow, HasSample
{
    /// <summary>Shown while a status boost runs.</summary>
    public SceneObject bannerGroup, raysGroup;

    public ItemDisplay itemDisplay;
    public VipTiersSprite tierSprite;
    public Label saleDescriptionLabel, creditsQuantityLabel, otherCreditsQuantityLabel, descriptionVipCredits;

    public void FillWithSample()
    {
        (App.Player.TotalPurchase, App.Player.LastPurchasePrice, App.Player.VipPonts) = (60, 19.99f, 5400);
        // Granted before the sale is set, so that the sample can show the banner and the rays too.
        TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale13_VipStatusBoost);
        SetCurrentSale(Sample(SaleMaker.OfKind(SaleType.vip_reminder, 0)!));
    }

    protected override void Refresh()
    {
        var pack = SalePrices.GetNearestSalePackage(currentSale!);
        var offer = PackageOffer.Of(pack);

        bannerGroup.SetActive(VipHandler.IsStatusBoostLTOActive);
        raysGroup.SetActive(VipHandler.IsStatusBoostLTOActive);
        // The tier is the one that the player would reach by paying for this pack, not the one he
        // has now.
        tierSprite.UpdateSprite(VipTiers.GetTierNameFromVipLevel(VipHandler.GetVIPLevelAfterPurchase(pack.SalePrice)));
        itemDisplay.SetSprite(Consumable.credits, pack.PurchaseScale);
        // Math.Round takes a half to the even neighbour, so 12.5 is shown as 12 and 13.5 as 14.
        descriptionVipCredits.text = Localization.Format("percent_vip_bonus_upper", Math.Round(offer.Percent));
        creditsQuantityLabel.text = offer.Total.InFull();
        otherCreditsQuantityLabel.text = offer.Credits.InFull();
        saleDescriptionLabel.text = pack.LocalPrice;
    }
}

/// <summary>A credit pack that opens one VIP machine for good.</summary>
public sealed class VipUnlockMachineWindow : SaleWindow, HasSample
{
    public Texture machineTexture;
    public ItemDisplay itemDisplay;
    public Label saleDescriptionLabel, creditsAmountLabel, priceLabel;

    /// <summary>A late payment may open the machine.</summary>
    protected override bool HasNothingLeft => base.HasNothingLeft || LevelManager.getLevelDefinition(currentSale?.extraInfo ?? "", false) is { IsVipLocked: false };

    public void FillWithSample()
    {
        // The points go first, because the next line needs a machine that is still locked for this
        // player.
        App.Player.VipPonts = 0;
        SetCurrentSale(SaleMaker.OfVipMachine(LevelManager.GetRandomVipLockedMachineName()!));
    }

    protected override string Written(TimeSpan left) => TimeTool.FormatClock(left);

    protected override void Refresh()
    {
        var sale = currentSale!;
        var pack = SalePrices.GetNearestSalePackage(sale);
        var machine = LevelManager.getLevelDefinition(sale.extraInfo!, false);

        // An unknown machine doesn't stop the window: the error is logged, the texture keeps the
        // picture it had, and the description is written with an empty name.
        if (machine is null) Log.Error($"VipUnlockMachineWindow: Unable to find level definition for '{sale.extraInfo}'");
        else machineTexture.picture = machine.levelName + "_tile";
        itemDisplay.SetSprite(Consumable.credits, pack.PurchaseScale);
        saleDescriptionLabel.text = Localization.Format("time_sale_vip_machine", pack.LocalPrice, machine?.displayName ?? "");
        creditsAmountLabel.text = PackageOffer.Of(pack).Total.InFull();
        priceLabel.text = $"{Localization.Localize("for_lower")} {pack.LocalPrice}";
    }
}
