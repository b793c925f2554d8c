/*
 * Gathers general staff tools on one page and the choice of language on a second one, which is
 * opened from the first. The language can be stepped through or picked from a list of buttons.
 * Stepping goes through NextWithTexts to find a language that can be shown, and both ways end in
 * LanguageClicked, which refuses a language without texts and otherwise changes the table and the
 * currency's name.
 */
using static Brightwin.SROPtions_Languages;

namespace Brightwin;

/// <summary>The tools that belong to no feature.</summary>
public sealed class SROptions_General : BrightwinSROptionsParent<SROptions_General>
{
    public override string Title => "General";

    [Option("Machines", "Machine Select...")]
    public void MachineSelect()
    {
        Panel.Hide();
        Staff.Tool<HackMachinesWindow>().Show();
    }

    [Option("Machines", "Machine Catalogue...")] public void Catalogue() => Panel.Open(SROptions_Catalogue.Instance);

    [Option("Languages", "Language")]
    public Languages Language
    {
        // The game's codes have hyphens, which enum names can't have, and may differ in case:
        // "pt-BR" becomes "pt_BR" and matches pt_br. A code that isn't in the enum reads as en.
        get => Enum.TryParse<Languages>(Localization.instance!.currentLanguage.Replace('-', '_'), ignoreCase: true, out var known) ? known : Languages.en;
        // Here value is only the neighbour that was stepped to, and Language still gives the
        // current one. The two together tell the direction of the step.
        set => LanguageClicked(CodeOf(NextWithTexts(Language, value)));
    }

    [Option("Languages", "Choose Language...")] public void ChooseLanguage() => Panel.Open(SROPtions_Languages.Instance);

    [Option("On Screen", "Toggle Pause Button")]
    public void TogglePauseButton()
    {
        var button = Staff.Tool<DebugPanelShortcuts>().pauseButton;
        button.SetActive(!button.ActiveSelf);
    }

    [Option("On Screen", "Toggle Build Info")] public void ToggleBuildInfo() => Staff.Tool<KSGBuildBranchDisplay>().Toggle();

    /// <summary>
    /// One method serves two buttons; With holds the argument that each of them passes.
    /// </summary>
    [Option("Links", "Simulate Start", With = [false]), Option("Links", "Gift Needs Update", With = [true])]
    public void SimulateStart(bool needsUpdate)
    {
        Panel.Hide();
        DeeplinkDelegate.SimulateStart(needsUpdate);
        SaleWindowManager.SimulateStart();
    }

    [Option("Update", "Reset Announced Version")] public void ResetVersion() => UpdatePrompt.DebugResetPlayerStatsVersion();

    [Option("Links", "Simulate Login")]
    public void SimulateLogin()
    {
        Panel.Hide();
        LoginManager.SimulateStart(force: true);
    }

    [Option("Track As WhiteListed")] public bool Tracking { get => CompanyDevices.TrackingAllowed; set => CompanyDevices.SwitchDevice(); }

    [Option("Memory Bloat", "!CRASH!")]
    public void Bloat()
    {
        Tell("BLOATING...");
        Staff.Runs.StartBloatTheMemory();
    }

    [Option("Time Cheat", "Fast Speed Multiplier", Min = 2, Max = 30, Step = 2)]
    public float SpeedCheatFastTimeScale { get => UIButtonEventSpeedUpTIme.fastTimeScale; set => UIButtonEventSpeedUpTIme.fastTimeScale = value; }

    [Option("Time Cheat", "Slow Speed Multiplier", Min = 0.1, Max = 0.9, Step = 0.1)]
    public float SpeedCheatSlowTimeScale { get => UIButtonEventSpeedUpTIme.slowTimeScale; set => UIButtonEventSpeedUpTIme.slowTimeScale = value; }

    [Option("Push Notifications")]
    public void SendAll()
    {
        // Read once, so that the two notifications are due exactly one second apart.
        var now = DateTimeCheat.UtcNow;
        Send(NotificationType.BONUS_CREDITS, now.AddSeconds(1), "NM_BONUS", "1", officeHours: false);
        Send(NotificationType.VIP_FRIDAY, now.AddSeconds(2), "NM2_DAILY_4", "4", officeHours: true);
        ScheduleNotificationManager.ScheduleHackedNotifications();
        ScheduleNotificationManager.ScheduleHackedMachinNotifications();

        static void Send(NotificationType type, DateTime when, string key, string link, bool officeHours) =>
            LocalNotificationsPlugin.PostNotification(type, when, Localization.Localize(key), new() { ["notification_type"] = link }, officeHours);
    }
}

/// <summary>A button for each language that the game could be given.</summary>
public sealed class SROPtions_Languages : BrightwinSROptionsParent<SROPtions_Languages>
{
    /// <summary>
    /// The names are the language codes with underscores for hyphens. NextWithTexts counts on the
    /// values running from 0 without gaps, so give none of them a number; their order is the order
    /// of stepping.
    /// </summary>
    public enum Languages { en, hi, es_es, fr, id, tr, tl, pt_br, de, es, ko, pl, pt, zh_TW, nl, ru, ms, it, ja, th, zh_CN }

    public override string Title => "Languages";
    public override OptionPage Parent => SROptions_General.Instance;

    [Option("Languages", "Language:", -1)] public string Language => Localization.TextOrNone("Keys") ?? Localization.instance!.currentLanguage;

    public static string CodeOf(Languages language) => language.ToString().Replace('_', '-');

    /// <summary>Where a step from one language to its neighbour ends: it goes on past those without texts. The neighbour, when no other has any.</summary>
    public static Languages NextWithTexts(Languages from, Languages neighbour)
    {
        var count = Enum.GetValues<Languages>().Length;
        // A difference of 1 is a step up, and so is a large negative one, which comes from
        // wrapping at the end: zh_CN (20) to en (0) gives -20. Everything else goes down, such as
        // en to zh_CN with 20.
        var step = neighbour - from is 1 or < -1 ? 1 : -1;
        // Tries the neighbour first and then each language beyond it, but not the one left behind.
        // Adding count keeps the remainder from going negative: down from en, the tries are 20,
        // 19, 18 and so on.
        return Enumerable.Range(0, count - 1)
            .Select(further => (Languages)(((int)neighbour + further * step + count) % count))
            .FirstOrDefault(static language => TextTable.Of(CodeOf(language)).Count > 0, neighbour);
    }

    /// <summary>A language without texts would leave the game with bare keys, so it is refused.</summary>
    public static void LanguageClicked(string code)
    {
        if (TextTable.Of(code).Count == 0)
        {
            Tell($"There are no texts in <b>{code}</b>.");
            return;
        }
        var table = Localization.instance!;
        table.currentLanguage = code;
        table.setLocalizedCurrency(GameCurrencyTheme.Current.MainCurrencyPrettyName);
    }

    /// <summary>
    /// Adds a button for each language to the options that the base class reads. The method is
    /// found by its name, so LanguageClicked must stay public and without overloads.
    /// </summary>
    protected override IEnumerable<Option> ReadOptions() => base.ReadOptions().Concat(
        from code in Enum.GetValues<Languages>().Select(CodeOf)
        select new Option(this, GetType().GetMethod(nameof(LanguageClicked))!, new(Title, code) { With = [code] }));
}
