using System.Collections;

namespace Brightwin.Machines;

/// <summary>Shows the total of a collect feature or of a round of free spins, and closes by itself. Openings take their turns.</summary>
public sealed class UIZuveRizudozaroWins : Component, DroppableWindow
{
    const float CollectSeconds = 9, RoundSeconds = 6, HugeRoundSeconds = 7, ClosingSeconds = 0.3f;

    /// <summary>In play prices.</summary>
    const decimal BigRound = 25, HugeRound = 40;

    /// <summary>The three headlines.</summary>
    public SceneObject collectWin, freeSpinWin1_25, freeSpinWinBiger25;

    /// <summary>The coins that fall and those that lie there: only for a round that has won something.</summary>
    public SceneObject shower, piles;

    public CountUpLabel amount;

    /// <summary>Blue for a small round, else red.</summary>
    public Sprite[] boards = [];
    public Color red = new(1, 0, 0), blue = new(0, 0, 1);

    public Animator fading;

    readonly Queue<Opening> openings = [];

    public enum WinType { COLLECT, FREE }

    /// <param name="onComplete">Runs once: as the window begins to close, or whenever else it goes; not when the scene does.</param>
    public void OnOpenWinType(WinType wintype, decimal credits, Action? onComplete)
    {
        openings.Enqueue(new(wintype, credits, onComplete));
        if (openings.Count == 1) AwaitTurn();
    }

    static bool IsLeaving => Quitting.HasBegun || World.Current.Scenes.IsChanging;

    public void OnDroppedFromQueue() => Complete();

    protected override void OnEnable()
    {
        if (openings.TryPeek(out var opening)) StartRoutine(Show(opening));
    }

    protected override void OnDisable() => Complete();

    void AwaitTurn() => AbstractWindowsManager.Instance?.AddToQueue(Object, WinShow.Priority);

    IEnumerator Show(Opening opening)
    {
        var isCollect = opening.Type == WinType.COLLECT;
        var prices = opening.Credits / SlotMachine.Current.currentPlayPrice;
        var headline = isCollect ? collectWin : prices < BigRound ? freeSpinWin1_25 : freeSpinWinBiger25;

        foreach (var one in (SceneObject[])[collectWin, freeSpinWin1_25, freeSpinWinBiger25]) one.SetActive(one == headline);
        foreach (var board in boards) board.color = headline == freeSpinWin1_25 ? blue : red;
        foreach (var coins in (SceneObject[])[shower, piles]) coins.SetActive(opening.Credits > 0);
        if (opening.Credits > 0) FreeSpinUI.PlayFanfare(isCollect ? MachineSoundNormalType.customWinSound : MachineSoundNormalType.customWinSound2);
        yield return null;

        amount.SetText(opening.Credits, countFromValue: 0);
        yield return Wait.Seconds(isCollect ? CollectSeconds : prices < HugeRound ? RoundSeconds : HugeRoundSeconds);

        fading.Play("close");
        if (!IsLeaving) opening.Complete();
        yield return Wait.Seconds(ClosingSeconds);
        Object.SetActive(false);
    }

    void Complete()
    {
        if (IsLeaving || FreeSpinUI.Instance == null || !openings.TryDequeue(out var opening)) return;
        // the queue of windows has yet to notice that this one is gone
        if (openings.Count > 0) FreeSpinUI.Instance.StartRoutine(AwaitTurnSoon());
        opening.Complete();
    }

    IEnumerator AwaitTurnSoon()
    {
        yield return null;
        AwaitTurn();
    }

    sealed class Opening(WinType type, decimal credits, Action? onComplete)
    {
        bool isComplete;

        public WinType Type => type;

        public decimal Credits => credits;

        public void Complete()
        {
            if (isComplete) return;
            isComplete = true;
            FreeSpinUI.PlayMusic();
            onComplete?.Invoke();
        }
    }
}
