/*
 * At start, copies the configured game name to its label, if both exist.
 */
namespace Brightwin;

/// <summary>Shows the game's name.</summary>
public class SetTextToGameName : Component
{
    protected override void OnStart()
    {
        if (App.Configuration is { } config && Get<Label>() is { } label) label.text = config.appConfig.gameName;
    }
}
