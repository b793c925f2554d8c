namespace Brightwin;

/// <summary>A machine whose strips are made from weights. They also tell its return, without a single spin.</summary>
public interface WeighedReels
{
    /// <summary>Works out the return of the lines. It takes the counters of a sample, which begins anew after it.</summary>
    void CalcAndPrintRTP(bool print);

    /// <summary>Shuffles the strips whose order isn't fixed.</summary>
    void regenerateReels();
}
