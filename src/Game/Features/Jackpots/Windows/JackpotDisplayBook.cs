namespace Brightwin;

/// <summary>A book whose pages lie in it from the beginning.</summary>
public sealed class JackpotDisplayBook : HelpDisplayBook
{
    public List<SceneObject> prePageObjects = [];

    // until they are in the book all of them are open
    protected override void OnEnable()
    {
        if (BookPagesCount == 0) LoadPages();
        base.OnEnable();
    }

    public override void LoadPages()
    {
        foreach (var page in prePageObjects) Add(page);
        Open();
    }
}
