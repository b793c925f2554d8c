using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>Shows one grid of the map after its plan. When the player has scrolled away it is used for another one.</summary>
public sealed class MapGrid : Component
{
    const int DecorationsPerFrame = 3;
    const float AlphaAhead = 0.5f;

    readonly List<MapChallengeItem> challengesUI = [];
    readonly List<SceneObject> pathObjs = [];

    /// <summary>The decorations that it has made so far; those that are hidden are free for the next plan.</summary>
    readonly List<(MapItem Template, bool Inverted, SceneObject Copy)> decorations = [];

    public SceneObject challengesGroup, pathGroup, mapGroup;
    public Template<MapChallengeItem> challengeItemPrefab;

    /// <summary>A piece of the road; its "Dot" is pale where the player hasn't been yet.</summary>
    public Template pathPrefab;

    MapGridPlan? plan;
    int firstChallengeId;

    /// <summary>The slot of the sign for what is to come; -1 on a grid without one.</summary>
    int signSlot;

    /// <summary>-1 while it shows nothing.</summary>
    public int gridIndex => plan?.gridIndex ?? -1;

    public void LoadGridMap(MapGridPlan shown, List<AdventureChallengeDefinition?> challenges)
    {
        (plan, firstChallengeId, signSlot) = (shown, challenges[0]!.challengeID, challenges.IndexOf(null));
        while (challengesUI.Count < challenges.Count) challengesUI.Add(challengeItemPrefab.Copy(challengesGroup));
        while (pathObjs.Count < shown.Dots.Count) pathObjs.Add(pathPrefab.Copy(pathGroup));

        foreach (var (slot, item) in challengesUI.Index())
            if (Place(item.Object, slot < challenges.Count ? shown.Challenges[slot] : null)) item.LoadChallenge(challenges[slot]);
        foreach (var (number, dot) in pathObjs.Index()) Place(dot, number < shown.Dots.Count ? shown.Dots[number].Place : null);

        ShowProgress();
        StartRoutine(AddMapItems(shown));
    }

    public void UnloadGridMap()
    {
        StopAllRoutines();
        plan = null;
        challengesGroup.SetActiveChildren(false);
        pathGroup.SetActiveChildren(false);
        mapGroup.SetActiveChildren(false);
    }

    /// <summary>Shows how far the player has come.</summary>
    public void ShowProgress()
    {
        if (plan is null) return;
        foreach (var item in challengesUI) item.UpdateStatus();
        foreach (var (number, dot) in plan.Dots.Index())
            pathObjs[number].Child("Dot")!.Get<Sprite>()!.alpha = WalkedFrom(dot.LeadsTo) <= AdventureModeManager.CurrentChallengeId ? 1 : AlphaAhead;
    }

    /// <summary>The challenge from which on a stretch counts as walked: the one it leads to, but the sign one earlier, and the way from the grid before one later.</summary>
    int WalkedFrom(int slot) => firstChallengeId + (slot == 0 ? 1 : slot == signSlot ? slot - 1 : slot);

    static bool Place(SceneObject it, Vector2? place)
    {
        it.SetActive(place is not null);
        if (place is { } at) it.LocalPosition = new(at, 0);
        return place is not null;
    }

    /// <summary>New ones are made a few in each frame, so that scrolling never stalls.</summary>
    IEnumerator AddMapItems(MapGridPlan shown)
    {
        var made = 0;
        foreach (var (template, place, invert) in shown.itemsToPlace)
        {
            var copy = FreeCopy(template, invert);
            if (copy is null)
            {
                if (made++ % DecorationsPerFrame == 0) yield return null;
                copy = template.Object.Copy(mapGroup);
                if (invert) copy.Get<MapItem>()!.Invert();
                decorations.Add((template, invert, copy));
            }
            Place(copy, place);
        }
    }

    SceneObject? FreeCopy(MapItem template, bool inverted)
    {
        foreach (var one in decorations)
            if (one.Template == template && one.Inverted == inverted && !one.Copy.ActiveSelf) return one.Copy;
        return null;
    }
}
