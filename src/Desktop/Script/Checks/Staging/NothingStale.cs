namespace Brightwin.Desktop;

/// <summary>What has told of a spin has gone when the next one's reels turn.</summary>
sealed class NothingStale
{
    const double UntilGone = 1.1;

    /// <summary>What stands there in more of the spins belongs to the screen.</summary>
    const float RareShare = 0.25f;

    readonly ReadTexts texts;
    readonly Dictionary<string, (int Times, string First)> left = [];
    double stoppedAt, startedAt;
    int spins;
    bool isTurning, isJudged;

    public NothingStale(DriveRun run, ReadTexts texts)
    {
        this.texts = texts;
        run.Await(atEnd => atEnd ? Left() : null);
    }

    string? Left()
    {
        var rare = left.Values.Where(text => text.Times < Math.Max(2, spins * RareShare)).Select(text => text.First).ToList();
        return rare.Count == 0 ? null : "texts of the last spin stand over the next one:\n  " + string.Join("\n  ", rare);
    }

    /// <summary>The bars above and below have displays of their own, which follow no spin.</summary>
    static bool IsBetweenBars(ReadTexts.Reading text) =>
        !text.Label.Destroyed && Camera.Of(text.Label.Object.Layer) is { } camera && camera.WorldToViewport(text.Label.Object.Position) is { Y: > 0.14f and < 0.91f };

    public void Look(double now)
    {
        var turns = Situation.ReelsTurn;
        if (turns && !isTurning) (startedAt, isJudged) = (now, false);
        if (!turns && isTurning) stoppedAt = now;
        isTurning = turns;
        if (!turns || isJudged || now - startedAt < UntilGone || SlotMachine.Current.spinType != SpinType.NORMAL) return;
        isJudged = true;
        spins++;
        foreach (var sign in texts.Shown.Where(IsBetweenBars))
        {
            var isOld = stoppedAt > 0 && sign.Since > stoppedAt && sign.Since < startedAt - 0.1;
            if (isOld && !left.ContainsKey(sign.Label.Object.Path)) left[sign.Label.Object.Path] = (0, FormattableString.Invariant($"{now:0.00} s {SlotMachine.Current.type}: {sign}"));
            if (left.TryGetValue(sign.Label.Object.Path, out var known)) left[sign.Label.Object.Path] = known with { Times = known.Times + 1 };
        }
    }
}
