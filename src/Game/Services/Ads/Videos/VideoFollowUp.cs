namespace Brightwin;

/// <summary>What follows a video of one type.</summary>
/// <param name="Completed">It was watched to its end: grant the reward, and store what the player has yet to collect.</param>
/// <param name="Interrupted">It was cut short or broke down.</param>
/// <param name="NotAvailable">None could begin.</param>
public sealed record VideoFollowUp(Action Completed, Action? Interrupted = null, Action? NotAvailable = null);
