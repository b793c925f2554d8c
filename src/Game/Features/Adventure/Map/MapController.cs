using System.Numerics;

namespace Brightwin;

/// <summary>The long land of the adventure, which the player drags along. Only the grids near the screen are laid out.</summary>
public sealed class MapController : Component
{
    const float AtOnce = 3000, Softly = 6;

    /// <summary>The height that sky and sea fill well, and by how much the land grows at most on higher screens.</summary>
    const float FilledHeight = 1440, Largest = 1.7f;

    readonly List<MapGrid> mapGrids = [];

    public MapLayout layout = new();

    /// <summary>Widths of the screen on each side of its middle within which grids stay loaded.</summary>
    public float renderRange = 1.2f;

    /// <summary>The map with its sky and its sea.</summary>
    public SceneObject land;

    public ScrollPanel mapGroup;
    public Template<MapGrid> mapGridPrefab;

    /// <summary>A stretch of land that is repeated under the whole map, and its width.</summary>
    public Template groundPrefab;
    public float groundWidth = 2000;

    /// <summary>Holds the templates of the decorations.</summary>
    public SceneObject mapPrefabs;

    IReadOnlyList<AdventureChallengeDefinition> challenges = [];
    List<MapItem> decorations = [];
    (int Width, int Height) fittedTo;
    (int First, int Last) loaded = (0, -1);
    int totalGrids, shownChallenges;
    float groundEnd;

    /// <summary>What is to stand in the middle. An end of the land may keep it from there, until the screen has another shape.</summary>
    float wanted;

    /// <summary>The place of the map that lies in the middle of the screen.</summary>
    public float Middle => mapGroup.Middle.X;

    ref Vector4 Clip => ref mapGroup.Panel!.clip;

    public void CenterOnChallenge(int challengeId)
    {
        var way = WayTo(wanted = PlaceOf(challengeId));
        mapGroup.SpringTo(mapGroup.Object.LocalPosition + way, way.Length() > layout.GridWidth / 2 ? AtOnce : Softly);
    }

    /// <summary>The last grid ends with an empty entry, for the sign that more is to come, if it has room for one.</summary>
    public List<AdventureChallengeDefinition?> GetChallengesForGrid(int index) =>
        [.. challenges.Append(null).Skip(index * layout.challengesPerGrid).Take(layout.challengesPerGrid)];

    protected override void OnStart()
    {
        decorations = mapPrefabs.GetAllBelow<MapItem>(withInactive: true);
        var sizes = decorations.CountBy(item => item.size).ToDictionary();
        Log.Info($"Map elements {sizes.GetValueOrDefault(MapItem.Size.Big)} b {sizes.GetValueOrDefault(MapItem.Size.Medium)} m {sizes.GetValueOrDefault(MapItem.Size.Small)} s");
        challenges = AdventureModeManager.Instance?.Challenges ?? [];
        groundEnd = -groundWidth;
        LayLand();
        FitScreen();
        mapGroup.Move(WayTo(wanted = PlaceOf(AdventureModeManager.CurrentChallengeId)));
        GridShown();
    }

    // the map also rolls on by itself and under the mouse wheel, so the end of a drag isn't the only time to look
    protected override void OnUpdate()
    {
        if (fittedTo != (Screen.Width, Screen.Height)) FitScreen();
        else if (!mapGroup.IsSpringing) FollowPlayer();
        GridShown();
    }

    /// <summary>He may have moved on by himself; what he has brought to an end stays there.</summary>
    void FollowPlayer()
    {
        if (Math.Abs(WayTo(wanted).X) <= 1) return;
        var end = totalGrids * layout.GridWidth;
        wanted = Middle <= Clip.Z / 2 + 1 ? 0 : Middle >= end - Clip.Z / 2 - 1 ? end : Middle;
    }

    void OnChallengeCompleted()
    {
        if (shownChallenges != challenges.Count) LayLand();
        foreach (var grid in mapGrids) grid.ShowProgress();
        CenterOnChallenge(AdventureModeManager.CurrentChallengeId);
    }

    /// <summary>As long as the chain of challenges, which staff can change under an open map.</summary>
    void LayLand()
    {
        foreach (var grid in mapGrids.Where(grid => grid.gridIndex >= 0)) grid.UnloadGridMap();
        loaded = (0, -1);
        shownChallenges = challenges.Count;
        totalGrids = (shownChallenges + layout.challengesPerGrid - 1) / layout.challengesPerGrid;
        var length = totalGrids * layout.GridWidth;
        mapGroup.Bounds = new(0, -Clip.W / 2, length, Clip.W / 2);
        // the land goes on at both ends, for a drag that overshoots
        for (; groundEnd < length + groundWidth; groundEnd += groundWidth) groundPrefab.Copy(mapGroup.Object).LocalPosition = new(groundEnd, 0, 0);
    }

    void FitScreen()
    {
        fittedTo = (Screen.Width, Screen.Height);
        var height = mapGroup.Object.GetAbove<UIRoot>()!.activeHeight;
        var zoom = Math.Clamp(height / FilledHeight, 1, Largest);
        land.LocalScale = new(zoom, zoom, 1);
        (Clip.Z, Clip.W) = (height * Screen.Aspect / zoom, height / zoom);
        mapGroup.StopSpring();
        mapGroup.Move(WayTo(wanted));
    }

    float PlaceOf(int challengeId) => layout.ChallengeDistance * (challengeId - 0.5f);

    /// <summary>The way that brings a place to the middle, but leaves no empty edge.</summary>
    Vector3 WayTo(float place) => new(Middle - Math.Max(Math.Min(place, totalGrids * layout.GridWidth - Clip.Z / 2), Clip.Z / 2), 0, 0);

    void GridShown()
    {
        var range = Clip.Z * renderRange;
        var (first, last) = (Math.Max(GridAt(Middle - range), 0), Math.Min(GridAt(Middle + range), totalGrids - 1));
        if (loaded != (first, last)) LoadRange(first, last);
    }

    int GridAt(float place) => (int)MathF.Floor(place / layout.GridWidth);

    void LoadRange(int first, int last)
    {
        loaded = (first, last);
        foreach (var grid in mapGrids.Where(grid => grid.gridIndex >= 0 && (grid.gridIndex < first || grid.gridIndex > last))) grid.UnloadGridMap();
        foreach (var index in Enumerable.Range(first, Math.Max(last - first + 1, 0)).Except(mapGrids.ConvertAll(grid => grid.gridIndex))) LoadMapGrid(index);
    }

    void LoadMapGrid(int index)
    {
        var (grid, shown) = (GetEmptyMapGrid(), GetChallengesForGrid(index));
        grid.Object.LocalPosition = new(layout.GridWidth * index, 0, 0);
        grid.LoadGridMap(new(layout, index, shown.Count, decorations), shown);
    }

    MapGrid GetEmptyMapGrid()
    {
        if (mapGrids.Find(grid => grid.gridIndex < 0) is { } empty) return empty;
        mapGrids.Add(mapGridPrefab.Copy(mapGroup.Object));
        return mapGrids[^1];
    }
}
