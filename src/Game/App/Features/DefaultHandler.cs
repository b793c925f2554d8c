namespace Brightwin;

/// <summary>Base of the feature handlers: one a game, which makes itself when it is missing, except while the game quits.</summary>
public abstract class DefaultHandler<T> : Component where T : DefaultHandler<T>, new()
{
    /// <summary>How packages and awards name what they hold.</summary>
    public const string CREDITS = "credits", POWERUPS = "powerups", KEYS = "keys", EGGS = "eggs", POWERSPINS = "powerspin",
        COUPONS = "coupon", BUNDLES = "bundle", SPECIAL = "special", SUBSCRIPTION = "subscription", SALE = "sale";

    /// <summary>The kinds of coupon.</summary>
    public const string COUPON_FIRST_TIME = "first_time", COUPON_BOGO = "bogo", COUPON_DISCOUNT = "discount", COUPON_BONUS = "bonus",
        COUPON_SPECIAL = "special";

    static readonly PerGame<T?> _Instance = new((T?)null);
    static readonly PerGame<bool> isQuitting = new(false);

    /// <summary>The instance. It is missing only while the game quits, when nothing calls for it any more.</summary>
    public static T Instance
    {
        get
        {
            if (_Instance.Value != null || isQuitting.Value) return _Instance.Value!;
            _Instance.Value = SelfMade.Search<T>();
            if (_Instance.Value != null) return _Instance.Value!;

            var made = new SceneObject($"[HANDLER] {typeof(T).Name} (self-generated)").Add<T>();
            _Instance.Value = made;
            made.AwakeLogic();
            return made;
        }
    }

    /// <summary>Runs once for a handler that made itself.</summary>
    protected virtual void AwakeLogic() { }

    protected static Player Player => App.Player;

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

    protected override void OnQuit() => isQuitting.Value = true;
}
