using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>The way from a machine back to the lobby: the controls slide and grow away, the reels fade, and the lobby loads.</summary>
public sealed class ButtonBackToMenu : Component
{
    /// <summary>Seconds that the exit takes; the lobby loads a moment later.</summary>
    public float delay = 0.65f;

    /// <summary>What to tap; empty = its own object.</summary>
    public SceneObject? backToMenuButton;

    public Vector3 scaleAmount = new(1.22f, 1.22f, 1);
    public Vector3 scaleAmount2nd = new(1.1f, 1.1f, 1);
    public Ease easeType = Ease.QuadIn;

    /// <summary>Slide out to the left.</summary>
    public List<SceneObject> TweenThese = [];

    /// <summary>Shrink to nothing.</summary>
    public List<SceneObject> scaleIn = [];

    /// <summary>Grow towards the player; without any, the control bar does.</summary>
    public List<SceneObject> scaleOut = [];
    public List<SceneObject> scaleOut2nd = [];

    public List<Panel> fadePanels = [];
    public float fadeTime = 0.2f;

    /// <summary>Leaves without all this.</summary>
    public bool goFullScreen;

    /// <summary>The scene to load.</summary>
    public string level { get; private set; } = "";

    /// <summary>True from the click that leaves; further ones count no more.</summary>
    public bool isLeaving { get; private set; }

    public void ButtonClick()
    {
        if (isLeaving) return;
        if (level == "") Log.Error("ButtonBackToMenu - level string is empty. MENU LOAD FAILURE.");
        else LeaveGameScene();
    }

    /// <summary>Leaves; also on request of a window that has held the player back.</summary>
    public void LeaveGameScene()
    {
        if (isLeaving) return;
        isLeaving = true;
        StartRoutine(Leave());
    }

    public void LoadLevel()
    {
        LevelManager.previousLevelPlayed = LevelManager.currentLevelName;
        KSGWrapper.LoadLevel(level);
    }

    protected override void OnCreate()
    {
        ClickListener.Of(backToMenuButton == null ? Object : backToMenuButton).OnClick.Add(ButtonClick);
        NotificationCenter.Observe(this, "LeaveGameScene");
    }

    protected override void OnStart() => level = SlotsApp.GamePathName + "_MainMenu";

    IEnumerator Leave()
    {
        NotificationCenter.Post("OnMenuLoadingSoon", this);
        if (scaleOut.Count == 0 && GameControlUI.Instance is { } controls) scaleOut.Add(controls.Object);
        if (GameLevelLoadLogic.InGame) KSGWrapper.QuitLevel(GameLevelLoadLogic.LoadedLevel);
        if (delay > 0) CallLater(nameof(LoadLevel), delay + 0.1f);
        else LoadLevel();

        yield return null;
        SlotsEngine.Instance.CancelAutoAndPending();
        Game.tournamentMode = false;
        ReelWinCycler.Instance?.HideWinnings();

        yield return null;
        if (goFullScreen)
        {
            FullScreenManager.Instance?.GoFullScreen(typeof(ButtonBackToMenu), false, false);
            yield break;
        }
        foreach (var it in TweenThese) it.MoveLocalXTo(it.LocalPosition.X - Screen.Width, delay).Ease(easeType);

        yield return null;
        foreach (var it in scaleIn) it.ScaleTo(0.01f, delay).Ease(easeType);

        yield return null;
        foreach (var it in scaleOut) it.ScaleTo(it.LocalScale * scaleAmount, delay).Ease(easeType);

        yield return null;
        foreach (var it in scaleOut2nd) it.ScaleTo(it.LocalScale * scaleAmount2nd, delay).Ease(easeType);

        yield return null;
        foreach (var panel in fadePanels) FadeOut(panel.Object);

        yield return null;
        if (ReelsManager.Instance is { } reels) FadeOut(reels.symbolsPanel.Object);
    }

    void FadeOut(SceneObject it) => it.FadeTo(0, fadeTime).Delay(delay - fadeTime).Ease(easeType);
}
