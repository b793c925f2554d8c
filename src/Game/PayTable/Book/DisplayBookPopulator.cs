namespace Brightwin;

public enum DisplayBookType { Paytable }

/// <summary>Fills the book on its object with what the present machine has to tell.</summary>
public sealed class DisplayBookPopulator : Component
{
    public DisplayBookType TypeToPopulateBook;

    // not in OnStart: the window would come in empty
    protected override void OnCreate()
    {
        if (TypeToPopulateBook != DisplayBookType.Paytable) Log.Error("Failed to populate HelpDisplayBook with pages.");
        else if (PaytableDefinition.Current is { } paytable) Populate(paytable);
    }

    void Populate(PaytableDefinition paytable)
    {
        Get<HelpDisplayBook>()?.PopulatePages(paytable.pages.SelectMany(page => Enumerable.Repeat(page, CopiesOf(page.Original))));
        var rulePages = Object.GetAllBelow<PaytableFocusPage>(withInactive: true);
        for (var i = 0; i < rulePages.Count; i++) rulePages[i].number = i;
        var linePages = Object.GetAllBelow<LinesPageInfo>(withInactive: true);
        for (var i = 0; i < linePages.Count; i++) linePages[i].number = i;
    }

    static int CopiesOf(SceneObject page) => page.Get<PaytableFocusPage>()?.PagesNeeded ?? page.Get<LinesPageInfo>()?.PagesNeeded ?? 1;
}
