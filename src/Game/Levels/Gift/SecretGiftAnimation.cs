using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin;

/// <summary>Opens a secret gift, and pays it when it closes, however that happens.</summary>
public sealed class SecretGiftAnimation : Component, HasSample
{
    public Label giftLabel;
    public ParticleSystem burst;

    LevelUpReward? unpaid;
    SceneObject? indicator;

    public static void Offer(LevelUpReward reward) =>
        ConnectionlessPopupManager.EnableWindowInTurn<SecretGiftAnimation>(WindowAttributes.DefaultPriorityIndex, window => window.UpdateSecretGift(reward));

    public void FillWithSample() => UpdateSecretGift(GetRewardForLevel(5));

    void UpdateSecretGift(LevelUpReward reward)
    {
        unpaid = reward;
        giftLabel.ShowAmount(reward.amount);
    }

    void Burst() => burst.Play();

    void OnCollectClicked() => CoinsEffects.Collect(giftLabel.Object, () => Object.SetActive(false));

    protected override void OnEnable()
    {
        // the upper bar would tell of the next gift while this one is being opened
        indicator = Find.One<SecretGiftIndicator>()?.Object;
        indicator?.SetActive(false);
    }

    protected override void OnDisable()
    {
        // when the game ends its level stays pending
        if (Quitting.HasBegun) return;
        Pay();
        if (indicator is { Destroyed: false }) indicator.SetActive(true);
    }

    void Pay()
    {
        if (unpaid is not { } reward) return;
        unpaid = null;
        Economy.SecretGiftCollected();
        Wallet.PayOnce(reward.amount, "SecretGift", () => PlayerLevelUpController.Instance.HandleCollectedReward(reward));
    }
}
