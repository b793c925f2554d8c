using System.Collections;

namespace Brightwin.Platform;

/// <summary>
/// Answers in the place of a phone's plugin. Every class that derives from this one is found and made once a game;
/// its public methods are the plugin's, under the names by which the game calls them.
/// </summary>
public abstract class StandIn : Component
{
    static readonly PerGame<SceneObject?> home = new((SceneObject?)null);

    /// <summary>Names of the plugins that it answers for.</summary>
    protected abstract string[] Plugins { get; }

    /// <summary>Gives the running game its device. This comes before the game's start.</summary>
    public static void InstallAll()
    {
        home.Value = new SceneObject("StandIns");
        home.Value.Keep();
        var kinds = typeof(StandIn).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(StandIn)) && !type.IsAbstract);
        foreach (var kind in kinds.OrderBy(type => type.Name, StringComparer.Ordinal))
        {
            var standIn = (StandIn)Activator.CreateInstance(kind)!;
            home.Value.Add(standIn);
            foreach (var plugin in standIn.Plugins) Native.Register(plugin, standIn);
        }
    }

    public static T Of<T>() where T : StandIn =>
        home.Value?.Get<T>() ?? throw new InvalidOperationException($"Expected a {typeof(T).Name}, but this game was started without stand-ins.");

    /// <summary>Sends a message to the scene object of that name. It arrives in the next frame, never inside the game's call.</summary>
    protected void Answer(string receiver, string message, string text = "") => StartRoutine(Deliver(receiver, message, text));

    /// <summary>On a phone the player has been in another app: the game gets a pause and its end.</summary>
    protected static void ReturnToGame()
    {
        World.Current.Pause(true);
        World.Current.Pause(false);
    }

    static IEnumerator Deliver(string receiver, string message, string text)
    {
        yield return null;
        if (Find.Object(receiver) is { } found) found.Send(message, text, required: true);
        else Log.Error($"There is no {receiver} to receive {message}.");
    }
}
