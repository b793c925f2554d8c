using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>One of the shapes that a growing board takes.</summary>
/// <param name="Rows">Of each reel.</param>
/// <param name="Zoom">Size of its cells, 1 being that for which the screen was laid out.</param>
/// <param name="Lift">How far it stands above the board's usual place; in an upright window always above it and twice as far, for there the rails follow.</param>
/// <param name="HiddenAbove">Rows of the reels that lie above the first one seen.</param>
public sealed record BoardForm(int[] Rows, float Zoom = 1, float Lift = 0, int HiddenAbove = 0);

/// <summary>
/// Takes the board from form to form: reels, window and painted frame, then pay lines and win boxes. A machine's reels
/// handler offers the forms, from the lowest to the tallest; the board begins with the first and passes through those between.
/// </summary>
public sealed class GrowingBoard : Component
{
    /// <summary>Frame and reels together.</summary>
    public SceneObject board;

    public ReelsWindow window;
    public Texture frame;

    BoardForm[] forms = [];
    Picture[] frames = [];
    Vector3 usualPlace;
    SceneObject zoomed;
    Routine? change;

    /// <summary>Place among the forms; between two of them while the board changes.</summary>
    float shown;

    /// <summary>By how much all forms are larger and stand higher than they were offered.</summary>
    float growth = 1, rise;

    /// <summary>The form that the board has, or is on its way to.</summary>
    public int form { get; private set; }

    static LevelDefinition Level => LevelManager.CurrentLevel;

    static Vector2 Cell => BoardSpace.Cell;

    static bool IsUpright => UISavedLayoutsManager.currentLayoutType == UISavedLayoutType.Portrait;

    /// <summary>To be called before the reels are ready, so that the frames are painted in time.</summary>
    public void Offer(IEnumerable<BoardForm> all)
    {
        forms = [.. all];
        frames = [.. forms.Select(one => Sprites.FindPicture(BoardLayout.FramePicture(Level, Cell * one.Zoom, one.Rows))!)];
        foreach (var picture in frames) LateAssets.Begin(picture);
        usualPlace = board.LocalPosition;
        NotificationCenter.Observe(this, News.OnReelsInitialized);
        UISavedLayoutsManager.OnLayoutChanged.Add(OnLayoutChanged);
    }

    protected override void OnDestroy() => UISavedLayoutsManager.OnLayoutChanged.Remove(OnLayoutChanged);

    void OnLayoutChanged()
    {
        if (zoomed is null) return;
        Show(shown);
        LinesManager.Instance?.ResetLinesPosition();
    }

    /// <summary>Size of a form's window on the screen.</summary>
    Vector2 SizeOf(int index) => Cell * forms[index].Zoom * new Vector2(forms[index].Rows.Length, forms[index].Rows.Max());

    public void Become(int index, float seconds)
    {
        change?.Stop();
        form = index;
        change = StartRoutine(Change(seconds));
    }

    /// <summary>Lets all forms grow and rise into the room that others have left, or gives it back: 1 and 0.</summary>
    public void TakeRoom(float growth, float rise, float seconds)
    {
        var (growthBefore, riseBefore) = (this.growth, this.rise);
        Tweens.Value(0, 1, seconds, part =>
        {
            (this.growth, this.rise) = (float.Lerp(growthBefore, growth, part), float.Lerp(riseBefore, rise, part));
            Show(shown);
        }).For(this).Then(() => LinesManager.Instance?.ResetLinesPosition());
    }

    /// <summary>Ends a change at once, for a reel that lands early.</summary>
    public void Finish()
    {
        if (change is not { IsDone: false }) return;
        change.Stop();
        Settle();
    }

    // the columns behind and before the reels are made on the same word, for the board as it was laid out
    IEnumerator OnReelsInitialized()
    {
        zoomed = TransformPositionManager.Instance!.GetPosition("UI Root_Reels_OverallScale")!;
        yield return null;
        Settle();
    }

    IEnumerator Change(float seconds)
    {
        var from = shown;
        for (var passed = 0f; passed < seconds; passed += Time.Delta)
        {
            var part = passed / seconds;
            Show(float.Lerp(from, form, part * (2 - part)));
            yield return null;
        }
        Settle();
    }

    void Settle()
    {
        Show(form);
        LinesManager.Instance?.ResetLinesPosition();
        NotificationCenter.Post("UpdatePositionAndScaleToReel");
    }

    void Show(float place)
    {
        shown = place;
        var (lower, upper, part) = (forms[(int)place], forms[(int)MathF.Ceiling(place)], place % 1);
        var zoom = growth * float.Lerp(lower.Zoom, upper.Zoom, part);

        // there the widest form already fills the window from side to side
        if (IsUpright) zoom = Math.Min(zoom, forms.Max(one => one.Zoom));

        var hiddenAbove = float.Lerp(lower.HiddenAbove, upper.HiddenAbove, part);
        var tallest = 0f;
        foreach (var reel in ReelsManager.Instance!.reels)
        {
            reel.ShowRows(float.Lerp(lower.Rows[reel.reelNumber], upper.Rows[reel.reelNumber], part), hiddenAbove);
            tallest = Math.Max(tallest, reel.shownHeight);
        }

        var lift = float.Lerp(lower.Lift, upper.Lift, part);
        board.LocalPosition = usualPlace + new Vector3(0, rise + (IsUpright ? 2 * Math.Abs(lift) : lift), 0);
        zoomed.LocalScale = new(zoom, zoom, 1);
        window.Object.LocalScale = new(zoom, zoom * tallest / BoardSpace.Window.Y, 1);
        StretchFrame((int)MathF.Round(place), zoom * new Vector2(Cell.X * lower.Rows.Length, tallest));

        // held symbols stay lit while the board changes
        ReelsManager.Instance.SetSymbolPositionManagerPositions();
        WinBoxes.Instance?.FollowReels(zoom);
    }

    void StretchFrame(int nearest, Vector2 windowSize)
    {
        var picture = frame.mainTexture = frames[nearest];
        frame.Size = new Vector2(picture.Width, picture.Height) * windowSize / SizeOf(nearest);
    }
}
