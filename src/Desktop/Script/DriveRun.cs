namespace Brightwin.Desktop;

/// <summary>Plays a script against a game that runs off screen, and counts what fails.</summary>
public sealed class DriveRun : IDisposable
{
    readonly Action<GameHost> begin;
    readonly string dataFolder;
    int width, height;
    readonly List<(DriveStep By, Outcome Outcome)> awaited = [];
    readonly ScreenCheck screen = new();
    Display? display;
    Meanwhile? meanwhile;
    bool ended;

    /// <param name="begin">Opens the first scene, also after a restart.</param>
    /// <param name="journal">Makes it a run that may be killed: what the one before it in this data folder has printed.</param>
    public DriveRun(HostSetup setup, Action<GameHost> begin, int width = 1280, int height = 720, string[]? journal = null)
    {
        (this.begin, this.width, this.height, dataFolder) = (begin, width, height, setup.DataFolder);
        Host = new(setup);
        Host.Stepped += screen.LookNowAndThen;
        if (journal is not null) Journal = new(Host, setup.DataFolder, new(journal));
        Open();
        Ledger.Begin();
    }

    /// <summary>What has gone wrong with something that a step has begun, or nothing. At the script's end no more can come.</summary>
    internal delegate string? Outcome(bool atEnd);

    /// <summary>Told of each failure at once, for a run may never reach its end.</summary>
    public event Action<string>? Failed;

    /// <summary>The run is over, and its display can be had by others.</summary>
    internal event Action? Closed;

    public GameHost Host { get; }

    /// <summary>The step that runs, or ran last.</summary>
    internal DriveStep? Present { get; private set; }

    /// <summary>Steps done, and what went wrong in them.</summary>
    public int Steps { get; private set; }

    public List<string> Failures { get; } = [];

    public decimal Credits { get; private set; }

    public int Level { get; private set; }

    /// <summary>The spins that the player has ever played.</summary>
    public long Spins { get; private set; }

    /// <summary>How the credits came about.</summary>
    public string Balance { get; private set; } = "";

    internal Heard Heard { get; } = new();

    internal CreditLedger Ledger { get; } = new();

    internal LoggedErrors Errors { get; } = new();

    internal Answers Answers { get; } = new();

    internal Journal? Journal { get; }

    /// <summary>What the step of that name has opened last.</summary>
    internal View? View { get; set; }

    /// <summary>Does the steps in order and goes on after failures, so that one run tells them all.</summary>
    public void Play(IEnumerable<string> script)
    {
        var steps = DriveScript.Read(script);
        meanwhile = Meanwhile.Of(this, steps.Count);
        foreach (var (number, step) in steps.Index())
        {
            if (ended) break;
            Steps++;
            Present = step;
            meanwhile?.Begin(number);
            var frame = Host.Frames;
            var isDone = !Fail(step, Do(step));
            if (!ended && Host.World.QuitAsked) End();
            if (!ended) Fail(step, Ledger.Failure());
            // errors of the game's start wait for the first step that takes time, so that they can be announced
            if (Host.Frames > frame || ended) Fail(step, Errors.Failure());
            Judge(atEnd: false);
            // what else the script does would only fail for the same reason
            if (!isDone && meanwhile is { HasCome: true } && !step.Name.StartsWith("expect", StringComparison.Ordinal)) break;
        }
        if (meanwhile is not null) LookAfterwards(meanwhile);
        if (!ended) Note();
        if (Present is not null) Fail(Present, Errors.Failure());
        Judge(atEnd: true);
    }

    void LookAfterwards(Meanwhile past)
    {
        Present = new(0, "afterwards", "", (_, _) => null);
        if (ended) Restart();
        ended = false;
        foreach (var failure in past.Afterwards())
        {
            Fail(Present, failure);
            Fail(Present, Ledger.Failure());
            Fail(Present, Errors.Failure());
        }
    }

    /// <summary>Does a step in the middle of another one, which keeps what it has heard.</summary>
    internal string? DoBeside(DriveStep step)
    {
        Heard.IsKept = true;
        var known = awaited.Count;
        var failure = Do(step);
        // whether it still comes is for the script to say
        awaited.RemoveRange(known, awaited.Count - known);
        Heard.IsKept = false;
        return failure;
    }

    string? Do(DriveStep step)
    {
        try
        {
            return step.Work(this, step.Rest);
        }
        catch (ArgumentException e) when (e.GetType() == typeof(ArgumentException))
        {
            return e.Message;
        }
    }

    void Judge(bool atEnd) => awaited.RemoveAll(one => Fail(one.By, one.Outcome(atEnd)) || atEnd);

    bool Fail(DriveStep step, string? failure)
    {
        if (failure is null) return false;
        Failures.Add($"{step}: {failure}");
        Failed?.Invoke(Failures[^1]);
        return true;
    }

    /// <summary>Lets the present step fail later: the outcome is asked for after each further one.</summary>
    internal void Await(Outcome outcome) => awaited.Add((Present!, outcome));

    /// <summary>Runs frames until the condition holds; false when it doesn't within these seconds.</summary>
    internal bool Until(Func<bool> condition, float seconds)
    {
        for (var end = Host.Played + seconds; !condition(); Host.Step())
            if (Host.Played >= end || Host.World.QuitAsked) return false;
        return true;
    }

    /// <summary>The same for a player who answers what covers his way, should something have come that his script doesn't know.</summary>
    internal bool UntilInReach(Func<bool> condition, float seconds)
    {
        const float patience = 15, betweenAnswers = 0.25f, longestAfterwards = 200;
        if (meanwhile is null) return Until(condition, seconds);
        var end = Host.Played + seconds;
        do
        {
            if (Until(condition, patience)) return true;
            Answers.BeginAnew();
            for (var left = patience; left > 0 && meanwhile.HasCome; left -= betweenAnswers)
            {
                Answers.Give();
                if (Until(condition, betweenAnswers)) return true;
            }
        }
        while (Host.Played < end && !Host.World.QuitAsked && meanwhile.SecondsSince < longestAfterwards);
        return false;
    }

    internal void Shoot(string file)
    {
        UseDisplay();
        Host.Shoot(file);
    }

    /// <summary>Only a run that takes a picture has a display, and only such a frame is drawn.</summary>
    internal void UseDisplay()
    {
        if (display is null) Screen.Use(display = Display.OffScreen(width, height), everyFrame: false);
    }

    /// <summary>The player draws at the window's edge.</summary>
    internal void Resize(int newWidth, int newHeight)
    {
        (width, height) = (newWidth, newHeight);
        Screen.Resize(width, height);
        display?.Resize(width, height);
    }

    internal void Restart()
    {
        Host.Close();
        Open();
    }

    /// <param name="settings">What the disk is to hold by then; none = what it holds now.</param>
    internal void Kill(byte[]? settings = null)
    {
        Host.Kill();
        if (settings is not null) File.WriteAllBytes(SettingsFile, settings);
        Open();
        Ledger.Begin();
    }

    internal string SettingsFile => Path.Combine(dataFolder, "settings.json");

    internal void End()
    {
        Note();
        ended = true;
        Host.Close();
    }

    void Open()
    {
        Host.Open(host =>
        {
            Screen.Resize(width, height);
            Heard.Listen();
            Answers.Listen();
            begin(host);
            Ledger.Listen();
            Journal?.Listen();
            meanwhile?.Listen();
        }, display);
    }

    void Note() => (Credits, Level, Spins, Balance) = (App.Player.credits, App.Player.level, App.Player.LifetimePlays, Ledger.ToString());

    public void Dispose()
    {
        Host.Dispose();
        display?.Dispose();
        Errors.Dispose();
        Closed?.Invoke();
    }
}
