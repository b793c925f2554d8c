namespace Brightwin.Desktop;

/// <summary>What has told of a spin has gone when the next one's reels turn.</summary>
sealed class NothingStale
{
    /// <summary>Seconds after which what fades has faded, and after which a text goes for reasons of its own.</summary>
    const double UntilGone = 1.1, Longest = 3;

    readonly Action<string> tell;
    readonly ReadTexts texts;

    /// <summary>What came after the last spin and stands over this one. If it goes before the reels stop, it was no control of the screen.</summary>
    readonly HashSet<ReadTexts.Reading> left = [];
    double stoppedAt, startedAt;
    bool isTurning, isJudged;

    public NothingStale(ReadTexts texts, Action<string> tell)
    {
        (this.texts, this.tell) = (texts, tell);
        texts.Gone += Judge;
    }

    /// <summary>What stands around the reels follows no spin.</summary>
    static bool IsOverReels(ReadTexts.Reading text) =>
        !text.TakesTurns && !text.Label.Destroyed && Camera.Of(text.Label.Object.Layer) is { } camera && camera.WorldToViewport(text.Label.Object.Position) is { X: > 0.2f and < 0.8f, Y: > 0.14f and < 0.91f };

    void Judge(ReadTexts.Reading gone, double now)
    {
        if (left.Remove(gone) && isTurning && now - startedAt < Longest) tell(FormattableString.Invariant($"{gone} has told of the last spin, and stood over this one for {now - startedAt:0.0} s"));
    }

    public void Look(double now)
    {
        var turns = Situation.ReelsTurn;
        if (turns && !isTurning) (startedAt, isJudged) = (now, false);
        if (!turns && isTurning)
        {
            stoppedAt = now;
            left.Clear();
        }
        isTurning = turns;
        if (!turns || isJudged || now - startedAt < UntilGone || SlotMachine.Current.spinType != SpinType.NORMAL) return;
        isJudged = true;
        left.UnionWith(texts.Shown.Where(text => stoppedAt > 0 && text.Since > stoppedAt && text.Since < startedAt && IsOverReels(text)));
    }
}
