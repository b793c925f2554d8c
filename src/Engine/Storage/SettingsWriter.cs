namespace Brightwin.Engine;

/// <summary>
/// Writes states of the settings to their file on a thread of its own, in the order in which they came. A state that
/// still waits when a newer one comes is left out, for the newer one holds all of it.
/// </summary>
sealed class SettingsWriter(string path)
{
    readonly Lock gate = new();
    Dictionary<string, object>? waiting;
    bool isWaitingTwice;
    Task writing = Task.CompletedTask;
    bool isBusy;
    int handed;
    volatile int dealtWith;
    volatile Exception? failure;

    /// <summary>The file of the save before the last.</summary>
    public string Previous => path + ".old";

    /// <summary>Whether the present file is worth keeping as the previous one. Set it only while nothing is written.</summary>
    public bool CurrentIsGood { get; set; }

    /// <summary>Why the latest write failed; null when it succeeded.</summary>
    public Exception? Failure => failure;

    /// <summary>The end of all writes that are under way.</summary>
    public Task Writing => writing;

    /// <summary>Takes over a state that nobody changes any more.</summary>
    /// <param name="twice">The previous file gets it, too.</param>
    public void Hand(Dictionary<string, object> state, bool twice = false)
    {
        lock (gate)
        {
            handed++;
            waiting = state;
            isWaitingTwice |= twice;
            if (isBusy) return;
            isBusy = true;
        }

        // not on the pool, where a save would queue behind pictures that are being painted
        writing = Task.Factory.StartNew(WriteAll, TaskCreationOptions.LongRunning);
    }

    public void Wait() => writing.Wait();

    /// <summary>Waits only if so many states haven't been written yet, or left out for a newer one.</summary>
    public void Wait(int states, TimeSpan atMost)
    {
        if (dealtWith < states) writing.Wait(atMost);
    }

    void WriteAll()
    {
        while (Next() is var (state, twice, number))
        {
            Write(state);
            // a state whose first write failed stands in one file only
            if (twice && failure is null) Write(state);
            dealtWith = number;
        }
    }

    (Dictionary<string, object> State, bool Twice, int Number)? Next()
    {
        lock (gate)
        {
            var (state, twice) = (waiting, isWaitingTwice);
            (waiting, isWaitingTwice) = (null, false);
            isBusy = state is not null;
            return state is null ? null : (state, twice, handed);
        }
    }

    void Write(Dictionary<string, object> state)
    {
        try
        {
            var temporary = SafeFile.WriteTemporary(path, SettingsFormat.Write(state));
            if (CurrentIsGood) SafeFile.Put(path, Previous);
            CurrentIsGood = false;
            SafeFile.Put(temporary, path);
            CurrentIsGood = true;
            failure = null;
        }
        catch (Exception e)
        {
            // the file may be gone, and then no later write must stumble over moving it
            CurrentIsGood &= File.Exists(path);
            failure = e;
        }
    }
}
