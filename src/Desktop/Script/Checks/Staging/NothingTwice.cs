namespace Brightwin.Desktop;

/// <summary>What a celebration counts up, or the win field names, has yet to reach the balance: what that has shown for long would look like a second prize.</summary>
sealed class NothingTwice
{
    readonly ReadTexts texts;
    readonly BalanceInSight balance;
    readonly Action<string> tell;
    double lookedAt;

    public NothingTwice(ReadTexts texts, BalanceInSight balance, Action<string> tell)
    {
        (this.texts, this.balance, this.tell) = (texts, balance, tell);
        texts.Counted += count =>
        {
            if ((count.Label.Object.GetAbove<WinShow>() ?? (Component?)count.Label.Object.GetAbove<WinEffectMega>()) is not null) Judge(count);
        };
    }

    /// <summary>The win field names a sum at once. Outside of a spin's end it only comes into sight again.</summary>
    public void Look(double now)
    {
        var named = texts.Shown.Where(text => text.NumberSince > lookedAt && text.Label.Object.GetAbove<SumField>() is not null).ToList();
        if (ReelsManager.IsTellingSpin && !SlotsEngine.Instance.HasState(SlotsEngine.State.SPINNING)) named.ForEach(Judge);
        lookedAt = now;
    }

    void Judge(ReadTexts.Reading told)
    {
        if (told.Number is not (> 0 and var sum) || !ReadTexts.IsSum(told.Text)) return;
        // a streak's total names the win that has led to it, too
        var missing = balance.Missing + (SlotMachine.Current.isStreakRespin ? SlotMachine.Current.streakOpeningWin : 0);
        if (missing < sum) tell($"{told} is told while the balance lacks only {missing:N0}");
    }
}
