namespace Brightwin;

public sealed partial class Player
{
    /// <summary>Once a start, as soon as the remote configuration is there: outcome control learns how the player left the game.</summary>
    void CBDataReady()
    {
        if (!playerCreated && !playerLoaded) return;
        SlotsRNGGod.loadKnobs();
        LongSessions.initLongSession();

        if (playerLoaded && !SlotsRNGGod.isInFTUX())
        {
            PlayerEngagement.setPlayerSession();
            if (GameVariant.Current.ratesEngagement) PlayerEngagement.loadPlayerEngagement();
        }

        if (playerLoaded) LuckyDay.loadLuckyDay();
        SlotsRNGGod.checkNewAppVersion();
        NonPayerPolicy.loadNPNRNG();
        playerCreated = playerLoaded = false;
    }
}
