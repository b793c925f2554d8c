using System.Globalization;

namespace Brightwin.Machines;

/// <summary>The tables of one game of the factory machine.</summary>
abstract class FactoryGame
{
    public virtual int Rows => 1;

    /// <summary>One word a line, one digit a reel.</summary>
    public virtual string Lines => "000";

    public virtual decimal ExpectedRTP => 0.95m;

    /// <summary>What the game returns in the long run, where that is known to differ.</summary>
    public virtual decimal TableRTP => ExpectedRTP;

    public virtual decimal HitRate => 0.1207m;

    /// <summary>What the debug pages say that their mini-game switch brings.</summary>
    public virtual string ForcedFeatureInfo => "";

    public abstract ZidazirSymbol[] Symbols { get; }

    /// <summary>A line pays the first that it matches, even where a later one would pay more.</summary>
    public abstract ZidazirPayout[] Payouts { get; }

    /// <summary>The rows of the pay table. "an" is the picture that stands for any symbol.</summary>
    public abstract string[] ShownPays { get; }

    public static FactoryGame Of(FactoryMode mode) => mode switch
    {
        FactoryMode.RizOdodorav => new RizOdodoravGame(),
        FactoryMode.VidavuzovOduror => new VidavuzovOdurorGame(),
        FactoryMode.ZirEda => new ZirEdaGame(),
        FactoryMode.ZuvuRedovoVeve => new ZuvuRedovoVeveGame(),
        FactoryMode.DiroRavidUrado => new DiroRavidUradoGame(),
        FactoryMode.VudevazOdere => new VudevazOdereGame(),
        _ => throw new ArgumentException($"The factory machine has no game {mode}."),
    };

    /// <summary>What its special symbols do, in a few words.</summary>
    public abstract (string Symbol, string TextKey)[] InShort { get; }

    /// <summary>What the base machine knows of pays by symbol; the lines go by <see cref="Payouts"/>.</summary>
    public virtual IReadOnlyDictionary<string, int[]> PayoutData => new Dictionary<string, int[]>();

    /// <summary>For each strip, set after set, its symbols with their numbers of stops, and its order where that is fixed.</summary>
    protected abstract (string Weights, string? Strip)[] Reels { get; }

    public ZidazirReel[] MakeReels() => [.. Reels.Select(made => MakeReel(made.Weights, made.Strip))];

    public abstract ZidazirFeature MakeFeature(ZidazirFactorySlotMachine machine);

    ZidazirReel MakeReel(string weights, string? strip)
    {
        var reel = new ZidazirReel();

        foreach (var weight in weights.Split(", "))
        {
            var (code, count) = (weight[..2], int.Parse(weight[3..], CultureInfo.InvariantCulture));
            reel.add(Symbols.First(symbol => symbol.symbol == code), count);
        }

        if (strip is not null) reel.finalize(strip.Split(' '));
        return reel;
    }

    protected static int[] ThreeOf(int mask) => [mask, mask, mask];
}
