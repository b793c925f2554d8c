/*
 * Asks for an opinion once the player's total purchases are large enough. AskAfterPurchase opens
 * the window, and both answer handlers store the same flag in Prefs, which ends the asking. A "no"
 * closes the window at once, while a "yes" swaps the question for the thanks.
 */
namespace Brightwin;

/// <summary>Asks a player who has bought a lot how he likes the game, after each purchase until he answers.</summary>
public sealed class VipFeedbackPopup : Component
{
    const string AnsweredKey = "vip_feedback";
    const float AskedAbove = 90;

    public SceneObject feedbackPrompt, thankYouPrompt;

    static bool HasPromptedFeedback => Prefs.GetInt(AnsweredKey) > 0;

    internal static void AskAfterPurchase(PurchasesHandler handler, PurchaseModel purchase)
    {
        // Strictly above the limit: a total of exactly 90 doesn't ask yet.
        if (App.Player.TotalPurchase > AskedAbove && !HasPromptedFeedback)
            AwardController.ShowInTime(() => ConnectionlessPopupManager.EnableWindow<VipFeedbackPopup>(), handler.IsAwaited);
    }

    protected override void OnEnable() => ShowThanks(false);

    void noFeedback()
    {
        MarkAnswered();
        Object.SetActive(false);
    }

    void yesFeedback()
    {
        MarkAnswered();
        ShowThanks(true);
    }

    void ShowThanks(bool thanks)
    {
        feedbackPrompt.SetActive(!thanks);
        thankYouPrompt.SetActive(thanks);
    }

    static void MarkAnswered()
    {
        Prefs.SetInt(AnsweredKey, 1);
        PrefsSerializationManager.SavePlayerPrefs();
    }
}
