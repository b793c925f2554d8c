namespace Brightwin;

/// <summary>Base of the feature handlers.</summary>
public abstract class DefaultHandler<T> : MonoSingletonSelfGenerating<T> where T : DefaultHandler<T>, new()
{
    /// <summary>How packages and awards name what they hold.</summary>
    public const string CREDITS = "credits", POWERUPS = "powerups", KEYS = "keys", EGGS = "eggs", POWERSPINS = "powerspin",
        COUPONS = "coupon", BUNDLES = "bundle", SPECIAL = "special", SUBSCRIPTION = "subscription", SALE = "sale";

    /// <summary>The kinds of coupon.</summary>
    public const string COUPON_FIRST_TIME = "first_time", COUPON_BOGO = "bogo", COUPON_DISCOUNT = "discount", COUPON_BONUS = "bonus",
        COUPON_SPECIAL = "special";

    protected static Player Player => App.Player;

    /// <summary>Runs once for a handler that made itself.</summary>
    protected virtual void AwakeLogic() { }

    protected sealed override void OnMade()
    {
        Object.Name = $"[HANDLER] {typeof(T).Name} (self-generated)";
        AwakeLogic();
    }

    /// <summary>Grants a reward. The caller tells of it and saves the player, in one write with its claim (<see cref="Prefs.InOneWrite"/>).</summary>
    /// <param name="amount">Whole except for credits; a fraction of anything else is dropped.</param>
    public static void RewardPlayer(Consumable theType, decimal amount, string sourceOfReward = "")
    {
        var source = sourceOfReward == "" ? "PurchasesHandler" : sourceOfReward;
        switch (theType)
        {
            case Consumable.credits: Wallet.Pay(amount, source, showIn: Wallet.ShownByCaller); break;
            case Consumable.powerups: Player.Properties.PurchasedPowerups(Bounds.Pieces(amount)); break;
            case Consumable.keys: Player.Properties.keys = Bounds.Sum(Player.Properties.keys, Bounds.Pieces(amount)); break;
            case Consumable.eggs: Log.Warn($"We no longer award eggs in slots. Still awarding amount {Bounds.Pieces(amount)}"); break;
        }
    }
}
