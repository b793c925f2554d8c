using System.Collections;

namespace Brightwin;

/// <summary>A game beside the reels, on the root of its template. It starts hidden, and hides itself when it is over.</summary>
public interface MachineMiniGame
{
    /// <summary>To be called at its end.</summary>
    Action? onMinigameComplete { get; set; }
}

/// <summary>Keeps the current machine's mini game, if it has one, and opens it.</summary>
public sealed class MiniGameManager : MonoSingleton<MiniGameManager>
{
    /// <summary>No slide lasts longer, with the count that follows it.</summary>
    const float LongestSlide = 6;

    SceneObject? screen;
    SpinHold? hold;
    SlotMachine machine;

    public MachineMiniGame? minigame { get; private set; }

    public bool IsOpen => screen != null && screen.ActiveSelf;

    /// <summary>One that is open stays as it is, and calls back whoever opened it. For a machine that is being left none opens any more.</summary>
    public void OpenMiniGame(Action? onComplete = null)
    {
        if (minigame is null || IsOpen || SlotMachine.Current != machine) return;
        // a race's clock rests meanwhile
        SlotsEngine.Instance.HoldSpin(ref hold, nameof(MiniGameManager));
        minigame.onMinigameComplete = () =>
        {
            hold?.Dispose();
            NotificationCenter.Post(News.OnMiniGameComplete);
            onComplete?.Invoke();
        };
        screen!.SetActive(true);
    }

    /// <summary>Plays the game to its end, once what has won it was seen for so long.</summary>
    public IEnumerator Play(float secondsBefore)
    {
        // a window may come up meanwhile, and the game would play itself behind it
        do
        {
            yield return AbstractWindowsManager.LetBeSeen(secondsBefore);
            // credits that are just being shown would reach the balance behind it
            for (var ends = Time.Now + LongestSlide; (PlayerLevelUpFrictionless.IsOnShow || CurrencyStatView.CountsInSight) && Time.Now < ends;) yield return null;
        }
        while (AbstractWindowsManager.CoversScene);
        OpenMiniGame();
        while (IsOpen) yield return null;
    }

    protected override void OnDisable() => hold?.Dispose();

    protected override void InitMonoSingleton()
    {
        machine = SlotMachine.Current;
        if (LevelManager.CurrentLevel.MiniGamePrefab is not { } template) return;
        screen = template.Copy(Object);
        minigame = screen.Get<MachineMiniGame>() ?? throw new InvalidOperationException($"The root of {template.Name} carries no MachineMiniGame.");
    }
}
