namespace Brightwin;

/// <summary>
/// What the balance has yet to take of a win: neither it nor the store gives that away before the player is told. A series of
/// respins is one win, and told at its end, so the spins before are part of it.
/// </summary>
sealed class UntoldWin
{
    readonly SecretCredits secret = new();

    /// <summary>The share of the spin's own win that the player no longer has.</summary>
    decimal givenAway;

    /// <summary>What the spins before have won.</summary>
    public decimal Before { get; private set; }

    /// <summary>A respin goes on with the win.</summary>
    public bool GoesOn { get; private set; }

    /// <summary>A series goes on that has won something.</summary>
    public bool IsOfSeries => GoesOn && secret.Credits > 0;

    /// <summary>A spin has been paid out.</summary>
    public void Add(decimal payout, bool goesOn)
    {
        Before = GoesOn ? secret.Credits : 0;
        GoesOn = goesOn;
        if (goesOn || Before > 0) Keep(payout);
    }

    /// <param name="payout">The spin's own win.</param>
    public void Keep(decimal payout)
    {
        if (SlotMachine.Current.spinType != SpinType.TOURNAMENT) secret.Keep(Math.Clamp(Before + payout - givenAway, 0, App.Player.credits));
    }

    /// <summary>A share has gone to somebody else, perhaps while the rest is a secret already.</summary>
    public void GiveAway(decimal share)
    {
        givenAway += share;
        secret.Lessen(share);
    }

    /// <summary>The next spin begins.</summary>
    public void ForgetGifts() => givenAway = 0;

    /// <summary>The spin has been told. While respins go on, its win stays a secret.</summary>
    public void End()
    {
        if (!GoesOn) secret.End();
    }

    /// <summary>The player leaves the machine, perhaps before he is told.</summary>
    public void Leave()
    {
        GoesOn = false;
        secret.End();
    }
}
