namespace Brightwin;

/// <summary>The levels that the displays announce for a bonus perk. The perks themselves come with the level rewards.</summary>
public static class BonusPerk
{
    /// <summary>Levels between two of them beyond the list.</summary>
    const int lastBonusRate = 67;

    static readonly IReadOnlyList<int> bonusLevels = [12, 28, 50, 80, 114, 148, 190, 234, 279, 343, 388, 455, 499, 572, 648, 710];

    public static int GetNextBonusPerkLevel()
    {
        var level = App.Player.level;
        return level < bonusLevels[^1]
            ? bonusLevels.First(next => next > level)
            : level + lastBonusRate - (level - bonusLevels[^1]) % lastBonusRate;
    }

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
