namespace Brightwin.Desktop;

/// <summary>What a new game begins with.</summary>
static class Beginning
{
    /// <summary>The first screen that a player sees.</summary>
    public static void OfGame(World world) => OfScene("Gallery")(world);

    public static Action<World> OfScene(string name) => world => world.Scenes.Load(name);
}
