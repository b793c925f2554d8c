namespace Brightwin;

/// <summary>
/// A question that the features are asked in order, one named method a line: the first answer holds. A rule that throws
/// is logged and has no answer.
/// </summary>
public sealed class RuleTable<TSubject, TAnswer>(string question, params Func<TSubject, TAnswer?>[] rules)
    : LineTable<Func<TSubject, TAnswer?>>(question, rules) where TAnswer : struct
{
    /// <summary>The first answer; null when no rule has one.</summary>
    public TAnswer? Ask(TSubject subject)
    {
        var first = 0;
        return AskFrom(ref first, subject);
    }

    /// <summary>The first answer from that line on. The line moves behind it, for who asks again wants to hear the next one.</summary>
    public TAnswer? AskFrom(ref int line, TSubject subject)
    {
        while (line < Lines.Length)
            if (AnswerOf(Lines[line++], subject) is { } answer) return answer;
        return null;
    }

    TAnswer? AnswerOf(Func<TSubject, TAnswer?> rule, TSubject subject)
    {
        try
        {
            return rule(subject);
        }
        catch (Exception e)
        {
            LogFailure(e, rule);
            return null;
        }
    }
}
