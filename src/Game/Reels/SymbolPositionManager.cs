using System.Numerics;

namespace Brightwin;

/// <summary>
/// Knows where every symbol stands: for the camera of the reels and, as seen through it, for the camera of the rest of the
/// screen. Row 0 is the hidden symbol above the window, so the first visible row is row 1.
/// </summary>
public class SymbolPositionManager : MonoSingleton<SymbolPositionManager>
{
    public enum E_CAMERA_SPACE { REELS, GAME }

    public const string ReelsLayer = "Reels", GameLayer = "Default";

    public Camera reelsCamera;

    /// <summary>The camera of the rest of the screen; left out, it is the main one.</summary>
    public Camera? gameCamera;

    // counted from this object, so that they stay true when the reels shrink for the banner in the middle of a spin
    Vector3[,] reelPositions = new Vector3[0, 0];
    Vector2 screen;

    /// <summary>True once all cells have their places.</summary>
    public bool IsReady { get; private set; }

    public void Init(int columns, int rows)
    {
        if (gameCamera == null) gameCamera = Camera.Main;
        Object.Position = Vector3.Zero;
        reelPositions = new Vector3[columns, rows];
    }

    public void Cleanup() => Array.Clear(reelPositions);

    /// <summary>Takes the place of a symbol in the world of the reels.</summary>
    public void SetItem(int column, int row, Vector3 position)
    {
        reelPositions[column, row] = Object.ToLocal(position);
        if (column == reelPositions.GetLength(0) - 1 && row == reelPositions.GetLength(1) - 1) IsReady = true;
        screen = new(Screen.Width, Screen.Height);
    }

    public Vector3 GetPosition(E_CAMERA_SPACE space, int column, int row) => Seen(space, Object.ToWorld(reelPositions[column, row]));

    /// <summary>Where a point of the reels is for one of the cameras.</summary>
    public Vector3 Seen(E_CAMERA_SPACE space, Vector3 onReels) =>
        space == E_CAMERA_SPACE.GAME ? CalculateWorldToScreenSpace(reelsCamera, gameCamera!, onReels) : onReels;

    /// <summary>The middle of all rows of a reel, seen or not: the point from which its effects measure.</summary>
    public Vector3 GetCenterOfReelPosition(E_CAMERA_SPACE space, int reel) =>
        (GetPosition(space, reel, 0) + GetPosition(space, reel, reelPositions.GetLength(1) - 1)) / 2;

    /// <summary>A point on the way of a pay line; columns beside the board lie the given distance away from it.</summary>
    public Vector3 GetLinePosition(int column, int row, float extension)
    {
        var reels = reelPositions.GetLength(0);
        var nearest = Math.Clamp(column, 0, reels - 1);
        return GetPosition(E_CAMERA_SPACE.REELS, nearest, row) + new Vector3(Math.Sign(column - nearest) * extension, 0, 0);
    }

    /// <summary>The camera before which the win boxes stand.</summary>
    public E_CAMERA_SPACE GetWinboxCameraSpace() => E_CAMERA_SPACE.GAME;

    /// <summary>Puts an object and all below it before one of the cameras.</summary>
    public void RecursivelyChangeLayer(E_CAMERA_SPACE space, SceneObject what) =>
        what.SetLayer(space == E_CAMERA_SPACE.REELS ? ReelsLayer : GameLayer);

    /// <summary>The point that one camera shows at the same place of the screen as another camera shows a point of its own.</summary>
    public static Vector3 CalculateWorldToScreenSpace(Camera worldCamera, Camera screenCamera, Vector3 world) =>
        screenCamera.ScreenToWorld(worldCamera.WorldToScreen(world));

    // in another window everything stands elsewhere; the cameras follow one frame later
    protected override void OnUpdate()
    {
        if (!IsReady || screen == new Vector2(Screen.Width, Screen.Height)) return;
        screen = new(Screen.Width, Screen.Height);
        CallLater(nameof(FillAgain), 0);
    }

    // symbols that move are not at their places
    void FillAgain()
    {
        if (ReelsManager.Instance is { spinState: ReelsManager.SpinState.Idle } reels) reels.SetSymbolPositionManagerPositions();
        else CallLater(nameof(FillAgain), 0.1f);
    }
}
