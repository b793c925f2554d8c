namespace Brightwin.Machines;

/// <summary>Covers each block of equal symbols with one large symbol.</summary>
public sealed class MergingSameSymbolHandler() : CoveringEffectHandler<ReelFXTypeMergingSameSymbol>("MergingSameSymbolEffect (ReelFX)")
{
    /// <summary>The shapes that merge, in the order in which they are tried.</summary>
    static readonly IReadOnlyList<(int Reels, int Rows)> shapes = [(5, 3), (4, 3), (3, 3), (2, 3), (2, 2)];

    /// <param name="oversizedBlocks">For each reel and row the number of its block; 0 for none.</param>
    public void Show(int[,] oversizedBlocks)
    {
        HideAll();
        var handled = new HashSet<int>();
        var machine = SlotMachine.Current;
        for (var row = 0; row < machine.numberOfRows; row++)
        {
            for (var reel = 0; reel < machine.numberOfReels; reel++)
            {
                var block = oversizedBlocks[reel, row];
                if (block == 0 || handled.Contains(block) || ShapeAt(oversizedBlocks, reel, row) is not var (reels, rows)) continue;
                Play(handled.Count);
                Effect(handled.Count).mergingEffect.SetUp(row, reel, row + rows - 1, reel + reels - 1, machine.GetSymbol(reel, row));
                handled.Add(block);
            }
        }
    }

    // its numbers tell what the blocks have won, which was given up for the replay
    public override void ClearSpin() => HideAll();

    static (int Reels, int Rows)? ShapeAt(int[,] blocks, int reel, int row)
    {
        var machine = SlotMachine.Current;
        foreach (var shape in shapes)
        {
            if (reel + shape.Reels > machine.numberOfReels || row + shape.Rows > machine.numberOfRows) continue;
            var cells = Enumerable.Range(reel, shape.Reels).SelectMany(x => Enumerable.Range(row, shape.Rows).Select(y => blocks[x, y]));
            if (cells.All(block => block == blocks[reel, row])) return shape;
        }
        return null;
    }
}

public sealed class ReelFXTypeMergingSameSymbol : ReelFXType
{
    public MergingEffect mergingEffect;
}
