namespace Brightwin.Desktop;

/// <summary>The steps that look at the game's values and change them.</summary>
static class ValueSteps
{
    [Step("expect player.credits > 500", "looks at a value: player, an active component by its class, a scene object or what a class itself holds, then its members")]
    static string? Expect(DriveRun run, string rest) => new Expectation(rest).Failure();

    [Step("set player.level 20", "changes a value")]
    static string? Set(DriveRun run, string rest)
    {
        var words = rest.Split(' ', 2, StringSplitOptions.RemoveEmptyEntries);
        if (words.Length < 2) throw new ArgumentException("set needs a path and a value, such as player.level 20.");
        GameValues.Set(words[0], words[1].Trim('"'));
        if (words[0] == "player.level") Economy.setLevel(App.Player.level);
        // in the middle of another step the balance still has to be explained
        if (!run.Heard.IsKept) run.Ledger.Begin();
        return null;
    }
}
