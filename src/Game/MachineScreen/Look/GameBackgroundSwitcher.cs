namespace Brightwin;

/// <summary>Shows the game's own ground behind all machines. It is seen as long as a machine's scenery is still being painted.</summary>
public sealed class GameBackgroundSwitcher : Component
{
    protected override void OnStart() => LoadBackground(App.GamePathName);

    public void LoadBackground(string gameName)
    {
        foreach (var old in Object.Children.ToArray()) old.Destroy();
        if (SlotsResources.Load<Template>("Background_Game") is { } template) template.Copy(Object).SetLayer(Object.Layer);
        else Log.Warn($"No background found (game/{gameName}/ui/Background_Game");
    }
}
