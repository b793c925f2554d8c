namespace Brightwin;

/// <summary>A question that rules ask and features answer: it is true when one of them says so. A line that throws is logged and says no.</summary>
public sealed class QuestionTable(string question, params Func<bool>[] lines) : LineTable<Func<bool>>(question, lines)
{
    // asked in every spin, so it allocates nothing
    public bool IsTrue()
    {
        foreach (var line in Lines)
        {
            try
            {
                if (line()) return true;
            }
            catch (Exception e)
            {
                LogFailure(e, line);
            }
        }
        return false;
    }
}

/// <summary>A question about one thing that rules ask and features answer.</summary>
public sealed class QuestionTable<TSubject>(string question, params Func<TSubject, bool>[] lines) : LineTable<Func<TSubject, bool>>(question, lines)
{
    public bool IsTrueOf(TSubject subject)
    {
        foreach (var line in Lines)
        {
            try
            {
                if (line(subject)) return true;
            }
            catch (Exception e)
            {
                LogFailure(e, line);
            }
        }
        return false;
    }
}
