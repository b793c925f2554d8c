namespace Brightwin;

/// <summary>Ranks in the window queue, for its order alone: lower values come first. A window without a rank of its own has 128.</summary>
public static class QConsts
{
    /// <summary>A machine's own window during a spin.</summary>
    public const int priority_fruits_payout = 0;

    public const int priority_big_win = 4;
    public const int FreeSpinResultsProxy = 5;
    public const int priority_level_up = 6;
    public const int priority_new_star = 7;
    public const int priority_star_spin = 8;
    public const int ReviewPromptWindow = 9;
    public const int MultiplierWheel = 10;
    public const int SaveProgressPopUp = 11;
    public const int OutOfCreditsMessage = 20;
    public const int SalesTrigger = 21;
    public const int StoreQueuePlaceHolder = 22;
    public const int GDPR = 50;
    public const int ChooseABonus = 63;
    public const int ItemsGranted_Taps = 90;
    public const int LoginWelcome = 100, SaveProgressPopUp_lvl = 100, ErrorPopup = 100;
    public const int LoadingScreen = 103;
    public const int PerkGift = 105;

    /// <summary>A window that the player has tapped for has this rank at least.</summary>
    public const int AskedFor = 109;

    public const int Sales = 110;
    public const int Awards = 111;
    public const int DailyTreasure = 112;
    public const int UIMoreGamesBonus = 113;
    public const int HappyFridayPopup = 114;
    public const int Sales_w_Deeplink = 115;
    public const int ClubSummary = 116;
    public const int Taps_Animation = 117;
    public const int Events = 118;
    public const int DailyGoals = 119;
    public const int BetPrompt = 129;
    public const int ClubsBanner = 145;
    public const int ConsolationAwardPopup = 150;
    public const int ClubChallenge = 155;
    public const int StatusBoostWeekend = 160;
    public const int rate_recommend_google = 198;
    public const int DailyGoal_Banner = 199;
    public const int BonusSpinUI = 200;
    public const int ShowSceneTrigger = 300;

    /// <summary>Seconds after the lobby has come up at which its features offer themselves, one after another.</summary>
    public const float Init_LoginManager = 1.5f, Init_Deeplink = 1.75f, Init_Sales_w_Deeplink = 2, Init_Sales_Button = 2.12f, Init_DailyTreasure = 2.25f;
    public const float Init_GameEvents = 2.4f, Init_VipFriday = 2.5f, Init_ClubsReport = 2.7f, Init_ClubChallenge = 2.9f, Init_WeekendBenefit = 3;
}
