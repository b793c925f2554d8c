/*
 * Picks one of the ready-made lines at random, from one list for posts and from another for
 * answers.
 */
namespace Brightwin.Platform;

/// <summary>What simulated members write.</summary>
static class SmallTalk
{
    static readonly IReadOnlyList<string> posts =
    [
        "Good luck at the reels today!", "Thanks for the follow, see you in the lobby.", "That was quite a win. Well done!",
        "Have you tried the new machine yet?", "May your scatters land in threes.", "Just dropping by to say hello.",
        "Happy spinning, my friend!", "Don't forget your bonus wheel.", "Save a jackpot for the rest of us!",
    ];

    static readonly IReadOnlyList<string> answers =
    [
        "Hi there! Good luck at the reels.", "Nice to hear from you!", "Thanks! I'm in the middle of my free spins.",
        "Hello! Which machine do you like best?", "Ha, thank you. Fingers crossed for a jackpot.", "See you around the lobby!",
    ];

    /// <summary>
    /// Takes one draw from the caller's dice, so equally seeded dice give the same line again;
    /// Answer works likewise.
    /// </summary>
    public static string Post(Random dice) => posts[dice.Next(posts.Count)];

    public static string Answer(Random dice) => answers[dice.Next(answers.Count)];
}
