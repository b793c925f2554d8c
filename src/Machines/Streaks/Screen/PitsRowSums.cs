namespace Brightwin.Machines;

/// <summary>
/// Says at each winning row how its prize comes about, while the row is lit. A celebration that counts the sum up has only the
/// reckoning before it.
/// </summary>
public sealed class PitsRowSums : Component
{
    /// <summary>From a row's upper edge down: below the word on a symbol of the row above, and above the figures of its own.</summary>
    const float BelowEdge = 12;

    /// <summary>One for each row, each around its label.</summary>
    public SceneObject[] sums = [];

    /// <summary>For each row the reel whose cell is lit together with it; none without a prize.</summary>
    int?[] litReels = [];

    string[] texts = [];

    public void Show(PitsSlotMachine machine)
    {
        litReels = new int?[sums.Length];
        texts = [.. Enumerable.Range(0, sums.Length).Select(machine.SumOf)];
        for (var row = 0; row < sums.Length; row++)
        {
            if (texts[row] == "") continue;
            litReels[row] = machine.LitReelOf(row);
            sums[row].StayOver(machine.numberOfReels / 2, row, new(0, BoardSpace.Cell.Y / 2 - BelowEdge, 0));
        }
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(OnSpinStarted));

    protected override void OnUpdate()
    {
        var isReckoning = WinTelling.Instance is { IsCelebrating: true };
        for (var row = 0; row < litReels.Length; row++)
        {
            var isLit = litReels[row] is { } reel && WinBoxes.Instance?.GetWinBoxHighlighter(reel, row)?.GetTopReelSymbol().Object.Active == true;
            sums[row].SetActive(isLit);
            if (isLit) sums[row].GetBelow<Label>()!.text = isReckoning ? texts[row].Split(" = ")[0] : texts[row];
        }
    }

    void OnSpinStarted()
    {
        litReels = [];
        foreach (var sum in sums) sum.SetActive(false);
    }
}
