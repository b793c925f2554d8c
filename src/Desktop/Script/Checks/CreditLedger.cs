using System.Globalization;

namespace Brightwin.Desktop;

/// <summary>
/// Keeps its own books of the player's credits: what the spin controller charged and paid, and what features gave. The
/// balance must be what these add up to, also over a restart.
/// </summary>
sealed class CreditLedger
{
    readonly SortedDictionary<string, decimal> rewards = new(StringComparer.Ordinal);
    decimal start, bets, wins;
    bool isOpen, isServerHeard;

    decimal Due => start - bets + wins + rewards.Values.Sum();

    /// <summary>Follows the game that has just been opened; its player must have what the one before had left.</summary>
    public void Listen()
    {
        // a vault or a scratch card may pay a fraction, and the balance is stored in whole credits
        var whole = Math.Round(Due, MidpointRounding.AwayFromZero);
        if (isOpen && App.Player.credits == whole) start += whole - Due;

        // prices and winnings come from the controller itself, and what passes the wallet by comes from nowhere
        Wallet.Booked += (amount, source) => rewards[source] = rewards.GetValueOrDefault(source) + amount;
        NotificationCenter.DefaultCenter!.Posted += note =>
        {
            if (note.name == News.IncreaseVaultPrize && note.Get<bool>("isSpin") && !SlotMachine.Current.noCharge)
                bets += note.Get<decimal>("amount");
            // a lost record has come back from the server, or one from before a backup: another balance, with what was gained since on top
            if (note.name == News.TrustingServerData && (!isServerHeard || App.Player.ProgressCameBack) && App.Player.credits >= Due - start) start += App.Player.credits - Due;
            if (note.name == ServerHandler.ONSERVERIMPORTRESPONDED) Begin();
            isServerHeard |= note.name == ServerHandler.ONSERVERRESPONDED;
            // in the tournament of forty spins a win is a score
            if (note.name is News.OnSlotsEngine_SpinEnded or News.OnSlotsEngine_SpinEndedUnseen && SlotMachine.Current.spinType != SpinType.TOURNAMENT)
                wins += SlotMachine.Current.finalCreditPayout;
        };
    }

    public decimal Bets => bets;

    public decimal Wins => wins;

    /// <summary>What a source has paid, less what it has taken.</summary>
    public decimal From(string source) => rewards.GetValueOrDefault(source);

    /// <summary>Begins with the balance as it is; what happened before counts no more.</summary>
    public void Begin()
    {
        isOpen = true;
        (start, bets, wins) = (App.Player.credits, 0, 0);
        rewards.Clear();
    }

    /// <summary>What the balance is and should be, when they differ; the next difference counts from here.</summary>
    public string? Failure()
    {
        if (!isOpen || App.Player.credits == Due) return null;
        var failure = $"the balance is {Text(App.Player.credits)}, but its sources make {this}";
        Begin();
        return failure;
    }

    public override string ToString() =>
        $"{Text(start)} - {Text(bets)} bets + {Text(wins)} wins{string.Concat(rewards.Select(r => $" + {Text(r.Value)} {r.Key}"))} = {Text(Due)}";

    static string Text(decimal amount) => amount.ToString("0.##", CultureInfo.InvariantCulture);
}
