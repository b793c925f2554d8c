namespace Brightwin;

/// <summary>A row of boxes, of which each collected bonus ticks one; the bonus after the last clears them all.</summary>
public sealed class BonusCreditCheckOffManager : Component
{
    const int StaffKey = 'b';

    public BonusCreditCheckOffItem[] checkItems = [];

    /// <summary>They pile up beside a bonus that waits, and fly off with it.</summary>
    public GeneralCoinStack[] coinStacks = [];

    public Label bonusCreditsLabel;

    /// <summary>Keys of the text under a full row, and under any other; that may name the boxes still empty.</summary>
    public string bonusCreditsTextMega = "", bonusCreditsTextNormal = "";

    static ref int CurrentBonusLevel => ref BonusWheelRecord.Current.CurrentBonusLevel;

    public void CollectAndCheckOff()
    {
        Log.Info($"checking off {CurrentBonusLevel}");
        CurrentBonusLevel = CurrentBonusLevel < checkItems.Length ? CurrentBonusLevel + 1 : 0;
        BonusWheelRecord.Current.Save();
        RefreshCheckboxes();
        checkItems.ElementAtOrDefault(CurrentBonusLevel - 1)?.particles.Play();
        foreach (var stack in coinStacks) stack.CashOut();
    }

    /// <summary>Lights the box that the waiting bonus will tick.</summary>
    public void ReadyNextItem()
    {
        Log.Info($"readying next bonus item {CurrentBonusLevel}");
        RefreshCheckboxes();
        checkItems.ElementAtOrDefault(CurrentBonusLevel)?.readySprite.SetActive(true);
        foreach (var stack in coinStacks) stack.Init();
    }

    /// <summary>No bonus waits, so no box is lit.</summary>
    public void ReadyNone()
    {
        RefreshCheckboxes();
        foreach (var stack in coinStacks) stack.Clear();
    }

    protected override void OnUpdate()
    {
        if (Keys.WasPressed(StaffKey) && CompanyDevices.CompanyDevice) CollectAndCheckOff();
    }

    void RefreshCheckboxes()
    {
        // a bonus that was paid without this row has ticked on
        if (CurrentBonusLevel > checkItems.Length) CurrentBonusLevel = 0;
        foreach (var (place, item) in checkItems.Index()) item.SetCheckState(place < CurrentBonusLevel);
        UpdateText();
    }

    void UpdateText()
    {
        var empty = checkItems.Length - CurrentBonusLevel;
        bonusCreditsLabel.text = Localization.Format(empty > 0 ? bonusCreditsTextNormal : bonusCreditsTextMega, empty);
    }
}

/// <summary>One box of that row.</summary>
public sealed class BonusCreditCheckOffItem : Component
{
    const float FadeSeconds = 0.15f;

    public SceneObject checkedSprite, readySprite;
    public ParticleSystem particles;

    public void SetCheckState(bool isChecked)
    {
        TweenAlpha.Begin(checkedSprite, FadeSeconds, isChecked ? 1 : 0);
        readySprite.SetActive(false);
        // each tick sparkles when the row appears
        particles.playOnAwake = isChecked;
    }
}
