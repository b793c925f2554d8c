namespace Brightwin;

/// <summary>Looks for a newer version of the game with each reply of the server.</summary>
public sealed class UpdatePromptComponent : AppComponent
{
    public UpdatePromptComponent(string gameName, string gameObjectName) : base(gameName, gameObjectName) => componentName = nameof(UpdatePromptComponent);

    static JsonDictionary? UpdatePromptConfig => App.Knobs?.getUpdatePromptConfiguration();

    public override void onInitialServerUpdate() => UpdatePrompt.Init(UpdatePromptConfig);

    public override void onServerUpdate() => UpdatePrompt.Init(UpdatePromptConfig);
}
