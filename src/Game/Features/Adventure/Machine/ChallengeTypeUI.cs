using System.Numerics;

namespace Brightwin;

/// <summary>Tells a task: a picture of its kind, and its goal in words.</summary>
public sealed class ChallengeTypeUI : Component
{
    /// <summary>Has a child for each kind of task, named like it.</summary>
    public SceneObject challengeGroup;

    public Label verbLabel, goalLabel, thingLabel;

    /// <summary>Shows the symbol to collect in place of the kind's picture.</summary>
    public Sprite? symbolSprite;

    /// <param name="symbols">Those of the task's machine; without them the open one's.</param>
    public void Show(AdventureChallenge.AdventureMachine task, Atlas? symbols = null)
    {
        symbols ??= ReelSymbolAtlases.Get().CorrectAtlas(task.symbol);
        var showsSymbol = symbolSprite != null && task.symbol != "" && symbols?.Find(task.symbol) is not null;
        symbolSprite?.Object.SetActive(showsSymbol);
        foreach (var child in challengeGroup.Children) child.SetActive(!showsSymbol && child.Name == task.goalType.ToString());
        if (showsSymbol) ShowSymbol(symbolSprite!, task.symbol, symbols!);

        var key = $"adventure_task_{task.goalType}";
        var words = Localization.Localize(key, Localization.Localize(key), useSingularKey: task.goal == 1).Split('|', StringSplitOptions.TrimEntries);
        (verbLabel.text, thingLabel.text) = (words[0], words[^1]);
        goalLabel.text = task.goal.InFull();
    }

    static void ShowSymbol(Sprite sprite, string symbol, Atlas symbols)
    {
        (sprite.atlas, sprite.sprite) = (symbols, symbol);
        if (sprite.Picture is not { } picture) return;

        // some symbols are a reel tall
        var fit = sprite.Object.LocalScale.Y / Math.Max(picture.Width, picture.Height);
        sprite.Object.LocalScale = new Vector3(picture.Width * fit, picture.Height * fit, 1);
    }
}

/// <summary>Makes the templates of its folder only when the machine is played for a challenge.</summary>
public sealed class AdventureModeUILoader : PrefabsFromSlots
{
    public override void Init()
    {
        if (LevelManager.IsChallengeRunning) base.Init();
        else SkipLoading();
    }
}

/// <summary>Lies on the way home of a machine, and turns it towards the map while a challenge is played.</summary>
public sealed class AdventureModeBackButton : Component
{
    public Sprite background;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.UpdateBackButtonColor);

    void UpdateBackButtonColor(Notification news)
    {
        if (news.Get<Color?>("color") is { } color) background.color = color;
    }

    protected override void OnStart()
    {
        if (LevelManager.IsChallengeRunning) Object.GetAbove<ButtonBackToMenu>()!.LeadTo(AdventureModeManager.MapScene, AdventureModeManager.MapLoadingSoon);
        else Object.Destroy();
    }
}
