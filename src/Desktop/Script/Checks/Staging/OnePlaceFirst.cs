namespace Brightwin.Desktop;

/// <summary>While a window counts up a sum, neither the win field, nor the total of a round, nor the balance gives it away.</summary>
sealed class OnePlaceFirst
{
    const double Margin = 0.15;

    readonly ReadTexts texts;
    readonly BalanceInSight balance;
    readonly Action<string> tell;

    public OnePlaceFirst(ReadTexts texts, BalanceInSight balance, Action<string> tell)
    {
        (this.texts, this.balance, this.tell) = (texts, balance, tell);
        texts.Counted += Judge;
    }

    // those of a round follow each other
    static bool IsField(Label label) => label.Object.GetAbove<SumField>() is not null || label.Object.GetAbove<FreeSpinStatusBar>() is not null;

    /// <summary>The spins before have won as much together as this one alone: their total has stood there all along.</summary>
    static bool IsTotalBefore(decimal? sum) => SlotMachine.Current is { countsWithRound: true } spun && spun.totalFreespinPayout - spun.finalCreditPayout == sum;

    void Judge(ReadTexts.Reading count)
    {
        if (count.Number is not > 0 || !ReadTexts.IsSum(count.Text) || count.Label.Object.GetAbove<CurrencyStatView>() is not null || IsField(count.Label) || IsTotalBefore(count.Number)) return;
        foreach (var field in texts.Shown.Where(text => IsField(text.Label) && text.Number == count.Number && text.NumberSince < count.GrewAt - Margin))
            tell(FormattableString.Invariant($"{field} stands there {count.GrewAt - field.NumberSince:0.0} s before {count} has counted up to it"));
        var since = balance.CountsSince ?? balance.CountedAt;
        if (balance.Gain == count.Number && since > count.GrowsSince && since < count.GrewAt - Margin) tell($"the balance takes {balance.Gain:N0} before {count} has counted up to it");
    }
}
