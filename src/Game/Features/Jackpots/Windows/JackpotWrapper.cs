namespace Brightwin;

/// <summary>Waits in the window queue for a jackpot that was won, and opens the celebration of its pot.</summary>
[ShowsNothing]
public sealed class JackpotWrapper : Component
{
    ProgressiveJackpot.Names currentJackpotType;

    /// <summary>Has the celebration of a pot made and painted while the reels still turn.</summary>
    public static void Prepare(ProgressiveJackpot.Names pot)
    {
        if (CelebrationOf(pot) is { } window) Headline.PrepareAll(window.Object);
    }

    public void Setup(ProgressiveJackpot.Names jackpotType) => currentJackpotType = jackpotType;

    protected override void OnEnable()
    {
        if (CelebrationOf(currentJackpotType) is { } window) AbstractWindowsManager.Instance?.AddToQueue(window.Object);
        Object.SetActive(false);
    }

    static JackPotWinEffect? CelebrationOf(ProgressiveJackpot.Names pot) => pot switch
    {
        ProgressiveJackpot.Names.Epic => ConnectionlessPopupManager.GetWindow<JackPotWinEffectEpic>(),
        ProgressiveJackpot.Names.Mega => ConnectionlessPopupManager.GetWindow<JackPotWinEffectMega>(),
        _ => ConnectionlessPopupManager.GetWindow<JackPotWinEffect>(),
    };
}
