using System.Globalization;
using System.Text;
using System.Text.Json.Serialization;

namespace Brightwin.Machines;

/// <summary>What can lie on a square of the track.</summary>
public enum TrackBonusKind { EMPTY, CHEST_BONUS, MULT_BONUS, FREESPIN_BONUS }

/// <param name="Value">A chest's stakes, or a multiplier.</param>
/// <param name="BetLevel">That of the spin which placed it: it pays at that, whatever the player bets when he reaches it.</param>
public readonly record struct TrackBonus(TrackBonusKind Kind, decimal Value, decimal BetLevel);

/// <summary>The squares around the reels, clockwise from the upper left. Each side ends with a corner, which holds no bonus.</summary>
public sealed class SailingTrack
{
    public const int LongSide = 15, ShortSide = 9, Squares = 2 * (LongSide + ShortSide);

    [JsonInclude] TrackBonus[] squares = new TrackBonus[Squares];

    public ref TrackBonus this[int square] => ref squares[square];

    /// <summary>The last square of the side on which a square lies.</summary>
    public static int CornerOf(int square)
    {
        var (half, along) = Math.DivRem(square, Squares / 2);
        return half * Squares / 2 + (along < LongSide ? LongSide : LongSide + ShortSide) - 1;
    }

    public static bool IsCorner(int square) => CornerOf(square) == square;

    public static bool BeginsSide(int square) => IsCorner((square + Squares - 1) % Squares);

    /// <summary>A free square on another side than the ship's; on its own when those are full; -1 when all are.</summary>
    public int RollFromPos(int pos) => Roll(sparedCorner: CornerOf(pos)) is var square and >= 0 ? square : Roll(sparedCorner: -1);

    /// <summary>The nearest bonus from a square on, that one included; a whole lap away on an empty track.</summary>
    public (int Steps, TrackBonusKind Kind) NextBonus(int from)
    {
        for (var steps = 0; steps < Squares; steps++)
            if (squares[(from + steps) % Squares].Kind is var kind and not TrackBonusKind.EMPTY)
                return (steps, kind);
        return (Squares, TrackBonusKind.EMPTY);
    }

    /// <summary>The squares in one line, a side after the other, with the ship where it is.</summary>
    public string Picture(int ship)
    {
        var text = new StringBuilder("-=");
        for (var square = 0; square < Squares; square++)
        {
            text.Append(square == ship ? "|<>" : squares[square] switch
            {
                { Kind: TrackBonusKind.CHEST_BONUS, Value: var stakes } => "|" + stakes.ToString("00", CultureInfo.InvariantCulture),
                { Kind: TrackBonusKind.MULT_BONUS, Value: var multiplier } => "|x" + multiplier.ToString(CultureInfo.InvariantCulture),
                { Kind: TrackBonusKind.FREESPIN_BONUS } => "|FS",
                _ => "|__",
            });
            if (IsCorner(square) && square < Squares - 1) text.Append("| ");
        }
        return text.Append("|=-").ToString();
    }

    int Roll(int sparedCorner)
    {
        Span<int> free = stackalloc int[Squares];
        var count = 0;
        for (var square = 0; square < Squares; square++)
            if (squares[square].Kind == TrackBonusKind.EMPTY && !IsCorner(square) && CornerOf(square) != sparedCorner)
                free[count++] = square;
        return count == 0 ? -1 : free[RandomSet.singleInRange(0, count - 1)];
    }
}
