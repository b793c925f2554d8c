namespace Brightwin.Desktop;

/// <summary>The place to look when something in the toolkit has changed: pages of everything that it can show.</summary>
public class Gallery : Component
{
    /// <summary>One object for each page, named like it; the first is open at the start.</summary>
    public SceneObject[] pages;

    public GalleryDrum drum;

    public Label credits;

    public SceneObject toast;

    int spins;

    /// <summary>Name of the open page.</summary>
    public string Page => pages.First(p => p.ActiveSelf).Name;

    /// <summary>Opens a page and closes the others.</summary>
    public void Show(string page)
    {
        if (pages.All(p => p.Name != page)) throw new ArgumentException($"The gallery has no page {page}, only {string.Join(", ", pages.Select(p => p.Name))}.");
        foreach (var one in pages) one.SetActive(one.Name == page);
    }

    // the game does this as it chooses its language, and no game starts here
    protected override void OnCreate() => Localization.instance?.setLocalizedCurrency(GameCurrencyTheme.Current.MainCurrencyPrettyName);

    void Spin()
    {
        spins++;
        credits.text = (1_284_500 - spins * 250).ToString("N0");
        drum.Spin();
    }

    void SayHello()
    {
        toast.SetActive(true);
        foreach (var tween in toast.GetAll<WidgetTween>())
        {
            tween.Reset();
            tween.PlayForward();
        }
        CancelCalls(nameof(HideToast));
        CallLater(nameof(HideToast), 3);
    }

    void HideToast() => toast.SetActive(false);
}
