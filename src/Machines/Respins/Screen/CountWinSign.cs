namespace Brightwin.Machines;

/// <summary>
/// Says above the reels how many of a symbol have paid how much, until the next spin. A celebration that counts the sum up
/// has only the number before it.
/// </summary>
public sealed class CountWinSign : Component
{
    /// <summary>How far the number stands to the right while it is alone.</summary>
    const float Aside = 261;

    const float SecondsToRead = 1;

    public SceneObject sign, reason;
    public Sprite symbol;
    public Label count, credits;

    public void Show(string code, int cells, decimal won)
    {
        symbol.ShowSymbol(code);
        count.text = cells + " ×";
        credits.text = "= " + won.InFull();
        sign.SetActive(true);
        Arrange();

        // auto-spin would take it away as soon as it has come up; won spins wait anyway
        if (SlotsEngine.Instance.isAutoSpinning && !SlotMachine.Current.HasWonSpins) ReelsManager.Instance!.AddExtraWaitTimeAfterResults(SecondsToRead);
    }

    protected override void OnUpdate()
    {
        if (sign.ActiveSelf) Arrange();
    }

    void Arrange()
    {
        var isSecret = WinTelling.Instance is { IsSumSecret: true };
        credits.Object.SetActive(!isSecret);
        reason.LocalPosition = new(isSecret ? Aside : 0, 0, 0);
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinStarted, News.OnFreeSpinsEnd);

    void OnSpinStarted() => sign.SetActive(false);

    void OnFreeSpinsEnd() => sign.SetActive(false);
}
