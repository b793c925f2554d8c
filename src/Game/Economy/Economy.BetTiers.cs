namespace Brightwin;

/// <summary>For staff: a ladder of five bets in place of the player's own, by the tier of the machine that they are made for.</summary>
public static partial class Economy
{
    const int HighestBetTier = 10, FirstMiddleTier = 5;

    static readonly PerGame<int> betTier = new(0);

    /// <summary>0 = none is forced.</summary>
    public static int currentBetTier
    {
        get => betTier.Value;
        set => betTier.Value = Math.Clamp(value, 0, HighestBetTier);
    }

    /// <summary>Another tier was chosen: the ladder follows at once.</summary>
    public static void onMachineLeveling() => UpdateMaxBet();

    /// <summary>Puts the forced tier's bets in the place of the ladder, on the maker's own devices. False when the player keeps his.</summary>
    public static bool setBetArrayFromMachineLevels()
    {
        if (currentBetTier == 0 || !CompanyDevices.CompanyDevice) return false;
        bets.Value = currentBetTier switch
        {
            HighestBetTier => [HighestBetTier, 50, 100, 250, 500],
            >= FirstMiddleTier => [currentBetTier, 10, 50, 100, 250],
            _ => [currentBetTier, 5, 10, 50, 100],
        };
        return true;
    }
}
