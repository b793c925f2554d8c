using System.Numerics;

namespace Brightwin.Desktop;

/// <summary>
/// An impatient player: taps on a machine as soon as the lobby shows one, and leaves once the lobby has taken the tap. The
/// windows that greet a new player are answered before.
/// </summary>
sealed class FirstTap
{
    // across the middle of the screen, as the machine in its centre may still be locked
    static readonly float[] places = [0.5f, 0.35f, 0.65f, 0.2f, 0.8f];

    const double Patience = 60;

    readonly Answers answers = new() { Pause = 0.1f };
    int tries;
    double? shownMs;

    /// <summary>
    /// Milliseconds from the program's start until the loader had gone and until the lobby took the tap, those in which the main
    /// thread worked, and the memory; null while no tap was taken.
    /// </summary>
    public object? Cost { get; private set; }

    public static void Begin(GameHost host)
    {
        Beginning.OfGame(host);
        PutOffWheel();
    }

    /// <summary>The player has spun the bonus wheel lately: it would come before the lobby.</summary>
    public static void PutOffWheel()
    {
        BonusWheelRecord.Current.oneFreeSpin = 0;
        BonusWheelRecord.Current.next_wheel_spin = DateTimeCheat.UtcNow.AddDays(1);
    }

    /// <summary>Call it after each frame.</summary>
    public void Try()
    {
        if (Cost is not null || MainSceneLoaderWindow.IsStarting || MachineStateManager_03.Instance is not { } lobby) return;
        shownMs ??= Math.Round(RealPace.SinceProgramBegan());
        if (lobby.levelIsLoading)
        {
            Cost = new
            {
                shownMs,
                startMs = Math.Round(RealPace.SinceProgramBegan()),
                mainThreadMs = Math.Round(ThreadClock.Now),
                megabytes = Memory.Now,
                peakMegabytes = Memory.Peak,
            };
            World.Current.AskQuit();
            return;
        }
        if (World.Current.RealNow > Patience) throw new InvalidDataException($"The lobby takes no tap: {Situation.Describe()}");
        if (Situation.Window != null) answers.Give();

        var at = new Vector2(Screen.Width * places[tries++ % places.Length], Screen.Height * 0.5f);
        if (Taps.At(at)?.GetAbove<MachineDisplayRoot_03>() is { } tile && LevelManager.IsMachineTrulyAvailable(tile.MachineName)) Taps.Click(at);
    }
}
