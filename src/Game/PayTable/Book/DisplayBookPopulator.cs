namespace Brightwin;

public enum DisplayBookType { Paytable }

/// <summary>Fills the book on its object with what the present machine has to tell.</summary>
public sealed class DisplayBookPopulator : Component
{
    public DisplayBookType TypeToPopulateBook;

    protected override void OnStart()
    {
        if (TypeToPopulateBook != DisplayBookType.Paytable) Log.Error("Failed to populate HelpDisplayBook with pages.");
        else if (PaytableDefinition.Current is { } paytable) Populate(paytable);
    }

    void Populate(PaytableDefinition paytable)
    {
        Get<HelpDisplayBook>()?.PopulatePages(paytable.pages.SelectMany(page => Enumerable.Repeat(page, page.Original.Get<PaytableFocusPage>()?.PagesNeeded ?? 1)));
        var rulePages = Object.GetAllBelow<PaytableFocusPage>(withInactive: true);
        for (var i = 0; i < rulePages.Count; i++) rulePages[i].number = i;
    }
}
