namespace Brightwin;

public enum DisplayBookType { Paytable }

/// <summary>Fills the book on its object with what the present machine has to tell.</summary>
public sealed class DisplayBookPopulator : Component
{
    public DisplayBookType TypeToPopulateBook;

    protected override void OnStart()
    {
        if (TypeToPopulateBook != DisplayBookType.Paytable) Log.Error("Failed to populate HelpDisplayBook with pages.");
        else if (PaytableDefinition.Current is { } paytable) Get<HelpDisplayBook>()?.PopulatePages(paytable.pages);
    }
}
