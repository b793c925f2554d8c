namespace Brightwin.Desktop;

/// <summary>Tells by the drawn screen whether a text can be read, whatever lies over it.</summary>
static class Eye
{
    const int Faintest = 24, FewestPixels = 40;

    public static bool Sees(DriveRun run, Label text)
    {
        if (text.Destroyed || !text.Running || text.alpha == 0) return false;
        run.UseDisplay();
        var with = run.Host.DrawWhole().ReadPixels();
        var alpha = text.alpha;
        text.alpha = 0;
        var without = run.Host.DrawWhole().ReadPixels();
        text.alpha = alpha;

        var differing = 0;
        for (var at = 0; at < with.Length; at += 4)
            if (Math.Abs(with[at] - without[at]) > Faintest || Math.Abs(with[at + 1] - without[at + 1]) > Faintest) differing++;
        return differing >= FewestPixels;
    }
}
