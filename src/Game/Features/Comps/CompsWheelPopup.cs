using System.Collections;
using System.Globalization;
using System.Text;

namespace Brightwin;

/// <summary>The wheel of coins and drinks, with the drinks held and the jackpots that all six lead to.</summary>
public sealed class CompsWheelPopup : Component
{
    const float SecondsOnDrink = 1;

    static readonly Color coinWedge = Color.Rgb(0x7A24E0), drinkWedge = Color.Rgb(0x18B8FF), heldDrinkWedge = Color.Rgb(0x2A50C8);

    public PrizeWheelView wheel;
    public SceneObject spinBtn, jackpotBtn, closeBtn, MoreSpins, CoinPrize;
    public List<SceneObject> DrinkCheckmarks = [];
    public TickUpLabel CoinPrizeTxt;

    bool isSpinning;

    static CompsManager Comps => CompsManager.Instance!;

    static CompsState State => Comps.currentState;

    /// <summary>Lets the digits after the first comma shrink towards the hub.</summary>
    public static string FormatLabel(string text)
    {
        const float shrink = 0.92f, full = 100, sizeToOffset = 300;
        var head = text.IndexOf(',') + 1;
        var label = new StringBuilder(text[..head]);
        var size = full;
        foreach (var letter in text[head..])
        {
            size *= shrink;
            label.Append(CultureInfo.InvariantCulture, $"<voffset={(full - size) / sizeToOffset:0.00}em><size={size:0}%>{letter}</size></voffset>");
        }
        return label.ToString();
    }

    protected override void OnCreate() => Log.Info("Comps Prefab v.1");

    protected override void OnEnable()
    {
        wheel.Show(State.Wheel.ConvertAll(PrizeOf));
        // it comes back from the drink's window as it was left
        wheel.wheel.ResetAngleto(SpinnableWheel.GetAngle(wheel.wheel.targetIndex, State.Wheel.Count));
        foreach (var (wedge, prize) in wheel.Wedges.Zip(State.Wheel))
        {
            var picture = wedge.Object.FindBelow("Drink")!;
            picture.SetActive(prize.drinkID is not null);
            picture.Get<Sprite>()!.sprite = "drink" + (prize.drinkID ?? 0);
        }
        CoinPrizeTxt.TickTo(State.WheelWinnings, options: TickOptions.Instant);
        UpdateDisplay();
    }

    // comps may be switched off during a visit, and one that was bought may be paid for over the open wheel
    protected override void OnUpdate()
    {
        closeBtn.SetActive(!isSpinning && (!Comps.IsWheelAvailable || !Comps.IsAvailable));
        MoreSpins.SetActive(!isSpinning && !Comps.IsWheelAvailable && Comps.IsAvailable);
    }

    static WheelPrize PrizeOf(CompsWheelWedge wedge) => wedge.drinkID is { } drink
        ? new("", State.HasDrink(drink) ? heldDrinkWedge : drinkWedge)
        : new(FormatLabel(wedge.credits.InFull()), coinWedge);

    void UpdateDisplay()
    {
        var isJackpot = State.IsInJackpot;
        jackpotBtn.SetActive(isJackpot);
        spinBtn.SetActive(!isJackpot);
        // no drink is left to spin for; further visits are for the next collection
        wheel.dressing.pointer.SetActive(!isJackpot);
        wheel.dressing.bulbs!.Object.SetActive(!isJackpot);
        for (var i = 0; i < DrinkCheckmarks.Count; i++) DrinkCheckmarks[i].SetActive(State.HasDrink(i));
        CoinPrize.SetActive(State.WheelWinnings > 0);
        CoinPrizeTxt.TickTo(State.WheelWinnings);
    }

    void OnSpinBtnClick()
    {
        if (isSpinning) return;
        State.DrinkIsReady |= Comps.infiniteRespinEnabled && State.SpinsLeft == 0;
        if (State.SpinsLeft > 0)
        {
            StartRoutine(Spin(Comps.DrawWedge()));
            return;
        }

        if (Comps.IsAvailable) CompsManager.ShowPopup<CompsPurchasePopup>();
        Object.SetActive(false);
    }

    IEnumerator Spin(int rewardIndex)
    {
        isSpinning = true;
        spinBtn.SetActive(false);
        var wedge = State.Wheel[rewardIndex];
        // the visit is used, so its prize outlasts a game that closes while the wheel turns
        State.Take(wedge);
        wheel.Spin(rewardIndex);
        while (wheel.IsSpinning) yield return null;

        if (wedge.drinkID is not { } drink)
        {
            isSpinning = false;
            UpdateDisplay();
            yield break;
        }

        Comps.compsWheelSessions++;
        yield return Wait.Seconds(SecondsOnDrink);
        isSpinning = false;
        CompsManager.ShowPopup<CompsCollectPopup>()?.UpdateDrinkImage(drink);
        Object.SetActive(false);
    }

    void OnJackpotBtnClick()
    {
        CompsManager.ShowPopup<CompsJackpotPopup>();
        Object.SetActive(false);
    }
}

/// <summary>Writes the four jackpots of the comps, from Mini to Grand.</summary>
public sealed class CompsJackpotValues : Component
{
    public List<Label> JackpotRewards = [];

    protected override void OnEnable()
    {
        for (var kind = 0; kind < JackpotRewards.Count; kind++)
            JackpotRewards[kind].ShowAmount(CompsManager.Instance!.currentState.GetJackpotReward(kind));
    }
}
