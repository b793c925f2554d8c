namespace Brightwin;

/// <summary>The latest lines in which a feature tells the staff what it did. On a player's device it keeps none.</summary>
public sealed class StaffTrace(int most)
{
    readonly Queue<string> lines = [];

    public IReadOnlyCollection<string> Lines => lines;

    public void Add(string line)
    {
        if (!CompanyDevices.CompanyDevice) return;
        lines.Enqueue(line);
        if (lines.Count > most) lines.Dequeue();
    }
}
