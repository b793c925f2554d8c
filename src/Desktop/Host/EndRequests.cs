using System.Runtime.InteropServices;
using Microsoft.Win32;

namespace Brightwin.Desktop;

/// <summary>
/// Hears when the system wants the game to end: on logging out, on Ctrl+C in the terminal, or when that is closed, which a Mac
/// opens beside the game. Dispose it once the game has closed.
/// </summary>
sealed class EndRequests : IDisposable
{
    static readonly TimeSpan systemsPatience = TimeSpan.FromSeconds(4);

    readonly CancellationTokenSource asked = new();
    readonly ManualResetEventSlim closed = new();
    readonly PosixSignalRegistration[] signals;

    public EndRequests()
    {
        PosixSignal[] heard = [PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP];
        signals = [.. heard.Select(signal => PosixSignalRegistration.Create(signal, End))];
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
        if (signal.Signal == PosixSignal.SIGHUP) ForgetTerminal();
        signal.Cancel = !Asked;
        asked.Cancel();
    }

    // what is still written to it would fail, and with it the closing
    static void ForgetTerminal()
    {
        Console.SetOut(TextWriter.Null);
        Console.SetError(TextWriter.Null);
    }

    // Windows ends a program with a window as soon as this has returned
    void EndSession(object sender, SessionEndingEventArgs session)
    {
        asked.Cancel();
        closed.Wait(systemsPatience);
    }
}
