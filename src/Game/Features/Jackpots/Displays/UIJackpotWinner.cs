using System.Collections;

namespace Brightwin;

/// <summary>A card that tells for some seconds who has won a pot, and how much.</summary>
public sealed class UIJackpotWinner : Component
{
    public SceneObject displayRoot;

    /// <summary>Leads from where the card is seen to where it isn't.</summary>
    public WidgetTween tween;

    public AvatarSlot avatar;
    public Sprite title;
    public Label totalLabel, detailLabel;
    public float winnerDisplayTime = 6;

    Routine? tweenOperation;

    public bool isShowing => displayRoot.ActiveSelf;

    /// <summary>Shows who has won a pot; one who still shows makes room at once.</summary>
    public void ShowWinner(ProgressiveJackpot pot, JackpotWinner winner, string detail)
    {
        if (!Running) return;
        avatar.SetAvatarSprite(winner.Image, winner.FbId);
        title.sprite = UIJackpot.TitleOf((UIJackpot.JACKPOT_TIER)pot.Name);
        totalLabel.ShowAmount(winner.Value);
        detailLabel.text = detail;
        StopRoutine(tweenOperation);
        tweenOperation = StartRoutine(OpenAndCollapse());
    }

    protected override void OnDisable() => displayRoot.SetActive(false);

    IEnumerator OpenAndCollapse()
    {
        displayRoot.SetActive(true);
        tween.PlayBackward();
        tween.Reset();
        yield return Wait.Seconds(tween.duration + winnerDisplayTime);
        tween.PlayForward();
        yield return Wait.Seconds(tween.duration);
        displayRoot.SetActive(false);
    }
}

/// <summary>The winners of the three pots on the machine screen, one card for each pot.</summary>
public sealed class UIJackpotWinnersCollapsable : Component
{
    public UIJackpotWinner[] jackpotWinnerTiers = [];

    /// <summary>Winners who wait until the player isn't taken up with a win of his own, which may be of the same pot.</summary>
    readonly Dictionary<ProgressiveJackpot, JackpotWinner> untold = [];

    /// <summary>A card lies over what stands below the jackpots, or is about to.</summary>
    public bool IsShowing => untold.Count > 0 || Array.Exists(jackpotWinnerTiers, static card => card.isShowing);

    /// <summary>Whether a hint beside the reels would be seen. Under a window or a winner's card it would be gone before that closes.</summary>
    public static bool LeavesHintsInSight => AbstractWindowsManager.Instance is null or { IsEmpty: true } && Find.One<UIJackpotWinnersCollapsable>() is not { IsShowing: true };

    protected override void OnCreate() => JackpotSync.OnWinner.Add(OnWinner);

    protected override void OnDestroy() => JackpotSync.OnWinner.Remove(OnWinner);

    protected override void OnUpdate()
    {
        if (untold.Count == 0 || !SlideOuts.MayCome(Object)) return;
        foreach (var (pot, winner) in untold) jackpotWinnerTiers[(int)pot.Name].ShowWinner(pot, winner, $"{winner.Name}\n{winner.Machine}");
        untold.Clear();
    }

    void OnWinner(object? won)
    {
        var pot = (ProgressiveJackpot)won!;
        untold[pot] = pot.LastWin;
    }
}
