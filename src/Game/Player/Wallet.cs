using System.Collections;

namespace Brightwin;

/// <summary>
/// The one door for credits, on every screen. Each amount names its source, and the balance reaches the disk in one write
/// with the mark that it was paid: <c>Wallet.Pay(record.uncollected, "Bonus Wheel", claim: () => record.uncollected = 0)</c>.
/// A mark may lie in the settings, the player record or a <see cref="StoredRecord{T}"/>; nobody has to save it.
/// </summary>
public static class Wallet
{
    /// <summary>For "showIn": the caller has the balance shown, as its coins arrive.</summary>
    public const float ShownByCaller = float.PositiveInfinity;

    /// <summary>Each gain, once the balance has it.</summary>
    internal static readonly StepTable<Player, decimal> gained = new("credits are gained");

    static readonly PerGame<decimal> creditsBefore = new(0);
    static readonly PerGame<bool> isHeld = new(false);
    static readonly PerGame<decimal> charge = new(0);
    static readonly PerGame<bool> isSet = new(false);
    static readonly PerGame<Action<decimal, string>?> booked = new((Action<decimal, string>?)null);

    /// <summary>Told of all that features pay and take, with its source; the prices and wins of spins aren't among it.</summary>
    public static event Action<decimal, string> Booked
    {
        add => booked.Value += value;
        remove => booked.Value -= value;
    }

    /// <summary>The balance before the latest gain; displays count up from it.</summary>
    public static ref decimal displayCredits => ref creditsBefore.Value;

    /// <summary>Pays the player.</summary>
    /// <param name="claim">Marks the reward as paid.</param>
    /// <param name="showIn">Seconds until the displays are told.</param>
    /// <param name="facts">What the report of the gain says besides.</param>
    public static void Pay(decimal amount, CreditSource source, Action? claim = null, float showIn = 0, Dictionary<string, object?>? facts = null)
    {
        Check(amount, source);
        using var write = Prefs.InOneWrite();
        claim?.Invoke();
        Gain(amount, source, facts);
        Book(amount, source, showIn);
    }

    /// <summary>Pays only when the claim answers that the reward was still open, so that a second tap pays nothing.</summary>
    public static bool PayOnce(decimal amount, CreditSource source, Func<bool> claim, float showIn = 0, Dictionary<string, object?>? facts = null)
    {
        Check(amount, source);
        using var write = Prefs.InOneWrite();
        if (!claim()) return false;
        Pay(amount, source, null, showIn, facts);
        return true;
    }

    /// <summary>Sells something for credits. When the balance doesn't suffice nothing happens, and the answer is false.</summary>
    public static bool Spend(decimal price, CreditSource source, Action? deliver = null)
    {
        Check(price, source);
        if (price > App.Player.credits) return false;
        using var write = Prefs.InOneWrite();
        deliver?.Invoke();
        charge.Value = price;
        Take(price, source);
        charge.Value = 0;
        return true;
    }

    /// <summary>Takes credits away, at most all there are.</summary>
    public static void Take(decimal amount, CreditSource source, float showIn = 0)
    {
        Check(amount, source);
        var taken = Math.Min(amount, App.Player.credits);
        Lose(taken);
        Book(-taken, source, showIn);
    }

    /// <summary>For staff: sets the balance, without counting anything as won or spent.</summary>
    public static void Set(decimal balance, CreditSource source)
    {
        Check(balance, source);
        var change = balance - App.Player.credits;
        displayCredits = balance;
        App.Player.SetCredits(balance);
        isSet.Value = true;
        Book(change, source, 0);
        isSet.Value = false;
    }

    /// <summary>The price of a spin, or of what is sold for credits, while the displays hear of it, else 0.</summary>
    public static decimal Charge => charge.Value;

    /// <summary>True while the displays hear of a balance that staff have set, which nobody has won.</summary>
    public static bool IsSet => isSet.Value;

    /// <summary>Tells all displays of credits to look at the balance.</summary>
    public static void ShowBalance()
    {
        if (!isHeld.Value) NotificationCenter.Post(News.UpdatePlayerStats);
    }

    /// <summary>Lets the displays stand still, whatever is paid meanwhile.</summary>
    public static void creditsUpdatePause() => isHeld.Value = true;

    public static void creditsUpdateUnpause()
    {
        isHeld.Value = false;
        ShowBalance();
    }

    /// <summary>The price of a spin. The spin controller stores it together with the spin.</summary>
    internal static void ChargeSpin(decimal price)
    {
        Lose(price);
        charge.Value = price;
        ShowBalance();
        charge.Value = 0;
    }

    /// <summary>The win of a spin. The spin controller saves it together with the spin's end.</summary>
    internal static void PaySpin(decimal win, CreditSource source, float showIn)
    {
        Gain(win, source, null);
        Show(showIn);
    }

    static void Check(decimal amount, CreditSource source)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        ArgumentException.ThrowIfNullOrEmpty(source.Name);
    }

    static void Gain(decimal amount, CreditSource source, Dictionary<string, object?>? facts)
    {
        displayCredits = App.Player.credits;
        App.Player.AddCredits(amount, source, facts);
        gained.Run(App.Player, amount);
        ReportBalance();
    }

    static void Lose(decimal amount)
    {
        if (amount == 0) return;
        App.Player.AddCredits(-amount);
        PlayerStatsUIDeductibles.LeaveOutAtMost(App.Player.credits);
        if (TrackerManager.Instance.IsReporting) TrackerManager.Instance.track("credits_value", new() { ["Consumable Used"] = "Credits", ["Count"] = StoredText.Told(amount) });
        ReportBalance();
    }

    static void Book(decimal change, CreditSource source, float showIn)
    {
        App.Player.SaveState(true);
        booked.Value?.Invoke(change, source.Name);
        Show(showIn);
    }

    static void Show(float seconds)
    {
        if (seconds == ShownByCaller) return;
        if (seconds > 0 && NotificationCenter.DefaultCenter is { } lasting) lasting.StartRoutine(ShowLater(seconds));
        else ShowBalance();
    }

    static IEnumerator ShowLater(float seconds)
    {
        yield return Wait.Seconds(seconds);
        ShowBalance();
    }

    static void ReportBalance()
    {
        if (!TrackerManager.Instance.IsMuted) TrackerManager.Instance.superProperty("Current Credits", StoredText.Told(App.Player.credits));
    }
}
