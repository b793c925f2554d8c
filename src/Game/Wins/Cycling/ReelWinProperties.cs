namespace Brightwin;

/// <summary>One win of a spin: its cells, its colour and what it shows on them.</summary>
public sealed class ReelWinProperties(List<SymbolCoordinates> cells, Color color, bool cycles)
{
    public List<SymbolCoordinates> reelSymbolPos { get; } = cells;

    /// <summary>The pay line, from 1; 0 for a win on none.</summary>
    public int lineNumber { get; init; }

    /// <summary>Stands in place of a line where wins lie on none, and has a turn like one.</summary>
    public bool isWay { get; init; }

    /// <summary>What the win field says that it pays; 0 where it only marks what has won otherwise.</summary>
    public decimal pays { get => Math.Max(field, rewardValue); init; }

    public LineMaker? lineObject { get; init; }

    /// <summary>Whether it takes turns with other wins; otherwise its boxes stay lit.</summary>
    public bool cyclWithOthers { get; } = cycles;

    /// <summary>Text on the cells.</summary>
    public string symbolText { get; init; } = "";

    /// <summary>Credits on the cells, where there is no text.</summary>
    public decimal rewardValue { get; init; }

    public bool abbreviateText { get; init; } = true;

    /// <summary>Called when the win gets its turn, and when it loses it.</summary>
    public Action? showAction { get; init; }

    public Action? hideAction { get; init; }

    /// <summary>The colour in which the win is shown; none in the way of old three-reel machines.</summary>
    public Color highlightColor =>
        LinesManager.Instance is { } lines && lines.IsMechanicalWinType(SlotMachine.Current.spinType) ? Color.Clear : color;

    public bool isDisplayValueEmpty => symbolText == "" && rewardValue <= 0;

    /// <summary>Whether it only marks its cells, and says nothing of its own.</summary>
    public bool IsMark => !cyclWithOthers && isDisplayValueEmpty && showAction is null && hideAction is null;
}
