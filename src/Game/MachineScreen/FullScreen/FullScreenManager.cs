using System.Numerics;

namespace Brightwin;

/// <summary>
/// Gives a machine's reels the whole screen: the bars go away, frame and background grow, and on request the reels fade.
/// Several may ask for this view, each by its type; it ends when the last of them lets go.
/// </summary>
public sealed class FullScreenManager : Component
{
    /// <summary>Key of the new state in <see cref="News.OnFullScreenToggle"/>.</summary>
    public const string screenKey = "isFullScreen";

    static readonly PerGame<FullScreenManager?> instance = new((FullScreenManager?)null);
    static readonly PerGame<FullScreenManager> defaults = new(() => new FullScreenManager());
    static readonly PerGame<bool> full = new(false);
    static readonly PerGame<bool> reelsHidden = new(false);
    static readonly PerGame<string> requesters = new("not initialized");

    public float transitionDuration = 0.45f;
    public Ease transitionEaseType = Ease.QuadInOut;

    /// <summary>Empty = the first object that is hung below a mount point, or else the one tagged "ReelFG".</summary>
    public SceneObject? panelFG_ReelsBorder;
    public Vector3 panelFG_ReelsBorder_scaleUp = new(1.3f, 1.3f, 1);

    /// <summary>For a border that carries the drums: it keeps its size while symbols are seen on them.</summary>
    public bool borderGrowsOnlyWithoutReels;

    public SceneObject? panelBG_ReelsBackground;
    public Vector3 panelBG_ReelsBackground_scaleUp = new(1.08f, 1.08f, 1);

    /// <summary>Slides up out of sight.</summary>
    public SceneObject? panelRozaZude;
    public float panelRozaZude_moveDistance = 200;

    /// <summary>How the bars around the reels come and go.</summary>
    public float controlsFadeDuration = 0.5f;
    public float controlsMovementDuration = 0.5f;
    public Ease controlsInMovementMethod = Ease.QuadIn;
    public Ease controlsOutMovementMethod = Ease.QuadOut;

    readonly List<Type> FullScreenStack = [];
    readonly List<Tween> moves = [];
    Vector3 borderScale, backgroundScale, panelPosition;

    public static FullScreenManager? Instance
    {
        get
        {
            if (instance.Value == null) instance.Value = Find.One<FullScreenManager>();
            if (instance.Value != null) return instance.Value;
            Log.Warn("FullScreenManager is null or not ready in " + GameLevelLoadLogic.GetCurrentLoadedScene());
            return null;
        }
    }

    /// <summary>How bars move, also in a scene without a manager.</summary>
    internal static FullScreenManager Settings => instance.Value == null ? defaults.Value : instance.Value;

    public static bool isFullScreenView
    {
        get => full.Value;
        set => full.Value = value;
    }

    /// <summary>Whether the reels are hidden in this view.</summary>
    public static bool isHidingReels
    {
        get => reelsHidden.Value;
        set => reelsHidden.Value = value;
    }

    public bool isTransitioning { get; private set; }

    /// <summary>Who holds the view, one a line, for the staff.</summary>
    public static string GetDebugFullScreenStack() => requesters.Value;

    /// <summary>Asks for the view, or lets it go.</summary>
    public void GoFullScreen(Type source, bool state, bool hideReels)
    {
        if (state)
        {
            // on the way back everything still has the wrong size
            if (!isFullScreenView && !isTransitioning) FindTransforms();
            FullScreenStackPush(source);
        }
        else FullScreenStackPop(source);

        if (isFullScreenView == state || (!state && FullScreenStack.Count > 0)) return;

        (isFullScreenView, isHidingReels, isTransitioning) = (state, hideReels, true);
        StopMoves();
        Try("failure dealing with reelBorder scaling.", () => ScaleBorder(state && (hideReels || !borderGrowsOnlyWithoutReels)));
        Try("failure trying to tween something!", () => MoveBackground(state));
        Try("failure getting GameControlUI.Instance!", () => ToggleControls(state));
        if (!state || hideReels) Try("failure getting ReelsManager.Instance!", () => ReelsManager.Instance?.Fade(!state, transitionDuration));
        UISavedLayoutTransformBasedOnReelSet.TweenAllToNormal(state, transitionDuration, transitionEaseType);
        PostOnFullScreenToggle();

        CancelCalls(nameof(Complete));
        CallLater(nameof(Complete), transitionDuration);
    }

    /// <summary>Asks for the view, or lets it go if the same one has asked for it.</summary>
    public void ToggleFullScreen(Type source, bool hideReels) => GoFullScreen(source, !FullScreenStack.Contains(source), hideReels);

    /// <summary>Tells everybody of the view without changing anything here, for screens without reels.</summary>
    public static void FireFullScreen()
    {
        isFullScreenView = true;
        PostOnFullScreenToggle();
    }

    public void FullScreenStackPush(Type source)
    {
        if (FullScreenStack.Contains(source)) return;
        FullScreenStack.Add(source);
        TellStack();
    }

    public void FullScreenStackPop(Type source)
    {
        if (FullScreenStack.Remove(source)) TellStack();
    }

    public void ClearFullScreen()
    {
        FullScreenStack.Clear();
        requesters.Value = "";
    }

    protected override void OnCreate()
    {
        (isFullScreenView, isHidingReels) = (false, false);
        if (panelRozaZude != null) panelPosition = panelRozaZude.LocalPosition;
        if (panelFG_ReelsBorder == null) UIAttachToMountPoint.attachToMountStart += TakeBorder;
        instance.Value = this;
    }

    protected override void OnStart() => FindTransforms();

    protected override void OnDisable() => isFullScreenView = false;

    protected override void OnDestroy()
    {
        StopWaitingForBorder();
        ClearFullScreen();
    }

    void TakeBorder(SceneObject border)
    {
        StopWaitingForBorder();
        (panelFG_ReelsBorder, borderScale) = (border, border.LocalScale);
    }

    void StopWaitingForBorder() =>
        UIAttachToMountPoint.attachToMountStart = UIAttachToMountPoint.attachToMountStart - TakeBorder ?? (static _ => { });

    /// <summary>Remembers how large everything is in the normal view.</summary>
    void FindTransforms()
    {
        if (panelFG_ReelsBorder == null) panelFG_ReelsBorder = Find.Tagged("ReelFG");
        if (panelFG_ReelsBorder != null) borderScale = panelFG_ReelsBorder.LocalScale;
        if (panelBG_ReelsBackground != null) backgroundScale = panelBG_ReelsBackground.LocalScale;
    }

    void StopMoves()
    {
        foreach (var move in moves) move.Stop();
        moves.Clear();
    }

    void ScaleBorder(bool full)
    {
        if (panelFG_ReelsBorder != null) Move(panelFG_ReelsBorder.ScaleTo(full ? panelFG_ReelsBorder_scaleUp : borderScale, transitionDuration));
    }

    void MoveBackground(bool full)
    {
        if (panelBG_ReelsBackground != null) Move(panelBG_ReelsBackground.ScaleTo(full ? panelBG_ReelsBackground_scaleUp : backgroundScale, transitionDuration));
        if (panelRozaZude == null) return;
        var place = full ? panelPosition + new Vector3(0, panelRozaZude_moveDistance, 0) : panelPosition;
        Move(panelRozaZude.MoveLocalTo(place, transitionDuration));
    }

    void Move(Tween tween) => moves.Add(tween.Ease(transitionEaseType));

    static void ToggleControls(bool full)
    {
        if (GameControlUI.Instance is not { } controls) return;
        if (full) controls.HideAllControls();
        else controls.ShowAllControls();
    }

    void Complete()
    {
        isTransitioning = false;
        NotificationCenter.Post("OnFullScreenComplete", this);
    }

    void TellStack() => requesters.Value = string.Concat(FullScreenStack.Select(type => type.Name + "\n"));

    static void PostOnFullScreenToggle() => NotificationCenter.Post(News.OnFullScreenToggle, null, new() { [screenKey] = isFullScreenView });

    // the rest of the change must not stay half done
    static void Try(string trouble, Action part)
    {
        try
        {
            part();
        }
        catch (Exception e)
        {
            D.LogClientError("FullScreenManager Error :: " + trouble);
            Log.Exception(e);
        }
    }
}
