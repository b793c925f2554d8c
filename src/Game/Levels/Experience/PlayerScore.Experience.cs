using System.Collections;

namespace Brightwin;

/// <summary>Experience: what a gain is worth, and the bar that shows it.</summary>
public sealed partial class PlayerScore
{
    static readonly PerGame<decimal> lastAdded = new(0);
    static readonly PerGame<bool> fastExp = new(false), noExp = new(false);

    /// <summary>What the bar shows now.</summary>
    decimal displayExp;

    /// <summary>A level has been gained, and the bar stays full until the win of that spin has been told, or the next spin begins.</summary>
    bool keepsOldLevel;

    /// <summary>Takes the bar to what the player has gained.</summary>
    Routine? climb;

    /// <summary>The machine's screen doesn't name the new level yet: what comes or changes with it waits as well.</summary>
    public static bool IsLevelUntold => Instance is { keepsOldLevel: true };

    /// <summary>Shows or hides a button or display that levels open. On the machine's screen a new one comes when that names the level.</summary>
    public static void ShowOpened(SceneObject part, bool isOpen) => part.SetActive(isOpen && (part.ActiveSelf || !IsLevelUntold));

    public static decimal LastAddedXp => lastAdded.Value;

    /// <summary>The experience suffices for the next level, which comes with the next check.</summary>
    public static bool isLevelingUp => App.Player.experience >= Economy.xpNeeded;

    /// <summary>For staff: each gain is half a level, or nothing; the second switch wins.</summary>
    public static ref bool forceFastExp => ref fastExp.Value;
    public static ref bool forceNoExp => ref noExp.Value;

    /// <summary>Adds experience: at most a share of the level's need, which boosts then raise.</summary>
    public void AddExp(decimal num)
    {
        var gain = RestedExperience.ApplyRest(Math.Min(num, Economy.largestGain));
        gain *= SpecialsManager.Times(2, SpecialsManager.double_xp) * SpecialsManager.Times(3, SpecialsManager.triple_xp);
        if (Game.double_xp_spins > 0)
        {
            gain *= 2;
            Game.double_xp_spins--;
        }
        if (Perks.IsOn(SaleType.TimedSale8_2xXP)) gain *= 2;
        if (forceFastExp) gain = Economy.xpNeeded / 2 + 1;
        if (forceNoExp) gain = 0;
        App.Player.experience += lastAdded.Value = gain;
        if (GameControlUI.Instance is not null) climb = StartRoutine(UpdateExperienceUI(0.8f));
    }

    /// <summary>What a paid spin brings.</summary>
    internal static void GainExperience(SlotsEngine engine, SlotMachine machine)
    {
        var price = machine.currentPlayPrice;
        Instance?.AddExp(Economy.rubySymbolsPerSpinPercent < 1 ? price : Math.Round(price * Economy.rubyEarnMult));
    }

    /// <summary>Experience symbols are worth at least one point together.</summary>
    internal static void CheckRubySystem(SlotsEngine engine, SlotMachine machine)
    {
        if (engine.landedExperienceSymbols is > 0 and var symbols) Instance?.AddExp(Math.Max(symbols * Economy.rubyPerSymbol, 1));
    }

    internal static void CheckAfterSpin(SlotsEngine engine, SlotMachine machine) => Instance?.CheckForLevelUp();

    /// <summary>How much of the level's need the player has.</summary>
    public static float ShareOfLevel => Economy.xpNeeded > 0 ? Math.Clamp((float)(App.Player.experience / Economy.xpNeeded), 0, 1) : 0;

    /// <summary>How full the bar beside the reels is shown, as a share of the level's need.</summary>
    public float ExperiencePercent() => keepsOldLevel ? 1 : Math.Max(0, (float)(displayExp / Economy.xpNeeded));

    /// <summary>Shows this experience at once.</summary>
    public void SetExp(decimal num)
    {
        if (GameControlUI.Instance is not { } screen || screen.expLabel == null) return;
        displayExp = num;
        screen.expLabel.text = PercentText();
    }

    /// <summary>Shows experience that has changed other than by playing. What a spin has gained still comes with its star.</summary>
    public void ShowReceivedExperience()
    {
        if (climb is { IsDone: false } && displayExp <= App.Player.experience) return;
        SetExp(App.Player.experience);
        StartRoutine(UpdateExperienceUI(0));
    }

    /// <summary>Shows a level that wasn't reached by playing.</summary>
    public void UpdatePlayerLevelText()
    {
        displayExp = App.Player.experience;
        ShowExperience();
    }

    /// <summary>Fills the bar up to the player's experience within about a second.</summary>
    public IEnumerator UpdateExperienceUI(float delay)
    {
        if (GameControlUI.Instance is null) yield break;
        if (delay > 0.001f) yield return Wait.Seconds(delay);

        var glow = GameControlUI.Instance?.expSliderEffect;
        if (displayExp != App.Player.experience && glow != null) glow.StartEffect();
        var speed = Math.Max(1, Math.Abs(App.Player.experience - displayExp));
        while (displayExp < App.Player.experience)
        {
            displayExp = Math.Min(App.Player.experience, displayExp + (decimal)Time.Delta * speed);
            ShowExperience();
            yield return null;
        }
        ShowSlider();
        if (glow != null) glow.StopEffect();
    }

    IEnumerator BeginNewLevel()
    {
        keepsOldLevel = true;
        ShowExperience();
        while (keepsOldLevel && (WaitForWin.IsSpinUntold || SlotMachine.Current.NextToken() == SpinType.RESPIN)) yield return null;

        keepsOldLevel = false;
        ShowNewBet();
        NotificationCenter.Post(News.OnLevelShown, this);
        // below any experience, so that the bar also refreshes when the new level begins at 0
        displayExp = App.Player.experience == 0 ? -1 : 0;
        yield return UpdateExperienceUI(0);
    }

    // auto-spin may win so often that there is always a win to tell; a respin only goes on with the same one
    void OnSpinStarted() => keepsOldLevel &= SlotMachine.Current.spinType == SpinType.RESPIN;

    /// <summary>After the machine screen, whose widgets it fills.</summary>
    protected override int StartRank => 1;

    protected override void OnStart()
    {
        ClearNewBetAvailable();
        UpdatePlayerLevelText();
        Wallet.ShowBalance();
    }

    void ShowExperience()
    {
        if (GameControlUI.Instance is not { } screen) return;
        if (screen.expLabel != null) screen.expLabel.text = PercentText();
        screen.ShowLevel();
        ShowSlider();
    }

    void ShowSlider()
    {
        if (GameControlUI.Instance is { } screen && screen.expSlider != null) screen.expSlider.value = keepsOldLevel || App.Player.experience > 0 ? Math.Max(ExperiencePercent(), 0.01f) : 0;
    }

    /// <summary>A game with experience symbols has the number alone; the sign stands in the words beside it.</summary>
    string PercentText() => $"{Math.Min(100, Math.Floor(ExperiencePercent() * 100))}{(Economy.rubySymbolsPerSpinPercent >= 1 ? "" : "%")}";
}
