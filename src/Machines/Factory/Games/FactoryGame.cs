namespace Brightwin.Machines;

/// <summary>The tables of one game of the factory machine.</summary>
abstract class FactoryGame
{
    public virtual int Rows => 1;

    /// <summary>One word a line, one digit a reel.</summary>
    public virtual string Lines => "000";

    public virtual decimal ExpectedRTP => 0.95m;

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

    /// <summary>One text a strip, set after set.</summary>
    public abstract string[] MakeStrips();

    public abstract ZidazirFeature MakeFeature(ZidazirFactorySlotMachine machine);

    protected static int[] ThreeOf(int mask) => [mask, mask, mask];
}
