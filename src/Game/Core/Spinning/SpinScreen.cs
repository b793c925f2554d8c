namespace Brightwin;

/// <summary>What the engine has to know of the screen on which a spin is shown. Without one all of it is false.</summary>
static class SpinScreen
{
    public static readonly QuestionTable reelsStand = new("reels show the spin");

    /// <summary>The balance grows when the coins of a win have reached it.</summary>
    public static readonly QuestionTable coinsFly = new("coins fly to the balance");
}
