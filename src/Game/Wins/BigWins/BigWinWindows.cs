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
        foreach (var window in otherBigWinEffects)
            if (window.winEffectPrefab is { } stage) Headline.PrepareAll(stage.Original);
        fiveOfAKind.Prepare();
    }

    public WinShow OfTier(int tier) => tier switch
    {
        1 or 2 => otherBigWinEffects[tier - 1],
        3 => bigWinEffect,
        _ => throw new ArgumentOutOfRangeException(nameof(tier), "Error: Unimplemented bigWinLevel: " + tier),
    };

    static T Fetch<T>() where T : Component =>
        ConnectionlessPopupManager.GetWindow<T>() ?? throw new InvalidOperationException($"There is no window {typeof(T).Name}.");
}
