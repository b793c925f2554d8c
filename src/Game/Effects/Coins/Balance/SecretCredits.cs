namespace Brightwin;

/// <summary>A paid win or purchase that no balance display gives away before the player has been told of it.</summary>
sealed class SecretCredits
{
    decimal kept;

    public void Keep(decimal credits)
    {
        End();
        PlayerStatsUIDeductibles.AddCreditsDeduction(kept = credits);
    }

    /// <summary>The player no longer has all of them.</summary>
    public void Lessen(decimal credits) => Keep(Math.Max(0, kept - credits));

    public void End()
    {
        PlayerStatsUIDeductibles.RemoveCreditsDeduction(kept);
        kept = 0;
    }
}
