using System.Runtime.InteropServices;
using Microsoft.Win32;

namespace Brightwin.Desktop;

/// <summary>Hears when the system wants the game to end: on logging out, on Ctrl+C in the terminal. Dispose it once the game has closed.</summary>
sealed class EndRequests : IDisposable
{
    static readonly TimeSpan systemsPatience = TimeSpan.FromSeconds(4);

    readonly CancellationTokenSource asked = new();
    readonly ManualResetEventSlim closed = new();
    readonly PosixSignalRegistration[] signals;

    public EndRequests()
    {
        signals = [PosixSignalRegistration.Create(PosixSignal.SIGTERM, End), PosixSignalRegistration.Create(PosixSignal.SIGINT, End)];
        if (OperatingSystem.IsWindows()) SystemEvents.SessionEnding += EndSession;
    }

    public bool Asked => asked.IsCancellationRequested;

    public void Dispose()
    {
        closed.Set();
        if (OperatingSystem.IsWindows()) SystemEvents.SessionEnding -= EndSession;
        foreach (var signal in signals) signal.Dispose();
    }

    // the first request closes the game as its window would; a second one is obeyed at once
    void End(PosixSignalContext signal)
    {
        signal.Cancel = !Asked;
        asked.Cancel();
    }

    // Windows ends a program with a window as soon as this has returned
    void EndSession(object sender, SessionEndingEventArgs session)
    {
        asked.Cancel();
        closed.Wait(systemsPatience);
    }
}
