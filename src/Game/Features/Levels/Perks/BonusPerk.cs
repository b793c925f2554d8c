namespace Brightwin;

/// <summary>The level that the displays announce for a bonus perk: the next one that has a perk as its reward.</summary>
public static class BonusPerk
{
    public static int GetNextBonusPerkLevel() =>
        PlayerLevelUpEconomy.GetNextLevelOccurrence(App.Player.level, PlayerLevelUpEconomy.LevelUpRewardType.FREE_PERK);

    public static string Description => string.Format(Localization.Localize("bonus_perk_desc"), GetNextBonusPerkLevel());
}

/// <summary>Says when the next bonus perk comes.</summary>
public sealed class BonusPerkInfoWindow : Component
{
    public Label lbLevel, lbDescription;

    protected override void OnEnable()
    {
        lbLevel.ShowAmount(BonusPerk.GetNextBonusPerkLevel(), "0");
        lbDescription.text = BonusPerk.Description;
    }
}

/// <summary>Writes the level of the next bonus perk, in a window.</summary>
public sealed class BonusPerkNextLevel : Component
{
    public Label label;

    protected override void OnEnable() => label.ShowAmount(BonusPerk.GetNextBonusPerkLevel(), "0");
}
