namespace Brightwin.Platform;

/// <summary>The place over the whole game, which sheets and ads take one after another.</summary>
static class StandInScreen
{
    static readonly PerGame<Queue<Action>> waiting = new(() => []);

    public static void TakeInTurn(Action show)
    {
        waiting.Value.Enqueue(show);
        if (!Native.CoversGame) ShowNext();
    }

    public static void Leave(SceneObject shown)
    {
        shown.SetActive(false);
        shown.Destroy();
        ShowNext();
    }

    static void ShowNext()
    {
        Native.CoversGame = waiting.Value.TryDequeue(out var show);
        show?.Invoke();
    }
}
