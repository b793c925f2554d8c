/*
 * Finds the particle system on a tagged object once, at creation, and starts it on each Play.
 */
namespace Brightwin;

/// <summary>Plays the sparkle at the place where coins arrive.</summary>
public class PlayCoinHighlight : Component
{
    public const string Tag = "CoinDestinationParticle";

    /// <summary>
    /// Stays null when the tagged object or its component was missing at creation; Play then only
    /// logs.
    /// </summary>
    ParticleSystem? coinHighlight;

    protected override void OnCreate()
    {
        if (Find.Tagged(Tag) is not { } place)
        {
            Log.Warn($"{Tag} object not found, no object with tag?");
            return;
        }
        coinHighlight = place.Get<ParticleSystem>();
        if (coinHighlight == null) Log.Warn($"{Tag} <ParticleSystem> not found");
    }

    public void Play()
    {
        if (coinHighlight != null) coinHighlight.Play();
        else Log.Info("ain't no particle");
    }
}
