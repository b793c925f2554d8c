namespace Brightwin.Machines;

/// <summary>Counts the respins of a machine that holds symbols, in the main game and in free spins, and tells the ornaments of them.</summary>
public abstract class RespinIndicator : FreeSpinLockedSymbolsIndicator
{
    public Label[] respinsRemainingLabels = [];
    public SceneObject respinsCounterGroup, respinsCounterFreeSpinsGroup;

    /// <summary>Respins that are to come after the spin that turns, or after the one that has been paid.</summary>
    protected abstract int RespinsLeft(bool isSpinning);

    /// <summary>A spin has ended, and a free spin comes next.</summary>
    protected abstract void FollowFreeGame(bool isInRespins);

    protected override void OnEnable() => Deactivate();

    protected override void OnStart() => NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSpinEnded);

    protected void ShowCounters(bool mainGame, bool freeGame)
    {
        respinsCounterGroup.SetActive(mainGame);
        respinsCounterFreeSpinsGroup.SetActive(freeGame);
    }

    protected void Deactivate() => ShowCounters(mainGame: false, freeGame: false);

    void UpdateRemainingRespins(bool isSpinning)
    {
        foreach (var label in respinsRemainingLabels) label.text = Math.Max(RespinsLeft(isSpinning), 0).ToString();
    }

    protected void OnSpinStarted() => UpdateRemainingRespins(isSpinning: true);

    protected void OnSpinEnded()
    {
        var machine = SlotMachine.Current;
        switch (machine.NextToken())
        {
            case SpinType.RESPIN when machine.spinType != SpinType.RESPIN:
                ShowCounters(mainGame: true, freeGame: false);
                NotificationCenter.Post(News.OnRespinStarted, this);
                break;
            case SpinType.FREESPIN:
                FollowFreeGame(RespinsLeft(isSpinning: false) > 0);
                break;
            case not SpinType.RESPIN:
                Deactivate();
                NotificationCenter.Post(News.OnRespinEnded, this);
                break;
        }

        UpdateRemainingRespins(isSpinning: false);
    }
}

/// <summary>Its counter shows only while respins run.</summary>
public sealed class FreeSpinLockedSymbolsIndicatorDodezeDeravi : RespinIndicator
{
    public override void InitializeFreeGameDisplay() => Deactivate();

    protected override int RespinsLeft(bool isSpinning) => ((DodezeDeraviSlotMachine)SlotMachine.Current).respinFeatureSpins;

    protected override void FollowFreeGame(bool isInRespins) => ShowCounters(mainGame: false, freeGame: isInRespins);
}

/// <summary>Its counter stands through all free spins, dark between the respins. A <see cref="FreeSpinLockedSymbols"/> beside it shows what is held.</summary>
public sealed class FreeSpinLockedSymbolsIndicatorAgora : RespinIndicator
{
    public SceneObject respinDarkener;

    public override void InitializeFreeGameDisplay()
    {
        ShowCounters(mainGame: false, freeGame: true);
        respinDarkener.SetActive(true);
    }

    protected override int RespinsLeft(bool isSpinning) => ((AgoraSlotMachine)SlotMachine.Current).respinFeatureSpins - (isSpinning ? 1 : 0);

    protected override void FollowFreeGame(bool isInRespins) => respinDarkener.SetActive(!isInRespins);
}
