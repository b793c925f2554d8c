namespace Brightwin;

/// <summary>A paid win or purchase that no balance display gives away before the player has been told of it.</summary>
sealed class SecretCredits
{
    public decimal Credits { get; private set; }

    public void Keep(decimal credits)
    {
        End();
        PlayerStatsUIDeductibles.AddCreditsDeduction(Credits = credits);
    }

    /// <summary>The player no longer has all of them.</summary>
    public void Lessen(decimal credits) => Keep(Math.Max(0, Credits - credits));

    public void End()
    {
        PlayerStatsUIDeductibles.RemoveCreditsDeduction(Credits);
        Credits = 0;
    }
}
