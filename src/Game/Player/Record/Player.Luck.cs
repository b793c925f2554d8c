namespace Brightwin;

public sealed partial class Player
{
    /// <summary>Once a start, as soon as the remote configuration is there: outcome control learns how the player left the game.</summary>
    void CBDataReady()
    {
        if (!playerCreated && !playerLoaded) return;
        SlotsRNGGod.loadKnobs();

        if (playerLoaded && !SlotsRNGGod.isInFTUX())
        {
            PlayerEngagement.setPlayerSession();
            PlayerEngagement.loadPlayerEngagement();
        }

        if (playerLoaded) LuckyDay.loadLuckyDay();
        SlotsRNGGod.checkNewAppVersion();
        NonPayerPolicy.loadNPNRNG();
        playerCreated = playerLoaded = false;
    }
}
