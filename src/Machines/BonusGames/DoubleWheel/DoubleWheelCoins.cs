namespace Brightwin.Machines;

/// <summary>Counts the coins on the board of a paid spin as its reels stop. A board full of them turns the wheels.</summary>
public sealed class DoubleWheelCoins : Component
{
    public Label count;
    public TweenScale pop;

    /// <summary>Hidden in free spins, which bring no coins.</summary>
    public SceneObject sign;

    int coins;

    public void Clear()
    {
        sign.SetActive(SlotMachine.Current.spinType != SpinType.FREESPIN);
        Show(0);
    }

    public void CountOn(int reel)
    {
        if (SlotMachine.Current is not RediruzUvazaZazuzSlotMachine machine) return;
        var more = Enumerable.Range(0, machine.numberOfRows).Count(row => machine.GetJPReelSymbol(reel, row) == SlotMachine.SYMBOL_JACKPOT);
        if (more == 0) return;
        Show(coins + more);
        pop.Replay();
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnFreeSpinsStart, News.OnFreeSpinsEnd);

    protected override void OnStart() => Clear();

    // the camera of the round's scenery stands in its place
    void OnFreeSpinsStart() => sign.SetActive(false);

    void OnFreeSpinsEnd() => sign.SetActive(true);

    void Show(int number)
    {
        coins = number;
        var machine = SlotMachine.Current;
        count.text = $"{coins} / {machine.numberOfReels * machine.numberOfRows}";
    }
}
