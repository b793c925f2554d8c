namespace Brightwin;

/// <summary>The boxes that the player has earned and not yet been paid for.</summary>
public sealed class MysteryBoxRecord : StoredRecord<MysteryBoxRecord>
{
    /// <summary>Boxes whose cards are still to be played.</summary>
    [Stored("mysterybox_due")] public int boxesDue;

    /// <summary>What the last card game has won, until it is collected.</summary>
    [Stored("mysterybox_multi")] public int multiAchieved;

    /// <summary>What the cards have shown as the reward that they multiply.</summary>
    [Stored("mysterybox_base")] public decimal baseReward;

    /// <summary>The cards of the box in play as they lie, and those that are turned. Who closes the game over them finds no others.</summary>
    [Stored("mysterybox_cards")] public List<int> cards = [];

    [Stored("mysterybox_turned")] public List<int> turned = [];

    /// <summary>The player hasn't seen yet that a level has filled a seven: his way home or a restart may take the meter away before its turn.</summary>
    [Stored("mysterybox_seven_untold")] public bool isSevenUntold;
}

/// <summary>Each level that ends in 7 fills one of three sevens. The third opens a card game, whose sum multiplies the box's reward.</summary>
public sealed class MysteryBoxController : MonoSingleton<MysteryBoxController>
{
    public const int Sevens = 3;

    /// <summary>More than levels can bring at once: a count beyond it would keep the player opening boxes for ever.</summary>
    const int MostDue = 10;

    public static decimal BaseRewardValue => (App.Knobs ?? new(null)).mysteryBoxBaseValue;

    public static decimal Reward => (Record.baseReward > 0 ? Record.baseReward : BaseRewardValue) * Record.multiAchieved;

    public static bool IsBoxDue => Record.boxesDue > 0;

    public static bool IsRewardDue => Record.multiAchieved > 0;

    /// <summary>How many sevens are full; from levels 7, 37, 67 and so on, all three.</summary>
    public static int SevensAt(int level) => ((level + 3) / 10 + 1) % Sevens + 1;

    static MysteryBoxRecord Record => MysteryBoxRecord.Current;

    /// <summary>Shows the box or the reward that waits, or a new seven.</summary>
    public static void OfferWhatIsDue()
    {
        if (IsBoxDue || IsRewardDue || Record.isSevenUntold) ShowMeter();
    }

    /// <summary>The same without a mere seven; false if nothing waits.</summary>
    internal static bool OfferPrize()
    {
        if (!IsBoxDue && !IsRewardDue) return false;
        ShowMeter();
        return true;
    }

    /// <summary>The meter shows every seven that is full.</summary>
    public static void NoteSevensTold()
    {
        if (!Record.isSevenUntold) return;
        Record.isSevenUntold = false;
        Record.Save();
    }

    public static void OpenMiniGame() => ConnectionlessPopupManager.EnableWindow<MysteryBoxMiniGame>();

    /// <summary>The cards of a box are dealt, if they don't lie there already. Answers what they multiply, whatever the server says by the time that it is collected.</summary>
    public static decimal BeginCards()
    {
        var values = Enumerable.Range(1, RisingCards.Highest);
        if (!Record.cards.Order().SequenceEqual(values))
            (Record.cards, Record.turned, Record.baseReward) = ([.. values.OrderBy(_ => Chance.Value)], [], BaseRewardValue);
        return Record.baseReward;
    }

    public static void KeepTurned(int card)
    {
        Record.turned.Add(card);
        Record.Save();
    }

    /// <summary>Keeps the outcome as soon as the last card is picked, before it is seen.</summary>
    public static void GetFinalMulti(int finalMulti)
    {
        if (!IsBoxDue) return;
        Record.boxesDue = Math.Min(Record.boxesDue, MostDue) - 1;
        Record.multiAchieved += finalMulti;
        Record.cards.Clear();
        Record.Save();
    }

    public static void CollectReward()
    {
        if (IsRewardDue) Wallet.Pay(Reward, "MysteryBox", () => Record.multiAchieved = 0);
    }

    static void ShowMeter() => ConnectionlessPopupManager.EnableWindow<MysteryBoxProgressUpdate>();

    protected override void InitMonoSingleton() => NotificationCenter.Observe(this, News.OnLevelUp, News.OnDataReady, News.OnSpinEnded);

    void OnLevelUp()
    {
        var level = App.Player.level;
        if (App.Knobs is not { mysteryBoxEnabled: true } || Economy.LevelCurveEcon == 2 || level % 10 != 7) return;
        var fillsBox = SevensAt(level) == Sevens;
        if (fillsBox) Record.boxesDue++;
        else Record.isSevenUntold = true;
        Record.Save();
        if (!fillsBox) ShowMeter();
    }

    void OnDataReady()
    {
        // a spin offers it at its end: that may bring free spins, which come first, and so does the rest of their round
        if (GameLevelLoadLogic.InGame && (SlotsEngine.Instance.HasState(SlotsEngine.State.SPINNING) || !FreeSpinUI.IsRoundAtRest)) return;
        if (!LevelManager.transitionStarted && !PlayerLevelUpController.Instance.IsCelebrating) OfferWhatIsDue();
    }

    /// <summary>With its cards the box takes three windows, too many on top of those of the level that has brought it.</summary>
    void OnSpinEnded()
    {
        var isCalm = !PlayerLevelUpController.Instance.IsCelebrating && AbstractWindowsManager.Instance is { IsEmpty: true };
        if (isCalm && SlotMachine.Current.IsNextSpinPaid) OfferWhatIsDue();
    }
}
