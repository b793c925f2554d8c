namespace Brightwin;

/// <summary>
/// The chrome around the reels of the machine screen: shows and hides its bars, passes on the bet shortcuts, and keeps
/// the level and the bonus spins up to date.
/// </summary>
public sealed partial class GameControlUI : MonoSingleton<GameControlUI>
{
    /// <summary>What the player has won and would get at the end of his next spin; each shows it if there is any.</summary>
    internal static readonly QuestionTable prizesOfNextSpin = new("a prize comes before the want of credits");

    Routine? answer;

    /// <summary>The player has tapped SPIN without the credits for it, and hears so once his last win has been told.</summary>
    public static bool IsAnswerComing => Instance is { answer.IsDone: false };

    /// <summary>Which wins let coins fly to the balance.</summary>
    public InGameCoinStacksOption showCoinStacks;

    public enum InGameCoinStacksOption { AllWins, BigWinsOnly }

    /// <summary>Whether flying coins tell the displays of a win, so that the balance grows as they land.</summary>
    public bool WaitForCoinsToUpdateStats => showCoinStacks == InGameCoinStacksOption.AllWins;

    /// <summary>The sparkle on the balance when coins arrive.</summary>
    public ParticleSystem? scoreParticle { get; private set; }

    /// <summary>Adds what the machine's type brings along for the control bar.</summary>
    public void LoadUIFromMachineDefinition(MachineTypeDefinition machineDef)
    {
        foreach (var template in machineDef.additionalUIPrefabs)
        {
            var original = template.Original;
            var made = template.Copy(Object.Parent);
            (made.LocalPosition, made.LocalRotation, made.LocalScale) = (original.LocalPosition, original.LocalRotation, original.LocalScale);
            made.SetLayer(Object.Parent == null ? Object.Layer : Object.Parent.Layer);
            made.Name = template.Name;
        }
    }

    public void OnQuitGamePressed() => QuitGameButton.Quit();

    public void ShowOutOfCredits()
    {
        // the coins of a new level may be on their way, and the next tap plays them
        if (PlayerLevelUpFrictionless.PayWhatIsDue() && SlotMachine.Current.lowestPlayPrice <= App.Player.credits) return;
        if (IsAnswerComing) return;
        var credits = App.Player.credits;
        ReelsManager.Instance?.HurryWin();
        answer = WinTelling.Then(this, () =>
        {
            // he may have got some since, or get them from what he has opened or what comes up now
            var isElsewhere = AbstractWindowsManager.CoversScene || AbstractWindowsManager.Instance?.GetQueuedWindowsCount() > 0;
            if (App.Player.credits == credits && !isElsewhere) OfferCredits();
        });
    }

    static void OfferCredits()
    {
        if (prizesOfNextSpin.IsTrue()) return;
        if (OOCFlow.Instance is { } flow) flow.Show();
        else ConnectionlessPopupManager.EnableWindow<OutOfCreditsMessage>();
    }

    protected override void InitMonoSingleton() =>
        NotificationCenter.Observe(this, News.OnDataReady, News.OnSpinStarted, News.OnSpinEnded, News.OnBetSelectionChange, News.ShowOutOfCredits, nameof(OnFreeSpinUI), nameof(CancelAutoSpinButton));

    protected override void OnStart()
    {
        if (playerExpBar == null) playerExpBar = Find.One<PlayerExperienceBar>();
        TakeExperienceWidgets();
        if (TransformPositionManager.Instance is { } places) TakeNamedObjects(places);
        if (SlotMachine.Current.GetTokenCount(SpinType.BONUS) > 0) BonusSpinMode(true);
        if (MachineTypeDefinition.Current is { } definition) LoadUIFromMachineDefinition(definition);
        UpdateBonusSpinsText();
        HideSpinXLabels();
    }

    void TakeNamedObjects(TransformPositionManager places)
    {
        notCreditsMaxBetPrompt = places.GetPosition("Credits_MaxBet_SlideUp");
        scoreParticle = places.GetTransformComponent<ParticleSystem>("Score_Highlight_Particle");
        effectObjectBetExp = places.GetPosition("Experience_Flying_Star");
        bonusSpinCount = places.GetPosition("BonusSpinsCount");
        bonusSpinsRemainingLabel = places.GetTransformComponent<Label>("Label_BonusSpinsLeft");
    }

    /// <summary>Hides the signs of the free spins that wins count twice or three times.</summary>
    public void HideSpinXLabels()
    {
        FreeSpinUI.Instance?.Spin2xLabelSetActive(false);
        FreeSpinUI.Instance?.Spin3xLabelSetActive(false);
    }
}
