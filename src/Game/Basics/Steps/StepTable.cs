namespace Brightwin;

/// <summary>
/// What the features do at one moment of the game, in order: one named method a line, its body in the feature's folder.
/// A step that throws is logged and holds up no other. What the steps save reaches the disk in one write.
/// </summary>
public sealed class StepTable<TOwner, TSubject>(string moment, params Action<TOwner, TSubject>[] steps) : LineTable<Action<TOwner, TSubject>>(moment, steps)
{
    public void Run(TOwner owner, TSubject subject)
    {
        using var write = Prefs.InOneWrite();

        foreach (var step in Lines)
        {
            try
            {
                step(owner, subject);
            }
            catch (Exception e)
            {
                LogFailure(e, step);
            }
        }
    }
}
