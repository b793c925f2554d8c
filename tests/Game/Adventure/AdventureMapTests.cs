/*
 * Checks the adventure map, from the plan of a single grid to the open map on screen. The plan
 * tests build MapGridPlan directly and compare its dots, challenges and decorations. The others
 * open the map through the manager, wait for OnAdventureMapOpen and then move, resize or lengthen
 * it, running the game so that movement can settle before Middle is read. Challenges lie 500
 * apart, with number n centred at n * 500 - 250 unless an end of the land is nearer than half a
 * window.
 */
using System.Numerics;

namespace Brightwin.Tests;

public sealed class AdventureMapTests
{
    readonly MapLayout layout = new();

    [Fact]
    public void A_grid_is_the_same_each_time_and_leaves_the_games_chance_alone()
    {
        using var world = new World();
        var decorations = Decorations();
        Chance.Seed(5);
        var first = new MapGridPlan(layout, 2, 8, decorations);
        // The state still equals the seed, so planning drew nothing from the game's shared chance.
        Assert.Equal(5UL, Chance.State);

        // Another seed must make no difference: the layout follows from the grid's number, as the
        // plan for grid 3 shows by differing.
        Chance.Seed(6);
        var again = new MapGridPlan(layout, 2, 8, decorations);
        Assert.Equal(first.Dots, again.Dots);
        Assert.Equal(first.itemsToPlace, again.itemsToPlace);
        Assert.NotEqual(first.Challenges, new MapGridPlan(layout, 3, 8, decorations).Challenges);
    }

    [Fact]
    public void The_path_goes_on_from_the_grid_before_and_no_decoration_stands_in_its_way()
    {
        using var world = new World();
        var (before, plan) = (new MapGridPlan(layout, 0, 8, []), new MapGridPlan(layout, 1, 4, Decorations()));

        Assert.Equal(before.Challenges[0] + new Vector2(50, 0), before.Dots[0].Place);
        // The path enters at the height of the last challenge before. With a spacing of 500 that
        // challenge lies at -250 in this grid, and the path leaves it 50 to the right, at -200.
        Assert.Equal(new(new(-200, before.Challenges[^1].Y), 0), plan.Dots[0]);
        Assert.Equal(3, plan.Dots[^1].LeadsTo);
        Assert.True(plan.itemsToPlace.Count > 20);
        foreach (var (item, corner, _) in plan.itemsToPlace)
        {
            // The item itself is left out by its corner. Moving the others by one unit tells
            // overlap from touching: beside an item 100 wide, a neighbour at 100 counts as 101 and
            // is outside, while one on the same left edge counts as 1 and is inside.
            var others = plan.itemsToPlace.Where(other => other.pos != corner).Select(other => other.pos + Vector2.One);
            Assert.DoesNotContain(plan.Dots.Select(dot => dot.Place).Concat(plan.Challenges).Concat(others), place =>
                place.X > corner.X && place.X < corner.X + item.MapWidth * 50 && place.Y > corner.Y && place.Y < corner.Y + item.MapHeight * 50);
        }
    }

    [Fact]
    public void The_map_keeps_only_near_grids_and_fills_a_window_that_is_resized()
    {
        using var game = Adventurer.Start();
        AdventureModeManager.Instance!.SetChallengeLevel(AdventureModeManager.Instance.Challenges.Count);
        AdventureModeManager.Instance.OpenMapScene();
        game.WaitFor("OnAdventureMapOpen");
        var map = Find.One<MapController>()!;

        // Jumps far in both directions, so that grids have to be dropped and made again, and ends
        // at challenge 1 for the steps below.
        foreach (var id in new[] { 60, 9, 40, 1 })
        {
            map.CenterOnChallenge(id);
            game.Run(2);
            // Challenge 9 is centred at 4250. Challenge 1 would be at 250, but half a view of 1920
            // is 960, and the map stops there.
            Assert.Equal(Math.Max(id * 500 - 250, 960), map.Middle, 1f);
            Assert.Single(Find.All<MapChallengeItem>(), item => item.Object.Name == $"Challenge{id}");
            Assert.InRange(Find.All<MapGrid>().Count(), 1, 3);
        }

        // the light around the first challenge reaches beyond the land, and mustn't count as more of it
        map.mapGroup.Move(new(300, 0, 0));
        map.mapGroup.UpdateScrollBars(recalculate: true);
        map.mapGroup.RestrictWithinBounds(instant: true);
        Assert.Equal(960, map.Middle, 1f);

        Screen.Resize(2560, 720);
        game.Step(2);
        // A window of 2560 by 720 shows 2560 * 1080 / 720 = 3840 units, half of which is 1920.
        Assert.Equal((1920, 3840), (map.Middle, map.mapGroup.Panel!.clip.Z));

        // on a high screen the land is larger, and its first challenge still in view
        Screen.Resize(700, 1100);
        game.Step(2);
        Assert.Equal(1920 / 1.7f / 2, map.Middle, 1f);

        // also while it glides, and on the way back
        map.CenterOnChallenge(3);
        game.Step(2);
        Screen.Resize(2560, 720);
        game.Run(2);
        Assert.Equal(1920, map.Middle, 1f);
        Screen.Resize(700, 1100);
        game.Run(2);
        Assert.Equal(1250, map.Middle, 1f);

        // and while it swings back from an end over which the player has pulled it
        map.mapGroup.Move(new(1250, 0, 0));
        game.Step();
        map.mapGroup.RestrictWithinBounds(instant: false);
        game.Step();
        Screen.Resize(1280, 720);
        game.Run(2);
        Assert.Equal(960, map.Middle, 1f);
    }

    [Fact]
    public void The_map_follows_a_number_that_the_server_brings()
    {
        using var game = Adventurer.Start();
        AdventureModeManager.Instance!.OpenMapScene();
        game.WaitFor("OnAdventureMapOpen");

        AdventureRecord.Current.adventureChallengeId = 30;
        NotificationCenter.Post("OnDataReady");
        game.Run(4);
        // Number 30 lies at 14,750; the open map goes there without being asked.
        Assert.Equal(30 * 500 - 250, Find.One<MapController>()!.Middle, 1f);
    }

    [Fact]
    public void An_open_map_is_as_long_as_the_chain_that_staff_make_longer_and_shorter()
    {
        using var game = Adventurer.Start();
        var adventure = AdventureModeManager.Instance!;
        var usual = adventure.Challenges.Count;
        // Lengthens the chain before the map opens, so that the reset has to shorten a map already
        // on screen.
        for (var added = 0; added < 3; added++) adventure.AddLevelToChallengeSet();
        adventure.OpenMapScene();
        game.WaitFor("OnAdventureMapOpen");

        adventure.ResetChallengeSet();
        ExpectAtTheEnd("Challenge");
        adventure.AddLevelToChallengeSet();
        adventure.AddLevelToChallengeSet();
        ExpectAtTheEnd($"Challenge{usual + 2}");

        void ExpectAtTheEnd(string marker)
        {
            // At most three levels are added, so this number is past the end at every call and the
            // map has to stop at its last marker.
            Find.One<MapController>()!.CenterOnChallenge(usual + 9);
            game.Run(2);
            Assert.Single(Find.All<MapChallengeItem>(), item => item.Object.Name == marker);
        }
    }

    /// <summary>
    /// Squares of 6, 4 and 2 cells, at 50 units a cell, are 300, 200 and 100 wide. They are scene
    /// objects, so callers open a World first.
    /// </summary>
    static List<MapItem> Decorations() => [.. new[] { 6, 4, 2 }.Select(size =>
    {
        var item = new SceneObject("Decoration").Add<MapItem>();
        (item.MapWidth, item.MapHeight) = (size, size);
        return item;
    })];
}
