namespace Brightwin.Machines;

/// <summary>Says above the reels how many of a symbol have paid how much, until the next spin.</summary>
public sealed class CountWinSign : Component
{
    public SceneObject sign;
    public Sprite symbol;
    public Label count, credits;

    public void Show(string code, int cells, decimal won)
    {
        symbol.ShowSymbol(code);
        count.text = cells + " ×";
        credits.text = "= " + won.InFull();
        sign.SetActive(true);
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinStarted, News.OnFreeSpinsEnd);

    void OnSpinStarted() => sign.SetActive(false);

    void OnFreeSpinsEnd() => sign.SetActive(false);
}
