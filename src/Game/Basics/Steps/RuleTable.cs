namespace Brightwin;

/// <summary>
/// A question that the features are asked in order, one named method a line: the first answer holds. A rule that throws
/// is logged and has no answer.
/// </summary>
public sealed class RuleTable<TSubject, TAnswer>(string question, params Func<TSubject, TAnswer?>[] rules)
    : LineTable<Func<TSubject, TAnswer?>>(question, rules) where TAnswer : struct
{
    /// <summary>The first answer; null when no rule has one.</summary>
    public TAnswer? Ask(TSubject subject) => Answers(subject).Cast<TAnswer?>().FirstOrDefault();

    /// <summary>One answer after the other; a rule is asked only when the answers before it have been taken.</summary>
    public IEnumerable<TAnswer> Answers(TSubject subject) => Lines.Select(rule => AnswerOf(rule, subject)).OfType<TAnswer>();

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
