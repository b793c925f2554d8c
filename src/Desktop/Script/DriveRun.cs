namespace Brightwin.Desktop;

/// <summary>Plays a script against a game that runs off screen, and counts what fails.</summary>
public sealed class DriveRun : IDisposable
{
    readonly Action<GameHost> begin;
    readonly int width, height;
    Display? display;

    /// <param name="begin">Opens the first scene, also after a restart.</param>
    public DriveRun(HostSetup setup, Action<GameHost> begin, int width = 1280, int height = 720)
    {
        (this.begin, this.width, this.height) = (begin, width, height);
        Host = new(setup);
        Open();
        Ledger.Begin();
    }

    public GameHost Host { get; }

    /// <summary>Steps done, and what went wrong in them.</summary>
    public int Steps { get; private set; }

    public List<string> Failures { get; } = [];

    public decimal Credits { get; private set; }

    public int Level { get; private set; }

    /// <summary>How the credits came about.</summary>
    public string Balance { get; private set; } = "";

    internal Heard Heard { get; } = new();

    internal CreditLedger Ledger { get; } = new();

    bool Ended { get; set; }

    /// <summary>Does the steps in order and goes on after failures, so that one run tells them all.</summary>
    public void Play(IEnumerable<string> script)
    {
        foreach (var step in DriveScript.Read(script))
        {
            if (Ended) break;
            Steps++;
            var failure = Do(step);
            if (failure is not null) Failures.Add($"{step}: {failure}");
            if (!Ended && Host.World.QuitAsked) End();
        }
        if (!Ended) Note();
    }

    string? Do(DriveStep step)
    {
        // a failure that the game survives is still a failure
        var thrown = 0;
        void Count(LogLine line) => thrown += line.Kind == LogKind.Exception ? 1 : 0;
        Log.Written += Count;
        try
        {
            var failure = DriveSteps.Do(this, step);
            return failure ?? (thrown == 0 ? null : $"the log shows {thrown} exceptions") ?? (Ended ? null : Ledger.Failure());
        }
        catch (ArgumentException e)
        {
            return e.Message;
        }
        finally
        {
            if (!Ended) Log.Written -= Count;
        }
    }

    /// <summary>Runs frames until the condition holds; false when it doesn't within these seconds.</summary>
    internal bool Until(Func<bool> condition, float seconds)
    {
        for (var left = seconds; !condition(); left -= GameHost.Frame)
        {
            if (left <= 0 || Host.World.QuitAsked) return false;
            Host.Step();
        }
        return true;
    }

    internal void Shoot(string file)
    {
        if (display is null) Screen.Use(display = Display.OffScreen(width, height), everyFrame: false);
        Host.Shoot(file);
    }

    internal void Restart()
    {
        Host.Close();
        Open();
    }

    internal void End()
    {
        Note();
        Ended = true;
        Host.Close();
    }

    void Open()
    {
        Host.Open(host =>
        {
            Heard.Listen();
            begin(host);
            Ledger.Listen();
        }, display);
    }

    void Note() => (Credits, Level, Balance) = (App.Player.credits, App.Player.level, Ledger.ToString());

    public void Dispose()
    {
        Host.Dispose();
        display?.Dispose();
    }
}
