using static Brightwin.Machines.AdsJackpotSlotMachine;

namespace Brightwin.Machines;

/// <summary>Counts up a win of the jackpot mode, which is in the balance already.</summary>
public abstract class JackpotModeWinShow : WinShow
{
    public ParticleSystem blast;
    public CountUpLabel JackpotAmountCountUpLabel;

    /// <summary>Its name in the machine's sound set.</summary>
    public string sound = "";

    /// <summary>Seconds before the burst and the count.</summary>
    public float delay = 0.45f;

    Voice? soundPlayer;

    protected decimal Amount { get; set; }

    protected override void OnEnable()
    {
        JackpotAmountCountUpLabel.UpdateCoinLabel(0);
        CallLater(nameof(Count), delay);
        soundPlayer = AdsJackpotReelsHandler.Play(sound);
    }

    protected override void OnDisable()
    {
        CancelCalls();
        blast.Clear();
        soundPlayer?.Stop();
        base.OnDisable();
    }

    public void OnCountUpComplete() => blast.Play();

    protected void Count()
    {
        blast.Play();
        JackpotAmountCountUpLabel.SetText(Amount, countFromValue: 0);
    }
}

/// <summary>Celebrates the gems that stand on all five reels.</summary>
public sealed class BrightwinJackpotFiveOfAKind : JackpotModeWinShow, HasSample
{
    public UIGrid symbolGrid;
    public Sprite[] symbols = [];

    public bool SampleNeedsMachine => true;

    public void FillWithSample() => Setup(["07", "09"], 352_410_000);

    public void Setup(IReadOnlyList<string> gems, decimal won)
    {
        Amount = won;
        for (var i = 0; i < symbols.Length; i++)
        {
            symbols[i].Object.SetActive(i < gems.Count);
            if (i < gems.Count) symbols[i].sprite = JackpotModeSprites.Of(gems[i]);
        }
        symbolGrid.repositionNow = true;
    }
}

/// <summary>Celebrates six stars and more; a board full of them is the jackpot.</summary>
public sealed class BrightwinJackpotWin : JackpotModeWinShow, HasSample
{
    public SceneObject scatterWinTitle, jackpotWin;
    public Label scaterNumberText;

    public bool SampleNeedsMachine => true;

    public void FillWithSample() => ShowWin(10, 14_000_000);

    public void ShowWin(int count, decimal won)
    {
        Amount = won;
        scaterNumberText.text = string.Format(Localization.Localize("x_scatters_upper", "{0} SCATTERS"), count);
        scatterWinTitle.SetActive(count < maxScatters);
        jackpotWin.SetActive(count >= maxScatters);
    }
}

/// <summary>What each number of stars pays.</summary>
public sealed class BrightwinJackpotPaytable : FrameSkipper
{
    /// <summary>For one star, for two, and so on.</summary>
    public Label[] payout_amounts = [];

    AdsJackpotSlotMachine machine;

    protected override void OnEnable()
    {
        machine = SlotMachine.Current as AdsJackpotSlotMachine ?? (AdsJackpotSlotMachine)SlotMachine.CreateMachine(MachineType.AdsJackpot);
        UpdateLogic();
    }

    protected override void UpdateLogic()
    {
        for (var i = 0; i < payout_amounts.Length; i++) payout_amounts[i].ShowAmount(machine.getScatterPayoutForCount(i + 1));
    }
}
