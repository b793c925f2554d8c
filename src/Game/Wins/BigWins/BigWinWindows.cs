namespace Brightwin;

/// <summary>The windows that celebrate wins, made and painted while a machine opens so that no win has to wait for them.</summary>
public sealed class BigWinWindows
{
    public BigWinEffect bigWinEffect { get; } = Fetch<BigWinEffect>();

    /// <summary>For the first and the second tier.</summary>
    public WinEffectMegaInstantiator[] otherBigWinEffects { get; } = [Fetch<BigWinEffect4>(), Fetch<BigWinEffect2>()];

    public FiveOfAKind fiveOfAKind { get; } = Fetch<FiveOfAKind>();

    public BigWinWindows()
    {
        bigWinEffect.BuildLadder();
        foreach (var words in Enumerable.Range(0, 4).SelectMany(tier => WordsOf(tier, decimal.MaxValue))) LateAssets.Rehearse(words);
    }

    /// <summary>A celebration is a moment away: its words are fetched.</summary>
    /// <param name="tier">0 = the one of a line across all reels.</param>
    public void Expect(int tier, decimal win)
    {
        foreach (var words in WordsOf(tier, win)) LateAssets.Begin(words);
    }

    IEnumerable<Picture> WordsOf(int tier, decimal win) => tier switch
    {
        0 => fiveOfAKind.words is { } line ? [line] : [],
        3 => bigWinEffect.WordsOf(win),
        _ => otherBigWinEffects[tier - 1].winEffectPrefab is { } stage ? Headline.In(stage.Original) : [],
    };

    public WinShow OfTier(int tier) => tier switch
    {
        1 or 2 => otherBigWinEffects[tier - 1],
        3 => bigWinEffect,
        _ => throw new ArgumentOutOfRangeException(nameof(tier), "Error: Unimplemented bigWinLevel: " + tier),
    };

    static T Fetch<T>() where T : Component =>
        ConnectionlessPopupManager.GetWindow<T>() ?? throw new InvalidOperationException($"There is no window {typeof(T).Name}.");
}
