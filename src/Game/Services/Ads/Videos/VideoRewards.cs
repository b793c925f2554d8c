namespace Brightwin;

/// <summary>What follows a video of one type.</summary>
/// <param name="Completed">It was watched to its end: grant the reward, and store what the player has yet to collect.</param>
/// <param name="Interrupted">It was cut short or broke down.</param>
/// <param name="NotAvailable">None could begin.</param>
public sealed record VideoFollowUp(Action Completed, Action? Interrupted = null, Action? NotAvailable = null);

/// <summary>What follows the videos: each is played with <see cref="BonusVideoController.TryToPlayAd"/>.</summary>
static class VideoRewards
{
    static readonly Dictionary<VideoAdType, VideoFollowUp> followUps = [];

    public static void Add(VideoAdType type, VideoFollowUp followUp) => followUps.Add(type, followUp);

    public static VideoFollowUp Of(VideoAdType type) => followUps.GetValueOrDefault(type) ?? throw new ArgumentException($"Nothing follows a video of the type {type}.");
}
