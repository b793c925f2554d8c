namespace Brightwin;

/// <summary>Shows the level of the next secret gift or bonus perk, whichever comes first; of two at once the gift.</summary>
public abstract class NextGiftDisplay : FrameSkipper
{
    public Label levelCounterLabel;
    public SceneObject giftGroup, perkGroup;

    protected static bool IsPerkFirst => BonusPerk.GetNextBonusPerkLevel() < Economy.nextSecretCreditBonusLevel;

    protected static int Level => Math.Min(BonusPerk.GetNextBonusPerkLevel(), Economy.nextSecretCreditBonusLevel);

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        levelCounterLabel.ShowAmount(Level, "0");
        giftGroup.SetActive(!IsPerkFirst);
        perkGroup.SetActive(IsPerkFirst);
    }
}

/// <summary>The next gift in the machine's upper bar. It changes with the level beside it.</summary>
public sealed class SecretGiftIndicator : NextGiftDisplay
{
    protected override void UpdateLogic()
    {
        if (!PlayerScore.IsLevelUntold) base.UpdateLogic();
    }
}

/// <summary>Says what the level in the upper bar will bring.</summary>
public sealed class SecretGiftWindow : NextGiftDisplay
{
    public Label titleLabel, levelDetailsLabel;

    protected override void UpdateLogic()
    {
        base.UpdateLogic();
        titleLabel.text = Localization.Localize(IsPerkFirst ? "bonus_perk_upper" : "secret_gift_upper");
        levelDetailsLabel.text = IsPerkFirst ? BonusPerk.Description : Localization.Format("secret_gift_details", Level);
    }
}

/// <summary>Says in the level bar's place that a secret gift is near, and goes by itself.</summary>
public sealed class SecretGiftTeaser : Component
{
    const int Rank = WindowAttributes.DefaultPriorityIndex + 20, MostLevelsAhead = 3;

    public Label textLabel, lvlLabel;

    public static void TryShow()
    {
        if (!GameLevelLoadLogic.InGame || Economy.nextSecretCreditBonusLevel - App.Player.level > MostLevelsAhead) return;
        // a round that has been won would wait for it, with its bars gone already
        if (FreeSpinUI.Instance is { status: not FreeSpinStatus.Disabled }) return;
        if (FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.SECRET_GIFT)) ConnectionlessPopupManager.EnableWindow<SecretGiftTeaser>(Rank);
    }

    protected override void OnEnable()
    {
        textLabel.text = Localization.Format("earn_gift_color", Economy.nextSecretCreditBonusLevel);
        lvlLabel.ShowAmount(Economy.nextSecretCreditBonusLevel, "0");
    }
}
