using System.Numerics;

namespace Brightwin;

/// <summary>Lays out a small copy of the board, a cell for each position, from its first cell.</summary>
public sealed class LineHelpBlockBackground : Component
{
    /// <summary>The cell at the top left; the others are its copies.</summary>
    public Widget block;

    public UIGrid grid;

    protected override void OnStart()
    {
        var machine = SlotMachine.Current;
        for (var row = 0; row < machine.numberOfRows; row++)
        {
            for (var reel = 0; reel < machine.numberOfReels; reel++)
            {
                var cell = (reel, row) == (0, 0) ? block.Object : block.Object.Copy(grid.Object);
                cell.Name = LineHelpBlock.NameOf(machine, reel, row);
            }
        }
        (grid.maxPerLine, grid.cellWidth, grid.cellHeight) = (machine.numberOfReels, block.Object.LocalScale.X, block.Object.LocalScale.Y);
        grid.Reposition();
    }
}

/// <summary>Colours the cells of one pay line on a small copy of the board.</summary>
public sealed class LineHelpBlock : Component
{
    /// <summary>The board holds its place for this size.</summary>
    const float UsualReels = 5, UsualRows = 3;

    /// <summary>Holds the cells.</summary>
    public SceneObject blocksTrans;

    /// <summary>Half the width and the height of the board, in the world.</summary>
    public float BlocksGapX { get; private set; }

    public float BlocksGapY { get; private set; }

    /// <summary>A cell's name; on a machine of single cells the row alone counts.</summary>
    public static string NameOf(SlotMachine machine, int reel, int row) => "square" + (machine.type == MachineType.ZizAdozi ? $"{row}" : $"{reel}{row}");

    /// <param name="line">The row on each reel.</param>
    public void Init(int[] line, Color color)
    {
        var machine = SlotMachine.Current;
        for (var reel = 0; reel < machine.numberOfReels; reel++)
        {
            if (blocksTrans.Child(NameOf(machine, reel, line[reel]))?.Get<Widget>() is not { } cell) continue;
            cell.Object.SetActive(true);
            cell.color = color;
        }

        var distance = Math.Abs(blocksTrans.Children[0].Position.X - blocksTrans.Children[1].Position.X);
        (BlocksGapX, BlocksGapY) = (distance * machine.numberOfReels / 2, distance * machine.numberOfRows / 2);
        blocksTrans.Position += new Vector3((distance * UsualReels / 2) - BlocksGapX, BlocksGapY - (distance * UsualRows / 2), 0);
    }
}
