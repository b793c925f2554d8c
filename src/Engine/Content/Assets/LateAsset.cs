namespace Brightwin.Engine;

/// <summary>The making of one late asset: begun and released on the game's thread, arriving on any, but never in the frame that asked for it.</summary>
abstract class LateAsset(string name)
{
    readonly Lock gate = new();
    bool begun;

    // what was begun before a release and arrives after it is dropped
    int releases;

    public bool IsBegun => begun;

    public virtual void Begin()
    {
        if (begun) return;
        begun = true;
        Resources.Expect(Bring(releases, World.Current.BetweenFrames));
    }

    public void Release()
    {
        if (!begun) return;
        begun = false;
        lock (gate)
        {
            releases++;
            Unmake();
        }
    }

    /// <summary>Does the work, and answers with what puts the result in its place, and what frees it when nobody waits for it any more.</summary>
    protected abstract Task<(Action Give, Action Drop)> Make();

    protected abstract void ShowFailure();

    protected abstract void Unmake();

    async Task Bring(int releasesBefore, Task frameEnd)
    {
        (Action Give, Action Drop) made = (ShowFailure, () => { });
        try
        {
            made = await Make().ConfigureAwait(false);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{name} could not be made");
        }
        await frameEnd.ConfigureAwait(false);
        lock (gate)
        {
            if (releases == releasesBefore) made.Give();
            else made.Drop();
        }
    }
}

/// <summary>Pictures that are made together.</summary>
sealed class LateSheet : LateAsset
{
    public const float SecondsKept = 30;

    readonly Func<Task<IReadOnlyList<Picture>>> make;
    bool isRehearsed;

    public LateSheet(string name, IEnumerable<(string Name, int Width, int Height)> sprites, Func<Task<IReadOnlyList<Picture>>> make) : base(name)
    {
        this.make = make;
        Pictures = [.. sprites.Select(sprite => Picture.Pending(sprite.Name, sprite.Width, sprite.Height, this))];
    }

    public Picture[] Pictures { get; }

    /// <summary>How much longer they are held if nobody draws or asks for them; see <see cref="LateOwners"/>.</summary>
    public float SecondsLeft { get; set; } = SecondsKept;

    public override void Begin()
    {
        SecondsLeft = SecondsKept;
        base.Begin();
    }

    /// <summary>Makes them for nobody, once: what keeps paintings then has this one.</summary>
    public void Rehearse()
    {
        if (IsBegun || isRehearsed) return;
        isRehearsed = true;
        Resources.Expect(MakeAndForget());
    }

    /// <summary>Whether any was drawn since the last such question.</summary>
    public bool TakeSeen()
    {
        var seen = false;
        foreach (var picture in Pictures)
        {
            seen |= picture.Sheet.WasSeen;
            picture.Sheet.WasSeen = false;
        }
        return seen;
    }

    async Task MakeAndForget()
    {
        try
        {
            foreach (var picture in await make().ConfigureAwait(false)) picture.Drop();
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{Pictures[0].Name} could not be made early");
        }
    }

    protected override async Task<(Action Give, Action Drop)> Make()
    {
        var made = await make().ConfigureAwait(false);
        Picture[] matched = Pictures.Length == 1 ? [made[0]] : [.. Pictures.Select(picture => made.First(other => other.Name == picture.Name))];
        return (Give, Drop);

        void Give()
        {
            for (var i = 0; i < Pictures.Length; i++) Pictures[i].Become(matched[i]);
        }

        void Drop() => Array.ForEach(matched, picture => picture.Drop());
    }

    protected override void ShowFailure() => Array.ForEach(Pictures, picture => picture.Become(Sprites.Missing));

    protected override void Unmake() => Array.ForEach(Pictures, picture => picture.Unmake());
}

/// <summary>A sound that is made when it is first played.</summary>
sealed class LateSound : LateAsset
{
    readonly Func<Task<Waveform>> make;

    public LateSound(string name, Func<Task<Waveform>> make) : base(name)
    {
        this.make = make;
        Sound = new(name, Begin);
    }

    public Waveform Sound { get; }

    protected override async Task<(Action Give, Action Drop)> Make()
    {
        var made = await make().ConfigureAwait(false);
        return (() => Sound.Become(made), () => { });
    }

    protected override void ShowFailure() => Sound.Become(new([]));

    protected override void Unmake() => Sound.Unmake();
}
