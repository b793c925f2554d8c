/*
 * Fixes which waiting window goes first by comparing numbers, so a new rank has to be chosen by
 * its neighbours and by the default of 128.
 */
namespace Brightwin;

/// <summary>Ranks in the window queue: lower values come first. A window without a rank of its own has 128.</summary>
public static class QConsts
{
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
    /// <summary>
    /// When both wait, 50 goes ahead of LoginWelcome with 100, whichever was added first.
    /// </summary>
    public const int GDPR = 50;
    public const int LoginWelcome = 100;
    public const int LoadingScreen = 103;
    public const int Sales = 110;
    public const int Awards = 111;
    public const int Sales_w_Deeplink = 115;
    public const int Taps_Animation = 117;
    public const int DailyGoals = 119;
    /// <summary>
    /// Being above 128, this rank and the next come after windows without a rank of their own.
    /// </summary>
    public const int ConsolationAwardPopup = 150;
    public const int ShowSceneTrigger = 300;
}
