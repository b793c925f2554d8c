/*
 * Checks when routines and delayed calls go on within a frame, and what ends them. Each test
 * starts routines on a Runner, advances the World step by step and compares the entries that
 * Runner has collected, so the expected strings are exact traces of a frame. Take empties the
 * list, which makes each trace begin where the last one stopped.
 */
using System.Collections;

namespace Brightwin.Tests;

public class RoutineTests
{
    sealed class Runner : Component
    {
        public List<string> Seen { get; } = [];

        /// <summary>
        /// Writes the name with 0 at the start, then a higher number after each wait. The finally
        /// block also runs when the routine is stopped early, so "aend" without the remaining
        /// numbers means stopped, not finished.
        /// </summary>
        public IEnumerator Steps(string name, params object?[] waits)
        {
            try
            {
                Seen.Add(name + "0");
                for (var i = 0; i < waits.Length; i++)
                {
                    yield return waits[i];
                    Seen.Add(name + (i + 1));
                }
            }
            finally
            {
                Seen.Add(name + "end");
            }
        }

        protected override void OnUpdate() => Seen.Add("update");

        protected override void OnLateUpdate() => Seen.Add("late");

        void Ring() => Seen.Add("ring");

        void Stop() => StopAllRoutines();

        /// <summary>
        /// Switching the object off ends its routines, this one included, but code that is running
        /// can't be cut short: it goes on to the next yield, so "hidden" appears and "wrong" must
        /// not.
        /// </summary>
        public IEnumerator Hide()
        {
            yield return null;
            Object.SetActive(false);
            Object.SetActive(true);
            Seen.Add("hidden");
            yield return null;
            Seen.Add("wrong");
        }

        public IEnumerator Replace()
        {
            yield return null;
            StopAllRoutines();
            // The brackets matter: a bare null would be taken for the whole params array, and
            // reading its Length would throw. The new routine starts after the stop and must
            // survive it.
            StartRoutine(Steps("b", [null]));
            yield return null;
            Seen.Add("wrong");
        }

        public IEnumerator Around(IEnumerator inner)
        {
            yield return inner;
            Seen.Add("wrong");
        }

        public string Take()
        {
            var all = string.Join(" ", Seen);
            Seen.Clear();
            return all;
        }
    }

    [Fact]
    public void Waits_end_in_their_step_of_the_frame()
    {
        using var world = new World();
        var r = new SceneObject("r").Add<Runner>();
        // A null wait ends after the updates and a FrameEnd after the late updates. The second
        // FrameEnd begins at the end of a frame and so lasts until the end of the next.
        r.StartRoutine(r.Steps("a", null, Wait.FrameEnd, Wait.FrameEnd));
        Assert.Equal("a0", r.Take());
        world.Step();
        Assert.Equal("update a1 late a2", r.Take());
        world.Step();
        Assert.Equal("update late a3 aend", r.Take());
    }

    [Fact]
    public void Seconds_count_game_time_and_take_a_frame_at_least()
    {
        using var world = new World();
        var r = new SceneObject("r").Add<Runner>();
        // Game time after the four steps is 0.1, 0.1, 0.3 and 0.5. The wait of 0.25 begins at 0.1
        // and is due at 0.35, thus in the fourth step; Ring is due at 0.25, in the third, and
        // again at 0.75, so it is still waiting at the end.
        r.StartRoutine(r.Steps("a", Wait.Seconds(0), Wait.Seconds(0.25f)));
        r.CallLater("Ring", 0.25f, 0.5f);
        world.Step(0.1f);
        Assert.Equal("a0 update a1 late", r.Take());
        world.TimeScale = 0;
        world.Step(0.1f);
        Assert.Equal("update late", r.Take());
        world.TimeScale = 2;
        world.Step(0.1f);
        Assert.Equal("update ring late", r.Take());
        world.Step(0.1f);
        Assert.Equal("update a2 aend late", r.Take());
        Assert.True(r.IsCallWaiting("Ring"));
        r.CancelCalls();
        Assert.False(r.IsCallWaiting());
    }

    [Fact]
    public void A_routine_goes_on_in_the_step_in_which_the_other_ends()
    {
        using var world = new World();
        var r = new SceneObject("r").Add<Runner>();
        var inner = r.StartRoutine(r.Steps("a", Wait.FrameEnd));
        // Arguments are evaluated first, so c runs to its end before b starts.
        r.StartRoutine(r.Steps("b", inner, r.StartRoutine(r.Steps("c"))));
        Assert.Equal("a0 c0 cend b0", r.Take());
        world.Step();
        Assert.Equal("update late a1 aend b1", r.Take());
        world.Step();
        // Waiting for c, which ended long ago, still takes b to the next frame.
        Assert.Equal("update b2 bend late", r.Take());
    }

    [Fact]
    public void Routines_end_with_the_activity_of_the_object_and_calls_go_on()
    {
        using var world = new World();
        var r = new SceneObject("r").Add<Runner>();
        r.StartRoutine(r.Steps("a", null, null));
        r.CallLater("Ring", 0);
        // Stops OnUpdate, as the missing "update" shows, but neither the routine nor the call.
        r.Enabled = false;
        world.Step();
        Assert.Equal("a0 a1 ring", r.Take());
        r.CallLater("Ring", 0);
        r.Object.SetActive(false);
        Assert.Equal("aend", r.Take());
        world.Step();
        Assert.Equal("ring", r.Take());
        // An inactive object gets a routine that is done already and an error in the log; no "b0"
        // is ever written.
        Assert.True(r.StartRoutine(r.Steps("b")).IsDone);
        Assert.Contains(Log.Lines, l => l.Kind == LogKind.Error);
        r.Object.DestroyNow();
        world.Step();
        Assert.Equal("", r.Take());
    }

    [Fact]
    public void Whoever_waits_for_a_stopped_routine_goes_on()
    {
        using var world = new World();
        var r = new SceneObject("r").Add<Runner>();
        var inner = r.StartRoutine(r.Steps("a", Wait.Seconds(100)));
        r.StartRoutine(r.Steps("b", inner));
        inner.Stop();
        world.Step();
        world.Step();
        Assert.Equal("a0 b0 aend update b1 bend late update late", r.Take());
    }

    [Fact]
    public void A_call_of_this_frame_can_still_be_called_off()
    {
        using var world = new World();
        var r = new SceneObject("r").Add<Runner>();
        r.CallLater("Stop", 0);
        r.StartRoutine(r.Steps("a", [null]));
        world.Step();
        // The call comes before the routine's turn in the same step, so "a1" is missing.
        Assert.Equal("a0 update aend late", r.Take());
    }

    [Fact]
    public void A_routine_that_stops_its_own_kind_ends_with_its_present_step()
    {
        using var world = new World();
        var r = new SceneObject("r").Add<Runner>();
        r.Enabled = false;
        r.StartRoutine(r.Hide());
        for (var i = 0; i < 3; i++) world.Step();
        Assert.Equal("hidden", r.Take());

        r.StartRoutine(r.Replace());
        for (var i = 0; i < 3; i++) world.Step();
        Assert.Equal("b0 b1 bend", r.Take());

        // The inner routine has begun with "c0" by the time the outer is stopped, and ends along
        // with it.
        r.StartRoutine(r.Around(r.Steps("c", null, null))).Stop();
        world.Step();
        Assert.Equal("c0 cend", r.Take());
    }
}
