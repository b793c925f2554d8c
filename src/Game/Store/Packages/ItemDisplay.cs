namespace Brightwin;

/// <summary>The picture of some goods, with their amount if it has a label.</summary>
public sealed class ItemDisplay : Component
{
    public Sprite picture;
    public Label? itemValue;

    /// <param name="scale">Size of an amount of credits, from 1 to 6; other goods have one picture.</param>
    public static string GetTextureName(Consumable kind, int scale) => kind switch
    {
        Consumable.keys => "icon_key",
        Consumable.eggs => "icon_egg",
        Consumable.powerups or Consumable.powerspins => "icon_bolt",
        Consumable.coupons or Consumable.special_ticket_01 => "ticket",
        Consumable.special_ticket_02 => "ticket_blue",
        _ => VariableGameBasedSprite.AmountName(scale),
    };

    public void SetSprite(Consumable kind, int scale) => ForceTexture(GetTextureName(kind, scale));

    public void ForceTexture(string name) => picture.sprite = name;

    public void SetValue(decimal amount) => itemValue?.ShowAmount(amount);
}
