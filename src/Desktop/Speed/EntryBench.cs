/*
 * Enters machines from the lobby and goes back, run after run, and sums up waiting time,
 * main-thread work and the worst frame. Run clicks a machine, Await steps frames until a condition
 * holds, and Pass lets a rest go by. Frames all go through RealPace, which returns the length that
 * the world is then stepped by. The host must already be in the lobby.
 */
using System.Diagnostics;

namespace Brightwin.Desktop;

/// <summary>Times the way from the lobby into a machine by the real clock: from the tap until its reels stand and can be spun.</summary>
sealed class EntryBench(GameHost host, RealPace pace)
{
    const string All = "all";
    const float LongestWay = 60, RestInLobby = 1;

    /// <param name="name">A machine, or "all" for another one each time.</param>
    public object Run(string name, int runs)
    {
        var machines = name == All ? [.. LevelManager.Instance!.AllMachines.Where(level => LevelManager.IsMachineTrulyAvailable(level.levelName))] : new[] { MachineNames.Level(name) };
        Clearance.FollowMachines(host.World);
        FirstTap.PutOffWheel();
        var (waits, works, frames) = (new List<double>(), new List<double>(), new FrameCosts());
        for (var run = 0; run < runs; run++)
        {
            Pass(RestInLobby);
            // Starts over when the machines run out: with 3 of them, run 3 takes the first again.
            var machine = machines[run % machines.Length];
            // Both clocks are read before the click, so the work that the click does itself is
            // counted.
            var (tap, worked) = (Stopwatch.GetTimestamp(), ThreadClock.Now);
            MachineStateManager_03.Instance!.ClickAMachine(machine.levelName);
            Await(() => ReelsStand, machine.displayName, frames);
            waits.Add(Stopwatch.GetElapsedTime(tap).TotalMilliseconds);
            works.Add(ThreadClock.Now - worked);

            Pass(RestInLobby);
            Find.One<ButtonBackToMenu>()!.ButtonClick();
            // The way back gets a throwaway collection, so its frames don't touch worstFrameMs.
            Await(() => Situation.IsInLobby && !Situation.IsGoingOver, "The lobby", new());
        }
        // Medians take index runs / 2 of the sorted values: the sixth of 10, the upper of the two
        // in the middle.
        return new
        {
            machine = name == All ? $"{Math.Min(runs, machines.Length)} machines" : machines[0].levelName,
            firstMs = Math.Round(waits[0]),
            medianMs = Math.Round(waits.Order().ElementAt(runs / 2)),
            worstMs = Math.Round(waits.Max()),
            mainThreadMs = Math.Round(works.Order().ElementAt(runs / 2)),
            worstFrameMs = Math.Round(frames.Worst, 1),
            megabytes = Memory.Now,
            peakMegabytes = Memory.Peak,
        };
    }

    static bool ReelsStand => GameLevelLoadLogic.InGame && !Situation.IsGoingOver && ReelsManager.Instance is { IsInitialized: true, spinState: ReelsManager.SpinState.Idle };

    void Pass(float seconds)
    {
        // Counts in the lengths that NextFrame answers, which are capped at 0.1 s, so a long stall
        // uses up little of the rest.
        for (var left = seconds; left > 0;) left -= Frame(new());
    }

    void Await(Func<bool> stands, string what, FrameCosts frames)
    {
        // The condition is checked before the time, so an opening in the very last frame still
        // succeeds.
        for (var left = LongestWay; !stands(); left -= Frame(frames))
            if (left <= 0) throw new InvalidDataException($"{what} didn't open within {LongestWay} s: {Situation.Describe()}");
    }

    // not as a script's frame, which waits for all pictures
    float Frame(FrameCosts frames)
    {
        var length = 0f;
        // Drawing comes first because it yields the length for the step. The two parts thus sit in
        // each other's fields of FrameCost, which doesn't matter to Worst, their sum.
        frames.Add(FrameCost.Of(() => length = pace.NextFrame(), () => host.World.Step(length)));
        return length;
    }
}
