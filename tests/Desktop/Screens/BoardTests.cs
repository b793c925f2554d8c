/*
 * Checks the geometry of boards: which cells can be seen, and whether win boxes, dark columns and
 * frame lie where the cells are. Each test enters a machine, measures the resting board, and
 * spins. IsSeen decides from the clipping panels above a cell whether it shows, and Flat compares
 * places without their depth. ShapedMachine supplies boards of any shape with a sure win, while
 * the growing boards come from the game's own machines.
 */
using System.Numerics;

namespace Brightwin.Tests;

/// <summary>Boards of every shape in the real scene, in the dress of a machine that has another.</summary>
public sealed class BoardTests
{
    /// <param name="shape">Rows of each reel.</param>
    [SideBySide]
    [InlineData("111", 0, 375, 316)]
    [InlineData("1111", 0, 281, 316)]
    [InlineData("333", 0, 270, 210)]
    [InlineData("44444", 0, 200, 158)]
    [InlineData("444444", 0, 187, 158)]
    [InlineData("55555", 0, 180, 145)]
    [InlineData("23432", 0, 200, 158)]
    [InlineData("45654", 0, 150, 121)]
    [InlineData("37773", 0, 130, 104)]
    [InlineData("111111111", 3, 270, 210)]
    [InlineData("34543", 0, 180, 145, 960)]
    [InlineData("111111111", 3, 270, 210, 1680)]
    [InlineData("23432", 0, 200, 158, 2560)]
    public void The_cells_of_a_board_are_seen_whole_and_no_others_and_wins_lie_on_them(
        string shape, int reelsPerLine, int cellWidth, int cellHeight, int screenWidth = 1280)
    {
        using var screen = new RealScenes(screenWidth, variant: GameVariant.Plain);
        var level = LevelManager.getLevelDefinition("Knight", true)!;
        // Set before entering, because the layout read below is worked out for the board while the
        // scene loads.
        level.reelsPerLine = reelsPerLine;
        var machine = new ShapedMachine(shape, reelsPerLine);
        screen.Enter("Knight", machine);
        screen.Save($"board-{shape}-{screenWidth}");

        Assert.Equal((cellWidth, cellHeight), (level.gridColumnWidth, level.symbolSpacing));
        // Compares digits as characters: the logo stays for "44444" and makes room from five rows
        // on, as in "34543".
        Assert.Equal(shape.Max() < '5', Find.Object("Logo") is { Active: true });
        var reels = ReelsManager.Instance!;
        foreach (var reel in reels.reels)
        {
            // Includes one cell above and one below the board, which exist but must be hidden. On
            // "23432", rows 2 and 3 of reel 0 have to be hidden as well.
            for (var row = -1; row <= machine.numberOfRows; row++)
            {
                var cell = reel.GetSymbolObject(row).Object;
                var isOnBoard = row >= 0 && row < machine.ReelHeight(reel.reelNumber);
                // A little less than half a cell, so a cell that just touches the edge still
                // counts as whole: 71.1 instead of 79 for a height of 158.
                Assert.Equal(isOnBoard, IsSeen(cell, 0.45f * cellHeight));
                if (isOnBoard) Assert.Equal(0, Vector2.Distance(Flat(cell), Flat(WinBoxes.Instance!.GetWinBoxHighlighter(reel.reelNumber, row)!.Object)), 0.001);
            }
        }

        var credits = App.Player.credits;
        reels.SpinButtonPressed();
        screen.Wait(0.3f);
        // Set while the reels already turn, so that the anticipation can be looked at on any
        // shape, whatever was drawn.
        machine.reelSpinModifiers[0].effect = ReelSpinEffect.FEATURE;
        reels.reelFX!.Play<ReelFXTypeAnticipation>(0, 1);
        screen.Wait(0.4f);
        Assert.Equal(0, Vector2.Distance(Flat(reels.reels[0].shade), Flat(Find.Object("Tube")!)), 0.001);
        screen.Save($"board-{shape}-{screenWidth}-spinning");
        screen.WaitUntil(() => reels.spinState == ReelsManager.SpinState.Idle);
        screen.Wait(0.5f);
        screen.Save($"board-{shape}-{screenWidth}-won");
        Assert.NotEqual(credits, App.Player.credits);
        Assert.DoesNotContain(Log.Lines, line => line.Kind >= LogKind.Error);
    }

    [SideBySide]
    [InlineData("ReraZadir", "tall-board", false)]
    [InlineData("ReraZadir", "tall-board", true)]
    [InlineData("ZadidezozIzur", "tall-reels", true)]
    public void Window_frame_dark_columns_and_boxes_follow_a_board_that_grows(string name, string feature, bool stopsEarly)
    {
        using var screen = new RealScenes(variant: GameVariant.Plain);
        var machine = SlotMachine.CreateMachine(Enum.Parse<MachineType>(name));
        screen.Enter(name, machine);
        screen.Wait(0.2f);
        var reels = ReelsManager.Instance!;
        AssertAllFits();

        machine.ForceFeature(feature);
        reels.SpinButtonPressed();
        screen.Wait(0.2f);
        if (stopsEarly) reels.StopButtonPressed();
        // The payout is the sign that the spin is decided; the board must have grown by then, also
        // when it was stopped early.
        screen.WaitUntil(() => machine.finalCreditPayout > 0);
        Assert.Equal(7, machine.ReelHeight(2));
        AssertAllFits();

        void AssertAllFits()
        {
            var dark = Find.One<ReelsDarkenerPanel>()!.darkGridPanel.Object.Children;
            foreach (var reel in reels.reels)
            {
                var rows = machine.ReelHeight(reel.reelNumber);
                // The dark columns are found by reel number, and each must be as long as the rows
                // its own reel has in play.
                Assert.Equal(rows * BoardSpace.Cell.Y, dark[reel.reelNumber].LocalScale.Y, 0.01);
                for (var row = 0; row < machine.numberOfRows; row++)
                {
                    var (cell, box) = (reel.GetSymbolObject(row).Object, WinBoxes.Instance!.GetWinBoxHighlighter(reel.reelNumber, row)!.Object);
                    Assert.Equal(row < rows, IsSeen(cell, 0.45f * BoardSpace.Cell.Y));
                    // Also holds for rows that are out of sight, so a box is in place as soon as
                    // its row opens.
                    Assert.Equal(0, Vector2.Distance(Flat(cell), Flat(box)), 0.001);
                    Assert.Equal(1, box.Scale.X / cell.Scale.X, 0.001);
                }
            }

            const float frameMargins = 128;
            var frame = reels.Get<GrowingBoard>()!.frame;
            // Takes the height from the scale of the reel to that of the whole board, in which the
            // frame is measured. Reel 2 serves because it is the one that reaches 7 rows.
            var window = reels.reels[2].shownHeight * reels.reels[2].Object.Scale.Y / reels.Object.Scale.Y;
            Assert.Equal(window + frameMargins, frame.Size.Y, 1.0);
        }
    }

    [Fact]
    public void Rows_out_of_play_lie_outside_the_board_until_respins_open_them()
    {
        using var screen = new RealScenes(variant: GameVariant.Plain);
        var machine = SlotMachine.CreateMachine(MachineType.ZovAvuvezazov);
        screen.Enter("ZovAvuvezazov", machine);
        screen.Wait(0.2f);
        // The cells of rows 0 and 4 exist from the start; only rows 1 to 3 may be seen before the
        // respins.
        AssertSeen(first: 1, last: 3);

        machine.ForceFeature("respins");
        ReelsManager.Instance!.SpinButtonPressed();
        screen.WaitUntil(() => ReelsManager.Instance.Get<GrowingBoard>()!.form == 1);
        // The form changes before the movement is over, so the board gets time to open.
        screen.Wait(0.7f);
        AssertSeen(first: 0, last: 4);

        void AssertSeen(int first, int last)
        {
            foreach (var reel in ReelsManager.Instance!.reels)
            {
                for (var row = 0; row < machine.numberOfRows; row++)
                {
                    var (cell, box) = (reel.GetSymbolObject(row).Object, WinBoxes.Instance!.GetWinBoxHighlighter(reel.reelNumber, row)!.Object);
                    Assert.Equal(row >= first && row <= last, IsSeen(cell, 0.45f * BoardSpace.Cell.Y));
                    Assert.Equal(1, box.Scale.X / cell.Scale.X, 0.001);
                }
            }
        }
    }

    static Vector2 Flat(SceneObject it) => new(it.Position.X, it.Position.Y);

    /// <summary>Whether no panel cuts into a square around the object.</summary>
    static bool IsSeen(SceneObject cell, float half)
    {
        // Starts at the cell itself and climbs to the root, since any clipping panel on the way
        // can hide it.
        for (SceneObject? above = cell; above != null; above = above.Parent)
        {
            if (above.Get<Panel>() is not { Clips: true } panel) continue;
            var at = above.ToLocal(cell.Position);
            // The clip holds its centre in X and Y and its size in Z and W. Sideways only the
            // cell's centre counts, up and down the square too. With a height of 474 around 0 and
            // a half of 71.1, a centre at 158 reaches 229.1 of 237 and is seen; one at 316 isn't.
            if (Math.Abs(at.X - panel.clip.X) > panel.clip.Z / 2 || Math.Abs(at.Y - panel.clip.Y) + half > panel.clip.W / 2) return false;
        }
        return true;
    }

    /// <summary>Its one line runs through the first cell of the reels, and always wins.</summary>
    internal sealed class ShapedMachine(string shape, int reelsPerLine) : SlotMachine
    {
        /// <summary>
        /// One digit for each reel: reel 2 of "23432" has 4 rows.
        /// </summary>
        public override int ReelHeight(int reel) => shape[reel] - '0';

        protected override void InitMachineData()
        {
            type = MachineType.Knight;
            numberOfReels = shape.Length;
            numberOfRows = shape.Max() - '0';
            // With several reels to a line of the board, the digits serve as reel numbers below:
            // 0, 4 and 8 are the diagonal of nine single cells set in threes. Otherwise there is a
            // 0 for each reel.
            lineStrings = Lines(reelsPerLine > 0 ? "048" : new string('0', shape.Length));
            reelsData = Strips([.. Enumerable.Repeat("02 03 04 05 06 07 08 09 10 wi", shape.Length)]);
            // One pay fewer than there are reels, so "333" gets two.
            payoutData = Pays("02 03 04 05 06 07 08 09 10 wi:" + string.Concat(Enumerable.Repeat(" 2", shape.Length - 1)));
        }

        protected override decimal GetLineValue(int[] line, int[] winningSymbols)
        {
            // -1 stands for a reel without a winning symbol; the reels of the line then get row 0.
            // The value doesn't depend on the symbols, which makes the win certain.
            Array.Fill(winningSymbols, -1);
            foreach (var reel in reelsPerLine > 0 ? line : Enumerable.Range(0, numberOfReels))
                (slotWinningSymbols[reel, 0], winningSymbols[reel]) = (true, 0);
            return 3 * spinBetLevel;
        }
    }
}
