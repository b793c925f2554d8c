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
            SlotsRNGGod.setPlayerSession();
            SlotsRNGGod.loadPlayerEngagement();
        }

        if (playerLoaded) SlotsRNGGod.loadLuckyDay();
        SlotsRNGGod.checkNewAppVersion();
        SlotsRNGGod.loadNPNRNG();
        playerCreated = playerLoaded = false;
    }
}
