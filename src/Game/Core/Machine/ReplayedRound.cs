namespace Brightwin;

/// <summary>
/// What the player has given up of a round's winnings to play it once more, until the new round waits: if it doesn't come to that, he has
/// it back.
/// </summary>
public sealed class ReplayedRound : StoredRecord<ReplayedRound>
{
    const string Source = "FreeSpinReplay";

    [Stored("replay_given_up")] public decimal givenUp;

    public void GiveUp(decimal winnings)
    {
        using var write = Prefs.InOneWrite();
        givenUp = Math.Min(winnings, App.Player.credits);
        Wallet.Take(givenUp, Source);
    }

    /// <summary>So much of it can be won again where it came from, and is no longer owed.</summary>
    public void GoesBackToPots(decimal credits)
    {
        givenUp = Math.Max(givenUp - credits, 0);
        Save();
    }

    public void PayBack(float showIn = 0)
    {
        if (givenUp > 0) Wallet.Pay(givenUp, CreditSource.Untracked(Source), claim: () => givenUp = 0, showIn);
    }
}
