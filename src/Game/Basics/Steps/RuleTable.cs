namespace Brightwin;

/// <summary>
/// A question that the features are asked in order, one named method a line: the first answer holds. A rule that throws
/// is logged and has no answer.
/// </summary>
public sealed class RuleTable<TSubject, TAnswer> where TAnswer : struct
{
    readonly string question;
    readonly Func<TSubject, TAnswer?>[] rules;

    public RuleTable(string question, params Func<TSubject, TAnswer?>[] rules)
    {
        TableLines.RequireNames(question, rules);
        this.question = question;
        this.rules = rules;
    }

    /// <summary>The first answer; null when no rule has one.</summary>
    public TAnswer? Ask(TSubject subject) => rules.Select(rule => AnswerOf(rule, subject)).FirstOrDefault(answer => answer is not null);

    TAnswer? AnswerOf(Func<TSubject, TAnswer?> rule, TSubject subject)
    {
        try
        {
            return rule(subject);
        }
        catch (Exception e)
        {
            TableLines.LogFailure(e, question, rule);
            return null;
        }
    }
}
